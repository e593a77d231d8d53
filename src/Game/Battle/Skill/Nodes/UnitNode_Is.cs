namespace Quarnel;

/// <summary>A question too small for a class of its own.</summary>
public sealed class UnitNode_Is<TActor>(Func<TActor, bool> holds) : UnitNode_Base<TActor> where TActor : class, IActionActor
{
    protected override NodeStatus OnUpdate() => SuccessIf(holds(Actor));
}
