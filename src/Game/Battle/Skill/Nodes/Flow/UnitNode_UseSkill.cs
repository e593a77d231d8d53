namespace Quarnel;

/// <summary>Runs the tree of the skill <c>SkillId</c> and ends as that does. Broken off, it takes the skill along.</summary>
public sealed class UnitNode_UseSkill : UnitNode_Base
{
    private ISkillStatus? _skill;
    private BehaviorTree? _selectedSkillBt;

    // Mostly it is the same skill at the same target again, and events never change.
    private ActorEventStartSkill? _started;
    private ActorEventEndSkill? _ended;

    /// <summary>For a skill that was ordered.</summary>
    public SharedUserSkillCommandData? UserSkillCommandData { get; init; }

    protected override void OnStart()
    {
        base.OnStart();
        (Actor as Unit)?.ActorSystems.PhysicsSystem.Stop();
        if (!TryGetSkill(out var skill) || !HasTree(skill))
            return;
        (_skill, _selectedSkillBt) = (skill, skill.BehaviorTree);

        var order = UserSkillCommandData.IsNone() ? (UserSkillCommandData?)null : UserSkillCommandData.Value;
        Actor.TimeStamp.SetCurrentTimeStamp(skill.Data.Id);
        ActorHelper.Action.RunSkill(skill, order);
        skill.SkillState = SkillState.Start;
        if (order is { } given)
            System.ActorEvent.DispatchEvent(new ActorEventCommandSkill(Actor.Id, given, ActorCommandSkillState.Start));
        if (_started?.ActorId != Actor.Id || _started.SkillId != skill.Data.Id || !ReferenceEquals(_started.Target, Actor.Target))
            _started = new ActorEventStartSkill(Actor.Id, skill.Data.Id, Actor.Target);
        System.ActorEvent.DispatchEvent(_started);
    }

    /// <summary>A tree can go in the middle of its run, with the weapon that brought it.</summary>
    protected override NodeStatus OnUpdate() => _selectedSkillBt.IsAlive() ? _selectedSkillBt.Status : NodeStatus.Failure;

    protected override void OnEnd()
    {
        if (_skill is not { } skill)
            return;
        if (_selectedSkillBt.IsAlive())
            _selectedSkillBt.Enabled = false;
        (_skill, _selectedSkillBt) = (null, null);
        skill.SkillState = SkillState.End;
        skill.RestartClocks(at: Table.SkillCoolTimeResetCondition.EndSkill);
        if (_ended?.ActorId != Actor.Id || _ended.SkillId != skill.Data.Id)
            _ended = new ActorEventEndSkill(Actor.Id, skill.Data.Id);
        System.ActorEvent.DispatchEvent(_ended);
    }

    private bool HasTree(ISkillStatus skill)
    {
        if (skill.BehaviorTree is { Definition: not null })
            return true;
        Log.ErrorOnce($"{skill.Key} 스킬 아이디가 잘못 세팅되었습니다.");
        skill.LockCanUse.Lock(this); // it would be chosen again in every frame, and none of the skills behind it
        return false;
    }
}
