namespace InGame.Actor.System;

/// <summary>Drop everything. The way that each order takes through the tree does that already.</summary>
public class CancelAllBts : BaseActorCommand
{
    public override int Priority => int.MaxValue;

    public override bool CanSendCommand(IActionActor actor) => true;

    protected override void InternalSendCommand(IActionActor actor) { }
}
