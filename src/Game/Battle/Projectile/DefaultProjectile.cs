namespace InGame;

/// <summary>A plain shot: it hurts the first enemy that it touches, and nobody if it gets to the end of its way.</summary>
public class DefaultProjectile : BaseProjectile<ProjectileInfo, ProgressMove>
{
    public DefaultProjectile() => UseCollision = true;

    protected override void OnAfterInitialize() => ProjectileMove.StartMove();

    protected override void OnTriggerActor(IActionActor actor)
    {
        DoDamage(actor.Self);
        Kill();
    }

    protected override void OnArrive() => Kill();
}
