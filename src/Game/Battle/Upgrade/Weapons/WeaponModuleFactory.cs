namespace InGame;

public static class WeaponModuleFactory
{
    /// <summary>Of the class marked with <see cref="ModuleForAttribute"/>; without one the module only carries its values.</summary>
    public static BaseWeaponModule Create(WeaponModuleType type, IReadOnlyList<float> effectValues)
    {
        var info = new WeaponModuleInfo(effectValues);
        return ModuleCatalog<WeaponModuleType, WeaponModuleInfo, BaseWeaponModule>.Create(type, info) ?? new BaseWeaponModule(info);
    }
}
