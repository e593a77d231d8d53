namespace Quarnel;

/// <summary>Finds where he leaps to, away from his target. With his back to the end of the field he leaps forward.</summary>
public sealed class Reaper_SetSharedAvoidPosition : UnitNode_Base<Reaper>
{
    private const int FirstDistance = 3;
    private const int DistanceCount = 3;
    private const int WidestTurn = 80;

    public required SharedVector3 BackwardPosition { get; init; }

    protected override NodeStatus OnUpdate()
    {
        var distance = Actor.Info.EffectValues[FirstDistance + Dice.Range(0, DistanceCount)];
        var away = (Actor.Position - Actor.Target.Position).Normalized();
        BackwardPosition.Value = FindLanding(away * distance) ?? FindLanding(away * distance / 2f) ?? LeapForward(away, distance);
        return NodeStatus.Success;
    }

    /// <returns>none when the left end of the field cuts the leap short</returns>
    private Vector3? FindLanding(Vector3 leap) =>
        Clamp(Actor.Position + leap) is var landing && leap.X < 0f && landing.X > (Actor.Position + leap).X ? null : landing;

    private Vector3 LeapForward(Vector3 away, float distance)
    {
        var way = ActorHelper.GetInfo.GetActorDirection(Actor, ActorDirection.Front).TurnedOnGround(Dice.Range(-WidestTurn, WidestTurn));
        ActorHelper.Action.LookDirection(Actor, away);
        return Clamp(Actor.Position + (way * distance));
    }

    private Vector3 Clamp(Vector3 place) => System.InGameModeBase!.Map!.ClampPositionToFightArea(place);
}
