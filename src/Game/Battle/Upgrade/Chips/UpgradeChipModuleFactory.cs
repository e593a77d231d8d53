namespace InGame;

public static class UpgradeChipModuleFactory
{
    /// <summary>Of the class marked with <see cref="ModuleForAttribute"/>; without one the module does nothing.</summary>
    public static BaseUpgradeChipModule Create(
        UpgradeChipModuleType type, IReadOnlyList<float> effectValues, IReadOnlyList<float> gachaValues)
    {
        var info = new UpgradeChipModuleInfo(effectValues, gachaValues);
        return ModuleCatalog<UpgradeChipModuleType, UpgradeChipModuleInfo, BaseUpgradeChipModule>.Create(type, info)
            ?? new BaseUpgradeChipModule(info);
    }
}
