using Quarnel.Engine.Animation;

namespace Quarnel;

/// <summary>Sets a trigger of an animator whenever something happens in the battle: a gate that opens.</summary>
public sealed class GameEventTriggerAnimation(Animator animator, InGameEventType inGameEventType, string triggerName = "Open")
    : GameSystemComponent
{
    protected override void OnStart() => GameSystem.InGameEvent.AddListener(OnInGameEvent);

    protected override void OnDestroy() => GameSystem.InGameEvent.RemoveListener(OnInGameEvent);

    private void OnInGameEvent(InGameEventType type, object[] args)
    {
        if (type == inGameEventType)
            animator.SetTrigger(triggerName);
    }
}
