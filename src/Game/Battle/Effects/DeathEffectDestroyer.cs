/*
 * Keeps the mark of a death in place until ClearStage comes or, with OnRemoveRecord, until the
 * actor is alive again. Initialize must be called after each spawn, since going back to the pool
 * drops both the actor and the listener.
 */
namespace InGame.Effect;

public enum DeathEffectDestroyCondition
{
    /// <summary>
    /// No look-out for a revival; the mark waits for ClearStage.
    /// </summary>
    None = 0,

    /// <summary>Also when the dead one lives again.</summary>
    OnRemoveRecord = 1,
}

/// <summary>What marks the place of a death until the stage is cleared.</summary>
public sealed class DeathEffectDestroyer(DeathEffectDestroyCondition condition) : PoolableGameObject
{
    private Target _dead = Target.Empty;

    public void Initialize(IActionActor actor)
    {
        _dead = actor.Self;
        GameSystem.InGameEvent.AddListener(OnInGameEvent);
    }

    protected override void OnUpdate()
    {
        if (condition == DeathEffectDestroyCondition.OnRemoveRecord && _dead.GetActor() is { IsDie: false })
            PoolService.PushToPool(this);
    }

    protected override void OnReleaseInPool()
    {
        _dead = Target.Empty;
        GameSystem.InGameEvent.RemoveListener(OnInGameEvent);
    }

    private void OnInGameEvent(InGameEventType type, object[] args)
    {
        if (type == InGameEventType.ClearStage)
            PoolService.PushToPool(this);
    }
}
