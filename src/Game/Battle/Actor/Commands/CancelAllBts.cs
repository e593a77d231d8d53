namespace InGame.Actor.System;

/// <summary>Drop everything. The way that each order takes through the tree does that already.</summary>
public class CancelAllBts : BaseActorCommand
{
    /// <summary>It only breaks off what the actor is doing: orders are taken up again as soon as it can.</summary>
    public bool SparesOrders { get; init; }

    public override int Priority => int.MaxValue;

    public override bool CanSendCommand(IActionActor actor) => true;

    public override bool Replaces(BaseActorCommand earlier) => !SparesOrders || earlier is CancelAllBts;

    protected override void InternalSendCommand(IActionActor actor) { }
}
