using UserData;

namespace InGame;

/// <summary>The rover as it goes into a battle.</summary>
public class RcrSettings
{
    public int DataId { get; set; }

    public int Level { get; set; }

    public GradeType Grade { get; set; }

    /// <summary>Share of its maximum HP.</summary>
    public float HpRatio { get; set; }

    public TacticalWeaponSettings? TwSettings { get; set; }

    public List<RcrBaseWeaponInfo> BaseWeapons { get; set; } = [];
}
