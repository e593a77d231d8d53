namespace Quarnel;

/// <summary>Copies an argument of the actor's template into a variable: so one tree can serve several kinds.</summary>
public sealed class UnitNode_SetSharedExtraParam : UnitNode_Base
{
    public required string Key { get; init; }

    public required SharedString StrValue { get; init; }

    protected override NodeStatus OnUpdate()
    {
        StrValue.Value = Actor.BtExtraParams[Key];
        return NodeStatus.Success;
    }
}
