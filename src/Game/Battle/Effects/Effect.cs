using Quarnel.Engine.Animation;

namespace InGame.Effect;

/// <summary>
/// Something that is seen for a while: its particles, shapes and animator play and stop as one, and its functions give it
/// a lifetime, a motion or a sound. One whose particles all run out goes back to the pool by itself; any other stays until
/// its owner or a function kills it.
/// </summary>
public partial class Effect : PoolableGameObject
{
    protected const float SecondsToFade = 0.5f;

    private CancellationTokenSource? _smoothStopCancellationTokenSource;
    private bool _isInit;
    private int _lifeBegun;

    /// <summary>Counts its beginnings: who comes back after a wait can tell whether it was played again meanwhile.</summary>
    private int _playNumber;

    /// <summary>With so many of its name alive, the next one takes the place of the oldest.</summary>
    public int? LimitSpawnCount { get; set; }

    public bool UseLimitSpawnCount => LimitSpawnCount != null;

    /// <summary>Grows with the actor that it is shown on.</summary>
    public bool UseActorSize { get; set; } = true;

    /// <summary>Never drawn mirrored. Switch it off for what must look where its bearer looks.</summary>
    public bool FixScaleRotation { get; set; } = true;

    public List<Elements> Elements { get; } = [];

    public bool IsPlaying { get; set; }

    public bool IsStop { get; set; }

    /// <summary>Its particles run out by themselves.</summary>
    public bool IsOneShot { get; private set; }

    /// <summary>The living effects of its name, as long as it is one of them.</summary>
    internal List<Effect>? LiveList { get; set; }

    public void Init()
    {
        if (_isInit)
            return;
        _isInit = true;
        if (ParticleElements.Of(Object) is { } particles)
        {
            Elements.Add(particles);
            IsOneShot = particles.IsOneShot;
        }
        if (ShapeElements.Of(Object) is { } shapes)
            Elements.Add(shapes);
        if (Object.GetInChildren<Animator>() is { } animator)
            Elements.Add(new AnimatorElements(animator));

        // One that is a part of a projectile or an area belongs to no pool.
        if (IsOneShot && ObjectKey != null && Find<DestroyAuto>(EffectFunctions) == null)
            With(new DestroyAuto());
        foreach (var function in EffectFunctions)
            function.Init(this);
    }

    public void Play()
    {
        Init();
        if (IsPlaying)
            return;
        foreach (var element in Elements)
            element.Play();
        Begin();
    }

    public void Pause()
    {
        if (IsStop)
            return;
        IsPlaying = false;
        foreach (var element in Elements)
            element.Pause();
        Tell(static function => function.OnPause());
    }

    public void Stop()
    {
        if (IsStop)
            return;
        Pause();
        IsStop = true;
        foreach (var element in Elements)
            element.Stop();
        Tell(static function => function.OnStop());
    }

    /// <summary>
    /// For whatever hurts all around it: its wave on the ground ends there, however large the rest is drawn. Say it as soon as it
    /// is shown.
    /// </summary>
    /// <param name="radius">null: as it is drawn</param>
    public void ReachTo(float? radius)
    {
        foreach (var element in Elements)
            (element as ParticleElements)?.ReachTo(radius);
    }

    /// <summary>Back to the pool at once.</summary>
    public void Kill()
    {
        Stop();
        GameSystem.EffectService.DestroyEffect(this);
    }

    public void SmoothStop() => SmoothStopAsync().Forget();

    /// <summary>Leaves what it was attached to and fades out before it ends.</summary>
    public void SmoothKill() => SmoothKillAsync().Forget();

    public async Task SmoothKillAsync()
    {
        var play = _playNumber;
        await SmoothStopAsync(detachParent: true);
        if (play == _playNumber && IsInUse)
            Kill();
    }

    /// <summary>Makes nothing new and stops when the rest has faded, unless it is played again before.</summary>
    public virtual async Task SmoothStopAsync(bool detachParent = false)
    {
        if (!IsPlaying || Find<AntiSmoothKill>(EffectFunctions) != null)
            return;
        Log.Info("SmoothStopAsync Start");
        IsPlaying = false;
        _smoothStopCancellationTokenSource = new CancellationTokenSource();
        if (detachParent)
            Detach();
        foreach (var element in Elements)
            element.FadeOut(SecondsToFade);

        if (await Wait.Seconds(SecondsToFade, _smoothStopCancellationTokenSource.Token).Quietly())
        {
            Log.Info("SmoothStopAsync Cancel");
            return;
        }
        _smoothStopCancellationTokenSource = null;
        Stop();
    }

    protected override void OnInitializeInPool()
    {
        IsStop = false;
        foreach (var element in Elements)
            element.Play();
    }

    protected override void OnUpdate()
    {
        // Taken straight from the pool, past the service: its parts have begun by themselves.
        if (ObjectKey != null && _lifeBegun != LifeNumber && !IsStop)
        {
            Init();
            Begin();
        }
        for (var i = 0; IsPlaying && i < EffectFunctions.Count; i++)
            EffectFunctions[i].OnUpdate();
    }

    protected override void OnLateUpdate()
    {
        if (IsPlaying && FixScaleRotation && Transform.Facing < 0f)
            Transform.LocalScale *= new Vector3(-1f, 1f, 1f);
    }

    /// <summary>Also for those that go back through their holder, and not through <see cref="Kill"/>.</summary>
    protected override void OnReleaseInPool()
    {
        CancelSmoothStop();
        Stop();
        PutLentFunctionsAway();
        _bearerEnd.Dispose();
        LiveList?.RemoveSame(this);
        LiveList = null;
    }

    private void Begin()
    {
        CancelSmoothStop();
        _lifeBegun = LifeNumber;
        (IsPlaying, IsStop) = (true, false);
        Tell(static function => function.OnPlay());
    }

    private void CancelSmoothStop()
    {
        _playNumber++;
        _smoothStopCancellationTokenSource.CancelSafe();
        _smoothStopCancellationTokenSource = null;
    }
}
