namespace Quarnel.Playtest;

/// <summary>What the game may be doing when it is killed.</summary>
public enum Moment
{
    Start,
    Lobby,
    Purchase,
    Collecting,

    /// <summary>The account is on its way to the cloud, or from there.</summary>
    Exchange,
    Entering,
    Fight,
    NextStage,

    /// <summary>The reels of the rift's machine turn.</summary>
    Spin,
    Resuming,

    /// <summary>A revival is offered.</summary>
    Defeat,
    Revival,
    Result,
}
