namespace InGame.Actor.System;

/// <summary>Stand where you are. To who stands already, it is said when he walks.</summary>
public class StopCommand : BaseActorCommand
{
    public override int Priority => 1;

    public override bool CanSendCommand(IActionActor actor) => actor.State.CurrentState == ActorStateType.Move;

    /// <summary>Nobody needs a rest from having stopped.</summary>
    protected override void InternalSendCommand(IActionActor actor) =>
        actor.ActorBt?.SendEvent(CommandSystem.MoveEvent, new MoveCommand(actor.Position, useStamina: false) { IsModePlay = false });
}
