namespace Quarnel;

/// <summary>Describes a summons of the unit's own level and team.</summary>
public sealed class UnitNode_SetSharedSummonInfoFromSelf : UnitNode_Base
{
    public required SharedInt SummonUnitId { get; init; }

    /// <summary>As the unit sees it: x is ahead.</summary>
    public SharedVector3 SummonLocalPositionOffset { get; init; } = Vector3.Zero;

    public required SharedSummonInfo SharedSummonInfoResult { get; init; }

    protected override NodeStatus OnUpdate()
    {
        if (Actor is not Unit)
            return NodeStatus.Success;
        var offset = SummonLocalPositionOffset.Value;
        var place = Actor.Position + (offset with { X = offset.X * Actor.Transform.LocalScale.X });
        SharedSummonInfoResult.Value = new SummonInfo(Actor.Id, SummonUnitId.Value, Actor.Info.Level, Actor.Info.Team, place);
        return NodeStatus.Success;
    }
}
