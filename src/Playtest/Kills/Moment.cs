namespace Quarnel.Playtest;

/// <summary>What the game may be doing when it is killed.</summary>
public enum Moment
{
    Start,
    Lobby,
    Purchase,
    Collecting,
    Entering,
    Fight,
    NextStage,
    Resuming,

    /// <summary>A revival is offered.</summary>
    Defeat,
    Revival,
    Result,
}
