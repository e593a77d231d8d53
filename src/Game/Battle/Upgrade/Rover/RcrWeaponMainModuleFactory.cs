/*
 * Picks the class that does a weapon's work from the weapon's id, and gives it the level and the
 * upgrades' modules.
 */
namespace InGame;

public static class RcrWeaponMainModuleFactory
{
    /// <summary>A weapon without a class of its own is carried, and does nothing.</summary>
    public static RcrWeaponMainModule Create(string mainModuleId, Dictionary<RcrWeaponModuleType, RcrWeaponModule>? subModuleMap, int level)
    {
        // Reads the weapon's table row and its skill's row, so even an id that ends in the default
        // case needs both.
        var info = new RcrWeaponMainModuleInfo(mainModuleId, subModuleMap, level);
        // The ids are enum names, as RcrWeaponSystem makes them with ToString; renaming an enum
        // member changes the id that is matched here.
        return mainModuleId switch
        {
            nameof(RcrTacticalWeapon.OrbitalLaserStrike) => new OrbitalLaserStrikeMainModule(info),
            nameof(RcrTacticalWeapon.AreaShelling) => new AreaShellingMainModule(info),
            nameof(RcrTacticalWeapon.DropCover) => new DropCoverMainModule(info),
            nameof(RcrBaseWeapon.KineticCannon) => new KineticCannonMainModule(info),
            nameof(RcrBaseWeapon.ExternalArmor) => new ExternalArmorMainModule(info),
            nameof(RcrBaseWeapon.ShieldingField) => new ShieldingFieldMainModule(info),
            _ => new RcrWeaponMainModule(info),
        };
    }
}
