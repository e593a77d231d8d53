namespace Quarnel;

public enum ActorStateType
{
    Idle = 0,
    Move = 1,
    Skill = 2,
    Reload = 4,

    /// <summary>Drops out of the air.</summary>
    Fall = 5,
}
