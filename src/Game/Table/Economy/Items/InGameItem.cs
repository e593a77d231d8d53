namespace Quarnel;

/// <summary>What exists in a battle only.</summary>
public enum InGameItem
{
    VoidFactor = 0,
    HealingKit = 1,
    Skull_1 = 2,
    KillPoint = 3,
    SquadMod = 6,
}
