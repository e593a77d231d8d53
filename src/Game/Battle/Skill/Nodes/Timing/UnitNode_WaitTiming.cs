namespace Quarnel;

/// <summary>Waits for a marked moment of the clip that began with the skill. Fails when the clip has no such mark.</summary>
public sealed class UnitNode_WaitTiming : UnitNode_Base
{
    private float _elapsedTime;
    private float _waitTime;
    private bool _hasTiming;

    public required AnimationState AnimationState { get; init; }

    public required SharedString TimingKey { get; init; }

    public required SharedFloat AppliedAnimationSpeed { get; init; }

    /// <summary>Which of the marks with that key; the first unless given.</summary>
    public SharedInt? TimingIndex { get; init; }

    /// <summary>Leaves the index at the next mark, for whoever shares its variable.</summary>
    public SharedBool? IsIncreaseTimingIndex { get; init; }

    public override void CheckNames(TreeCheck check)
    {
        base.CheckNames(check);
        check.Timing(AnimationState, TimingKey, TimingIndex?.Value ?? 0);
    }

    protected override void OnStart()
    {
        base.OnStart();
        var timings = Actor.View.ActorAnimationPlayer?.GetTimings(AnimationState, TimingKey.Value!);
        var index = TimingIndex?.Value ?? 0;
        _elapsedTime = 0f;
        _hasTiming = index >= 0 && index < timings?.Count;
        if (_hasTiming)
            _waitTime = (timings![index].Time / AppliedAnimationSpeed.Value) - Actor.TimeStamp.GetSecondsSince(SkillId.Value!);
        if (IsIncreaseTimingIndex is { Value: true })
            TimingIndex?.Value = index + 1;
    }

    protected override NodeStatus OnUpdate() => _hasTiming ? RunningWhile((_elapsedTime += Time.Delta) < _waitTime) : NodeStatus.Failure;
}
