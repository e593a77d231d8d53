namespace Quarnel;

/// <summary>Mutations act through their modules and have nothing to tell a tree: this always succeeds.</summary>
public sealed class UnitNode_SetSharedMutationValue : UnitNode_Base;
