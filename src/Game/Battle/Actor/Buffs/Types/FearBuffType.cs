/*
 * Forces the bearer to move away from the caster of the latest buff, and gives it back its own
 * movement when the kind ends.
 */
namespace InGame.Actor;

/// <summary>Its bearer runs from whoever frightened it last.</summary>
public class FearBuffType(BuffTypeModuleInfo info) : BuffTypeModule(info)
{
    public override void OnAddBuff(Buff buff)
    {
        var horror = GameSystem.Instance.ActionActorContainer.Get(buff.CasterId)?.Position ?? Vector3.Zero;
        // Worked out once per buff: a caster at x 1 and a bearer at x 3 give a direction towards
        // +x, which stays while the caster moves.
        Actor.ForceMoveDirection = (Actor.Position - horror).Normalized();
    }

    protected override void OnStart() => Actor.RequestCancelBt();

    protected override void OnKill()
    {
        Actor.ForceMoveDirection = null;
        if (Actor is Unit unit)
            unit.ActorSystems.PhysicsSystem.Stop();
    }
}
