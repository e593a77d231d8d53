namespace Quarnel;

/// <summary>Takes a unit straight to a place in a given time. A quick one is there earlier, and stands until the time is up.</summary>
public sealed class UnitNode_Jump : UnitNode_Base
{
    private float _duration;
    private float _elapsedTime;
    private Vector3 _startPosition;
    private Vector3 _endPosition;
    private Vector3 _oldPosition;

    public required SharedVector3 Destination { get; init; }

    public required SharedFloat Duration { get; init; }

    /// <summary>Faster with the unit's move speed.</summary>
    public SharedBool? CalcMoveSpeedBuff { get; init; }

    /// <summary>Or else with its attack speed.</summary>
    public SharedBool? CalcAttackSpeedBuff { get; init; }

    /// <summary>The share of the way; even without one.</summary>
    public SharedCurve? SpeedCurve { get; init; }

    public bool LookDestination { get; init; }

    protected override void OnStart()
    {
        base.OnStart();
        _elapsedTime = 0f;
        _startPosition = _oldPosition = Actor.Position;
        _endPosition = Destination.Value with { Y = _startPosition.Y };
        _duration = Duration.Value / GetSpeedBuff();
        if (LookDestination)
            ActorHelper.Action.LookPosition(Actor, _endPosition);
    }

    protected override NodeStatus OnUpdate()
    {
        if (Actor is not Unit { ActorSystems.PhysicsSystem: { CanMove: true } physics })
            return NodeStatus.Failure;
        var share = SpeedCurve.At((_elapsedTime += Time.Delta).ShareOf(_duration));
        var position = Vector3.Lerp(_startPosition, _endPosition, Math.Clamp(share, 0f, 1f));
        physics.Move(position - _oldPosition);
        _oldPosition = position;
        return RunningWhile(_elapsedTime < Duration.Value);
    }

    private float GetSpeedBuff()
    {
        if (CalcMoveSpeedBuff is { Value: true })
            return Actor.Info.MoveSpeedRatio;
        return CalcAttackSpeedBuff is { Value: true } ? InGameStatCalculator.GetSkillPace(Actor, SkillId.Value) : 1f;
    }
}
