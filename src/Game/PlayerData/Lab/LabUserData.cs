/*
 * Holds the researched groups as they are saved and finds a group or mutation by its type.
 * KeepWithin checks the data against the tables, from the groups down to the single branches.
 */
namespace UserData;

/// <summary>What the lab has researched.</summary>
public sealed class LabUserData : BaseUserData
{
    /// <summary>One entry for each group.</summary>
    public List<LabData> LabDataDic { get; set; } = [];

    public LabData? Get(MutationGroupType type) => LabDataDic.Find(group => group.MutationGroupType == type);

    public bool Has(MutationGroupType type) => Get(type) != null;

    public override void KeepWithin(Limits limits)
    {
        // Groups, mutations and levels are all used as keys to table rows elsewhere, by indexers
        // that need the row to exist, so each is checked against its table here.
        limits.Keep(LabDataDic, static group => Table.CostLab.ItemMap.ContainsKey(group.MutationGroupType));
        foreach (var group in LabDataDic)
        {
            limits.Keep(group.MutationDataList, static mutation => Table.Mutation.ItemMap.ContainsKey(mutation.MutationType));
            foreach (var mutation in group.MutationDataList)
            {
                mutation.Level = limits.Within(mutation.Level, 0, Table.LabActiveNode.MaxLevel);
                foreach (var node in mutation.MutationNodeList)
                    node.EvolutionTimeUntil = limits.Due(node.EvolutionTimeUntil, Table.LabActiveNode.LongestTimeM);
            }
        }
    }

    /// <summary>Null while it is locked.</summary>
    public MutationData? GetMutationData(MutationType type) =>
        Table.Mutation.ItemMap.TryGetValue(type, out var row) ? Get(row.Type)?.Get(type) : null;
}
