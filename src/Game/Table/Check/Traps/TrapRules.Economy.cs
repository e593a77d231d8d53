/*
 * Finds economy rows that load well but would leave the player stuck, without a reward or with a
 * wrong number. Some traps test the texts of a row, while those made with For test the typed
 * record. Many compare a row with other tables through the helpers below, so all tables have to be
 * loaded first. A test is true where the row is at fault, and its message gives the rule that was
 * broken.
 */
namespace Quarnel;

public static partial class TrapRules
{
    /// <summary>
    /// Compared with InGameInfo.Count, not with the number of hot spots: four hot spots, as the
    /// message asks, go with five entries.
    /// </summary>
    private const int LeastRegions = 5;

    /// <summary>What these open is asked for early on: they are goals, not gifts.</summary>
    private static readonly string[] Goals = [nameof(Unlock.SupplyShop), nameof(Unlock.Depot), nameof(TroopItem.DronePilot)];

    /// <summary>No code gives these away.</summary>
    private static readonly string[] Gifts =
    [
        nameof(Unlock.MatForge), nameof(Unlock.Lab), nameof(Unlock.FastForward), nameof(Unlock.FastForward_2), nameof(Unlock.AdSkip),
        nameof(TroopItem.HeavyShielder), nameof(TroopItem.FangTracker), nameof(TroopItem.SwordUser), nameof(TroopItem.AssaultJumper),
    ];

    /// <summary>
    /// World Id 3 must be the third row; Id 0 asks for place -1, gets null and is reported too. The
    /// item of currency number 4 must have Id 5. Rewards are compared by count, since an entry that
    /// gives no item data makes the parsed list shorter. For PowerAutoCharge, "!=" between two
    /// yes-or-no values reports a tag without a row as well as a row without a tag. Offers share a
    /// slot if GroupId and SelectType agree, and one unconditional offer is enough for the whole
    /// slot.
    /// </summary>
    private static IEnumerable<Trap> Economy =>
    [
        For<Table.DefenseWorlds>("Id",
            world => Table.DefenseWorlds.Items.ElementAtOrDefault(world.Id - 1) != world, "worlds are numbered 1, 2, 3 …"),
        For<Table.DefenseWorlds>("Id",
            world => !HasRowsElsewhere(world.Id), "needs rows in ColonyRewards, SupplyRequest, StrategicTargets and MatForge"),
        new("DefenseWorlds", "HotSpot_1", HasGap, "hot spots stand without a gap: their numbers are places in a list"),
        For<Table.DefenseWorlds>("HotSpot_4",
            world => world.InGameInfo.Count < LeastRegions, "needs four hot spots: three are shown, one takes turns"),
        For<Table.DefenseWorldsReward>("FirstClearReward",
            row => ItemHelper.GetItemDataList(row.FirstClearReward).Count != row.FirstClearReward.Count, "an entry is no item(count)"),
        Needs(2, nameof(Table.DefenseWorldsReward), "MetalRangeCount"),
        Needs(2, nameof(Table.DefenseWorldsReward), "FlareRangeCount"),
        Needs(2, nameof(Table.DefenseWorldsReward), "VoidFactorCount"),
        Needs(2, nameof(Table.RiftInfiltration), "VoidFactorCount"),
        Needs(2, nameof(Table.RiftInfiltration), "RiftSquadModule"),
        For<Table.RiftInfiltration>("RiftStoneMax", rift => rift.RiftStoneMax < 1, "a spin costs at least one stone"),

        new("StrategicTargets", "MissionCount_1", HasEmptyMission, "each of the three missions asks for something"),
        For<Table.StrategicTargets>("MissionType_1",
            target => target.MissionInfoList.Any(mission => IsDeadlock(mission, target.GroupId)),
            "the stronghold opens only after the last target"),
        For<Table.Items>("Key",
            item => Goals.Contains(item.Key) && Table.StrategicTargets.GetRewardIdToStrategicTargetList(item.Id) == null,
            "no strategic target is cleared for it"),
        For<Table.Items>("Key", item => Gifts.Contains(item.Key) && !IsGiven(item.Id), "nothing gives it to the player"),
        For<Table.Items>("Key",
            item => item.Key == nameof(RcrTacticalWeapon.AreaShelling) && !Table.Config.GetIntDataList("DefaultItemId").Contains(item.Id),
            "the depot mounts it, so it is owned from the start"),
        For<Table.Items>("Id",
            item => item.Type == ItemType.Currency && item.Id != (int)item.GetType(Currency.None) + 1,
            "a currency's item follows its number"),
        For<Table.Items>("Id",
            item => item.Type == ItemType.TroopItem && !Table.Troops.ItemMap.ContainsKey(item.Id), "a troop's item has the troop's number"),
        For<Table.Items>("Tag",
            item => item.Type == ItemType.Currency
            && item.ContainsTag(ItemTag.PowerAutoCharge) != Table.CurrencyAutoCharge.ItemMap.ContainsKey(item.GetType(Currency.None)),
            "PowerAutoCharge and a row in CurrencyAutoCharge belong together"),

        For<Table.MatForge>("Ratio", pattern => pattern.Ratio.Count != pattern.DefenseWorlds.Count, "needs a weight for each world"),
        For<Table.MatForge>("RequestGrade_1",
            pattern => pattern.DefenseWorlds.Any(world => !HasMats(pattern, world)), "a world has no mat of that grade"),
        For<Table.ItemMat>("SourceMonsterId",
            mat => !mat.SourceMonsterId.Order().SequenceEqual(WhoDrops(mat.Id)), "aren't those who drop it in ActorDropItem"),
        For<Table.ItemMat>("Grade", mat => mat.MaxLevel != GetHighestAsked(mat.Grade), "MatGradeMaxLevels must end where the forge's requests do"),

        For<Table.Dialogue>("DialogId", line => line.DialogId.Length > 0 && !LocalizationManager.HasText(line.DialogId.Replace("{0}", "1")),
            "there is no such text"),
        For<Table.Dialogue>("NextId",
            line => line.NextId.Any(next => !Table.Dialogue.ItemMap.ContainsKey(next)) || line.NextId.Count < line.SelectTextId.Count,
            "an answer leads nowhere"),
        For<Table.Dialogue>("StageEventInfoGroupId",
            line => line.StageEventInfoGroupId > 0 && Table.StageEventInfo.Items.All(offer => offer.GroupId != line.StageEventInfoGroupId),
            "there are no such offers"),
        For<Table.StageEventInfo>("SupplyRewardsId",
            offer => Table.StageEventInfo.Items.Where(other => (other.GroupId, other.SelectType) == (offer.GroupId, offer.SelectType))
                .All(IsConditional),
            "nothing in its slot can always be offered"),
    ];

    /// <summary>
    /// Sorted and without duplicates, so that the ItemMat trap can compare it in order with the
    /// sorted SourceMonsterId. Drops by 7, 3 and 7 give 3, 7, which matches a cell "7|3". A cell
    /// that lists 3 twice does not match, as its duplicates are kept.
    /// </summary>
    private static IEnumerable<int> WhoDrops(int itemId) => Table.ActorDropItem.Items
        .Where(roll => roll.ArgumentList.Exists(thing => thing.DropItemId == itemId))
        .Select(static roll => roll.UnitGroupId).Distinct().Order();

    /// <summary>
    /// Lays the three pairs of grade and level of each pattern in one row and takes the highest
    /// level for the grade: requests at 2, 5 and 3 give 5. A grade that nobody asks for gives -1,
    /// so its mats pass only with a MaxLevel of -1.
    /// </summary>
    private static int GetHighestAsked(GradeType2 grade) => Table.MatForge.Items
        .SelectMany(static pattern => new (GradeType2 Grade, int Level)[]
        {
            (pattern.RequestGrade_1, pattern.RequestLevel_1), (pattern.RequestGrade_2, pattern.RequestLevel_2),
            (pattern.RequestGrade_3, pattern.RequestLevel_3),
        })
        .Where(asked => asked.Grade == grade).Select(static asked => asked.Level).DefaultIfEmpty(-1).Max();

    /// <summary>
    /// Three tables are asked by key, where StrategicTargets uses the group's number as the
    /// world's. MatForge patterns each list several worlds, so there the rows are scanned and one
    /// that names the world is enough.
    /// </summary>
    private static bool HasRowsElsewhere(int world) =>
        Table.ColonyRewards.ItemMap.ContainsKey(world)
        && Table.SupplyRequest.ItemMap.ContainsKey(world)
        && Table.StrategicTargets.GroupIdByData.ContainsKey(world)
        && Table.MatForge.Items.Any(pattern => pattern.DefenseWorlds.Contains(world));

    /// <summary>
    /// If the filled cells stand together from the first on, the last one's place equals their
    /// count. With 1, 2 and 4 filled it is 4 against 3, a gap; with none filled, LastIndexOf gives
    /// -1 and both sides are 0.
    /// </summary>
    private static bool HasGap(TableFileRow row)
    {
        var isFilled = Enumerable.Range(1, 8).Select(number => row[$"HotSpot_{number}"].Length > 0).ToList();
        return isFilled.LastIndexOf(true) + 1 != isFilled.Count(filled => filled);
    }

    /// <summary>
    /// One bad mission of the three is enough. Number gives 0 for a count that can't be read, so
    /// such a cell is reported as well as a plain 0.
    /// </summary>
    private static bool HasEmptyMission(TableFileRow row) =>
        Enumerable.Range(1, 3).Any(number => row[$"MissionType_{number}"] == "None" || row.Number($"MissionCount_{number}") < 1f);

    /// <summary>
    /// The "or" belongs to the pattern, so the test of the value holds for both mission types. The
    /// value must be a world before the target's own: in world 3, 1 and 2 pass while 0 and 3 are
    /// deadlocks. In world 1 no value passes, so it can't have a mission of these types.
    /// </summary>
    private static bool IsDeadlock(Data.MissionInfo mission, int world) =>
        mission.Type is MissionType.MainWorldTry or MissionType.MainWorldClear && (mission.Value < 1 || mission.Value >= world);

    /// <summary>
    /// Looks through the ways by which an item reaches the player: the two default lists, rewards
    /// of targets and their missions, first clears and workshop steps. If the game gets another
    /// way, add it here, or the trap for Gifts will report items that are in fact given.
    /// </summary>
    private static bool IsGiven(int itemId) =>
        Table.Config.GetIntDataList("DefaultTroops").Contains(itemId)
        || Table.Config.GetIntDataList("DefaultItemId").Contains(itemId)
        || Table.StrategicTargets.Items.Any(target => target.ClearRewardItemData.Id == itemId
            || target.MissionRewardItemDataList.Any(reward => reward.Id == itemId))
        || Table.DefenseWorldsReward.Items.Any(
            region => ItemHelper.GetItemDataList(region.FirstClearReward).Any(reward => reward.Id == itemId))
        || Table.Workshop.Items.Any(step => step.RewardItemId == itemId);

    /// <summary>
    /// Each grade asked for needs at least one mat whose type the world has. None marks an unused
    /// request and is passed over; a pattern with three of them is true for each world. A mat of
    /// the right grade but of a type missing from MatTypes doesn't help.
    /// </summary>
    private static bool HasMats(Table.MatForge pattern, int world) =>
        new[] { pattern.RequestGrade_1, pattern.RequestGrade_2, pattern.RequestGrade_3 }
            .Where(grade => grade != GradeType2.None)
            .All(grade =>
                Table.ItemMat.Items.Any(mat => mat.Grade == grade && Table.DefenseWorlds.ItemMap[world].MatTypes.Contains(mat.Type)));

    /// <summary>Nobody may be dead, and every module may be at its highest level.</summary>
    private static bool IsConditional(Table.StageEventInfo offer) => Table.SupplyRewards.ItemMap[offer.SupplyRewardsId].RewardType
        is EventRewardType.Revive or EventRewardType.ReviveAll or EventRewardType.SquadmoduleUpgrade
            or EventRewardType.SquadmoduleUpgrade_Choice;
}
