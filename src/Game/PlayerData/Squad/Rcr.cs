/*
 * Holds the rover's level and weapons for a battle, derives the grade from the level, and can copy
 * itself together with its weapons.
 */
using System.Text.Json.Serialization;

namespace UserData;

/// <summary>The player's rover as a battle takes it along.</summary>
public sealed class Rcr
{
    private int _level;

    [JsonInclude]
    public int DataId => ActorDataId.Rcr;

    /// <summary>Decides the grade too.</summary>
    public int Level
    {
        get => _level;
        set
        {
            _level = value;
            Grade = ItemHelper.GetRcrLevelToGradeType(value);
        }
    }

    /// <summary>
    /// The attribute lets the serializer reach the private setter.
    /// </summary>
    [JsonInclude]
    public GradeType Grade { get; private set; } = GradeType.Common;

    public List<RcrBaseWeaponInfo> BaseWeapons { get; set; } = [];

    public TacticalWeapon? TacticalWeapon { get; set; }

    public Rcr Copy()
    {
        // The clone still shares its references, so the weapons are replaced by copies below.
        var copy = (Rcr)MemberwiseClone();
        copy.BaseWeapons = [.. BaseWeapons.Select(weapon => weapon.Copy())];
        copy.TacticalWeapon = TacticalWeapon?.Copy();
        return copy;
    }
}
