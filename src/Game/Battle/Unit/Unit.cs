using Quarnel.Engine.Space;

namespace InGame.Actor;

/// <summary>Whatever walks or flies and fights: troops, their drones and dogs, enemies and bosses.</summary>
public partial class Unit : ActionActor<ActionActorInfo, UnitSystems>
{
    private const int TroopPriority = 50;
    private const int LeastPriority = 99;

    protected NavAgent _navMeshAgent = null!;

    /// <summary>Whether it can be pushed at all.</summary>
    public virtual bool CanKnockBack => true;

    public NavAgent NavMeshAgent => _navMeshAgent;

    /// <summary>Those with a lower number push the others aside.</summary>
    public int NavPriority
    {
        get => _navMeshAgent.Priority;
        set => _navMeshAgent.Priority = value;
    }

    /// <summary>Feeds the gauges of its automatic skills.</summary>
    public void IncreaseAutoSkillGauge(AutoSkillChargeCondition condition, int amount)
    {
        foreach (var skill in ActorSystems.SkillSystem.GetSkillStatusList<AutoSkillStatus>())
            skill.IncreaseGearGauge(condition, amount);
        OnIncreaseAutoSkillGauge(condition, amount);
    }

    public override void SetLayer(Layer layer)
    {
        base.SetLayer(layer);
        ActorSystems.PhysicsSystem.SetMoveSystem(layer);
    }

    /// <summary>For clips: it can be a target again.</summary>
    public void Can() => SetCanBeTarget(true, this);

    /// <summary>For clips: it can't be a target.</summary>
    public void CanNot() => SetCanBeTarget(false, this);

    protected override ActionActorInfo MakeInfo(Table.Actors tableData, int level, GradeType gradeType, int teamNumber) =>
        new(this, tableData, level, gradeType, teamNumber);

    protected override Task OnAfterInitialize(ActorSpawnInfo spawnInfo)
    {
        IsSelfDestroy = Info.IsPlayable;
        NavPriority = TroopPriority + Enum.GetValues<Size>().Length - (int)Info.Size;
        _navMeshAgent.Avoids = true;
        _navMeshAgent.Side = Info.Team;
        if (Info.IsPlayable)
        {
            // In the rift the squad stands packed around the machine.
            var isRift = GameSystem.InGameModeBase!.ModeType == ModeType.Rift;
            NavPriority = isRift ? LeastPriority : TroopPriority;
            _navMeshAgent.Avoids = !isRift;
        }
        return Task.CompletedTask;
    }

    protected override void OnDie()
    {
        ActorSystems.PhysicsSystem.PauseSystem(true);
        if (!IsShowDestroyEffect)
            return;
        if (!string.IsNullOrEmpty(Info.DeathEffectName))
            GameSystem.EffectService.SpawnWithHolder(Info.DeathEffectName, this, ViewLocation.Middle);
        if (!string.IsNullOrWhiteSpace(Info.DeathSoundName))
            SoundPlayerManger.Instance.PlayOneShotSFX(Info.DeathSoundName, "InGame");
    }

    protected override void OnRevive() => ActorSystems.PhysicsSystem.PauseSystem(false);

    protected virtual void OnIncreaseAutoSkillGauge(AutoSkillChargeCondition condition, int amount) { }
}
