namespace Quarnel;

/// <summary>Hits with the skill's damage and all that the actor adds to it.</summary>
public sealed class UnitNode_Attack : UnitNode_UseTargetsBase
{
    public SharedString? AttackSoundId { get; init; }

    /// <summary>Gets what became of the hits.</summary>
    public SharedHitInfoList? HitInfoList { get; init; }

    public override void CheckNames(TreeCheck check)
    {
        base.CheckNames(check);
        check.Sound(AttackSoundId);
    }

    protected override NodeStatus OnUpdate()
    {
        if (!TryGetSkill(out var skill))
            return NodeStatus.Failure;
        var hits = Actor.Attack(skill.Key, GetTargets());
        HitInfoList?.Value = hits;
        BattleSound.Play(AttackSoundId?.Value);
        return NodeStatus.Success;
    }
}
