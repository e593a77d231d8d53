using UserData;

namespace Quarnel;

/// <summary>The squad and its rover clear a region, stage after stage, until the last is won or the rover is lost.</summary>
public partial class InGameModeDefense : InGameModeStage
{
    private DefenseModeSettings _settings = new();
    private ModeDefenseWorldData2? _worldData;
    private List<int> _notOverlapMeetIdList = [];

    public override ModeType ModeType => ModeType.Defense;

    public new DefenseModePlayerState MyPlayerState => (DefenseModePlayerState)base.MyPlayerState;

    /// <summary>None before it is spawned.</summary>
    public InGame.Actor.Rcr? MyRcr => MyPlayerState.TwRcr?.ActorRcr;

    public virtual bool IsDieRcr => MyRcr is { IsDie: true };

    public Table.DefenseWorlds WorldTable => _settings.TableData;

    public int CurrentWorldId => _settings.ModeTableId;

    public int RegionIndex => _settings.RegionIndex;

    public InGameInfo InGameInfo => WorldTable.InGameInfo[RegionIndex];

    /// <summary>What the offers of this run recommend.</summary>
    public Table.SquadModuleGuide? SquadModuleGuide => _settings.SquadModuleGuideData;

    /// <summary>Nobody can lose the very first battle.</summary>
    public bool IsInvincibility { get; private set; }

    /// <summary>Who has been met and is not met again.</summary>
    public IReadOnlyList<int> NotOverlapMeetIdList => _notOverlapMeetIdList;

    /// <summary>The void factors that were planned for the run.</summary>
    public WorldItemDataGroup WorldDropItemDic { get; private set; } = new();

    /// <summary>As the player sees it: meetings don't count.</summary>
    public int CurrentBattleStageNum { get; set; }

    /// <inheritdoc cref="CurrentBattleStageNum"/>
    public int TotalBattleStageNum { get; set; }

    /// <summary>The region, and how far the squad has come in it.</summary>
    public string StageName => $"{InGameInfo.Name} {CurrentBattleStageNum}/{TotalBattleStageNum}";

    public int LastStageNumber => _worldData?.TotalStageCount ?? 0;

    public bool HasNextStage => _currentStageNum < LastStageNumber;

    public DefenseStageType CurrentStageType => _currentStageData?.StageType ?? DefenseStageType.None;

    public int RevivalCount => MyPlayerState.Ads.RevivalCount;

    public InGameDefenseScene? DefenseScene => GameSystem.InGameScene as InGameDefenseScene;

    public InGameDefenseView? ViewDefense => DefenseScene?.View;

    public override InGameInfoView? InfoView => ViewDefense?.InGameInfoView;

    public override string MapName => _worldData?.DefaultMapName ?? base.MapName;

    public override int MaxKillPointToSquareModuleCount => -1;

    private DefenseModeSettingsDataController ModeSetting => GameSystem.UserData.DefenseModeSetting;

    private DefenseWorldUserDataController WorldRecords => GameSystem.UserData.DefenseWorld;

    /// <summary>The same for a new battle and a resumed one. The first stage is still being readied when this ends.</summary>
    /// <exception cref="ModeDataException">The region's files are broken.</exception>
    public override async Task Initialize(params object[] args)
    {
        await base.Initialize(args);
        if (args is not [EnterInGameData { ModeSettings: DefenseModeSettings settings }, ..])
            return;
        _settings = settings.Copy();
        _notOverlapMeetIdList = _settings.NotOverlapMeetIdList;
        IsInvincibility = (CurrentWorldId, RegionIndex) == (1, 1) && !WorldRecords.IsClearHotSpot(1, 1);
        RefreshWorld(ModeDataCheck.LoadSoundWorld(InGameInfo.WorldDataKey));
        RefreshMap(MapName);
        _worldData!.StageGroupDataList.ForEach(static group => Map.Expect(group.StageMapName));

        SpawnRover(MyPlayerState, settings.IsReconnect);
        AddLabMutationBuffs();
        SpawnSquad(settings.IsReconnect);
        ShowSquad(MyPlayerState);
        BattleStock.Fill(this, ModeDataHelper.GetDefenseWorldMonsterId(_worldData!, ActorType.Unit));
        SetInputAllActive(false);

        RefreshStage(_worldData!.GetResumedStage(_settings.Stage, WorldRecords.GetTrigger(InGameInfo)));
        await RefreshRule();
        InitWorldData(settings);
        Log.Info($"worldDropItemDic count : {WorldDropItemDic.ItemDataDic.Count}");
        ResetStartPositions();
        Announce(InGameEventType.InitMode, this);
        Log.Info($"무적 : {IsInvincibility}");
        GameSystem.GameSystemEvent.DispatchEvent(GameSystemEventType.ClearWaitingScreen, this);
        OnStartGame().Forget();
    }

    public override async Task OnStartGame()
    {
        // Only the stage that the scene begins with gets what was planned for it.
        foreach (var item in WorldDropItemDic.ItemDataDic.GetValueOrDefault(_currentStageNum) ?? [])
        {
            for (var i = 0; i < item.Count; i++)
                PlanDrop(item.Id);
        }

        await OnReadyStage(SceneExitToken);
        if (_settings.IsReconnect || SceneExitToken.IsCancellationRequested) // by then another region may have taken the place on the map
            return;
        EventLog.SendEvent($"start_game_{CurrentWorldId}_{RegionIndex}");
        RecordEntry();
    }

    public new DefenseModePlayerState? GetPlayerState(int playerId) => base.GetPlayerState(playerId) as DefenseModePlayerState;

    public void RefreshWorld(ModeDefenseWorldData2? worldData) => (_worldData, _currentStageNum) = (worldData, 1);

    /// <summary>Plans the run's void factors, on any stage but the last. A resumed run keeps its plan.</summary>
    public void InitWorldData(DefenseModeSettings settings)
    {
        if (settings is { IsReconnect: true, WorldDropItemDic.ItemDataDic.Count: > 0 })
        {
            WorldDropItemDic = settings.WorldDropItemDic.Clone();
            return;
        }
        WorldDropItemDic = new();
        var range = InGameInfo.RewardTableData.VoidFactorCount;
        for (var left = Dice.Range(range[0], range[1]); left > 0; left--)
            WorldDropItemDic.Add(Dice.Range(1, LastStageNumber), VoidFactorItem.Id, 1);
    }

    protected override Task InitComponents()
    {
        Sequence = Object.GetOrAdd<DefenseSequenceComponent>();
        Sequence.Initialize(InGameScene);
        return base.InitComponents();
    }

    private void RecordEntry() => WorldRecords.SetEnterHotSpot(_settings.Index, _currentStageNum - 1);
}
