/*
 * Pairs a saved mutation with its table row, looked up at each access.
 */
namespace InGame;

public sealed record MutationModuleInfo(UserData.Mutation Mutation) : IActorModuleInfo
{
    public Table.Mutation TableData => Table.Mutation.ItemMap[Mutation.Type];
}
