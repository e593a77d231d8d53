/*
 * Holds the rover's level and equipped tactical weapon as plain values, and looks up the matching
 * table rows from them at each read.
 */
namespace UserData;

/// <summary>The rover between battles.</summary>
public sealed class RcrData
{
    public int Level { get; set; }

    /// <summary>An item's id; below 1: none.</summary>
    public int EquipTacticalWeaponId { get; set; }

    public int RcrActorId => ActorDataId.Rcr;

    public Table.TacticalWeapons? RcrTacticalWeaponsTable
        => EquipTacticalWeaponId > 0 ? Table.TacticalWeapons.GetWeaponDataByItemId(EquipTacticalWeaponId) : null;

    public Table.LevelRcr LevelRcrTable => Table.LevelRcr.ItemMap[Level];

    /// <summary>
    /// A negative cost in the level's row marks the top level.
    /// </summary>
    public bool IsMaxLevel => LevelRcrTable.ResourcesCollectingRoverCost < 0;

    public RcrData Copy() => (RcrData)MemberwiseClone();
}
