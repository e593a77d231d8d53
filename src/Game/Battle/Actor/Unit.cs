using Quarnel.Engine.Space;

namespace InGame.Actor;

/// <summary>Whatever walks or flies and fights: troops, their drones and dogs, enemies and bosses.</summary>
public partial class Unit : ActionActor<ActionActorInfo, UnitSystems>
{
    private const int TroopPriority = 50;
    protected const int LeastPriority = 99;

    private static readonly int SizeCount = Enum.GetValues<Size>().Length;

    protected NavAgent _navMeshAgent = null!;

    private int _navPriority;
    private ObstacleAvoidanceType _obstacleAvoidanceType;

    /// <summary>Whether it can be pushed at all.</summary>
    public virtual bool CanKnockBack => true;

    /// <summary>Whether it is a beast that fights beside its handler. What it does counts for him.</summary>
    public virtual bool IsCompanion => false;

    /// <summary>Whether it fights best between two distances from itself, which are its first effect values.</summary>
    public virtual bool HasKillZone => false;

    /// <summary>Whether it may fly beyond the ground.</summary>
    public virtual bool CanLeaveField => false;

    public NavAgent NavMeshAgent => _navMeshAgent;

    /// <summary>Those with a lower number push the others aside. Its own: the agent may have another for a while.</summary>
    public int NavPriority
    {
        get => _navPriority;
        set => _navMeshAgent.Priority = _navPriority = value;
    }

    public ObstacleAvoidanceType ObstacleAvoidanceType
    {
        get => _obstacleAvoidanceType;
        set => (_obstacleAvoidanceType, _navMeshAgent.Avoids) = (value, value != ObstacleAvoidanceType.None);
    }

    /// <summary>Feeds the gauges of its automatic skills.</summary>
    public void IncreaseAutoSkillGauge(AutoSkillChargeCondition condition, int amount)
    {
        var skills = ActorSystems.SkillSystem.GetSkillStatusList();
        for (var i = 0; i < skills.Count; i++) // each shot comes by here
            (skills[i] as AutoSkillStatus)?.IncreaseGearGauge(condition, amount);
        OnIncreaseAutoSkillGauge(condition, amount);
    }

    public override void SetLayer(Layer layer)
    {
        base.SetLayer(layer);
        ActorSystems.PhysicsSystem.SetMoveSystem(layer);
    }

    /// <summary>An order to it comes to nothing.</summary>
    public void ShowRefusal() => Object.GetInChildren<ShadowTroop>(includeInactive: true)?.Refuse();

    /// <summary>For clips: it can be a target again.</summary>
    public void Can() => SetCanBeTarget(true, this);

    /// <summary>For clips: it can't be a target.</summary>
    public void CanNot() => SetCanBeTarget(false, this);

    protected override ActionActorInfo MakeInfo(Table.Actors tableData, int level, GradeType gradeType, int teamNumber) =>
        new(this, tableData, level, gradeType, teamNumber);

    protected override Task OnAfterInitialize(ActorSpawnInfo spawnInfo)
    {
        IsSelfDestroy = Info.IsPlayable;
        _navMeshAgent.Side = Info.Team;
        var isRiftTroop = Info.IsPlayable && GameSystem.InGameModeBase!.ModeType == ModeType.Rift;
        if (isRiftTroop) // packed around the machine
            (NavPriority, ObstacleAvoidanceType) = (LeastPriority, ObstacleAvoidanceType.None);
        else if (Info.IsPlayable)
            (NavPriority, ObstacleAvoidanceType) = (TroopPriority, ObstacleAvoidanceType.High);
        else
            (NavPriority, ObstacleAvoidanceType) = (TroopPriority + SizeCount - (int)Info.Size, ObstacleAvoidanceType.Low);
        if (Info.IsPlayable)
            AddTroopShadow();
        if (isRiftTroop)
            ActorSystems.ModuleSystem.AddModule(new RiftShieldInterceptModule(), isReconnect: false);
        return Task.CompletedTask;
    }

    protected override void OnDie()
    {
        ActorSystems.PhysicsSystem.PauseSystem(true);
        if (!IsShowDestroyEffect)
            return;
        GameSystem.EffectService.SpawnWithHolder(Info.DeathEffectName, this, ViewLocation.Middle);
        BattleSound.Play(Info.DeathSoundName, View.ActorAnimationPlayer?.AnimationEvent.Pitch ?? 1f);
    }

    protected override void OnRevive()
    {
        var physics = ActorSystems.PhysicsSystem;
        physics.PauseSystem(false);
        physics.SetNavmeshSize(physics.OriginRadius, 0f, isForce: true).Forget(); // who died slipping through a crowd has stayed thin
    }

    protected virtual void OnIncreaseAutoSkillGauge(AutoSkillChargeCondition condition, int amount) { }
}
