namespace Quarnel;

/// <summary>What a class of actors can add. The first part of the two waits runs at once, the rest by itself.</summary>
public abstract partial class ActionActor<TActorInfo, TActorSystems>
{
    /// <summary>Before anything of the new life is known.</summary>
    protected virtual Task OnBeforeInitialize(ActorSpawnInfo spawnInfo) => Task.CompletedTask;

    /// <summary>With everything in place but the full HP.</summary>
    protected virtual Task OnAfterInitialize(ActorSpawnInfo spawnInfo) => Task.CompletedTask;

    /// <summary>For whoever spawns it, when it has got all that goes with it.</summary>
    public virtual void FinishSettings() { }

    protected virtual void OnDie() { }

    protected virtual void OnRevive() { }

    /// <summary>It is in the pool by now.</summary>
    protected virtual void OnDestroyActor() { }

    protected virtual void OnReload() { }

    protected virtual void OnInGameEvent(InGameEventType type, object[] args) { }

    /// <summary>Whatever happens to any actor, while this one lives.</summary>
    protected virtual void OnActorEvent(ActorEventParam param, object[] args) { }

    /// <summary>What happens to this one.</summary>
    protected virtual void OnMyActorEvent(ActorEventParam param, object[] args) { }

    protected virtual void OnRemoveBuffType(string buffTypeName) { }
}
