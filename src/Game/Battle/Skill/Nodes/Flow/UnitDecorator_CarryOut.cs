namespace Quarnel;

/// <summary>
/// Stands above what an order has begun. A stun, a throw or a snare only delays it: then the order is given again. If nothing
/// comes of it, that is shown.
/// </summary>
public sealed class UnitDecorator_CarryOut : UnitDecorator_Base
{
    private BaseActorCommand? _order;

    protected override void OnStart() => _order = Actor.ActorSystems.CommandSystem.Latest;

    protected override void OnEnd()
    {
        var orders = Actor.ActorSystems.CommandSystem;
        if (_order == null || _order != orders.Latest || Status == NodeStatus.Success)
            return;
        if (Status == NodeStatus.Inactive || !_order.CanSendCommand(Actor))
            orders.Resume(_order);
        else if (Actor is Unit unit && _order.IsToBeFinished(Actor))
            _order.GiveUp(unit);
    }
}
