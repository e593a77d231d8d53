namespace Scene;

/// <summary>What a scene that is opened for a trial is opened with. Whatever isn't said comes from the local configuration.</summary>
public sealed record TestSetup
{
    /// <summary>The row of the defense's worlds, or of the rifts.</summary>
    public int World { get; init; } = 1;

    /// <summary>0 is the world's main region. Not 1 by default: a new player can't lose there.</summary>
    public int Region { get; init; } = 2;

    public int Stage { get; init; } = 1;

    /// <summary>Troops by their names in the table, "RifleMan".</summary>
    public IReadOnlyList<string> Squad { get; init; } = [];

    /// <summary>Of the troops and the rover, from 0.</summary>
    public int? Level { get; init; }

    /// <summary>One that is named twice has its second level.</summary>
    public IReadOnlyList<SquadModuleType> Modules { get; init; } = [];

    /// <summary>Each goes to the troops that can carry it.</summary>
    public IReadOnlyList<Weapon> Weapons { get; init; } = [];

    public RcrTacticalWeapon? Tactical { get; init; }

    /// <summary>Gives the rover all base weapons. Also the level of its tactical one.</summary>
    public int? RoverWeaponLevel { get; init; }

    /// <summary>Every troop has them, with all their branches.</summary>
    public IReadOnlyList<MutationType> Mutations { get; init; } = [];

    /// <summary>For the rift. One that is named twice has its second level.</summary>
    public IReadOnlyList<Expansion> Expansions { get; init; } = [];

    /// <summary>For tools and tests: has the last word on what the player brings into the battle.</summary>
    public Action<BaseModePlayerState>? Outfit { get; init; }
}
