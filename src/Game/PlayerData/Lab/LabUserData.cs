namespace UserData;

/// <summary>What the lab has researched.</summary>
public sealed class LabUserData : BaseUserData
{
    /// <summary>One entry for each group.</summary>
    public List<LabData> LabDataDic { get; set; } = [];

    public LabData? Get(MutationGroupType type) => LabDataDic.Find(group => group.MutationGroupType == type);

    public bool Has(MutationGroupType type) => Get(type) != null;

    /// <summary>Null while it is locked.</summary>
    public MutationData? GetMutationData(MutationType type) =>
        Table.Mutation.ItemMap.TryGetValue(type, out var row) ? Get(row.Type)?.Get(type) : null;
}
