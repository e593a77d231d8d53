/*
 * Gives rules and screens one shared spelling of the base keys, which RedDotData.Matches compares
 * exactly.
 */
namespace UserData;

/// <summary>The fixed base keys of red dots. They are saved, so they never change.</summary>
public static class RedDatStringKey
{
    public const string Barracks_TroopLevelUp = "TroopLevelUp";
    public const string Barracks_CyberWare = "CyberWare";
    public const string Barracks_WeaponLevelUp = "TabWeapon";
    /// <summary>
    /// Under RedDotType.Inventory, RedDotUserDataController.Check keeps marks with this key as they
    /// are, while other keys there must name an item the player has.
    /// </summary>
    public const string Barracks_TabUpgradeChip = "TabUpgradeChip";
    public const string Barracks_TabElevate = "TabUpgradeElevate";
    public const string Depot_LevelUpRcr = "LevelUpRcr";
    public const string Depot_LevelUpRcrBaseWeapon = "LevelUpRcrBaseWeapon";
    public const string Depot_LevelUpRcrTacticalWeapon = "LevelUpRcrTacticalWeapon";
    public const string MatForge = "MatForge";
    public const string MatForge_SolaMetallum = "SolaMetallum";
    public const string MatForge_Voidptera = "Voidptera";
}
