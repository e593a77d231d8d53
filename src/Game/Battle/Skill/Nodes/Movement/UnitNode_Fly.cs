namespace Quarnel;

/// <summary>Carries a flyer to a height, and to a place or to somebody, along two curves.</summary>
public sealed class UnitNode_Fly : UnitNode_UseTargetBase
{
    private Vector3 _startPosition;
    private float _elapsedTime;

    public required SharedFloat Duration { get; init; }

    /// <summary>The height above the ground. Each curve is stretched over the whole flight.</summary>
    public required SharedCurve HeightCurve { get; init; }

    /// <summary>The share of the way; even without one.</summary>
    public SharedCurve? SpeedCurve { get; init; }

    /// <summary>Stays above its place.</summary>
    public SharedBool? OnlyUseHeight { get; init; }

    public bool LookDest { get; init; }

    public bool UsePosition { get; init; }

    public SharedVector3? Position { get; init; }

    protected override void OnStart()
    {
        base.OnStart();
        (_startPosition, _elapsedTime) = (Actor.Position, 0f);
    }

    protected override NodeStatus OnUpdate()
    {
        var share = (_elapsedTime += Time.Delta).ShareOf(Duration.Value);
        Actor.View.Altitude = HeightCurve.At(share);
        if (share >= 1f)
            return NodeStatus.Success;
        if (OnlyUseHeight is { Value: true })
            return NodeStatus.Running;
        if (Actor is not Unit unit || !TryGetDestination(out var destination))
            return NodeStatus.Failure;

        unit.ActorSystems.PhysicsSystem.Warp(Vector3.Lerp(_startPosition, destination, Math.Clamp(SpeedCurve.At(share), 0f, 1f)));
        if (LookDest)
            ActorHelper.Action.LookPosition(Actor, destination);
        return NodeStatus.Running;
    }

    private bool TryGetDestination(out Vector3 destination)
    {
        var found = UsePosition ? Position?.Value : TryGetTargetActor(out var target) ? target.Position : null;
        destination = found ?? Vector3.Zero;
        return found != null;
    }
}
