namespace Quarnel;

/// <summary>A deed too small for a class of its own: done at once, with nothing to undo.</summary>
public sealed class UnitNode_Do<TActor>(Action<TActor> deed) : UnitNode_Base<TActor> where TActor : class, IActionActor
{
    protected override NodeStatus OnUpdate()
    {
        deed(Actor);
        return NodeStatus.Success;
    }
}
