namespace Mode.Defense.Tool;

/// <summary>Lets a designer watch the waves of a world or a stage come, with nobody in their way and nothing to win or lose.</summary>
public class Tool_InGameModeDefense : InGameModeDefense
{
    private readonly Dictionary<int, List<GameObject>> _previewActorMap = [];
    private ModeDefenseActorGroupData? _previewActorData;

    /// <summary>A stage is being built: meanwhile no other is begun.</summary>
    private bool _isChanging;

    public override int MyTeam => 0;

    public override int EnemyPlayerId => 1;

    public override bool IsPlay => _rule is { IsPlaying: true };

    public override int CurrentMyUnitCount => 1;

    public override int CurrentEnemyCount => 1;

    public override bool IsDieRcr => false;

    public override async Task Initialize(params object[] args)
    {
        await base.Initialize(args);
        Stop();
    }

    /// <summary>Nobody marches in: the squad is gone before it could.</summary>
    public override Task OnStartGame() => Task.CompletedTask;

    public Task PlayWorld(ModeDefenseWorldData2 world) => Play(() =>
    {
        Stop();
        RefreshWorld(world);
        RefreshStage(1);
    });

    public Task PlayStage(ModeDefenseStageData2 stage) => Play(() =>
    {
        Stop();
        RefreshWorld(null);
        (_currentStageData, _currentStageGroupData) = (stage, null);
    });

    public Task NextStage()
    {
        if (_currentStageNum >= LastStageNumber)
        {
            Stop();
            return Task.CompletedTask;
        }
        return Play(() =>
        {
            Announce(InGameEventType.ClearStage);
            DestroyAllActors();
            RefreshStage(_currentStageNum + 1);
        });
    }

    public void Stop()
    {
        if (_rule == null)
            return;
        _rule.Release();
        _rule = null;
        DestroyAllActors();
        Announce(InGameEventType.BeforeClearStage);
        SetState(InGameModeState.Idle);
    }

    /// <summary>Shows who stands where, as figures without a life. None only clears the field of them.</summary>
    public void PreviewFieldActor(ModeDefenseActorGroupData? group)
    {
        foreach (var figure in _previewActorMap.Values.SelectMany(static figures => figures))
            PoolService.PushToPool(figure);
        _previewActorMap.Clear();
        _previewActorData = group;
        foreach (var (id, points) in GetPreviewPoints())
            _previewActorMap[id] = [.. points.Select(point => ShowFigure(id, point)).OfType<GameObject>()];
    }

    /// <summary>Moves the figures to where their group's points are now.</summary>
    public void RefreshFieldActor()
    {
        foreach (var (id, points) in GetPreviewPoints())
        {
            foreach (var (figure, point) in (_previewActorMap.GetValueOrDefault(id) ?? []).Zip(points))
                figure.Transform.Position = point;
        }
    }

    protected override void OnUpdate()
    {
        if (_rule == null || _isChanging)
            return;
        _rule.Update(Time.Delta);
        var isOver = _rule is RuleWave { HasNextWave: false, NextWaveRemainTime: <= 0f };
        if (_rule is DefenseRuleMeet || (isOver && IsPlay))
            NextStage().Forget();
        else if (isOver)
            Stop();
    }

    protected override void OnDestroyActionActor(IActionActor actor) { }

    protected override void SpawnHpBar(IActionActor actor, string template) { }

    protected override void OnReceiveRequestDropItem(InGameEventRequestDropItem request) { }

    private static GameObject? ShowFigure(int id, Vector3 point)
    {
        var figure = PoolService.SpawnGameObject<IActionActor>(Table.Actors.ItemMap[id].UnitPrefab, point);
        figure?.View.SetHide(false); // its last life may have ended in death
        return figure?.Object;
    }

    /// <summary>An actor that is listed twice has the points of both entries.</summary>
    private IEnumerable<(int Id, IEnumerable<Vector3> Points)> GetPreviewPoints() =>
        (_previewActorData?.ActorData ?? []).GroupBy(static entry => entry.Id)
            .Select(static entries => (entries.Key, entries.SelectMany(static entry => entry.FieldSpawnPoints ?? [])));

    private async Task Play(Action chooseStage)
    {
        if (_isChanging)
            return;
        _isChanging = true;
        try
        {
            PreviewFieldActor(null);
            chooseStage();
            await RefreshRule();

            // A meeting is skipped in the next frame, and would leave its dialogue behind.
            if (_rule is RuleWave)
                Announce(InGameEventType.StartStage, _rule);
        }
        finally
        {
            _isChanging = false;
        }
    }

    private void DestroyAllActors()
    {
        foreach (var type in new[] { ActorType.Unit, ActorType.Object, ActorType.RCR, ActorType.MiningMachine })
            DestroyActor(type);
    }
}

/// <summary>The same tool, for a preview of the rift's stages.</summary>
public class Tool_InGameModeRiftInfiltration : Tool_InGameModeDefense;
