using Quarnel.Engine.Trees;

namespace Quarnel;

/// <summary>Whether its death is due. Who was killed outright is dead without ever having been dying.</summary>
public sealed class UnitNode_CanDie : UnitNode_Base
{
    protected override NodeStatus OnUpdate() =>
        SuccessIf(!Actor.IsDyingOnBt && !Actor.IsDie && (Actor.IsRequestDieSequenceOnBt || Actor.Info.Hp <= 0f));
}
