namespace Quarnel;

/// <summary>Stands for a mutation in a tree's variable.</summary>
public readonly record struct MutationInfo;
