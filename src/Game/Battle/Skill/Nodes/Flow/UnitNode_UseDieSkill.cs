namespace Quarnel;

/// <summary>Runs all skills of the actor's death together. Meanwhile it does nothing else, and nobody aims at it or hurts it.</summary>
public sealed class UnitNode_UseDieSkill : UnitNode_Base
{
    private readonly List<BehaviorTree> _dieBts = [];

    protected override void OnStart()
    {
        base.OnStart();
        SetDying(true);
        var skills = Actor.ActorSystems.SkillSystem.GetSkillStatusList();
        for (var i = 0; i < skills.Count; i++)
        {
            var skill = skills[i];
            if (skill is not { Data.SkillCondition: SkillCondition.Die, BehaviorTree: { } tree })
                continue;
            _dieBts.Add(tree);
            Actor.TimeStamp.SetCurrentTimeStamp(skill.Data.Id); // its waits measure from here
            ActorHelper.Action.RunSkill(skill);
        }
    }

    protected override NodeStatus OnUpdate() => RunningWhile(_dieBts.Exists(static tree => tree.IsRunning));

    protected override void OnEnd()
    {
        foreach (var tree in _dieBts)
            tree.Stop();
        _dieBts.Clear();
        SetDying(false);
    }

    private void SetDying(bool isDying)
    {
        Actor.SetCanAct(!isDying, this, immediateCancelBt: isDying);
        Actor.SetCanBeTarget(!isDying, this);
        Actor.SetInvincible(isDying, this);
    }
}
