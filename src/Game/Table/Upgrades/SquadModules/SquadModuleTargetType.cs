namespace Quarnel;

/// <summary>
/// Whom a squad module is for. 0 to 4 mean a troop class; from 14001 on the number is the troop's actor id plus 10000.
/// </summary>
public enum SquadModuleTargetType
{
    /// <summary>Anyone.</summary>
    None = -1,

    Fighter,
    Tanker,
    Jammer,
    Sniper,

    /// <summary>Everyone who has a troop class.</summary>
    Supporter,

    /// <summary>Everyone but the rover.</summary>
    Troop = 1000,

    Rifleman = 14001,
    HeavyShielder = 14002,
    DronePilot = 14003,
    FangTracker = 14005,
    SwordUser = 14007,
    AssaultJumper = 14008,
}
