namespace InGame;

/// <summary>A fight in waves. It is won when the last has come and nobody of them is left.</summary>
public abstract partial class RuleWave(InGameModeBase mode, ModeDefenseWaveStageData waveStageData, int? lastWave)
    : RuleBase(mode, waveStageData)
{
    /// <summary>Seconds between the last kill and the end of the stage.</summary>
    public const float EndDelayTime = 1.5f;

    /// <summary>The play time at which the next wave is due, or at which the last one's time is over.</summary>
    private float _nextWaveTime;

    public ModeDefenseWaveStageData WaveStageData { get; } = waveStageData;

    /// <summary>Of the wave that came last; -1 before the first.</summary>
    public int CurrentWaveIndex { get; private set; } = -1;

    public int MaxWaveCount { get; } = Math.Min(lastWave ?? int.MaxValue, waveStageData.WaveCount);

    public bool HasNextWave => CurrentWaveIndex + 1 < MaxWaveCount;

    /// <summary>Negative once it is due.</summary>
    public float NextWaveRemainTime => _nextWaveTime - PlayTime;

    public bool HasFieldMonster => WaveStageData.FindFieldGroup(ActorType.Unit) is { ActorTypeCount: > 0 };

    public IReadOnlyList<ModeDefenseActorGroupData> WaveActorGroupDataList => WaveStageData.WaveActorGroupDataList;

    /// <summary>Of all later waves that the file has.</summary>
    public int NextWaveTotalActorCount => WaveStageData.GetTotalActorCount(CurrentWaveIndex + 1);

    public override int TotalActorCount => WaveStageData.GetTotalActorCount(0, MaxWaveCount - 1);

    public override bool IsTimeOver => !HasNextWave && PlayTime >= _nextWaveTime;

    public override float Progress => CurrentWaveIndex > 0 ? CurrentWaveIndex / (float)MaxWaveCount : 0f;

    private bool IsFieldEmpty => _pendingSpawnMonsterData.Count == 0 && !InGameModeDefenseBase.HasEnemy;

    public int GetFieldActorCount(ActorType actorType) => WaveStageData.FindFieldGroup(actorType)?.TotalActorCount ?? 0;

    /// <summary>Among how many the kill points of a segment are shared. The field's units count in each.</summary>
    /// <param name="index">0 for the field's units, then one for each wave</param>
    public int GetActorCount(int index) => GetFieldActorCount(ActorType.Unit) + (index > 0 ? WaveStageData.GetActorCount(index - 1) : 0);

    /// <summary>The segment that the kill of that number falls in.</summary>
    public int GetWave(int killCount)
    {
        var segment = 0;
        for (var left = killCount - GetActorCount(0); left > 0 && segment < WaveStageData.WaveCount; left -= GetActorCount(segment))
            segment++;
        return segment;
    }

    public abstract bool CanFailedRule();

    public bool CanClearRule() => !HasNextWave && IsFieldEmpty;

    public virtual bool CanNextWave() => HasNextWave && (NextWaveRemainTime <= 0f || IsFieldEmpty);

    public void OnClearRule() => SetState(RulueState.Success).Forget();

    public void OnFailedRule() => SetState(RulueState.Failed).Forget();

    public override void OnPlayRule()
    {
        base.OnPlayRule();
        if (CanNextWave())
            OnNextWave().Forget();
    }

    public override void Update(float deltaTime)
    {
        if (!IsPlaying)
            return;
        base.Update(deltaTime);
        if (CanFailedRule())
            OnFailedRule();
        else if (CanClearRule())
            OnClearRule();
        else if (CanNextWave())
            OnNextWave().Forget();
    }

    public override void Release()
    {
        base.Release();
        _pendingSpawnMonsterData.Clear();
    }

    protected override Task OnBeforeReady() => OnInitFieldActor();

    protected override async Task OnBeforeClear()
    {
        await base.OnBeforeClear();
        await Wait.Seconds(EndDelayTime, _cts.Token).Quietly();
    }

    private async Task OnInitFieldActor()
    {
        await OnSpawnFieldActorGroupAsync(WaveStageData.FindFieldGroup(ActorType.Object), _cts.Token);
        if (WaveStageData.FindFieldGroup(ActorType.Unit) is { } units)
            await OnSpawnWaveActorGroupAsync(units, FieldWave);
    }

    private Task OnNextWave()
    {
        (_highDangerSpawned, _disasterSpawned) = (false, false);
        var group = WaveActorGroupDataList[++CurrentWaveIndex];
        var seconds = !HasNextWave ? WaveStageData.LastWaveLimitTime
            : group.WaveTimeSec > 0f ? group.WaveTimeSec
            : WaveStageData.NextWaveTime;
        _nextWaveTime = PlayTime + seconds;
        Guard.Run(() => System.InGameEvent.DispatchEvent(InGameEventType.NextWave, CurrentWaveIndex, MaxWaveCount, HasFieldMonster));
        return OnSpawnWaveActorGroupAsync(group, CurrentWaveIndex);
    }
}
