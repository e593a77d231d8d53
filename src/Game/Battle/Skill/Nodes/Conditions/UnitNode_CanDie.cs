namespace Quarnel;

/// <summary>Whether its death is due. Who was killed outright is dead without ever having been dying.</summary>
public sealed class UnitNode_CanDie : UnitNode_Base
{
    public static bool IsDue(IActionActor actor) =>
        !actor.IsDyingOnBt && !actor.IsDie && (actor.IsRequestDieSequenceOnBt || actor.Info.Hp <= 0f);

    protected override NodeStatus OnUpdate() => SuccessIf(IsDue(Actor));
}
