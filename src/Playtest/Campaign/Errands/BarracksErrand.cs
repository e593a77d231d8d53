/*
 * Lists what could make each troop stronger and what it costs, and holds the button presses that
 * carry it out. ListWishes joins the steps of ListSteps, ListWeapons and ListCyberWare for every
 * troop; each wish carries a price, if it has one, and a deferred action. Nearly all actions go
 * through Open, which brings up the troop's popup on the right tab, and then press on in the
 * popups that follow. ChipsErrand uses Open and Use as well.
 */
using UserData;
using View.Lobby;

namespace Quarnel.Playtest;

/// <summary>Levels, grades, weapons and cyberware.</summary>
public sealed class BarracksErrand : Errand
{
    /// <summary>Of a troop's own shards, for its next levels; with the rest it may train.</summary>
    private const int OwnShardsKept = 60;

    private static TroopsUserDataController Troops => Records.Troops;

    public override IEnumerable<Wish> ListWishes() =>
    [
        .. Troops.TroopDataList.SelectMany(static troop => ListSteps(troop).Concat(ListWeapons(troop)).Concat(ListCyberWare(troop))),
        Glance<PopupTroopDetail>(static () => Use(Troops.TroopDataList.First(), "infoToggle", "statDetailButton")),
    ];

    public static async Task Open(TroopData troop, string tab)
    {
        // If the popup already shows this troop, the way through the barracks is skipped and only
        // the tab is turned.
        if (Game.Popup.Get<PopupTroopInfo>()?.Argument.TableDataTroop.Id != troop.TroopId)
        {
            // The position in the list is the number of owned troops before this one in the table:
            // with A, B and C owned, C is entry 2. This holds only as long as the barracks list
            // shows owned troops first and in table order.
            var owned = Table.Actors.GetActor(Table.Actors.ActorTableType.Troops).Where(static row => Troops.HasTroop(row.Id));
            await Enter<PopupTroopsBarracks>("barracksButton");
            await PressEntry<PopupTroopsBarracks>(owned.TakeWhile(row => row.Id != troop.TroopId).Count());
        }
        await TurnTo<PopupTroopInfo>(tab);
    }

    public static async Task Use(TroopData troop, string tab, string control)
    {
        await Open(troop, tab);
        await Press<PopupTroopInfo>(control);
    }

    /// <summary>
    /// Offers one kind of step at a time: promotion goes before a level, and a level before
    /// training. A troop at its highest level that can't be promoted gets none.
    /// </summary>
    private static IEnumerable<Wish> ListSteps(TroopData troop)
    {
        // The price of the level itself. Training pays it too, because Train ends with the press
        // on the level-up button.
        var (what, step) = ($"{troop.TroopTable.NameKey} from level {troop.Level + 1}", troop.LevelTroopTable);
        (Currency, int)[] price = [(step.LevelUpCostType, step.LevelUpCost), (troop.ShardCostType, step.ShardCost)];
        if (troop.CanGradeUp)
        {
            yield return new($"promote {what}", () => Promote(troop));
        }
        else if (troop.CanLevelUp)
        {
            yield return new($"raise {what}", () => Use(troop, "infoToggle", "levelUpButton"), price);
        }
        else if (!troop.IsMaxLevel)
        {
            // The troop's own shards may stand in the price twice, once for the level and once for
            // the missing experience.
            yield return new($"train {what}", () => Train(troop, "mainShardView"),
                [.. price, (troop.ShardCostType, CountShards(troop, TroopTrainingType.MainShard))])
            {
                Reserve = [(troop.ShardCostType, OwnShardsKept)],
            };
            // A second way to the same level, with common shards for the experience. It keeps no
            // reserve, as that guards only the troop's own shards.
            yield return new($"train {what}", () => Train(troop, "normalShardView"),
                [.. price, (Currency.ShardNormal, CountShards(troop, TroopTrainingType.DefaultShard))]);
        }
    }

    /// <summary>
    /// Rounds up, since a part of a shard can't be spent: with 70 experience missing and 20 for
    /// each shard, 3.5 becomes 4. The cast to double keeps the division from dropping the fraction
    /// first.
    /// </summary>
    private static int CountShards(TroopData troop, TroopTrainingType kind) =>
        (int)Math.Ceiling((troop.MaxExp - troop.Exp) / (double)Table.Config.GetIntDataList("ExpIncreasePerShard")[(int)kind]);

    private static IEnumerable<Wish> ListWeapons(TroopData troop)
    {
        // The index is taken before locked, missing or finished weapons are skipped, because
        // ImproveWeapon uses it as the position in the popup's list. With unlock levels 1, 5 and
        // 10, the third weapon stays entry 2 even if the second isn't owned.
        var rows = Table.Weapons.Items.Where(row => row.CanEquipTroop(troop.TroopId)).OrderBy(static row => row.UnlockLevel);
        foreach (var (index, row) in rows.Index())
        {
            if (troop.Level < row.UnlockLevel || Inventory.Weapon.GetItem(row.Id) is not { } weapon || !Inventory.Weapon.CanLevelUp(weapon))
                continue;
            // The cost is looked up by the weapon's present level, not by the one it would reach.
            var step = Table.LevelWeapon.ItemMap[weapon.Level];
            yield return new(
                $"improve {row.Id} from {weapon.Level}", () => ImproveWeapon(troop, index), (step.LevelUpCostType, step.LevelUpCost));
        }
    }

    /// <summary>
    /// Parts at their highest level are left out; the others are priced by the troop and the type
    /// of part.
    /// </summary>
    private static IEnumerable<Wish> ListCyberWare(TroopData troop) =>
        from part in troop.CyberWareDataList
        let type = part.CyberWareType
        where !Troops.IsMaxLevelCyberWare(troop.TroopId, type)
        select new Wish(
            $"improve {troop.TroopTable.NameKey}'s {type} from {part.Level}", () => ImproveCyberWare(troop, type),
            (Troops.GetCyberWareLevelUpCostType(troop.TroopId, type), Troops.GetCyberWareLevelUpCostCount(troop.TroopId, type)));

    private static async Task Promote(TroopData troop)
    {
        await Use(troop, "elevateToggle", "elevateButton");
        await Press<PopupTroopGradeUp>("gradeUpButton");
    }

    /// <summary>
    /// The order matters: the training popup must be open before the kind of shards is chosen, and
    /// the level is confirmed last.
    /// </summary>
    private static async Task Train(TroopData troop, string shards)
    {
        await Use(troop, "infoToggle", "trainingButton");
        await Press<PopupTroopTraining>(shards);
        await Press<PopupTroopTraining>("nextLevelButton");
        await Press<PopupTroopTraining>("levelUpButton");
    }

    private static async Task ImproveWeapon(TroopData troop, int index)
    {
        await Open(troop, "weaponToggle");
        await PressEntry<PopupTroopInfo>(index);
        await Press<PopupWeaponInfo>("upgradeButton");
    }

    /// <summary>
    /// The control's name is built from the enum value, so renaming a CyberWareType breaks this
    /// press.
    /// </summary>
    private static async Task ImproveCyberWare(TroopData troop, CyberWareType part)
    {
        await Use(troop, "infoToggle", $"slot{part}");
        await Press<PopupCyberWareInfo>("upgradeButton");
    }
}
