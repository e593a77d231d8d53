/*
 * Carries the loadout from which the player states of a battle are built. BaseModePlayerState
 * copies it whole before taking its lists, and DefenseModePlayerState copies the rover separately.
 */
using UserData;

namespace InGame;

/// <summary>What the player takes into a battle. Never saved.</summary>
public class PlayerSettings
{
    /// <summary>In the squad's order.</summary>
    public List<Troop> Troops { get; set; } = [];

    /// <summary>
    /// Only DefenseModePlayerState reads it; a rift player is built without a rover.
    /// </summary>
    public UserData.Rcr Rcr { get; set; } = new();

    public Lab Lab { get; set; } = new();

    public List<WeaponInfo> WeaponPool { get; set; } = [];

    public List<Mutation> MutationPool { get; set; } = [];

    public List<WorkshopTechnology> WorkshopTechnologies { get; set; } = [];

    /// <summary>Modules that a developer's battle begins with.</summary>
    public List<SquadModule> CheatSquadModules { get; set; } = [];

    /// <summary>
    /// Copies the entries as well as the lists. A property that is added to the class must be named
    /// here too, or the copy gets its default.
    /// </summary>
    public PlayerSettings Copy() => new()
    {
        Troops = Troops.ConvertAll(static troop => troop.Copy()),
        Rcr = Rcr.Copy(),
        Lab = Lab.Copy(),
        WeaponPool = WeaponPool.ConvertAll(static weapon => weapon.Copy()),
        MutationPool = MutationPool.ConvertAll(static mutation => mutation.Copy()),
        WorkshopTechnologies = WorkshopTechnologies.ConvertAll(static technology => technology.Copy()),
        CheatSquadModules = CheatSquadModules.ConvertAll(static module => module.Copy()),
    };
}
