namespace Quarnel;

/// <summary>Stands above what an order has begun, and shows it when nothing comes of that.</summary>
public sealed class UnitDecorator_CarryOut : UnitDecorator_Base
{
    private BaseActorCommand? _order;

    public required SharedDispatchCommand DispatchCommand { get; init; }

    protected override void OnStart() => _order = DispatchCommand.Value?.Command;

    /// <summary>Whoever could go on has been given another order instead.</summary>
    protected override void OnEnd()
    {
        if (Status == NodeStatus.Failure || (Status == NodeStatus.Inactive && !Actor.CanAct))
            _order?.Refuse(Actor);
    }
}
