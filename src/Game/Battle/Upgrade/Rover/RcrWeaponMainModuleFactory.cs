namespace InGame;

public static class RcrWeaponMainModuleFactory
{
    /// <summary>A weapon without a class of its own is carried, and does nothing.</summary>
    public static RcrWeaponMainModule Create(string mainModuleId, Dictionary<RcrWeaponModuleType, RcrWeaponModule>? subModuleMap, int level)
    {
        var info = new RcrWeaponMainModuleInfo(mainModuleId, subModuleMap, level);
        return mainModuleId switch
        {
            nameof(RcrTacticalWeapon.OrbitalLaserStrike) => new OrbitalLaserStrikeMainModule(info),
            nameof(RcrTacticalWeapon.AreaShelling) or nameof(RcrTacticalWeapon.DropCover) => new RcrTwMainModule(info),
            _ => new RcrWeaponMainModule(info),
        };
    }
}
