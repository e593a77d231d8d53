namespace Quarnel;

/// <summary>An actor was healed.</summary>
public record ActorEventGetHeal(int ActorId, float HealAmount) : ActorEventParam(ActorId)
{
    /// <summary>Its HP was full already: there is nothing to show.</summary>
    public bool WasUnhurt { get; init; }
}
