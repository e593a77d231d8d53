namespace Quarnel;

/// <summary>
/// Anything that fights or can be fought. Don't keep one over many frames, keep a <see cref="Quarnel.Target"/>: the same
/// object may serve somebody else by then.
/// </summary>
public interface IActionActor : IActor
{
    /// <summary>Where it runs, whatever it wants; none while it decides itself.</summary>
    Vector3? ForceMoveDirection { get; set; }

    /// <summary>The row of <c>Table.Actors</c>.</summary>
    int DataId { get; }

    Vector3 Position { get; }

    /// <summary>Radius of the disc that it counts as on the ground.</summary>
    float SizeRadius { get; }

    ActorView View { get; }

    /// <summary>Ends when this life is over for good.</summary>
    CancellationTokenSource CTSOnDestroy { get; }

    /// <summary>The squad modules of its player; enemies have none.</summary>
    SquadModuleSystem? SquadModuleSystem { get; }

    /// <summary>Only in the rift.</summary>
    ExpansionSystem? ExpansionSystem { get; }

    WeaponSystem WeaponSystem { get; }

    TimeStamp TimeStamp { get; }

    /// <summary>Further arguments for its trees, part of its template.</summary>
    Dictionary<string, string> BtExtraParams { get; }

    /// <summary>-1 until its first life.</summary>
    int OwnerPlayerId { get; }

    /// <summary>Called once, when it is destroyed.</summary>
    Action<IActionActor>? CallbackDestroy { get; set; }

    IActorSystems ActorSystems { get; }

    ActionActorInfo Info { get; }

    /// <summary>The tree that decides what it does; some have none.</summary>
    BehaviorTree? ActorBt { get; }

    /// <summary>The main tree and those of its skills, in a new list.</summary>
    IReadOnlyList<BehaviorTree> CurrentAttachedBTs { get; }

    Target Target { get; set; }

    /// <summary>How others know it in this life: the same one for all.</summary>
    Target Self { get; }

    /// <summary>What is inside its body's collider, by object.</summary>
    IReadOnlyDictionary<GameObject, GameObjectTriggerInfo> TriggerMap { get; }

    ActorState State { get; }

    bool IsInvincible { get; }

    bool IsKnockBackState { get; }

    bool IsDie { get; }

    /// <summary>Its tree plays the death; until that ends it isn't dead yet.</summary>
    bool IsDyingOnBt { get; set; }

    /// <summary>Stays after its death until its owner destroys it, so that it can be revived.</summary>
    bool IsSelfDestroy { get; set; }

    bool IsShowDestroyEffect { get; set; }

    View.HeadBarView? HeadBarView { get; set; }

    /// <summary>Asked to die; its tree will see to it.</summary>
    bool IsRequestDieSequenceOnBt { get; }

    bool CanAct { get; }

    bool IsLockMainBt { get; }

    bool CanBeTarget { get; }

    /// <summary>Whether its death may leave a skull behind.</summary>
    bool CanDropSkull { get; set; }

    InjuryStepType InjuryStep { get; }

    Vector3 MiddlePosition { get; }

    /// <summary>Ends at each revival.</summary>
    CancellationTokenSource CTSOnRevive { get; }

    /// <summary>Ends at each death.</summary>
    CancellationTokenSource CTSOnDie { get; }

    /// <summary>Begins a new life.</summary>
    void Initialize(ActorSpawnInfo spawnInfo);

    /// <summary>Changes the HP within their limits. Kills nobody.</summary>
    void AddHp(float amount);

    List<ICalcATKModule> GetCalcAtkModules();

    /// <summary>With the damage of one of its skills.</summary>
    IReadOnlyList<HitInfo> Attack(string skillId, params Target[] targets);

    IReadOnlyList<HitInfo> Attack(float damage, ActorHelper.BaseDamageFrom damageFrom, params Target[] targets);

    /// <summary>The victim's side of a hit. Attackers use <see cref="ActorHelper.Behaviour"/>.</summary>
    /// <param name="attackerCalcStat">Lent for this hit: whoever needs it later copies it.</param>
    void Hit(
        Target attacker,
        List<ICalcATKModule>? attackerCalcAtkModules,
        StatContainer<ActorStatType> attackerCalcStat,
        int attackerTeam,
        ActorHelper.BaseDamageFrom damageFrom,
        float damage,
        AttackType attackType,
        out HitInfo hitInfo);

    void Heal(float healAmount, int? healerId = null);

    /// <param name="healRatio">share of its maximum HP</param>
    void HealRatio(float healRatio, int? healerId = null);

    /// <summary>Asks its tree to let it die.</summary>
    void Kill();

    /// <summary>Dead at once. Most are destroyed and back in the pool when this returns.</summary>
    void ForceKill();

    /// <param name="hpRatio">share of its maximum HP that it comes back with</param>
    void Revive(float hpRatio);

    void Reload();

    /// <summary>Lets its trees be cancelled at the end of the frame.</summary>
    void RequestCancelBt();

    /// <summary>Ends all its skills at once, but not those of its death.</summary>
    void CancelSkills();

    /// <param name="key">whoever forbids it, and later allows it again</param>
    void SetCanAct(bool isCanAct, object key, bool immediateCancelBt);

    /// <inheritdoc cref="SetCanAct"/>
    void SetInvincible(bool isInvincible, object key);

    /// <inheritdoc cref="SetCanAct"/>
    void SetCanBeTarget(bool isCanBeTarget, object key);

    void SetLayer(Layer layer);

    /// <summary>Ends this life for good and gives the object back to the pool.</summary>
    void Destroy();

    void OnSetAnimationState(AnimationState animationState);

    /// <summary>Its place in the squad.</summary>
    int GetSpawnIndex();

    TroopSettings? GetTroopSettings();
}
