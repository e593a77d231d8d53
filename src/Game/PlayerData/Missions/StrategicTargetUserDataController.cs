/*
 * Walks the player along the target list of one group: Index picks the current row, and that row's
 * missions are kept with their progress in _data.MissionDataList. SetMission advances them, the
 * two ReceiveReward methods pay out, and RefreshStrategicTargetData moves Index on or, at the end
 * of the chain, unlocks the main world. Check brings a stored record into line with the table and
 * has to come before the rest, because CurrentStrategicTarget throws for a group or index that the
 * table lacks. Another group starts through SetDefenseWorldId, which replaces the whole record.
 */
namespace UserData;

/// <summary>Leads through a world's goals, three missions at a time. The last one opens the world's main region.</summary>
public sealed class StrategicTargetUserDataController : BaseUserDataController<StrategicTargetUserData>
{
    public StrategicTargetUserData Data => _data;

    public int GroupId => _data.GroupId;

    public int Index => _data.Index;

    public int CurrentIndex => Index;

    public IReadOnlyList<Table.StrategicTargets>? CurrentStrategicTargetList =>
        Table.StrategicTargets.GroupIdByData.GetValueOrDefault(GroupId);

    public Table.StrategicTargets CurrentStrategicTarget => Table.StrategicTargets.GroupIdByData[GroupId][Index];

    public int StrategicTargetCount => CurrentStrategicTargetList?.Count ?? 0;

    /// <summary>
    /// With 8 targets, Index 7 is the last. A group that the table lacks counts 0 targets and gives
    /// true as well.
    /// </summary>
    public bool LastStrategicTarget => Index + 1 >= StrategicTargetCount;

    public bool IsRewardReceived => _data.IsRewardReceived;

    public bool IsMissionSuccess => _data.IsMissionSuccess;

    public bool IsMissionRewardReceived => _data.IsMissionRewardReceived;

    public bool IsAllClear => IsRewardReceived && IsMissionRewardReceived;

    public ItemData GetClearRewardItemData() => CurrentStrategicTarget.ClearRewardItemData;

    public MissionData[] GetAllMissionData() => [.. _data.MissionDataList];

    public MissionData? GetMissionData(int index) => _data.MissionDataList.ElementAtOrDefault(index);

    public bool IsClearStrategicTarget(int index) => GetMissionData(index) is { IsMissionSuccess: true };

    public override void Check()
    {
        if (CurrentStrategicTargetList == null)
        {
            Log.Warning($"StrategicTargets 테이블에 GroupId {GroupId}가 존재하지 않습니다.");
            return;
        }
        // This has to come first, since later steps read the table row by Index. The move to the
        // next target comes last, when counts and missions are up to date.
        ReturnIntoChain();
        EaseMissions();
        RefreshMissionCurrentCount();
        RefreshMissionDataList();
        RefreshStrategicTargetData();
    }

    /// <summary>An evolution that ends by the clock reports nothing: without a new measure it would count only after a restart.</summary>
    public override void Refresh()
    {
        base.Refresh();
        RefreshMissionCurrentCount();
    }

    public override Task<bool> SaveToLocal()
    {
        Announce(GameSystemEventType.StrategicTargetUpdated);
        return base.SaveToLocal();
    }

    public void SetMission(MissionType type, int value, int count)
    {
        var isChanged = false;
        foreach (var mission in _data.MissionDataList)
        {
            // Missions already met are passed over, so their counts stay. The result is gathered
            // with |=, so one event can advance several missions and still leads to a single save.
            if (mission.Index >= 0 && !mission.IsMissionSuccess && mission.Matches(type, value))
                isChanged |= mission.Advance(count, GameSystem);
        }
        if (isChanged)
            Save();
    }

    /// <summary>For tools: counts a mission as met.</summary>
    public void ClearMission(int index)
    {
        if (GetMissionData(index) is not { IsMissionSuccess: false } mission)
            return;
        mission.CurrentCount = mission.MissionInfo.Count;
        Save();
    }

    public async Task ReceiveRewardMission(int index)
    {
        if (GetMissionData(index) is not { IsMissionSuccess: true, IsRewardReceived: false } mission)
            return;
        // The flag is set before the first await, so a second call during the save or the popup is
        // turned away above.
        _data.MissionDataList[index] = mission with { IsRewardReceived = true };
        var granted = GameSystem.Reward.OnRewardItem([CurrentStrategicTarget.MissionRewardItemDataList[index]]);
        await SaveToLocal();
        await GameSystem.Reward.ShowRewardPopup(granted, null);
    }

    public async Task ReceiveRewardStrategicTarget()
    {
        if (!IsMissionSuccess || IsRewardReceived)
            return;
        // Flag, id and reward all belong to the current target, so they are dealt with before
        // RefreshStrategicTargetData, which may raise Index and clear the flag for the next one.
        _data.IsRewardReceived = true;
        _data.ClearStrategicTargetIds.Add(CurrentStrategicTarget.Id);
        var granted = GameSystem.Reward.OnRewardItem([GetClearRewardItemData()]);
        await SaveToLocal();

        RefreshStrategicTargetData();
        UserData.DefenseWorld.CheckMainWorld();
        UserData.Tutorial.TeachThirdRegion();
        await GameSystem.Reward.ShowRewardPopup(granted, null);
    }

    /// <summary>Goes on with another world's chain, if this one is at its end.</summary>
    public void NextStrategicTarget(int groupId)
    {
        if (IsAllClear && LastStrategicTarget)
            SetDefenseWorldId(groupId);
    }

    public void SetDefenseWorldId(int groupId)
    {
        _data = new StrategicTargetUserData { GroupId = groupId };
        Check();
    }

    public void RefreshMissionCurrentCount() => _data.MissionDataList.ForEach(mission => mission.RefreshCurrentCount(GameSystem));

    public void RefreshMissionDataList()
    {
        var infos = CurrentStrategicTarget.MissionInfoList;
        // A list of the table's length is kept with its progress. Another length, such as 0 after
        // RefreshStrategicTargetData has cleared it, makes all missions begin anew.
        if (_data.MissionDataList.Count == infos.Count)
            return;
        _data.MissionDataList = MissionData.Begin(infos, GameSystem);
        Save();
    }

    /// <summary>Whoever was beyond the end of a chain that has grown shorter has done all that is left of it.</summary>
    private void ReturnIntoChain()
    {
        if (Index < StrategicTargetCount)
            return;
        // If a chain of 10 shrinks to 8, Index 9 becomes 7. That target is marked as met and
        // rewarded, so its rewards can't be collected again.
        _data.Index = StrategicTargetCount - 1;
        _data.IsRewardReceived = true;
        _data.MissionDataList = MissionData.Begin(CurrentStrategicTarget.MissionInfoList, GameSystem)
            .ConvertAll(static mission => mission with { CurrentCount = mission.MissionInfo.Count, IsRewardReceived = true });
        Save();
    }

    /// <summary>What the table has come to ask less of is asked less of whoever is at it already.</summary>
    private void EaseMissions()
    {
        foreach (var (mission, info) in _data.MissionDataList.Zip(CurrentStrategicTarget.MissionInfoList))
        {
            // Takes over a row only when its count is lower and the rest is equal. A stored 10
            // against 6 in the table becomes 6; against 12 it stays 10, and a mission that differs
            // otherwise is left alone.
            if (info.Count >= mission.MissionInfo.Count || info != mission.MissionInfo with { Count = info.Count })
                continue;
            mission.MissionInfo = info;
            Save();
        }
    }

    /// <summary>Leaves a target that is done.</summary>
    public void RefreshStrategicTargetData()
    {
        if (!IsMissionSuccess || !IsRewardReceived)
            return;
        if (!LastStrategicTarget)
        {
            // RefreshMissionDataList picks the missions by Index and rebuilds on a differing
            // length, so Index goes up and the list is emptied before the call.
            _data.Index++;
            _data.IsRewardReceived = false;
            _data.MissionDataList.Clear();
            RefreshMissionDataList();
        }
        else if (IsAllClear)
        {
            Inventory.Unlock.SetUnlock(Unlock.MainWorld);
        }
    }

    /// <summary>Makes up for what a player lacks although he has passed the target that gives it.</summary>
    public async Task CheckStrategicTargetReward()
    {
        foreach (var content in new[] { Unlock.SupplyShop, Unlock.Depot })
        {
            if (CanReward(Table.Items.GetItem(content)!.Id))
                await GameSystem.Reward.Reveal(content);
        }

        var pilot = Table.Items.GetItem(TroopItem.DronePilot)!.Id;
        // A troop already owned ends the matter, so repeated calls don't add it twice.
        if (UserData.Troops.HasTroop(pilot) || !CanReward(pilot))
            return;
        UserData.Troops.AddTroop(pilot);
        await GameSystem.Reward.ShowRewardPopup([new InventoryItem(pilot, 1, 0)], null);
    }

    private bool CanReward(int itemId)
    {
        if (Table.StrategicTargets.GetRewardIdToStrategicTargetList(itemId) is not { } chain)
            return false;
        // A chain with a lower group id counts as passed and one with a higher id as not reached:
        // in group 3, a reward of group 2 is due and one of group 4 isn't.
        if (chain[0].GroupId != GroupId)
            return GroupId > chain[0].GroupId;
        return Index >= chain.FindIndex(target => target.ClearItemId == itemId) && IsRewardReceived;
    }
}
