/*
 * Builds descriptions from the loaded tables with sample values, and reports the ones that come
 * out empty, unfilled or failing. `All` pairs a table and row with a function that makes the text;
 * `Check` runs these one at a time through `Try`, which turns expected exceptions into a text
 * starting with '!'. Sample troops, weapon levels and a rift supply the numbers, so no battle has
 * to run.
 */
using UserData;

namespace Quarnel;

/// <summary>Every description finds the numbers that it speaks of.</summary>
public static class DescriptionRules
{
    /// <summary>A rift with round numbers: 10 damage, shells of 26, a squad that adds 300 HP.</summary>
    public static readonly IRiftBattleStats Rift = new RiftOfRoundNumbers();

    public static IEnumerable<Finding> Check()
    {
        foreach (var (table, id, make) in All())
        {
            var text = Try(make);
            // A '{' left in the text is a placeholder that got no number, as in "{0} damage". A
            // leading '!' marks a failure caught by `Try`, so a description that itself begins
            // with '!' is reported too.
            if (string.IsNullOrEmpty(text) || text.Contains('{') || text.StartsWith('!'))
                yield return new Finding(TableFile.PathOf(table), 0, id, $"a number or a text is missing: {text}");
        }
    }

    /// <summary>Everything that a screen can describe, by its table and row.</summary>
    public static IEnumerable<(string Table, string Id, Func<string?> Make)> All()
    {
        // Only functions are handed out. No text is made until the caller invokes one, so `Check`
        // can catch the failure of one description and still go on to the others.
        foreach (var row in Table.SquadModules.Items)
        {
            yield return (nameof(Table.StringSquadModule), $"{row.Id}", () => row.Name);
            yield return (nameof(Table.StringSquadModule), $"{row.Id}", () => Table.StringSquadModule.GetDesc(row.Id, row.LevelMax));
        }
        foreach (var row in Table.Expansions.Items.Where(row => row.IsActive))
            yield return (nameof(Table.StringExpansions), $"{row.Id}", () => Table.StringExpansions.GetLongDesc(Rift, row.Id, 1));
        foreach (var row in Table.Mutation.Items)
        {
            yield return (nameof(Table.StringMutation), $"{row.ID}", () => row.GetDesc(2, true, Color.White));
            foreach (var branch in row.SubTypeEffectValuesMap.Keys)
                yield return (nameof(Table.StringMutationSub), $"{branch}", () => row.GetSubDesc(branch));
        }
        foreach (var row in Table.ItemUpgradeChips.Items)
            yield return (nameof(Table.StringUpgradeChip), row.Key,
                () => row.GetDesc(Table.UpgradeChips.PickUpGachaValueIndexes(row.Grade, row.Type)));
        foreach (var row in Table.WorkshopTechnologies.Items)
            yield return (nameof(Table.WorkshopTechnologies), $"{row.Id}", () => row.GetStat(1));
        foreach (var row in Table.Weapons.Items)
        {
            yield return (nameof(Table.StringWeapon), $"{row.Id}", () => row.Name);
            yield return (nameof(Table.StringWeapon), $"{row.Id}", () => row.Desc);
            foreach (var info in row.LockedInfos)
                yield return (nameof(Table.StringWeapon), $"{row.Id}", info.GetViewString);
            // The stats are joined into one text, so a '{' left in any of them is found by a
            // single test.
            yield return (nameof(Table.StringWeapon), $"{row.Id}",
                () => string.Join(' ', Table.StringWeapon.GetStats(row.Id, InHands(row))));
        }
        foreach (var row in Table.RcrWeapons.Items)
        {
            yield return (nameof(Table.StringRcrWeapon), row.Id,
                () => string.Join(' ', Table.StringRcrWeapon.GetStats(row.Id, OnRover(row))));
            yield return (nameof(Table.StringRcrWeapon), row.Id,
                () => string.Join(' ', Table.StringRcrWeapon.GetLockedStats(row.Id, OnRover(row))));
        }
    }

    /// <summary>The weapon at level 2 with the troop that it is made for, at level 3.</summary>
    public static Table.StringWeapon.WeaponStringStatParam InHands(Table.Weapons weapon)
    {
        var troop = new TroopData(weapon.CanEquipTroopId) { Level = 3 };
        return new Table.StringWeapon.WeaponStringStatParam
        {
            ActorStatContainer = ActorHelper.ViewStatCalculator.GetActorStatContainer(troop),
            ExternalStatContainerGroup = ActorHelper.ViewStatCalculator.GetExternalStatContainerGroup(null),
            SelectedTroopData = troop,
            SelectedWeaponInfo = new WeaponInfo { Id = weapon.Id, Level = 2 },
        };
    }

    private static Table.StringRcrWeapon.RcrWeaponStringStatParam OnRover(Table.RcrWeapons weapon) => new()
    {
        ActorStatContainer = new StatContainer<ActorStatType>([(ActorStatType.MaxHp, 1000f)]),
        WeaponId = weapon.Id,
    };

    /// <summary>
    /// The listed exceptions, those of a bad format, argument, key or index, become the fault of
    /// the row. Others pass through and break off `Check`, so the rows after it go unchecked.
    /// </summary>
    private static string? Try(Func<string?> make)
    {
        try
        {
            return make();
        }
        catch (Exception failure) when (failure is FormatException or ArgumentException or KeyNotFoundException or IndexOutOfRangeException)
        {
            return "!" + failure.Message;
        }
    }

    /// <summary>
    /// Each answer is the same whatever skill or percentage is asked for. The check therefore shows
    /// that a number reaches the text, not that it is the right one.
    /// </summary>
    private sealed class RiftOfRoundNumbers : IRiftBattleStats
    {
        public float MiningMachineDamage => 10f;

        public float? GetMiningMachineSkillDamage(string skillId) => 26f;

        public float GetTroopsTotalMaxHp(float hpPercent) => 300f;
    }
}
