namespace Quarnel;

/// <summary>Tells what the actor is doing from now on. For something that has an end, see <see cref="UnitDecorator_InState"/>.</summary>
public sealed class UnitNode_ChangeState : UnitNode_Base
{
    public required ActorStateType StateType { get; init; }

    public SharedBool? IsCommand { get; init; }

    protected override NodeStatus OnUpdate()
    {
        Actor.State.SetState(StateType, IsCommand is { Value: true });
        return NodeStatus.Success;
    }
}
