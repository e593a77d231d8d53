using System.Text.Json.Serialization;
using UserData;

namespace InGame;

/// <summary>One player of a battle: the squad's, the enemies' or the neutral one.</summary>
public abstract class BaseModePlayerState
{
    protected BaseModePlayerState()
    {
    }

    protected BaseModePlayerState(PlayerSettings playerSettings, int playerId, int team)
    {
        var loadout = playerSettings.Copy();
        PlayerId = playerId;
        Team = team;
        Troops = loadout.Troops.ConvertAll(static troop => new TroopSettings(troop));
        Lab = loadout.Lab;
        WeaponPool = loadout.WeaponPool;
        MutationPool = loadout.MutationPool;
        WorkshopTechnologies = loadout.WorkshopTechnologies;
        CheatSquadModules = loadout.CheatSquadModules;
    }

    public int PlayerId { get; set; }

    public int Team { get; set; }

    /// <summary>In the order in which they are spawned.</summary>
    public List<TroopSettings> Troops { get; set; } = [];

    /// <summary>Picked in this battle, in that order.</summary>
    public List<SquadModule> SquadModules { get; set; } = [];

    public Lab Lab { get; set; } = new();

    public List<WeaponInfo> WeaponPool { get; set; } = [];

    /// <summary>What the lab has researched: offers draw on it.</summary>
    public List<Mutation> MutationPool { get; set; } = [];

    public List<WorkshopTechnology> WorkshopTechnologies { get; set; } = [];

    public DropItemSettings DropItem { get; set; } = new();

    public AdsSettings Ads { get; set; } = new();

    public SaveValueContainer SaveValueContainer { get; set; } = new();

    public SupplyRewardSettings SupplyReward { get; set; } = new();

    [JsonIgnore]
    public SquadModuleSystem? SquadModuleSystem { get; set; }

    [JsonIgnore]
    public List<SquadModule> CheatSquadModules { get; set; } = [];

    /// <summary>What this player's actors are given at their spawn, by source.</summary>
    public StatContainerGroup<ExternalStatType, string> ExternalStatGroup { get; private set; } = new();

    /// <summary>Made anew at each call.</summary>
    public Dictionary<Technology, WorkshopTechnology> WorkshopTechnologiesMap =>
        WorkshopTechnologies.ToDictionary(static technology => technology.Id);

    public TroopSettings? GetTroopSettings(int actorId)
    {
        foreach (var troop in Troops)
        {
            if (troop.ActorId == actorId)
                return troop;
        }
        return null;
    }

    public WorkshopTechnology? FindTechnology(Technology id)
    {
        foreach (var technology in WorkshopTechnologies)
        {
            if (technology.Id == id)
                return technology;
        }
        return null;
    }

    /// <summary>
    /// What a battle plays on. Its set-up gives the lab's buffs and the recorded boosts once more, so the stats of an
    /// earlier attempt must not come along.
    /// </summary>
    public BaseModePlayerState CopyForBattle()
    {
        var copy = Copy<BaseModePlayerState>();
        copy.ExternalStatGroup = new();
        return copy;
    }

    /// <summary>Has lists and records of its own, but shares what only lives as long as the battle.</summary>
    public T Copy<T>() where T : BaseModePlayerState
    {
        var copy = (T)MemberwiseClone();
        copy.DetachFromSource();
        return copy;
    }

    /// <summary>Called on a fresh copy: replaces whatever must not be shared.</summary>
    protected virtual void DetachFromSource()
    {
        Troops = Troops.ConvertAll(static troop => troop.Copy());
        SquadModules = SquadModules.ConvertAll(static module => module.Copy());
        Lab = Lab.Copy();
        WeaponPool = WeaponPool.ConvertAll(static weapon => weapon.Copy());
        MutationPool = MutationPool.ConvertAll(static mutation => mutation.Copy());
        WorkshopTechnologies = WorkshopTechnologies.ConvertAll(static technology => technology.Copy());
        DropItem = DropItem.Copy();
        Ads = Ads.Copy();
        SaveValueContainer = SaveValueContainer.Copy();
        SupplyReward = SupplyReward.Copy();
    }
}
