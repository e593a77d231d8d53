/*
 * Turns a player's mutation into its module: the table ID picks the class in ModuleCatalog, and
 * where none is found it throws at once instead of returning null.
 */
namespace InGame;

public static class MutationFactory
{
    /// <summary>Of the class marked with <see cref="ModuleForAttribute"/>.</summary>
    public static MutationModule Create(UserData.Mutation mutation)
    {
        var info = new MutationModuleInfo(mutation);
        return ModuleCatalog<MutationType, MutationModuleInfo, MutationModule>.Create(info.TableData.ID, info)
            ?? throw new ArgumentOutOfRangeException(nameof(mutation), mutation.Type, "There is no class for this mutation");
    }
}
