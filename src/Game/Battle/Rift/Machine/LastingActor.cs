namespace InGame.Actor;

/// <summary>An actor that is there for the whole run: it dies where it stands, and only the end of its scene takes it away.</summary>
public abstract class LastingActor<TActorInfo, TActorSystems> : ActionActor<TActorInfo, TActorSystems>
    where TActorInfo : ActionActorInfo
    where TActorSystems : IActorSystems, new()
{
    private bool _goesWithScene;

    public sealed override void Kill() => ForceKill();

    public sealed override void ForceKill()
    {
        if (!IsDie)
            DieInPlace();
    }

    public sealed override void Destroy()
    {
        if (_goesWithScene)
            base.Destroy();
    }

    protected override void OnReleaseInPool(bool isDestroy)
    {
        _goesWithScene = isDestroy;
        base.OnReleaseInPool(isDestroy);
    }
}
