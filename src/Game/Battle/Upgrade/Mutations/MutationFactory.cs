namespace InGame;

public static class MutationFactory
{
    /// <summary>Of the class marked with <see cref="ModuleForAttribute"/>; without one the module does nothing.</summary>
    public static MutationModule Create(UserData.Mutation mutation)
    {
        var info = new MutationModuleInfo(mutation);
        return ModuleCatalog<MutationType, MutationModuleInfo, MutationModule>.Create(info.TableData.ID, info) ?? new MutationModule(info);
    }
}
