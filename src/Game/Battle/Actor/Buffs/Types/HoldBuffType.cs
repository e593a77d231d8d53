namespace InGame.Actor;

/// <summary>Keeps its bearer from acting, and shows it staggering for a moment.</summary>
public abstract class HoldBuffType(BuffTypeModuleInfo info) : BuffTypeModule(info)
{
    private const float TransitionTime = 0.1f;

    /// <summary>Holds the animation only: the bearer may stand stunned much longer.</summary>
    private ObjectLock.InstanceKey _key = new();

    protected override void OnStart()
    {
        _key.AllUnlock();
        _key = new ObjectLock.InstanceKey();
        Actor.SetCanAct(false, this, immediateCancelBt: false);
        if (Actor is Unit unit)
            unit.ActorSystems.PhysicsSystem.Stop();
        if (Actor.Info.Layer == Layer.Air)
            Actor.State.SetState(ActorStateType.Fall, isCommand: false);
    }

    protected override void OnKill()
    {
        Actor.SetCanAct(true, this, immediateCancelBt: false);
        _key.AllUnlock();
    }

    protected void ShowStagger(float seconds)
    {
        if (Actor.View.ActorAnimationPlayer is not { } animation)
            return;
        animation.SetAnimationState(AnimationState.Stagger, 1f, forceRun: true, TransitionTime);
        animation.AnimStateLock.Lock(_key);
        _key.AllUnlock(seconds).Forget();
    }
}
