/*
 * Sums up one group of mutations for LabUserDataController, which adds these totals up over the
 * groups. Nothing is cached: each figure is worked out from the mutation list when it is read, and
 * whether a branch is finished depends on the clock.
 */
namespace UserData;

/// <summary>The unlocked mutations of a group. Only one of them can evolve at a time.</summary>
public sealed class LabData
{
    public LabData()
    {
    }

    public LabData(MutationGroupType type) => Type = (int)type;

    public int Type { get; set; }

    public List<MutationData> MutationDataList { get; set; } = [];

    public MutationGroupType MutationGroupType => (MutationGroupType)Type;

    /// <summary>From 0, like each level: -1 for an empty group.</summary>
    public int TotalLevel => MutationDataList.Sum(mutation => mutation.Level + 1) - 1;

    public int AllMutationSubCount => MutationDataList.Sum(mutation => mutation.MutationSubCount);

    /// <summary>
    /// A mutation counts here as soon as its last branch is begun, unlike in AllMutationSubCount,
    /// which takes finished branches only.
    /// </summary>
    public int AllFinalEvolutionCount => MutationDataList.Count(mutation => mutation.IsCompleteFinalEvolution);

    public Currency CostSampleType => Table.CostLab.ItemMap[MutationGroupType].CostSampleType;

    public MutationData? EvolutionMutation => MutationDataList.Find(mutation => mutation.HasEvolution);

    public MutationNode? EvolutionNode => EvolutionMutation?.EvolutionNode;

    public bool HasEvolution => EvolutionNode != null;

    public MutationData? Get(MutationType type) => MutationDataList.Find(mutation => mutation.MutationType == type);

    public bool Has(MutationType type) => Get(type) != null;
}
