namespace UserData;

/// <summary>An unlocked mutation with its branches.</summary>
public sealed class MutationData
{
    public MutationData()
    {
    }

    public MutationData(MutationType type) => Type = (int)type;

    public int Type { get; set; }

    public int Level { get; set; }

    /// <summary>The branches that were begun.</summary>
    public List<MutationNode> MutationNodeList { get; set; } = [];

    public MutationType MutationType => (MutationType)Type;

    /// <summary>The branches that are finished.</summary>
    public List<MutationSubType> MutationSubTypeList =>
        [.. MutationNodeList.Where(node => node.IsActive).Select(node => node.MutationSubType)];

    public int MutationSubCount => MutationNodeList.Count(node => node.IsActive);

    public MutationNode? EvolutionNode => MutationNodeList.Find(node => !node.IsActive);

    public bool HasEvolution => EvolutionNode != null;

    public int EvolutionCount => MutationNodeList.Count(node => !node.IsActive);

    /// <summary>The last branch was at least begun.</summary>
    public bool IsCompleteFinalEvolution => Has(Table.Mutation.ItemMap[MutationType].SubTypes[^1]);

    /// <summary>How many branches its level allows.</summary>
    public int LabCount => LevelRow.LabCount;

    public int LevelUpSampleCost => LevelRow.LevelUpSampleCost;

    public int LevelUpVoidFectorCost => LevelRow.LevelUpVoidFectorCost;

    /// <summary>For the next branch.</summary>
    public int NodeSampleCost => NextNodeRow.NodeSampleCost;

    /// <summary>For the next branch.</summary>
    public int LabTimeM => NextNodeRow.LabTimeM;

    private Table.LabActiveNode LevelRow => Table.LabActiveNode.ItemMap[Level];

    private Table.LabActiveNode NextNodeRow =>
        Table.LabActiveNode.GetLabActiveNode_Node(MutationNodeList.Count + 1)
        ?? throw new InvalidDataException($"LabActiveNode has no row with a LabCount of {MutationNodeList.Count + 1}");

    public MutationNode? Get(MutationSubType subType) => MutationNodeList.Find(node => node.MutationSubType == subType);

    public bool Has(MutationSubType subType) => Get(subType) != null;
}

/// <summary>A branch of a mutation. It evolves by the clock, also while the game is closed.</summary>
public sealed class MutationNode
{
    public int Type { get; init; }

    public double EvolutionTimeUntil { get; set; }

    public MutationSubType MutationSubType => (MutationSubType)Type;

    public bool IsActive => EvolutionTimeUntil <= Utility.GetTime();
}
