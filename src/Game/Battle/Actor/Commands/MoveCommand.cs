namespace InGame.Actor.System;

/// <summary>Go there.</summary>
public class MoveCommand(Vector3 destination, bool useStamina) : BaseActorCommand
{
    public Vector3 Destination { get; } = destination;

    public bool UseStamina { get; } = useStamina;

    /// <summary>Whether it was given in the middle of the fight: only then must the unit rest before the next.</summary>
    public bool IsModePlay { get; init; } = GameSystem.Instance.InGameModeBase is { IsPlay: true };

    /// <summary>The way was measured by the unit's stamina when it was ordered. Whatever has cost it some since doesn't shorten it.</summary>
    public bool IsMeasured { get; init; }

    public override int Priority => 1;

    public override bool CanSendCommand(IActionActor actor) =>
        IsFree(actor) && actor is not Unit { ActorSystems.PhysicsSystem.CanMove: false };

    public override bool IsToBeFinished(IActionActor actor) => true;

    /// <summary>Whoever couldn't get through may be sent elsewhere at once.</summary>
    public override void GiveUp(Unit unit)
    {
        if (!IsMeasured)
            return;
        unit.Info.MoveCoolTime = unit.Info.MaxMoveCoolTime;
        unit.ShowRefusal();
    }

    protected override void InternalSendCommand(IActionActor actor)
    {
        if (actor is Unit unit)
            unit.ActorSystems.PhysicsSystem.CancelMove();
        actor.ActorBt?.SendEvent(CommandSystem.MoveEvent, this);
    }
}
