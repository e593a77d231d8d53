/*
 * Plays the aiming sound on each update, removes the line of an earlier run and, if the time
 * between the two marks is above zero, spawns a new one, which Aim sets up on spawning. The holder
 * is kept so that the line goes when the behavior completes, even before its time is up.
 */
using InGame.Effect;

namespace Quarnel;

/// <summary>Draws a line to the actor's target for as long as its clip aims. A clip without the two marks draws none.</summary>
public sealed class UnitNode_AimEffect : UnitNode_Base
{
    private const string _effectName = "effect_line_aim";

    private AddressableHolder? _holder;

    public required AnimationState AnimationState { get; init; }

    public required SharedString StartKey { get; init; }

    public required SharedString EndKey { get; init; }

    public required SharedFloat AnimationSpeed { get; init; }

    public override void CheckNames(TreeCheck check)
    {
        check.Timing(AnimationState, StartKey);
        check.Timing(AnimationState, EndKey);
    }

    protected override NodeStatus OnUpdate()
    {
        BattleSound.Play("fangtracker_highdensitybulle_aim");
        _holder?.Destroy();
        // Marks at 0.2 and 1.0 with speed 2 give 0.4 seconds. A missing mark makes the result
        // null, which fails the pattern just as zero does.
        if ((FindTime(EndKey) - FindTime(StartKey)) / AnimationSpeed.Value is > 0f and var seconds)
            _holder = System.EffectService.SpawnWithHolder(_effectName, Vector3.Zero, onSpawn: line => Aim(line, seconds));
        return NodeStatus.Success;
    }

    protected override void OnBehaviorCompleteAfterStart()
    {
        _holder?.Destroy();
        _holder = null;
    }

    private float? FindTime(SharedString key) =>
        Actor.View.ActorAnimationPlayer?.GetTimings(AnimationState, key.Value) is [var first, ..] ? first.Time : null;

    private void Aim(Effect line, float seconds)
    {
        line.GetFunction<DestroyByTime>().Set(seconds);
        line.GetFunction<LinkedLineEffect>().Set(Actor, Actor.Target);
        // An animation of one second then ends together with the line: 0.4 seconds give speed 2.5.
        foreach (var animated in line.Elements.OfType<AnimatorElements>())
            animated.SetSpeed(1f / seconds);
    }
}
