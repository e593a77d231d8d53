namespace Quarnel;

/// <summary>Drops a flyer that was knocked out of the air, which leaves it on the ground. Fails for anybody else.</summary>
public sealed class UnitNode_Fall : UnitNode_Base
{
    private float _currentHeight;
    private float _elapsedTime;
    private bool _canFall;

    /// <summary>Shares of the height that it falls from, stretched over the whole fall.</summary>
    public required SharedCurve HeightCurve { get; init; }

    public required SharedFloat Duration { get; init; }

    protected override void OnStart()
    {
        base.OnStart();
        _canFall = Actor.View.AirRoot != null && Actor.State.CurrentState == ActorStateType.Fall;
        if (!_canFall)
            return;
        (_currentHeight, _elapsedTime) = (Actor.View.Altitude, 0f);
        Actor.View.ActorAnimationPlayer?.SetAnimationState(AnimationState.Stagger, 1f, forceRun: true);
    }

    protected override NodeStatus OnUpdate()
    {
        if (!_canFall)
            return NodeStatus.Failure;
        var share = (_elapsedTime += Time.Delta).ShareOf(Duration.Value);
        Actor.View.Altitude = _currentHeight * HeightCurve.At(share);
        if (share < 1f)
            return NodeStatus.Running;
        Actor.State.SetState(ActorStateType.Idle, isCommand: false);
        Actor.SetLayer(Layer.Ground);
        return NodeStatus.Success;
    }
}
