namespace Quarnel;

/// <summary>
/// Stands at ease after a heavy blow, in time with the skill. Each skill cools down by itself: without a rest the next one may
/// follow at once, and whoever was dragged out of the first can't be moved again in time.
/// </summary>
public sealed class UnitNode_Rest(float seconds) : UnitNode_Base
{
    private float _elapsedTime;

    protected override void OnStart()
    {
        base.OnStart();
        _elapsedTime = 0f;
        Actor.View.ActorAnimationPlayer?.SetAnimationState(AnimationState.IdleAttack, 1f);
    }

    protected override NodeStatus OnUpdate() => RunningWhile((_elapsedTime += Time.Delta * Tree.Variables.SpeedBuff.Value) < seconds);
}
