namespace Quarnel;

/// <summary>Rushes at the target, slower and slower, for a part of the action.</summary>
public sealed class Reaper_FollowTarget : UnitNode_Base<Unit>
{
    private float _duration;
    private float _elapsedTime;
    private float _moveSpeed;

    public required SharedFloat ActionLength { get; init; }

    public required SharedFloat ActionLengthRatio { get; init; }

    public required SharedFloat AppliedAnimationSpeed { get; init; }

    protected override void OnStart()
    {
        base.OnStart();
        _duration = ActionLength.Value * ActionLengthRatio.Value / AppliedAnimationSpeed.Value;
        (_elapsedTime, _moveSpeed) = (0f, Skill.EffectValues[1]);
    }

    protected override NodeStatus OnUpdate()
    {
        if (_elapsedTime > _duration)
            return NodeStatus.Success;
        _elapsedTime += Time.Delta;
        var (physics, way) = (Actor.ActorSystems.PhysicsSystem, (Actor.Target.Position - Actor.Position).XOZ());
        var gap = way.Length() - Actor.SizeRadius - Actor.Target.SizeRadius;
        if (gap > 0f)
            physics.MoveToDestination(Actor.Position + (way.Normalized() * gap), _moveSpeed * (1f - _elapsedTime.ShareOf(_duration)));
        else
            physics.Stop(); // in the rift nobody makes room: he would stand in his victim
        return NodeStatus.Running;
    }
}
