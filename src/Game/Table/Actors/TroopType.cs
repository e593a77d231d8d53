namespace Quarnel;

/// <summary>A troop's class. One thing can be meant for several.</summary>
[Flags]
public enum TroopType
{
    None = 0,
    TroopDefault = 1,
    Fighter = 2,
    Tanker = 4,
    Sniper = 8,
    Jammer = 16,
    Supporter = 32,
    All = -1,
}
