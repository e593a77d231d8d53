/*
 * Boils the newcomer's records down to a Squad of two numbers, damage per second and toughness.
 * MakeSquad takes the troopers of highest level, Measure scores each from its base stats and the
 * percents that GetBonuses yields, and the scores are added to the rover's. The records are only
 * read, so a squad shows them as they stood at the call.
 */
using UserData;

namespace Quarnel.Game.Tests;

// What all that he owns is worth in the forecast.
public sealed partial class Newcomer
{
    private const float DamageOfSkills = 1.5f; // what grenades, drones and the player's own shots add to plain fire
    private const float DamageOfAWeaponLevel = 0.04f; // each opens an ability or a module

    /// <summary>Percent that a chip of each grade adds, half of it to damage and half to toughness.</summary>
    private static readonly float[] ChipValues = [3, 5, 7, 10, 14, 19];

    /// <summary>The squad that goes out: the strongest troopers, and the rover.</summary>
    public Squad MakeSquad(int troopers) => MakeSquad(GetTeam(troopers));

    /// <summary>
    /// The rover is the seed of the sum, so an empty team still yields a squad: the rover's damage
    /// and half its health.
    /// </summary>
    private Squad MakeSquad(List<TroopData> team)
    {
        var rover = new StatCalculator().GetActorStatContainer(Records.Rcr.RcrData.RcrActorId, Records.Rcr.Level, GradeType.Common);
        return team.Select(Measure).Aggregate(
            new Squad(rover.GetValue(ActorStatType.ATKDamage), rover.GetValue(ActorStatType.Hp) / 2),
            (squad, member) => new Squad(squad.Damage + member.Damage, squad.Toughness + member.Toughness));
    }

    private List<TroopData> GetTeam(int troopers) =>
        [.. Records.Troops.TroopDataList.OrderByDescending(troop => troop.Level).Take(troopers)];

    private Squad Measure(TroopData troop)
    {
        var stats = new StatCalculator().GetActorStatContainer(troop.TroopId, troop.Level, troop.Grade);
        // A lookup answers a missing stat with an empty sequence, so More gives 0 for it. Percents
        // of one stat are summed before use: 10 and 10 make a factor of 1.2, not 1.21.
        var bonuses = GetBonuses(troop).ToLookup(bonus => bonus.Stat, bonus => bonus.Value);
        var weaponLevels = Inventory.Weapon.GetInventoryItemByTroopId(troop.TroopId).Sum(weapon => weapon.Level);
        // The mean gain from critical hits, with the chance capped at 100. A chance of 20 and a
        // critical damage of 150 give 0.2 * 0.5 = 0.1, so damage grows by a tenth.
        var critical = Math.Min(stats.GetValue(ActorStatType.CriticalChance) + More(ExternalStatType.CriticalChance), 100) / 100
            * (stats.GetValue(ActorStatType.CriticalDamage) + More(ExternalStatType.CriticalDamage) - 100) / 100;
        var damage = stats.GetValue(ActorStatType.ATKDamage) * (1 + More(ExternalStatType.PerATKDamage) / 100)
            * Battlefield.GetAttacksPerSecond(troop.TroopId) * (1 + More(ExternalStatType.PerATKSpeed) / 100)
            * (1 + critical) * (1 + DamageOfAWeaponLevel * weaponLevels) * DamageOfSkills;
        var toughness = stats.GetValue(ActorStatType.Hp) * (1 + More(ExternalStatType.PerMaxHp) / 100)
            * (100 + stats.GetValue(ActorStatType.DMGReduction) + More(ExternalStatType.DMGReduction)) / 100;
        return new Squad(damage, toughness);

        float More(ExternalStatType stat) => bonuses[stat].Sum();
    }

    /// <summary>All that cyberware, chips, technologies and the lab add to the trooper.</summary>
    private IEnumerable<(ExternalStatType Stat, float Value)> GetBonuses(TroopData troop)
    {
        foreach (var part in troop.CyberWareDataList)
            yield return (part.CyberWareTable.StatType,
                UpgradeCalculator.CalcUpgradeValue(part.CyberWareTable.ExternalStatValueSet, part.Level));
        // The grade is the index into ChipValues, so one outside 0 to 5 throws.
        foreach (var value in troop.TotalEquipInventoryUidList.Select(uid => ChipValues[Inventory.GetItem(uid)!.Grade]))
        {
            yield return (ExternalStatType.PerATKDamage, value / 2);
            yield return (ExternalStatType.PerMaxHp, value / 2);
        }
        foreach (var technology in Records.Workshop.GetWorkshopTechnologyList())
        {
            // The troop types are bit flags: one technology can serve several types, and a shared
            // bit is enough.
            if (technology.TableData.Parser is Table.TroopStatUpParser parser
                && parser.GetValue(technology.Count) is var (troops, stat, value)
                && (troops & Table.Actors.ItemMap[troop.TroopId].TroopType) != 0)
            {
                yield return (stat, value);
            }
        }
        // A locked lab counts as having no groups.
        foreach (var group in Records.Lab.IsUnlock ? Records.Lab.LabUserDataList : [])
        {
            yield return Table.LabMutationBuffs.ItemMap[group.MutationGroupType]
                .GetStatValue(group.MutationDataList.Count, group.MutationDataList.Sum(mutation => mutation.Level));
        }
    }
}
