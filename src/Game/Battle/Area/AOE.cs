namespace InGame.AOE;

/// <summary>
/// Anything that works on a piece of the field for a while. This is its clock: start delay, actions at even intervals, the
/// end, and a last moment to fade. A kind of area says in the hooks what happens; its template sets the properties.
/// </summary>
public abstract class AOE<TInfo> : PoolableGameObject, IAOE where TInfo : BaseAOEInfo
{
    private const int Unbounded = -1;

    protected readonly List<Effect.Effect> _innerEffects = [];

    protected TInfo _info = null!;

    /// <summary>Seconds since the start delay ran out.</summary>
    protected float _elapsedTime;

    private float _remainStartDelay;
    private int _actionCount;
    private int _totalActionCount;
    private float _nextActionRemainTime;
    private float _remainDestroyDelay;
    private float _remainTime;
    private bool _isEnd;
    private bool _isAOEInitialized;
    private CancellationTokenSource? _running;

    /// <summary>The effect that lies in it as long as it works: "effect_area_…", drawn one unit wide.</summary>
    public string? Look { get; init; }

    /// <summary>Seconds from its end until it is gone: time to fade.</summary>
    public float DestroyDelay { get; init; } = 0.5f;

    /// <summary>Seconds on top of the record's start delay: the fall of a shell.</summary>
    public float AddStartDelay { get; init; }

    public Vector3 Position => Transform.Position;

    /// <summary>How wide its looks are drawn.</summary>
    protected virtual float Diameter => 1f;

    /// <summary>Ends when the area does, in whatever way.</summary>
    protected CancellationToken EndToken => _isEnd ? new CancellationToken(canceled: true) : (_running ??= new()).Token;

    /// <summary>The clock calls <c>OnUpdate</c> itself, and only until the end.</summary>
    protected sealed override bool IsUpdating => false;

    void IAOE.Initialize(BaseAOEInfo info) => Initialize((TInfo)info);

    public virtual void Initialize(TInfo info)
    {
        OnBeforeInit(ref info);
        _info = info;
        (_remainTime, _elapsedTime, _actionCount, _nextActionRemainTime) = (0f, 0f, 0, 0f);
        (_remainStartDelay, _remainDestroyDelay) = (info.StartDelay + AddStartDelay, DestroyDelay);
        _totalActionCount = CountActions(info.Duration, info.Interval);
        _isEnd = false;
        foreach (var effect in _innerEffects)
        {
            effect.Transform.LocalScale = new Vector3(Diameter / Transform.LocalScale.Y);
            if (effect.Object.ActiveSelf)
                effect.Play();
        }
        OnAfterInit();
        _isAOEInitialized = true;
    }

    /// <summary>Lets it last longer, by whole intervals; what is left over counts the next time.</summary>
    public void AddTime(float time)
    {
        var total = _remainTime + time;
        _remainTime = total % _info.Interval;
        var whole = total - _remainTime;
        _totalActionCount += (int)MathF.Round(whole / _info.Interval);
        _info = _info with { Duration = _info.Duration + whole };
    }

    /// <summary>It stops working, and fades until it is gone.</summary>
    /// <param name="isKill">broken off: what its own end would bring doesn't happen</param>
    public void End(bool isKill)
    {
        if (_isEnd)
            return;
        _isEnd = true;
        CancelEndToken();
        StopInnerEffect(isSmoothStop: true);
        OnEnd(isKill);
    }

    /// <summary>Gone at once.</summary>
    public void Kill()
    {
        if (!_isAOEInitialized)
            return;
        _isAOEInitialized = false;
        OnKill();
        End(isKill: true);
        PoolService.PushToPool(this);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Look != null)
            AddInnerEffect(Look);
    }

    /// <summary>After all have moved and fought, so that a blast comes in the frame of the shot that brings it.</summary>
    protected sealed override void OnLateUpdate()
    {
        if (!_isAOEInitialized)
            return;
        if (_info.CancellationToken.IsCancellationRequested)
        {
            Kill();
            return;
        }
        var seconds = Time.Delta;
        if (seconds <= 0f)
            return; // one that acts in every frame would go on hurting through a pause
        if (!_isEnd)
            OnUpdate();
        if (!_isEnd)
            RunClock(seconds);
        if (_isEnd && (_remainDestroyDelay -= seconds) <= 0f)
            Kill();
    }

    /// <summary>Also when the scene goes, and the area with it.</summary>
    protected override void OnReleaseInPool()
    {
        _isAOEInitialized = false;
        CancelEndToken();
        foreach (var effect in _innerEffects)
            effect.Stop();
    }

    /// <summary>A further look, which grows, plays and fades with the area while its object is switched on.</summary>
    protected Effect.Effect AddInnerEffect(string look)
    {
        var effect = Object.AddLook(look);
        _innerEffects.Add(effect);
        return effect;
    }

    /// <summary>A sound that goes on until the area ends.</summary>
    protected void PlayLoop(string soundId) => SoundPlayerManger.Instance.GetLoopSFXPlayer(soundId, EndToken);

    protected virtual void Action() => OnAction();

    protected virtual void StopInnerEffect(bool isSmoothStop)
    {
        foreach (var effect in _innerEffects)
        {
            if (!isSmoothStop)
                effect.Stop();
            else if (!effect.IsOneShot) // a burst runs out by itself; stopped in its first frame it would never be seen
                effect.SmoothStop();
        }
    }

    /// <summary>May put a changed copy in the record's place. <see cref="_info"/> is still that of the last use.</summary>
    protected virtual void OnBeforeInit(ref TInfo info) { }

    protected virtual void OnAfterInit() { }

    /// <summary>Before the first action.</summary>
    protected virtual void OnStartAction() { }

    protected virtual void OnAction() { }

    /// <summary>Exactly once for each use: give back here whatever the area has taken.</summary>
    protected virtual void OnEnd(bool isKill) { }

    protected virtual void OnKill() { }

    private static int CountActions(float duration, float interval)
    {
        if (interval == 0f)
            return duration == 0f ? 1 : Unbounded;
        var count = duration / interval;
        return float.IsInfinity(count) ? Unbounded : (int)MathF.Round(count);
    }

    private void RunClock(float seconds)
    {
        if (_remainStartDelay > 0f)
        {
            _remainStartDelay -= seconds;
            return;
        }
        _elapsedTime += seconds;
        _nextActionRemainTime -= seconds;
        if (_nextActionRemainTime > 0f)
            return;

        if (_actionCount == 0)
            OnStartAction();
        if (_totalActionCount < 0 || _actionCount < _totalActionCount)
        {
            // Counted first: an action that fails isn't tried again in every frame.
            _actionCount++;
            _nextActionRemainTime = _info.Interval;
            Action();
        }
        if (_elapsedTime >= _info.Duration && _actionCount >= _totalActionCount)
            End(isKill: false);
    }

    private void CancelEndToken()
    {
        _running.CancelSafe();
        _running = null;
    }
}
