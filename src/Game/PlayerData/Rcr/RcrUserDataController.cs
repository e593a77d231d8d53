/*
 * Keeps the rover's level, its equipped tactical weapon and the missions that guard the next
 * level. SetMission advances those missions, and LevelUp checks the conditions and pays the costs
 * before SetLevel raises the level. SetLevel empties the mission list and runs Check, which hands
 * out the base weapons due at the new level and begins its missions. Costs and missions come from
 * the table row of the current level, so a cost read after the level has changed is already that
 * of the following step.
 */
namespace UserData;

/// <summary>Levels and arms the rover.</summary>
public sealed class RcrUserDataController : BaseUserDataController<RcrUserData>
{
    public RcrUserData Data => _data;

    /// <summary>A copy.</summary>
    public RcrData RcrData => _data.RcrData.Copy();

    /// <summary>
    /// The stored list itself, unlike RcrData, which is a copy.
    /// </summary>
    public List<MissionData> MissionDataList => _data.MissionDataList;

    public int Level => _data.RcrData.Level;

    public int ResourcesCollectingRoverCost => LevelRow.ResourcesCollectingRoverCost;

    public int ResourcesCollectingRoverCount => Inventory.Currency.GetItemCount(Currency.ResourcesCollectingRover);

    public bool IsEquipTacticalWeapon => _data.RcrData.EquipTacticalWeaponId > 0;

    /// <summary>Looks at the rover's own currency only.</summary>
    public bool CanLevelUp => !_data.RcrData.IsMaxLevel && ResourcesCollectingRoverCount >= ResourcesCollectingRoverCost;

    /// <summary>Whether <see cref="LevelUp"/> would succeed now.</summary>
    public bool IsLevelUpReady => CanLevelUp && _data.IsMissionClear
        && Inventory.Currency.GetItemCount(Currency.Metal) >= LevelRow.MetalCost
        && Inventory.Currency.GetItemCount(Currency.Superconductor) >= LevelRow.SuperconductorCost;

    private Table.LevelRcr LevelRow => _data.RcrData.LevelRcrTable;

    public override void Check()
    {
        RefreshBaseWeapon();
        RefreshMissionDataList();
        base.Check();
    }

    public override Task<bool> SaveToLocal()
    {
        Announce(GameSystemEventType.RcrUserDataUpdated);
        return base.SaveToLocal();
    }

    /// <summary>Base weapons aren't bought: they come with the levels.</summary>
    public void RefreshBaseWeapon()
    {
        foreach (var weapon in Table.RcrBaseWeapons.Items)
        {
            // A weapon already owned is passed over, so repeated calls add no duplicates. An id
            // without an item row is skipped.
            if (weapon.IsUnlockBaseWeapon(Level) && !Inventory.HasItem(weapon.Id) && Table.Items.GetItem(weapon.Id) is { } item)
                Inventory.AddItem(item.Id, 1);
        }
    }

    public void RefreshMissionDataList()
    {
        if (LevelRow.MissionType_1 == MissionType.None)
        {
            MissionDataList.Clear();
            return;
        }

        // A filled list is taken to belong to the current level, and just its counts are
        // refreshed. Whoever changes the level has to empty it first, as SetLevel does.
        if (MissionDataList.Count > 0)
        {
            MissionDataList.ForEach(mission => mission.RefreshCurrentCount(GameSystem));
            return;
        }

        MissionDataList.AddRange(MissionData.Begin(LevelRow.MissionInfoList, GameSystem));
        Save();
    }

    /// <summary>Battles call this for every hit: while nothing moves it saves nothing and makes no garbage.</summary>
    public void SetMission(MissionType type, int value, int count)
    {
        // Also true for an empty list, so a level without missions ends here.
        if (_data.IsMissionClear)
            return;

        var hasChanged = false;
        foreach (var mission in MissionDataList)
            hasChanged |= mission.Matches(type, value) && mission.Advance(count, GameSystem);
        if (hasChanged)
            Save();
    }

    public bool LevelUp()
    {
        if (_data.RcrData.IsMaxLevel)
            return Refuse("toast_maximum_level");
        // The top level was ruled out above, so a false here means too little of the rover's own
        // currency.
        if (!CanLevelUp)
            return Refuse("short_of_currency", Table.Items.GetItem(Currency.ResourcesCollectingRover)!.GetName());
        if (!_data.IsMissionClear)
            return Refuse("toast_rcr_needmissioncomplete");
        if (!UserData.PayItem(Currency.Metal, LevelRow.MetalCost, Currency.Superconductor, LevelRow.SuperconductorCost))
            return false;

        // Comes after PayItem, so a refusal there leaves this currency untouched, and before
        // SetLevel, because the cost is read from the row of the current level.
        Inventory.Currency.Remove(Currency.ResourcesCollectingRover, ResourcesCollectingRoverCost);
        SetLevel(Level + 1);
        return true;
    }

    /// <summary>For trying things out: costs nothing.</summary>
    public void TestSetLevel(int level) => SetLevel(level);

    /// <param name="equipTacticalWeaponId">An item's id; below 1: none.</param>
    public void EquipTacticalWeapon(int equipTacticalWeaponId)
    {
        if (equipTacticalWeaponId == _data.RcrData.EquipTacticalWeaponId)
            return;
        if (equipTacticalWeaponId > 0 && !Inventory.RcrTacticalWeapon.HasItem(equipTacticalWeaponId))
        {
            Log.Error("Not have TacticalWeapon");
            return;
        }
        // Ids below 1 are normalised: 0 and -5 are both stored as -1.
        _data.RcrData.EquipTacticalWeaponId = equipTacticalWeaponId > 0 ? equipTacticalWeaponId : -1;
        Save();
    }

    public void UnEquipTacticalWeapon() => EquipTacticalWeapon(-1);

    /// <summary>The rover as a battle takes it along.</summary>
    public Rcr GetRcr() => new()
    {
        Level = Level,
        BaseWeapons = Inventory.RcrBaseWeapon.GetRcrDefaultWeaponInfos(Level),
        TacticalWeapon = new TacticalWeapon
        {
            DataId = _data.RcrData.RcrTacticalWeaponsTable?.Id ?? RcrTacticalWeapon.None,
            Level = Inventory.RcrTacticalWeapon.GetFirstItem(_data.RcrData.EquipTacticalWeaponId)?.Level ?? 0,
        },
    };

    private void SetLevel(int level)
    {
        _data.RcrData.Level = level;
        MissionDataList.Clear(); // each level has its own
        Check();
        // RefreshMissionDataList saves only when it begins missions, so a level without them
        // relies on this call to keep the new level.
        Save();
    }
}
