namespace Quarnel;

/// <summary>Whether a buff of the table is a harmful one.</summary>
public sealed class UnitNode_IsDebuff : UnitNode_Base
{
    public required SharedString BuffID { get; init; }

    public override void CheckNames(TreeCheck check) => check.Buff(BuffID);

    protected override NodeStatus OnUpdate() => SuccessIf(Table.BuffInfo.BuffInfosMap[BuffID.Value!].BuffTypeTableData.IsDebuff);
}
