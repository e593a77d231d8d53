/*
 * Answers questions about the player's progress straight from the game's records and keeps no
 * copy, so two calls can differ once he has played in between. The small predicates serve both the
 * other classes and ListFeats, which turns what is reached into plain strings. The two Describe
 * methods without parameters each put the current state into one line of text.
 */
namespace Quarnel.Playtest;

/// <summary>What the records say that he has reached.</summary>
public static class Standing
{
    public static IEnumerable<InGameInfo> Regions => Table.DefenseWorlds.Items.SelectMany(static world => world.InGameInfo);

    private static UserDataSystem Records => GameSystem.Instance.UserData;

    public static bool IsWon(InGameInfo region) => Records.DefenseWorld.IsClearHotSpot(region.TableDataId, region.RegionIndex);

    public static bool Has(Unlock unlock) => Records.InventorySystem.Unlock.IsUnlock(unlock, false);

    public static int Count(Currency currency) => Records.InventorySystem.Currency.GetItemCount(currency);

    /// <summary>Each of them is news once.</summary>
    public static List<string> ListFeats() =>
    [
        .. Regions.Where(IsWon).Select(static region => region.WorldDataKey),
        .. Records.Troops.TroopDataList.Select(static troop => $"{troop.TroopTable.NameKey} {troop.Grade}"),
        .. Enum.GetValues<Unlock>().Where(Has).Select(static unlock => $"{unlock}"),
    ];

    public static string DescribeGrowth()
    {
        var (troops, inventory) = (Records.Troops.TroopDataList, Records.InventorySystem);
        // Troop and rover levels are raised by one for display, while the levels of weapons,
        // cyberware and mutations go in as they are. Troops at 0 and 2 with a rover at 0 give
        // "levels 1 3, rover 1".
        return $"levels {string.Join(' ', troops.Select(static troop => troop.Level + 1))}, rover {Records.Rcr.Level + 1}, "
            + $"technologies {Records.Workshop.AllLearnTechCount}, "
            + $"weapons {inventory.Weapon.InventoryItemList.Sum(static weapon => weapon.Level)}"
            + $"+{inventory.RcrBaseWeapon.TotalLevel + inventory.RcrTacticalWeapon.TotalLevel}, "
            + $"cyberware {troops.SelectMany(static troop => troop.CyberWareDataList).Sum(static part => part.Level)}, "
            + $"chips {troops.Sum(static troop => troop.TotalEquipInventoryUidList.Count)}, "
            + $"mutations {Records.Lab.AllTotalLevel}";
    }

    /// <summary>The strategic target and the promotions that wait, by the missions that they still ask for.</summary>
    public static string DescribeGoals()
    {
        var targets = Records.StrategicTarget;
        // Each promotion brings its own leading comma, so Concat can append them, and with none
        // waiting the text simply ends after the target.
        var promotions = Records.Troops.TroopDataList.Where(static troop => troop is { CanGradeUpLevel: true, HasNextGrade: true })
            .Select(static troop => $", {troop.TroopTable.NameKey}{Describe(troop.MissionDataList)}");
        // Without the brackets the missions would belong only to the second branch; as it is they
        // follow "all targets done" too, if some are unfinished.
        return (targets.IsRewardReceived ? "all targets done" : $"target {targets.CurrentStrategicTarget.Id}")
            + Describe(targets.GetAllMissionData()) + string.Concat(promotions);
    }

    /// <summary>
    /// Each mission starts with a space so that the result can be glued to a name: 3 of 5 gives "
    /// Type 3/5" with the mission's type, and no open mission gives an empty string.
    /// </summary>
    private static string Describe(IEnumerable<UserData.MissionData> missions) => string.Concat(missions
        .Where(static mission => !mission.IsMissionSuccess)
        .Select(static mission => $" {mission.MissionInfo.Type} {mission.CurrentCount}/{mission.MissionInfo.Count}"));
}
