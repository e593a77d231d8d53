namespace Quarnel;

/// <summary>Throws units away from the actor.</summary>
public sealed class UnitNode_KnockBack : UnitNode_UseTargetsBase
{
    /// <summary>How far something of normal mass flies.</summary>
    public required SharedFloat Force { get; init; }

    /// <summary>The area that they were found in.</summary>
    public SharedCastInfo? CastInfo { get; init; }

    /// <summary>Whether the whole battle hears of the blast.</summary>
    public bool SendKnockBackEvent { get; init; } = true;

    protected override NodeStatus OnUpdate()
    {
        var area = CastInfo?.Value.Shape ?? new Physics2D.EmptyShape(Actor.Position.XZO());
        using var targets = GetTargetActors();
        var blast = new KnockBackInfo(area, Actor.Position, Force.Value);
        ActorHelper.Behaviour.KnockBack(blast, Actor.Id, SendKnockBackEvent, [.. targets.OfType<Unit>()]);
        return NodeStatus.Success;
    }
}
