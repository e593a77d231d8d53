/*
 * Takes a snapshot of the first target at each update and writes it into whichever variables the
 * tree has bound; the others are passed over by `?.`. The actor is looked up from the ids gathered
 * in `OnStart`. When that fails nothing is written, so the variables keep their earlier values.
 */
namespace Quarnel;

/// <summary>Copies how somebody stands into variables. Fails when he is gone.</summary>
public sealed class UnitNode_SetSharedActorInfo : UnitNode_UseTargetBase
{
    public SharedInt? ActorId { get; init; }

    public SharedVector3? Position { get; init; }

    /// <summary>Which of his sides <see cref="Direction"/> gets.</summary>
    public ActorDirection WantDirection { get; init; }

    public SharedVector3? Direction { get; init; }

    /// <summary>A spot beside his parent; without one his own.</summary>
    public SharedVector3? PetPosition { get; init; }

    public SharedFloat? SearchRange { get; init; }

    public SharedBool? HasParent { get; init; }

    public SharedBool? IsDie { get; init; }

    public SharedFloat? MoveSpeed { get; init; }

    public SharedFloat? MaxHp { get; init; }

    public SharedFloat? CurrentHp { get; init; }

    public SharedFloat? CurrentHpRatio { get; init; }

    protected override NodeStatus OnUpdate()
    {
        if (!TryGetTargetActor(out var actor))
            return NodeStatus.Failure;
        // Null when there is no parent; both `PetPosition` and `HasParent` depend on it.
        var parent = actor.ActorSystems.FamilySystem.GetParent();
        ActorId?.Value = actor.Id;
        Position?.Value = actor.Position;
        Direction?.Value = ActorHelper.GetInfo.GetActorDirection(actor, WantDirection);
        // The right side of a `?.` assignment runs only when the variable is bound, so otherwise
        // no spot is searched for.
        PetPosition?.Value = parent?.ActorSystems.PetSystem.GetPetNearestPosition(actor, parent.Position) ?? actor.Position;
        HasParent?.Value = parent != null;
        IsDie?.Value = actor.IsDie;
        SearchRange?.Value = actor.Info.SearchRange;
        MoveSpeed?.Value = actor.Info.MoveSpeed;
        MaxHp?.Value = actor.Info.MaxHp;
        CurrentHp?.Value = actor.Info.Hp;
        // A share, not a percentage: full health gives 1.
        CurrentHpRatio?.Value = actor.Info.Hp / actor.Info.MaxHp;
        return NodeStatus.Success;
    }
}
