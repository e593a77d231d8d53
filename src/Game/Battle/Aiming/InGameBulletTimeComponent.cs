namespace InGame;

/// <summary>What the player aims.</summary>
public enum SkillUsingType
{
    ActionSkill = 0,
    TacticalWeapon = 1,
    Move = 2,

    /// <summary>Nothing: a tutorial borrows the dimming, and leaves time alone.</summary>
    Tutorial = 3,
}

/// <summary>While the player aims, the battle slows down and goes dark, but for who acts and who may be struck.</summary>
public partial class InGameBulletTimeComponent : GameSystemComponent
{
    private const float ActionSkillTimeScale = 0.1f;
    private const float TimeScaleSeconds = 0.3f;
    private const float LoopSoundSeconds = 1f;
    private const float DimSeconds = 0.15f;

    private static readonly Color Veil = Color.FromHex(0x0A1220, 0.55f);

    private readonly Spotlight _actorLight = new();
    private readonly Spotlight _targetLight = new();
    private InGameModeBase _mode = null!;
    private Camera? _bulletTimeCamera;
    private SkillUsingType? _kind;

    /// <summary>The troop whose skill or move is aimed.</summary>
    private Unit? _targetActor;

    public bool IsPlayBulletTime => _kind != null;

    public bool IsPlayersAim => _kind is not (null or SkillUsingType.Tutorial);

    public bool HasTargetActor => _targetLight.IsOn;

    public void Initialize(InGameModeBase mode)
    {
        _mode = mode;
        if (GameSystem.InGameScene is not { } scene)
            return;
        _bulletTimeCamera = scene.CameraBulletTime;
        ShowCamera(false);
        GameSystem.InGameEvent.AddListener(HandleEvent);
    }

    public void Release()
    {
        GameSystem.InGameEvent.RemoveListener(HandleEvent);
        GameSystem.Popup.BackKeyLock.Unlock(this);
    }

    /// <summary>Breaks off whatever the player aims, as if he had never begun.</summary>
    public void Withdraw()
    {
        GameSystem.InputManager.CancelInputBridges(InGameModeBase.MoveInput, InGameModeBase.SkillInput);
        if (IsPlayBulletTime) // nobody owned up to it
            AimSignals.End();
    }

    public void BulletTimeEnd()
    {
        _targetLight.Clear();
        if (_kind is not { } kind)
            return;
        var troop = _targetActor;
        (_kind, _targetActor) = (null, null);

        Log.Info(nameof(BulletTimeEnd));
        SoundPlayerManger.Instance.FadeInLoopSound(LoopSoundSeconds, 1f);
        GameSystem.TimeScale.SetTimeScale(1f, TimeScaleSeconds);
        GameSystem.Popup.BackKeyLock.Unlock(this);
        _actorLight.Clear();
        ShowCamera(false);
        LightShadow(troop, false);

        // The end of a battle switches input off, which ends an aim, which must not switch it on again.
        if (!_mode.IsEnd && !_mode.IsContinue && !_mode.IsPause)
            _mode.SetInputActiveMove(true);
        ClosePanel(kind, troop);
    }

    protected override void OnUpdate()
    {
        // A lesson goes on to what is to be done with the aim.
        if (IsPlayersAim && !GameSystem.UserData.Tutorial.IsPlayingTutorial
            && (Input.WentDown(Key.Escape) || Input.WentDown(Key.MouseRight)))
            Withdraw();
    }

    protected override void OnLateUpdate()
    {
        if (IsPlayersAim && (_targetActor is { IsDie: true } || _mode.IsEnd || _mode.IsContinue))
            Withdraw();
        if (_bulletTimeCamera is { Enabled: true } camera)
            camera.Veil = Veil.WithAlpha(MathF.Min(camera.Veil.A + (Veil.A * Time.RealDelta / DimSeconds), Veil.A));
    }

    private void HandleEvent(InGameEventType type, object[] args)
    {
        if (type == InGameEventType.BulletTimeStart && args is [SkillUsingType kind, ..])
            Begin(kind, args.ElementAtOrDefault(1) as IActionActor);
        else if (type == InGameEventType.BulletTimeTargetActors)
            LightTargets(args is [IReadOnlyList<IActionActor> targets, ..] ? targets : []);
        else if (type == InGameEventType.BulletTimeEnd)
            BulletTimeEnd();
    }

    private void Begin(SkillUsingType kind, IActionActor? actor)
    {
        var veil = _bulletTimeCamera?.Veil;
        BulletTimeEnd();
        Log.Info("BulletTimeStart");
        SoundPlayerManger.Instance.FadeOutLoopSound(LoopSoundSeconds, 0f);

        // While none runs: a drag that is broken off here ends bullet time, and must not end this one.
        _mode.SetInputActiveMove(kind == SkillUsingType.Move);
        (_kind, _targetActor) = (kind, actor as Unit);
        ShowCamera(true, veil);
        if (actor != null)
            _actorLight.Add(actor.Object);
        if (_targetActor is { } troop)
            Hold(troop, kind);
        if (kind != SkillUsingType.Tutorial)
        {
            GameSystem.Popup.BackKeyLock.Lock(this);
            GameSystem.TimeScale.SetTimeScale(ActionSkillTimeScale, TimeScaleSeconds);
        }
        OpenPanel(kind, _targetActor);
    }

    private void Hold(Unit troop, SkillUsingType kind)
    {
        troop.ActorSystems.CommandSystem.ReserveCommand(new StopCommand());
        if (kind == SkillUsingType.ActionSkill && troop.State.IsCommandMove && _mode.IsPlay)
            troop.Info.MoveCoolTime = 0f;
        LightShadow(troop, true);
    }

    private void LightTargets(IReadOnlyList<IActionActor> targets)
    {
        _targetLight.Clear();
        for (var i = 0; i < targets.Count && IsPlayBulletTime; i++)
            _targetLight.AddTarget(targets[i]);
    }

    /// <param name="veil">how dark it is already, when one aim follows another</param>
    private void ShowCamera(bool isOn, Color? veil = null)
    {
        if (_bulletTimeCamera.IsAlive())
            (_bulletTimeCamera.Enabled, _bulletTimeCamera.Veil) = (isOn, veil ?? Color.Clear);
    }

    private static void LightShadow(Unit? troop, bool isOn) =>
        troop?.Object.GetInChildren<ShadowTroop>(includeInactive: true)?.SetLight(isOn);
}
