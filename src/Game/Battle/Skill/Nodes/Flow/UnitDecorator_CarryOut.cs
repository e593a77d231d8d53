using Quarnel.Engine.Trees;

namespace Quarnel;

/// <summary>Stands above what an order has begun. A stun, a throw or a snare only delays it: then the order is given again.</summary>
public sealed class UnitDecorator_CarryOut : UnitDecorator_Base
{
    private BaseActorCommand? _order;

    protected override void OnStart() => _order = Actor.ActorSystems.CommandSystem.Latest;

    protected override void OnEnd()
    {
        var isBrokenOff = Status == NodeStatus.Inactive || (Status == NodeStatus.Failure && _order?.CanSendCommand(Actor) == false);
        if (isBrokenOff)
            Actor.ActorSystems.CommandSystem.Resume(_order);
    }
}
