using System.Text.Json.Serialization;
using UserData;

namespace InGame;

/// <summary>A troop as it goes into a battle, and what it gains there.</summary>
public class TroopSettings
{
    public TroopSettings()
    {
    }

    public TroopSettings(Troop troop)
    {
        DataId = troop.DataId;
        Level = troop.Level;
        Grade = troop.Grade;
        AbilityId = troop.AbilityId;
        AbilityId2 = troop.AbilityId2;
        PrefixNameId = troop.PrefixNameId;
        SuffixNameId = troop.SuffixNameId;
        CyberWares = troop.CyberWares;
    }

    public int DataId { get; set; }

    public int Level { get; set; }

    public GradeType Grade { get; set; }

    public string? AbilityId { get; set; }

    public string? AbilityId2 { get; set; }

    public string? PrefixNameId { get; set; }

    public string? SuffixNameId { get; set; }

    public List<CyberWareInfo> CyberWares { get; set; } = [];

    /// <summary>Gained in this battle.</summary>
    public List<Mutation> Mutations { get; set; } = [];

    /// <summary>Gained in this battle.</summary>
    public List<WeaponInfo> Weapons { get; set; } = [];

    /// <summary>The table ids of those that it was given in this battle.</summary>
    public List<int> Pets { get; set; } = [];

    public int KillCount { get; set; }

    /// <summary>Of its live actor; 0 before it is spawned.</summary>
    [JsonIgnore]
    public int ActorId { get; set; }

    /// <summary>Its place among the troops.</summary>
    [JsonIgnore]
    public int SpawnIndex { get; set; }

    /// <summary>Both halves of its name, in the player's language.</summary>
    public string Name => Table.StringName.GetName(PrefixNameId ?? "", SuffixNameId ?? "", " ");

    public TroopSettings Copy()
    {
        var copy = (TroopSettings)MemberwiseClone();
        copy.CyberWares = CyberWares.ConvertAll(static cyberWare => cyberWare.Copy());
        copy.Mutations = Mutations.ConvertAll(static mutation => mutation.Copy());
        copy.Weapons = Weapons.ConvertAll(static weapon => weapon.Copy());
        copy.Pets = [.. Pets];
        return copy;
    }
}
