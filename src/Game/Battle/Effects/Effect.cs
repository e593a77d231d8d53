using Quarnel.Engine.World;

namespace InGame.Effect;

/// <summary>Something that is seen for a while. It goes back to the pool when nothing of it is left.</summary>
public class Effect : PoolableGameObject
{
    private const float SecondsToFade = 0.5f;

    private readonly List<ParticleView> _particles = [];

    private bool _isShown;

    private bool IsOver => _particles.Count > 0 && !_particles.Exists(static particles => particles.IsPlaying);

    public void Kill() => GameSystem.EffectService.DestroyEffect(this);

    /// <summary>Leaves what it was attached to and fades out before it ends.</summary>
    public void SmoothKill()
    {
        Object.SetParent(PoolService.SceneRoot);
        foreach (var particles in _particles)
            particles.StopWithin(SecondsToFade);
        if (_particles.Count == 0)
            Kill();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Object.CollectInChildren(_particles);
    }

    protected override void OnInitializeInPool() => _isShown = true;

    protected override void OnReleaseInPool() => _isShown = false;

    protected override void OnUpdate()
    {
        // One that stands in the gallery or in a layout belongs to no pool.
        if (ObjectKey != null && IsOver)
            Kill();
    }

    protected override void OnDisable()
    {
        // An actor has gone to the pool with it. Left there, it would play again in the actor's next life.
        if (_isShown && ObjectKey != null)
            KillWithActor().Forget();
    }

    private async Task KillWithActor()
    {
        var life = LifeNumber;
        await Wait.EndOfFrame();
        if (this.IsAlive() && _isShown && life == LifeNumber)
            Kill();
    }
}
