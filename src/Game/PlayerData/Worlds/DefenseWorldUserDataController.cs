namespace UserData;

/// <summary>Which world the player is in, and what he has won there. "index" is always a slot of the map, not a region.</summary>
public sealed partial class DefenseWorldUserDataController : BaseUserDataController<DefenseWorldUserData>
{
    public const int MainWorldIndex = Table.DefenseWorlds.MainWorldIndex;

    public int WorldTableId => _data.WorldTableId;

    public Table.DefenseWorlds? DefenseWorldTable => _data.DefenseWorldTable;

    public bool IsLastHotSpotSuccess => _data.IsLastHotSpotSuccess;

    /// <summary>In all worlds.</summary>
    public int WonRegionCount => _data.WonRegionCount;

    public int ClearMaxHotSpotLevel => _data.ClearMaxHotSpotLevel;

    public string LobbyWorldViewName => $"WorldView_{WorldTableId}";

    public string DefenseWorldNameKey => $"world_{WorldTableId}_name";

    public override async Task Initialize(
        GameSystem gameSystem, IUserDataHandler localUserDataHandler, IUserDataHandler? netUserDataHandler)
    {
        await base.Initialize(gameSystem, localUserDataHandler, netUserDataHandler);
        if (_data.HotSpotDataList == null)
            FirstResetHotsPotData();
    }

    public override void Check()
    {
        if (Table.DefenseWorlds.ItemMap.ContainsKey(WorldTableId + 1)) // or whoever has won the last one is warned at each start
            CheckMainWorld();
        CheckHotSpotProgress();
        CheckHotSpotWeights();
    }

    public override Task<bool> SaveToLocal()
    {
        Announce(GameSystemEventType.DefenseWorldDataUpdated);
        return base.SaveToLocal();
    }

    public InGameInfo GetRegionIndexToInGameInfo(int regionIndex) => Table.DefenseWorlds.ItemMap[WorldTableId].InGameInfo[regionIndex];

    public InGameInfo GetIndexToInGameInfo(int index) => GetRegionIndexToInGameInfo(GetIndexToHotSpotUserData(index).RegionIndex);

    public bool IsClearHotSpot(int worldTableId, int regionIndex = MainWorldIndex) =>
        _data.GetHotSpotProgressData(worldTableId, regionIndex) is { IsClear: true };

    /// <summary>No battle there has been won or lost yet.</summary>
    public bool IsFirstHotSpot(int worldTableId, int regionIndex) =>
        _data.GetHotSpotProgressData(worldTableId, regionIndex) is null or { ClearCount: 0, FailCount: 0 };

    /// <summary>Which of a region's stages are counted for this player, besides those that everybody plays: who has only lost there plays no others.</summary>
    public DefenseStageTriggerType GetTrigger(InGameInfo region) =>
        IsFirstHotSpot(region.TableDataId, region.RegionIndex) ? DefenseStageTriggerType.FirstEnterWorld
        : IsClearHotSpot(region.TableDataId, region.RegionIndex) ? DefenseStageTriggerType.ClearWorld
        : DefenseStageTriggerType.All;

    public int ClearCountHotSpot(int worldTableId, int regionIndex) =>
        _data.GetHotSpotProgressData(worldTableId, regionIndex)?.ClearCount ?? 0;

    public int GetEnterStage(int worldTableId, int regionIndex) =>
        _data.GetHotSpotProgressData(worldTableId, regionIndex)?.EnterStage ?? -1;

    /// <summary>Whether a stage with such a trigger is played for this player.</summary>
    public bool CanStageTrigger(DefenseStageTriggerType stageTriggerType, int worldTableId, int regionIndex, int stage)
    {
        var region = _data.GetHotSpotProgressData(worldTableId, regionIndex);
        return stageTriggerType switch
        {
            DefenseStageTriggerType.ClearWorld => region is { IsClear: true },
            DefenseStageTriggerType.FirstEnterStage => region == null || region.ClearStage < stage,
            DefenseStageTriggerType.FirstEnterWorld => IsFirstHotSpot(worldTableId, regionIndex),
            _ => true,
        };
    }

    public void SetEnterHotSpot(int index, int enterStage)
    {
        if (_data.SetEnterHotSpotProgressData(WorldTableId, GetIndexToHotSpotUserData(index).RegionIndex, enterStage))
            Save();
    }

    public void FailHotSpot(int index, int clearStage)
    {
        _data.SetHotSpotProgressData(WorldTableId, GetIndexToHotSpotUserData(index).RegionIndex, clearStage, isClear: false);
        Save();
    }

    public void ClearHotSpot(int index)
    {
        var region = GetIndexToInGameInfo(index);
        _data.SetHotSpotProgressData(WorldTableId, region.RegionIndex, clearStage: -1, isClear: true);
        _data.ClearMaxHotSpotLevel = Math.Max(ClearMaxHotSpotLevel, ModeDataHelper.GetDefenseWorldLevel(region.WorldDataKey));
        SetHotSpotLock(index);
        if (region.RegionIndex == MainWorldIndex)
        {
            if (!_data.ClearWorldTableIds.Contains(WorldTableId))
                _data.ClearWorldTableIds.Add(WorldTableId);
            GameSystem.Mission.SetMission(MissionType.MainWorldClear, -1, 1);
            if (UserData.StrategicTarget.IsAllClear)
                CheckMainWorld();
        }
        else
        {
            HotSpotRatioAdjust(index);
            GameSystem.Mission.SetMission(MissionType.HotSpotClear, region.RegionIndex, 1);
        }
        Save();
    }

    /// <summary>Opens the next world when both the main region and all strategic targets of this one are done.</summary>
    public void CheckMainWorld()
    {
        if (!_data.ClearWorldTableIds.Contains(WorldTableId))
            return;
        var next = WorldTableId + 1;
        if (!Table.DefenseWorlds.ItemMap.ContainsKey(next))
        {
            // He has won the last world. Each start asks again, so a version with another one leads him on.
            Log.Warning($"DefenseWorlds Table에 {next}이 존재하지 않습니다.");
            return;
        }
        if (UserData.StrategicTarget is not { IsAllClear: true, LastStrategicTarget: true })
            return;

        SetDefenseWorldId(next);
        UserData.Raid.ResetClearRegionIndex();
        UserData.StrategicTarget.NextStrategicTarget(next);
        Inventory.Unlock.SetLock(Unlock.MainWorld);
        UserData.Shop.RefreshSupplyBox();
    }

    public void SetDefenseWorldId(int defenseWorldId)
    {
        _data.ClearMaxHotSpotLevel = 0;
        _data.WorldTableId = defenseWorldId;
        FirstResetHotsPotData();
        Announce(GameSystemEventType.MainWorldChanged);
    }

    /// <summary>Every region of a world that was won counts as won.</summary>
    public void CheckHotSpotProgress()
    {
        var open = _data.ClearWorldTableIds
            .SelectMany(world => Table.DefenseWorlds.ItemMap[world].InGameInfo)
            .Where(region => !IsClearHotSpot(region.TableDataId, region.RegionIndex))
            .ToList();
        foreach (var (world, region, _, _, _) in open)
            (_data.GetHotSpotProgressData(world, region) ?? _data.AddProgress(world, region, clearStage: 0)).IsClear = true;
        if (open.Count > 0)
            Save();
    }

    /// <summary>The very first region opens the workshop.</summary>
    public Task CheckWorkShop() =>
        WorldTableId == Table.DefenseWorlds.Items[0].Id && UserData.Raid.IsClearRegion(1)
            ? GameSystem.Reward.Reveal(Unlock.WorkShop)
            : Task.CompletedTask;
}
