/*
 * Runs the rift battle from its set-up to its settlement. Initialize loads the rift's data, then
 * builds map, expansions, machine, squad and stage in that order, and hands over to OnStartGame
 * without waiting for it. During play HandleEvent passes expansion, troop and excavation events to
 * their handlers. OnGameOver books the run once, lets the machine leave and shows the results,
 * while OnGameContinue drops the rule and enters the scene anew as a resumed run. Many members
 * read fields that Initialize fills, so they need it to have run.
 */
using UserData;
using static InGame.StageSequenceComponent;

namespace Quarnel;

/// <summary>The battle without an end: the squad holds out beside the mining machine until its last troop has fallen.</summary>
public partial class InGameModeRiftInfiltration : InGameModeStage, IRiftRun, IRiftBattleStats
{
    private const int OffersPerTroop = 5;
    private const float CurtainSeconds = 0.3f;
    private const float MainUISeconds = 0.5f;

    private readonly ModeExpansionRunnerSystem _modeExpansionRunnerSystem = new();
    /// <summary>
    /// Set through RefreshRiftInfiltration. Until then MapName falls back on the base's map.
    /// </summary>
    private ModeRiftInfiltrationData? _riftInfiltrationData;
    private Table.RiftInfiltration _riftInfiltrationTableData = null!;
    private MiningMachine? _miningMachine;

    /// <summary>The record that this run has to beat.</summary>
    private int _baseWave;

    /// <summary>
    /// The state is stored under the base's type. Putting the rift's own kind there at once is what
    /// lets the cast in MyPlayerState succeed.
    /// </summary>
    public InGameModeRiftInfiltration() => base.MyPlayerState = new RiftModePlayerState();

    public override ModeType ModeType => ModeType.Rift;

    public new RiftModePlayerState MyPlayerState => (RiftModePlayerState)base.MyPlayerState;

    public Table.RiftInfiltration RiftInfiltrationTableData => _riftInfiltrationTableData;

    /// <summary>None before it is spawned.</summary>
    public MiningMachine? MiningMachine => _miningMachine;

    /// <summary>
    /// Null while no rule is set, which includes the time after OnGameContinue has dropped it, and
    /// also for a rule of another kind.
    /// </summary>
    public RuleWave? RuleWave => _rule as RuleWave;

    public InGameRiftInfiltrationScene RiftScene => (InGameRiftInfiltrationScene)InGameScene;

    public override InGameInfoView InfoView => RiftScene.View.InGameInfoView;

    /// <summary>
    /// Missing rift data, a null name and an empty name all fail the pattern and give the base's
    /// map.
    /// </summary>
    public override string MapName => _riftInfiltrationData?.DefaultMapName is { Length: > 0 } name ? name : base.MapName;

    /// <summary>
    /// Three troops give 5 * 3 = 15. An empty squad counts as one troop, so the result is 5 and not
    /// 0.
    /// </summary>
    public override int MaxKillPointToSquareModuleCount => OffersPerTroop * Math.Max(SubUnits.Count, 1);

    public float MiningMachineDamage => _miningMachine?.Info.Damage ?? 0f;

    private RiftModeSettingDataController RiftModeSetting => GameSystem.UserData.RiftModeSetting;

    private RiftInfiltrationUserDataController RiftRecords => GameSystem.UserData.RiftInfiltration;

    /// <summary>The same for a new run and a resumed one. The first stage is still being readied when this ends.</summary>
    /// <exception cref="ModeDataException">The rift's files are broken.</exception>
    public override async Task Initialize(params object[] args)
    {
        await base.Initialize(args);
        // With other arguments only the base is set up: no machine is spawned and no game starts.
        if (args is not [EnterInGameData { ModeSettings: RiftInfiltrationModeSettings settings }, ..])
            return;

        _riftInfiltrationTableData = settings.TableData;
        // The spread builds a new collection, so what the run does to it leaves the list in the
        // settings as it was.
        _recordStageIndexList = [.. settings.RecordStageIndexList];
        _baseWave = settings.BastWave;
        // Must come before RefreshMap, because MapName and the hour are read from this data.
        RefreshRiftInfiltration(ModeDataCheck.LoadSoundRift(_riftInfiltrationTableData.RiftInfiltrationId));
        RefreshMap(MapName, _riftInfiltrationData?.DefaultHour);
        AddLabMutationBuffs();

        // The machine mounts what the expansions bring as it is spawned, so they come first.
        MyPlayerState.ExpansionSystem = new ExpansionSystem(MyPlayerState);
        _modeExpansionRunnerSystem.Initialize(MyPlayerState);
        var machine = new ActorSpawnInfo(MyPlayerState.PlayerId, MiningMachine.MiningMachineDataId, 0, MyTeam, null);
        // The flag travels with the spawn info. On a resumed run the machine skips its landing and
        // goes straight to idle, and its weapon system hands the same flag to each module it
        // mounts. The map has to be refreshed by now, as it gives the landing point.
        _miningMachine = SpawnMiningMachine(machine with { IsReconnect = settings.IsReconnect }, Map!.SpawnRcrPoint.Position, 1f);
        SpawnSquad(settings.IsReconnect);
        InitExcavation(settings);
        BattleStock.Fill(this, ModeDataHelper.GetMonsterIdAndCount(_riftInfiltrationData!));

        SetInputAllActive(false);
        RefreshStage(settings.Stage);
        await RefreshRule();
        ResetStartPositions();
        // If the scene closes during these 0.3 seconds, the method ends here: no main UI, no
        // InitMode event and no start of the game.
        if (await Wait.Seconds(CurtainSeconds, SceneExitToken).Quietly())
            return;

        RiftScene.ShowMainUI(true, MainUISeconds);
        RiftScene.OnFade(1f, 0f, 0f);
        Announce(InGameEventType.InitMode, this);
        GameSystem.GameSystemEvent.DispatchEvent(GameSystemEventType.ClearWaitingScreen, this);
        OnStartGame().Forget();
    }

    public override async Task OnStartGame()
    {
        await OnReadyStage(SceneExitToken);
        // Only a fresh run is reported as a start; a resumed one was begun earlier.
        if (!RiftModeSetting.CopyData.IsReconnect)
            EventLog.SendEvent("start_game2");
    }

    public override async Task OnGameOver(bool isCheckRevival)
    {
        // A refusal leaves before anything is booked or shown, so a repeated call cannot pay
        // twice.
        if (!TryEnd(InGameModeState.GameOver))
            return;

        var waves = GetTotalWave();
        // Taken before Book, because the result popup sets each troop beside the experience it had
        // before the settlement.
        var oldExp = GetSquadExp();
        // Both start empty so that the popups still have lists to show if Book fails before it
        // fills them.
        List<InventoryItem> pay = [], excavated = [];
        // Whatever fails in it, the run is over and must not be settled a second time.
        Guard.Run(() => Book(waves, out pay, out excavated));
        // Guarded apart from Book, so that a failure there does not keep this from running.
        Guard.Run(ResultProcess);

        SoundPlayerManger.Instance.Unlock(SoundGroup); // the machine is heard to take off
        // The machine answers this event by dying, which plays its take-off. It therefore goes out
        // before the sequence, whose 2.5 seconds give the machine time to leave.
        Announce(InGameEventType.GameOver);
        await Sequence.OnSequence(SequenceState.GameOver, SceneExitToken);
        if (SceneExitToken.IsCancellationRequested)
            return;

        SoundPlayerManger.Instance.Lock(SoundGroup);
        await ShowResultAndLeave(async () =>
        {
            // Zip pairs by position and stops at the shorter side, so the experience list must
            // keep the order of SubUnits.
            await GameSystem.Popup.Spawn<PopupGameComplete>()!.Show(new PopupGameComplete.Argument(
                ModeType, LocalizationManager.L("rift_infiltration_complete"), null, InGameModePlayTime, _baseWave, waves, KillCount,
                TotalBattlePoint: 0, [.. SubUnits.Zip(oldExp, DescribeTroop)]));
            // The scene may close while the first popup is open. The pay is then not shown, but it
            // was already booked above.
            if (!SceneExitToken.IsCancellationRequested)
                await ShowPay(pay, excavated);
        });
    }

    public override void Release()
    {
        base.Release();
        _modeExpansionRunnerSystem.Release();
        // The range display exists only once InitComponents has run, hence the null check. Its
        // release takes its bridge off the input system.
        AttackRange?.Release();
    }

    /// <summary>
    /// Null for a player whose state is missing or is not of the rift's kind.
    /// </summary>
    public new RiftModePlayerState? GetPlayerState(int playerId) => base.GetPlayerState(playerId) as RiftModePlayerState;

    public void RefreshRiftInfiltration(ModeRiftInfiltrationData rift) => _riftInfiltrationData = rift;

    /// <summary>
    /// Needs the spawned machine; an earlier call throws.
    /// </summary>
    public override Transform GetVoidFactorTrans() => _miningMachine!.View.RootItemSuction;

    /// <summary>
    /// Null means that there is no machine or that it lacks the skill, which differs from a skill
    /// with a damage of 0.
    /// </summary>
    public float? GetMiningMachineSkillDamage(string skillId) =>
        _miningMachine?.ActorSystems.SkillSystem.GetSkillStatusById(skillId)?.Damage;

    public float GetTroopsTotalMaxHp(float hpPercent) => MiningMachineBarrier.GetTroopsTotalMaxHp(this, hpPercent);

    protected override BaseModePlayerState MakeOtherPlayer(int playerId, int team) =>
        new RiftModePlayerState { PlayerId = playerId, Team = team };

    protected override Task InitComponents()
    {
        // The sequence and the range display are set before the base's own set-up begins. The
        // range display registers with the input system in its constructor, so that system must
        // exist by now.
        Sequence = Object.GetOrAdd<RiftInfiltrationSequenceComponent>();
        Sequence.Initialize(InGameScene);
        AttackRange = new TroopAttackRangeComponent(InGameInputSystem!);
        LimitMove.Initialize(this);
        return base.InitComponents();
    }

    protected override void HandleEvent(InGameEventType type, object[] args)
    {
        base.HandleEvent(type, args);
        // The list patterns check the arguments as well as the type. An event with missing or
        // differently typed arguments matches no case and is passed over here, though the base has
        // already seen it.
        switch (type, args)
        {
            case (InGameEventType.RewardExpansionEquipped, [Expansion id, ..]):
                HandleRewardExpansionEquipped(id);
                break;
            case (InGameEventType.MyTroopStageChange, [Unit one, Unit other, ..]):
                ChangeStageTroop(one, other);
                break;
            case (InGameEventType.MyTroopStageMove, _):
                MoveStageTroop();
                break;
            case (InGameEventType.Excavation, _):
                HandleExcavation();
                break;
        }
    }

    protected override async Task OnGameContinue()
    {
        // A run that has ended is settled and cannot be continued.
        if (IsEnd)
            return;

        var settings = RiftModeSetting.CopyData;
        // Initialize reads this flag from the settings handed to Enter, and so resumes the run
        // instead of beginning a new one.
        settings.IsReconnect = true;
        // The old rule is released and forgotten before the scene is entered again, so RuleWave
        // gives null in between.
        _rule?.Release();
        _rule = null;
        GameSystem.Popup.AllClear();
        Log.Info(nameof(OnGameContinue));
        await InGameRiftInfiltrationScene.Enter(new EnterInGameRiftInfiltrationData(settings));
    }

    /// <summary>Nobody drops a heal kit here.</summary>
    protected override void OnReceiveRequestDropItem(InGameEventRequestDropItem request)
    {
        if (IsPlayAndPause)
            Drop.OnActorDropItem(request.DataId, request.SpawnPosition, request.CanDropSkull, false);
    }

    /// <summary>The rift pays its metal at the end, by the waves.</summary>
    protected override void OnCollectFieldItem(StageDropItemData data, IActionActor? collector)
    {
        // Metal is recognised by its id and the healing kit by its table row. Neither reaches the
        // base; everything else is collected as usual.
        if (data.item.Id != Currency.MetalItemId && data.item != Table.Items.GetItem(InGameItem.HealingKit))
            base.OnCollectFieldItem(data, collector);
    }

    private float GetExpansionValue(Expansion id) => MyPlayerState.ExpansionSystem!.GetValue(id);

    private void Book(int waves, out List<InventoryItem> pay, out List<InventoryItem> excavated)
    {
        RiftRecords.SetClearWave(_riftInfiltrationTableData.Id, waves);
        // The storage tank's value is a percentage and goes in as a share, so 25 becomes 0.25. The
        // compiler's value is passed on unchanged.
        GameSystem.UserData.FinishRiftInfiltration(
            _riftInfiltrationTableData.Id, _currentStageNum, waves, _addJackpotBonusPer, _riftStoneCount,
            GetExpansionValue(Expansion.RiftStoneCompiler), GetExpansionValue(Expansion.StorageTank) / 100f,
            TroopIds, GetLastingDrops(), _excavationItemDic, out pay, out excavated);
    }

    /// <summary>
    /// Without excavated items the common reward popup is enough; with them a popup that shows both
    /// lists is used.
    /// </summary>
    private Task ShowPay(List<InventoryItem> pay, List<InventoryItem> excavated) => excavated.Count > 0
        ? GameSystem.Popup.GetOrSpawn<PopupRiftRewardSum>()!.Show(new PopupRiftRewardSum.Argument(pay, excavated))
        : GameSystem.Reward.ShowRewardPopup(pay, null);
}
