namespace Quarnel;

/// <summary>Waits out what is left of the skill's action.</summary>
public sealed class UnitNode_WaitActionLength : UnitNode_Base
{
    private float _elapsedTime;
    private float _waitTime;

    /// <summary>In seconds, at normal speed.</summary>
    public required SharedFloat ActionLength { get; init; }

    public SharedFloat? AppliedSpeedBuff { get; init; }

    protected override void OnStart()
    {
        base.OnStart();
        _elapsedTime = 0f;
        var speedBuff = AppliedSpeedBuff is { Value: > 0f } ? AppliedSpeedBuff.Value : 1f; // none is written without a clip
        // The time that is spent counts as if at normal speed. The tables' attack rates are tuned to that.
        _waitTime = (ActionLength.Value - Actor.TimeStamp.GetSecondsSince(SkillId.Value!)) / speedBuff;
    }

    protected override NodeStatus OnUpdate() => RunningWhile((_elapsedTime += Time.Delta) < _waitTime);
}
