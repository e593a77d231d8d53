namespace InGame.Actor;

/// <summary>A module that wants to hear what happens.</summary>
public interface IModuleEventLister
{
    /// <summary>Whatever happens to any actor.</summary>
    void ActorEvent(ActorEventParam param, object[] args);

    /// <summary>What happens to its own.</summary>
    void MyActorEvent(ActorEventParam param, object[] args);

    void InGameEvent(InGameEventType type, object[] args);

    void TriggerEnter(GameObjectTriggerInfo triggerInfo);

    void Die();

    void Reload();

    void SetAnimationState(AnimationState animationState);
}
