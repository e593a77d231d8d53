namespace Quarnel;

/// <summary>Finds the enemies in an area. Fails when there are none; what it found before is empty then.</summary>
public abstract class UnitNode_CastBase<TShape, TSharedShape> : UnitNode_UseTargetBase
    where TShape : struct, Physics2D.IShape
    where TSharedShape : SharedVariable<TShape>
{
    private readonly List<int> _hitTargetIds = [];

    public required TSharedShape Shape { get; init; }

    /// <summary>Counts only as a variable of the tree.</summary>
    public SharedLayer? Layer { get; init; }

    /// <summary>At most so many, if above 0.</summary>
    public SharedInt? LimitCount { get; init; }

    /// <summary>Chance decides who remains within the limit.</summary>
    public SharedBool? SetRandom { get; init; }

    /// <summary>Finds allies too.</summary>
    public SharedBool? FindAllTeam { get; init; }

    public SharedBool? ExceptSelf { get; init; }

    /// <summary>Gets who was found.</summary>
    public SharedIntList? CollisionUnitIds { get; init; }

    /// <summary>Gets the same, with the area.</summary>
    public SharedCastInfo? CastInfo { get; init; }

    protected override NodeStatus OnUpdate()
    {
        if (!TryGetHitIds(MakeCastParam(Shape.Value, Actor.Info.Team), out var result))
            return NodeStatus.Failure;
        CollisionUnitIds?.Value = result.HitIds;
        CastInfo?.Value = new CastInfo(Shape.Value, result.HitIds!);
        return NodeStatus.Success;
    }

    private static bool TryGetHitIds(Physics2D.CastParam<TShape> query, out Physics2D.CastResult result) =>
        (result = Physics2D.Cast(query)).IsHit;

    private Physics2D.CastParam<TShape> MakeCastParam(TShape shape, int team)
    {
        var query = new Physics2D.CastParamBuilder<TShape>(shape).SetMyTeam(team).SetRefList(_hitTargetIds);
        if (FindAllTeam is { Value: true })
            query.SetFindAllTeam();
        if (LimitCount is { Value: > 0 })
            query.SetLimitCount(LimitCount.Value);
        if (SetRandom is { Value: true })
            query.SetRandom();
        if (!Layer.IsNone())
            query.SetTargetLayer(Layer.Value);
        if (ExceptSelf is { Value: true })
            query.SetExceptList([Actor.Id]);
        return query.Build();
    }
}

public sealed class UnitNode_CircleCast : UnitNode_CastBase<Physics2D.CircleShape, SharedCircleShape>;

public sealed class UnitNode_BoxCast : UnitNode_CastBase<Physics2D.BoxShape, SharedBoxShape>;

public sealed class UnitNode_ArcCast : UnitNode_CastBase<Physics2D.ArcShape, SharedArcShape>;
