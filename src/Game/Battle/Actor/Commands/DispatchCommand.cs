namespace InGame.Actor.System;

/// <summary>Hands an order to an actor's main tree.</summary>
public class DispatchCommand(BaseActorCommand command)
{
    public BaseActorCommand Command { get; } = command;
}
