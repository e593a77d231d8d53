namespace Quarnel;

/// <summary>Plays a clip so that it fills a given time, and tells how fast that is.</summary>
public sealed class UnitNode_Animation : UnitNode_Base
{
    private const float ShortestSeconds = 0.1f;

    private float _elapsedTime;
    private float _totalLength;

    public required AnimationState AnimationState { get; init; }

    /// <summary>In seconds; the clip's own length unless above 0.</summary>
    public SharedFloat? ActionLength { get; init; }

    /// <summary>A factor on that length, if above 0.</summary>
    public SharedFloat? ActionLengthRatio { get; init; }

    /// <summary>Runs until the clip is over.</summary>
    public bool IsWait { get; init; }

    /// <summary>At once and from its beginning, whoever holds another clip on screen.</summary>
    public bool IsForceRun { get; init; }

    /// <summary>Faster with the actor's attack speed; a run with its move speed.</summary>
    public bool IsApplySpeedBuffValue { get; init; }

    /// <summary>Takes the move speed for any clip.</summary>
    public SharedBool? UseMoveSpeedBuff { get; init; }

    /// <summary>Says what holds anyway unless <see cref="UseMoveSpeedBuff"/> does.</summary>
    public SharedBool? UseAttackSpeedBuff { get; init; }

    /// <summary>Gets the clip's own length.</summary>
    public SharedFloat? AppliedAnimationLength { get; init; }

    public SharedFloat? AppliedAnimationSpeed { get; init; }

    /// <summary>Gets the factor that the actor's speed bonuses amount to.</summary>
    public SharedFloat? AppliedSpeedBuff { get; init; }

    /// <summary>Gets how long it plays.</summary>
    public SharedFloat? AppliedLength { get; init; }

    protected override void OnStart()
    {
        base.OnStart();
        _elapsedTime = _totalLength = 0f;
        if (Actor.View.ActorAnimationPlayer is not { } player || player.FindLength(AnimationState) is not { } clipLength)
            return;

        var wanted = ActionLength is { Value: > 0f } ? ActionLength.Value : clipLength;
        if (ActionLengthRatio is { Value: > 0f })
            wanted *= ActionLengthRatio.Value;
        var speedBuff = IsApplySpeedBuffValue ? GetSpeedBuff() : 1f;
        _totalLength = MathF.Max(wanted / speedBuff, ShortestSeconds);
        var speed = clipLength / _totalLength;

        AppliedAnimationLength?.Value = clipLength;
        AppliedLength?.Value = _totalLength;
        AppliedSpeedBuff?.Value = speedBuff;
        AppliedAnimationSpeed?.Value = speed;
        player.SetAnimationState(AnimationState, speed, IsForceRun);
    }

    protected override NodeStatus OnUpdate() => RunningWhile(IsWait && (_elapsedTime += Time.Delta) < _totalLength);

    private float GetSpeedBuff()
    {
        if (AnimationState == AnimationState.Run || UseMoveSpeedBuff is { Value: true })
            return Actor.Info.MoveSpeedRatio;
        var percent = InGameStatCalculator.GetPerSkillATKSpeed(Actor, SkillId.Value);
        if (AnimationState == AnimationState.Reload)
            percent += InGameStatCalculator.GetFastReloadTime(Actor);
        return InGameStatCalculator.ToPace(percent);
    }
}
