namespace Quarnel;

public enum InGameModeState
{
    Init = 0,

    /// <summary>Between stages.</summary>
    Idle = 1,
    Play = 2,
    Pause = 3,

    /// <summary>Defeated; a revival is offered.</summary>
    Continue = 4,
    GameOver = 5,
    GameClear = 6,
}
