namespace InGame;

/// <summary>One player of a battle: the squad's, the enemies' or the neutral one.</summary>
public abstract class BaseModePlayerState
{
    public int PlayerId { get; set; }

    public int Team { get; set; }

    public List<TroopSettings> Troops { get; set; } = [];

    public List<UserData.SquadModule> SquadModules { get; set; } = [];

    public List<UserData.SquadModule> CheatSquadModules { get; set; } = [];

    public List<UserData.WeaponInfo> WeaponPool { get; set; } = [];

    public List<UserData.WorkshopTechnology> WorkshopTechnologies { get; set; } = [];

    public SquadModuleSystem? SquadModuleSystem { get; set; }

    /// <summary>What this player's actors are given at their spawn, by source.</summary>
    public StatContainerGroup<ExternalStatType, string> ExternalStatGroup { get; } = new();

    public TroopSettings? GetTroopSettings(int actorId) => Troops.Find(troop => troop.ActorId == actorId);
}
