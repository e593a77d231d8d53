namespace Quarnel;

/// <summary>Waits while a stretch of a clip plays.</summary>
public sealed class UnitNode_WaitAnimation : UnitNode_Base
{
    private float _elapsedTime;
    private float _interpolationWaitTime;

    /// <summary>In seconds of the clip.</summary>
    public required SharedFloat WaitTime { get; init; }

    public required SharedFloat AnimationSpeed { get; init; }

    /// <summary>How long the whole clip plays.</summary>
    public SharedFloat? AnimationTime { get; init; }

    /// <summary>Gets what is left of that after this wait.</summary>
    public SharedFloat? RemainTime { get; init; }

    protected override void OnStart()
    {
        base.OnStart();
        _elapsedTime = 0f;
        _interpolationWaitTime = WaitTime.Value / AnimationSpeed.Value;
        RemainTime?.Value = (AnimationTime?.Value ?? 0f) - _interpolationWaitTime;
    }

    protected override NodeStatus OnUpdate()
    {
        if (_elapsedTime >= _interpolationWaitTime)
            return NodeStatus.Success;
        _elapsedTime += Time.Delta;
        return NodeStatus.Running;
    }
}
