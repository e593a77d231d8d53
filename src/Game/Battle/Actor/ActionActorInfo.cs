namespace InGame.Actor;

/// <summary>What is known of an actor during one of its lives.</summary>
public partial class ActionActorInfo(StatContainer<ActorStatType> actorStats)
{
    private readonly StatContainerGroup<ExternalStatType, string> _externalStatGroup = new();

    public StatContainer<ActorStatType> ActorStats { get; } = actorStats;

    /// <summary>What everything else adds to the actor, by source.</summary>
    public virtual StatContainerGroup<ExternalStatType, string> ExternalStatGroup => _externalStatGroup;
}
