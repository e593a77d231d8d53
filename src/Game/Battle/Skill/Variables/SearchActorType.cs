namespace Quarnel;

/// <summary>From where and how far an actor looks for targets.</summary>
public enum SearchActorType
{
    Default,

    /// <summary>In the rift, once the squad may leave its places, over the whole field.</summary>
    Playable,

    /// <summary>Where its owner would.</summary>
    Supporter,
}
