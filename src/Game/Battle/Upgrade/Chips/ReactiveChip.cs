namespace InGame;

/// <summary>A chip that answers what its troop does and suffers, with the few means that chips have in common.</summary>
public abstract class ReactiveChip(UpgradeChipModuleInfo info) : BaseUpgradeChipModule(info)
{
    private double _nextUseTime;

    protected bool IsResting => Time.Now < _nextUseTime;

    protected bool IsMoving => Actor.State.CurrentState == ActorStateType.Move;

    /// <summary>Whether each stage finds it rested.</summary>
    protected virtual bool RestsBetweenStages => false;

    /// <summary>The first of them, if the troop has any.</summary>
    protected ISkillStatus? ActionSkill
    {
        get
        {
            var skills = Actor.ActorSystems.SkillSystem.GetSkillStatusList();
            for (var i = 0; i < skills.Count; i++)
            {
                if (skills[i] is ActionSkillStatus)
                    return skills[i];
            }
            return null;
        }
    }

    protected IReadOnlyList<AutoSkillStatus> AutoSkills => Actor.ActorSystems.SkillSystem.GetSkillStatusList<AutoSkillStatus>();

    /// <summary>A yes begins the rest: ask last, when all else fits, and before acting, since what it does may lead back here.</summary>
    protected bool TryUse(float restSeconds)
    {
        if (IsResting)
            return false;
        _nextUseTime = Time.Now + restSeconds;
        return true;
    }

    protected bool IsFoe(IActionActor other) => !GameSystem.Instance.Alliance.IsAlliance(Actor.Info.Team, other.Info.Team);

    /// <summary>None for poison and fire, which come from nowhere.</summary>
    protected float? DistanceTo(Target attacker) => attacker.Id > 0 ? Actor.Position.GroundDistance(attacker.Position) : null;

    /// <summary>The means below do this themselves; a chip that acts in another way calls it.</summary>
    protected void ShowActing() => Actor.ActorSystems.UpgradeChipSystem.Sign.Show(Actor);

    protected void AddBuff(BuffInfo buff)
    {
        Actor.ActorSystems.BuffSystem.AddBuff(Actor.Id, buff);
        ShowActing();
    }

    /// <summary>Not the dead: their debuffs end and their last shots land too.</summary>
    protected void Heal(float amount)
    {
        if (Actor.Info.Hp <= 0f || Actor.IsDie)
            return;
        Actor.Heal(amount);
        if (amount > 0f)
            ShowActing();
    }

    protected void HealPercent(float percent) => Heal(Actor.Info.MaxHp * percent / 100f);

    protected void CoolDownActionSkills(float percent)
    {
        foreach (var skill in Actor.ActorSystems.SkillSystem.GetSkillStatusList<ActionSkillStatus>())
            skill.ElapsedTimeFromUseSkill += skill.MaxCoolTime * percent / 100f;
        ShowActing();
    }

    protected void ChargeAutoSkills(float amount)
    {
        foreach (var skill in AutoSkills)
            skill.AddGearGauge(amount);
        ShowActing();
    }

    /// <summary>When it is put on, and at the start of every stage.</summary>
    protected virtual void BeginAfresh() { }

    protected virtual void OnAttack(ActorEventAttack attack) { }

    protected virtual void OnBeHit(HitInfo hit) { }

    protected virtual void OnRunSkill(ActorEventRunSkill skill) { }

    /// <summary>Not when a shield that it has is renewed.</summary>
    protected virtual void OnGetShield() { }

    protected virtual void OnOtherEvent(ActorEventParam happened) { }

    protected sealed override void OnStart() => BeginAfresh();

    protected sealed override void OnInGameEvent(InGameEventType type, object[] args)
    {
        if (type != InGameEventType.StartStage)
            return;
        if (RestsBetweenStages)
            _nextUseTime = 0;
        BeginAfresh();
    }

    protected sealed override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        switch (param)
        {
            case ActorEventAttack attack:
                OnAttack(attack);
                break;
            case ActorEventBeHit hit:
                OnBeHit(hit.Info);
                break;
            case ActorEventRunSkill skill:
                OnRunSkill(skill);
                break;
            case ActorEventGetBuffType { BuffTypeName: GlobalNames.BuffTypeNames.Shield }:
                OnGetShield();
                break;
            default:
                OnOtherEvent(param);
                break;
        }
    }
}
