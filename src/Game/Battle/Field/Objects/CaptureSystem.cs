namespace InGame.Actor;

public enum CaptureState
{
    NotCaptured = 0,

    /// <summary>Somebody has begun. It stays so when the gauge runs empty again.</summary>
    Capturing = 1,

    /// <summary>Until the gauge is empty.</summary>
    Captured = 2,
}

public interface ICaptureSystem
{
    CaptureState CurrentState { get; }

    /// <summary>From 0 to 1.</summary>
    float CaptureProgress { get; }

    void Initialize(CaptureObject actor);

    void Release();

    /// <summary>The step of one frame.</summary>
    void SetCaptureState();
}

/// <summary>A gauge that fills while anybody of the squad is near, and drains while nobody is.</summary>
public class CaptureSystem : GameSystemClass, ICaptureSystem
{
    /// <summary>To the object's trees, with the new state.</summary>
    public const string ChangeStateEvent = "CHANGE_CAPTURE_STATE";

    private readonly Physics2D.CastFilter _squad = new Physics2D.CastFilter().SetOnlyFindAlly().SetExceptActorTypes([ActorType.Object]);
    private readonly List<int> _hits = [];
    private CaptureObject _actor = null!;
    private IDisposable? _disposable;
    private float _captureElapsedTime;

    public CaptureState CurrentState { get; private set; }

    public float CaptureProgress => _captureElapsedTime / _actor.Info.CaptureTime;

    private int MyTeam => GameSystem.InGameModeBase!.MyTeam;

    public void Initialize(CaptureObject actor)
    {
        Release();
        (_actor, _captureElapsedTime, CurrentState) = (actor, 0f, CaptureState.NotCaptured);
        actor.Effect.Initialize(actor.Info.CaptureAreaRadius);
        _disposable = FrameLoop.Current.Streams.EveryFrame.Subscribe(SetCaptureState);
    }

    public void Release() => _disposable?.Dispose();

    public void SetCaptureState()
    {
        var info = _actor.Info;
        var delta = Time.Delta * (CanCapture() ? info.IncreaseSpeed : -info.DecreaseSpeed);
        _captureElapsedTime = Math.Clamp(_captureElapsedTime + delta, 0f, info.CaptureTime);
        var next = CurrentState switch
        {
            CaptureState.NotCaptured when delta > 0f => CaptureState.Capturing,
            CaptureState.Capturing when CaptureProgress >= 1f => CaptureState.Captured,
            CaptureState.Captured when CaptureProgress <= 0f => CaptureState.NotCaptured,
            _ => CurrentState,
        };
        if (next != CurrentState)
            OnChangeState(next);
    }

    /// <summary>Not while the squad is being deployed: what a box holds is only given in a fight.</summary>
    private bool CanCapture() => GameSystem.InGameModeBase!.IsPlayAndPause && Physics2D.Cast(new Physics2D.CastParam<Physics2D.CircleShape>
    {
        Shape = new Physics2D.CircleShape(_actor.Position.XZO(), _actor.Info.CaptureAreaRadius),
        Filter = _squad.SetMyTeam(MyTeam),
        HitIds = _hits,
        LimitCount = 1,
    }).IsHit;

    private void OnChangeState(CaptureState state)
    {
        CurrentState = state;
        if (state != CaptureState.Capturing)
            _actor.Info.OverrideTeam = state == CaptureState.Captured ? MyTeam : InGameModeBase.NeutralityTeam;
        foreach (var tree in _actor.CurrentAttachedBTs)
            tree.SendEvent(ChangeStateEvent, state);
        _actor.OnChangeCaptureState(state);
    }
}
