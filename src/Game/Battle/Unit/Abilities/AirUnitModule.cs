/*
 * Each frame, a flying unit that isn't in the Move state looks for the first flyer among its
 * contacts and is shifted straight away from it.
 */
namespace InGame.Actor;

/// <summary>Nothing keeps flyers apart as the ground does walkers: one that hovers drifts away from another that it touches.</summary>
public class AirUnitModule() : ActorModule<AirUnitModule.EmptyModuleInfo>(new EmptyModuleInfo())
{
    private const float _avoidTime = 0.5f;

    protected override void OnUpdate()
    {
        if (Actor is not Unit { State.CurrentState: not ActorStateType.Move } unit || FindFlyer(unit) is not { } other)
            return;
        var overlap = MathF.Max(other.SizeRadius + unit.SizeRadius - unit.Position.GroundDistance(other.Position), 0f);
        // The push is as long as the overlap and is scaled by its length again, so the speed grows
        // with the square: an overlap of 0.5 gives 0.5 per second, 1 gives 2.
        var push = (unit.Position - other.Position).Normalized() * overlap;
        unit.ActorSystems.PhysicsSystem.Move(push * (push.Length() / _avoidTime) * Time.Delta);
    }

    private static IActionActor? FindFlyer(Unit unit)
    {
        foreach (var contact in unit.Contacts)
        {
            if (contact is ActionActorTriggerInfo { ActionActor: { Info.Layer: Layer.Air } other })
                return other;
        }
        return null;
    }

    public sealed class EmptyModuleInfo : IActorModuleInfo;
}
