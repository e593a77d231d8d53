namespace InGame.Actor;

/// <summary>Nails its bearer to the spot; it can still fight. Only units are ever held.</summary>
public class BoundBuffType(BuffTypeModuleInfo info) : BuffTypeModule(info)
{
    private Unit? _unit;

    protected override void OnStart()
    {
        _unit = Actor as Unit;
        _unit?.ActorSystems.PhysicsSystem.Stop();
        _unit?.ActorSystems.PhysicsSystem.LockCanMove.Lock(this);
    }

    protected override void OnKill() => _unit?.ActorSystems.PhysicsSystem.LockCanMove.Unlock(this);
}
