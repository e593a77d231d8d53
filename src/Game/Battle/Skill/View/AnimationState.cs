namespace Quarnel;

/// <summary>How an actor can look. Its clips have the same names in small letters, "idle_2".</summary>
public enum AnimationState
{
    None = -1,
    Idle = 0,
    Idle_2 = 1,
    Idle_3 = 2,
    IdleAttack = 3,
    Run = 4,
    Reload = 5,
    Skill_1 = 6,
    Skill_2 = 7,
    Skill_3 = 8,
    Skill_4 = 9,
    Skill_5 = 10,
    Skill_6 = 11,
    Skill_7 = 12,
    Dead = 1000,
    Depart = 1001,
    Landing = 1002,
    Stagger = 1003,
}
