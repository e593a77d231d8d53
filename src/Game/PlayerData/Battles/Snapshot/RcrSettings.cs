/*
 * Holds the rover's battle values, built from the player's own rover at full HP and copied along
 * with DefenseModePlayerState.
 */
using UserData;

namespace InGame;

/// <summary>The rover as it goes into a battle.</summary>
public class RcrSettings
{
    public RcrSettings()
    {
    }

    public RcrSettings(UserData.Rcr rcr)
    {
        DataId = rcr.DataId;
        Level = rcr.Level;
        Grade = rcr.Grade;
        HpRatio = 1f;
        // A rover without a tactical weapon gets an entry with None, so TwSettings is never null
        // after this constructor.
        TwSettings = new TacticalWeaponSettings(rcr.TacticalWeapon ?? new() { DataId = RcrTacticalWeapon.None });
        // Takes over the list itself, not a copy of it.
        BaseWeapons = rcr.BaseWeapons;
    }

    public int DataId { get; set; }

    public int Level { get; set; }

    public GradeType Grade { get; set; }

    /// <summary>Share of its maximum HP.</summary>
    public float HpRatio { get; set; }

    public TacticalWeaponSettings? TwSettings { get; set; }

    public List<RcrBaseWeaponInfo> BaseWeapons { get; set; } = [];

    public RcrSettings Copy()
    {
        var copy = (RcrSettings)MemberwiseClone();
        copy.TwSettings = TwSettings?.Copy();
        return copy;
    }
}
