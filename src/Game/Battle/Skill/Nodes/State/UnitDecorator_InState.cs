namespace Quarnel;

/// <summary>
/// Keeps the actor in a state while its child runs, and leaves it idle however that ends. An ordered skill that was broken
/// off and still counted as under way would block every later order.
/// </summary>
public sealed class UnitDecorator_InState : UnitDecorator_Base
{
    public required ActorStateType StateType { get; init; }

    public bool IsCommand { get; init; }

    protected override void OnStart() => Actor.State.SetState(StateType, IsCommand);

    protected override void OnEnd()
    {
        if (Actor.State.CurrentState != ActorStateType.Fall) // what broke it off has knocked it out of the air
            Actor.State.SetState(ActorStateType.Idle, isCommand: false);
    }
}
