using UserData;

namespace InGame;

/// <summary>A troop as it goes into a battle, and what it gains there.</summary>
public class TroopSettings
{
    public int DataId { get; set; }

    public int Level { get; set; }

    public GradeType Grade { get; set; }

    /// <summary>Gained in this battle.</summary>
    public List<WeaponInfo> Weapons { get; set; } = [];

    public List<Mutation> Mutations { get; set; } = [];

    /// <summary>Of its live actor; 0 before it is spawned.</summary>
    public int ActorId { get; set; }

    /// <summary>Its place among the troops.</summary>
    public int SpawnIndex { get; set; }
}
