namespace Quarnel;

/// <summary>An actor is dead.</summary>
public record ActorEventDie : ActorEventParam
{
    public ActorEventDie(IActionActor actor) : base(actor.Id) => Team = actor.Info.Team;

    /// <summary>That of its death, when its buffs have already fallen off.</summary>
    public int Team { get; }
}
