namespace InGame.Actor.System;

/// <summary>Go there.</summary>
public class MoveCommand(Vector3 destination, bool useStamina) : BaseActorCommand
{
    public Vector3 Destination { get; } = destination;

    public bool UseStamina { get; } = useStamina;

    /// <summary>Whether it was given in the middle of the fight: only then must the unit rest before the next.</summary>
    public bool IsModePlay { get; init; } = GameSystem.Instance.InGameModeBase is { IsPlay: true };

    public override int Priority => 1;

    public override bool CanSendCommand(IActionActor actor) => IsHeardBy(actor);

    protected override void InternalSendCommand(IActionActor actor)
    {
        if (actor is Unit unit)
            unit.ActorSystems.PhysicsSystem.CancelMove();
        actor.ActorBt?.SendEvent(CommandSystem.MoveEvent, this);
    }

    /// <summary>He has been put there as the stage began, or it is over and he marches off with the others.</summary>
    protected override bool HasTakenEffect(IActionActor actor) => Destination.GroundDistance(actor.Position) < actor.SizeRadius
        || (IsModePlay && GameSystem.Instance.InGameModeBase is not { IsPlayAndPause: true });
}
