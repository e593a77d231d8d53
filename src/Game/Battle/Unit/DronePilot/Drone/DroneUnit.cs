/*
 * Ties a drone to its pilot and works out what its skills do. The pilot is looked up through the
 * family system at each use, so weapons, reloads, gauge gains, attack modules and forwarded events
 * reach him only while he is its parent, and each of these paths copes with there being none.
 * Skill levels are the exception: SetSkillLevel copies them, so the pilot has to call it after
 * spawning a drone and again whenever his weapons change. The damage getters then read the drone's
 * own skills and scale them by the squad's modules.
 */
using static Quarnel.SquadModuleType;

namespace InGame.Actor;

/// <summary>A pilot's drone. Nobody can aim at it, and whatever it does counts as its pilot's deed too.</summary>
public sealed partial class DroneUnit : Unit
{
    public const string DroneShotMode = "dronepilot_attack_droneshotmode";
    public const string DroneShock = "dronepilot_auto_droneshock";
    public const string InterceptionLaser = "dronepilot_auto_interceptionlaser";

    private const float Altitude = 1.3f;

    /// <summary>
    /// The pilot may lack a skill on the left, but SetSkillLevel takes it for granted that the
    /// drone has the one on the right.
    /// </summary>
    private static readonly (string OfPilot, string Own)[] OrderedSkills =
    [
        (DronePilot.SkillIdDroneShotMode, DroneShotMode),
        (DronePilot.SkillIdDroneShock, DroneShock),
        (DronePilot.SkillIdInterceptionLaser, InterceptionLaser),
    ];

    /// <summary>
    /// Null once the parent has been removed, as DestroyDrone does before it destroys the drone.
    /// </summary>
    public DronePilot? Parent => ActorSystems.FamilySystem.GetParent() as DronePilot;

    /// <summary>
    /// The cast holds because MakeInfo builds a DroneInfo.
    /// </summary>
    public new DroneInfo Info => (DroneInfo)base.Info;

    public override WeaponSystem WeaponSystem => Parent?.WeaponSystem ?? base.WeaponSystem;

    /// <summary>One unit wide, and switched off until a module needs it.</summary>
    public Effect.Effect EffectBladePropellar { get; private set; } = null!;

    /// <summary>How many of its next shots throw lightning.</summary>
    public int LeakageBulletCount { get; set; }

    /// <summary>
    /// The two bonuses add up before they multiply: a factor of 1.2 and a value of 30 give 1.2 +
    /// 0.3 = 1.5 times the skill's damage, not 1.2 × 1.3 = 1.56.
    /// </summary>
    public float GetDroneShotModDamage() =>
        this.FindSkill(DroneShotMode)!.Damage * (this.GetFactor(DroneShotUpgrade) + (this.GetValue(CooldownShot, 1) / 100f));

    public float GetDroneShockDamage() => this.FindSkill(DroneShock)!.Damage * this.GetFactor(HighVoltageShock);

    public float GetInterceptionLaserDamage() => this.FindSkill(InterceptionLaser)!.Damage * this.GetFactor(Overcharger);

    public void SetSkillLevel(DronePilot pilot)
    {
        foreach (var (ofPilot, own) in OrderedSkills)
        {
            // Where the pilot hasn't got the skill, the drone's level stays as it was.
            if (pilot.FindSkill(ofPilot) is { } order)
                this.FindSkill(own)!.Level = order.Level;
        }
    }

    /// <summary>Chain lightning. Nothing without the module.</summary>
    /// <param name="target">none: it looks for its first victim itself</param>
    public void SpawnLeakage(Vector3 startPos, Target? target)
    {
        // The pattern needs at least four values and passes over the second; null or a shorter
        // list ends here.
        if (this.FindValues(Leakage) is not [var diameter, _, var damagePercent, var jumps, ..])
            return;
        // The damage starts from that of the shock, so HighVoltageShock raises it too: a shock of
        // 200 at 50 percent gives 100. The jumps lose any fraction, and the diameter is halved
        // into a radius.
        var spark = ProjectileFactory.GetBaseProjectileInfo<ChainLightning.ProjectileInfo>(this, target) with
        {
            MaxChainCount = (int)jumps,
            Layer = Layer.All,
            Damage = GetDroneShockDamage() * damagePercent / 100f,
            SearchRadius = diameter / 2f,
        };
        ProjectileFactory.SpawnProjectile("projectile_leakage", startPos, spark);
    }

    public override List<ICalcATKModule> GetCalcAtkModules()
    {
        // The pilot's modules come first, then the drone's, in a new list, so neither source list
        // is changed.
        var modules = base.GetCalcAtkModules();
        if (Parent is { } pilot)
            modules = [.. pilot.GetCalcAtkModules(), .. modules];
        return modules;
    }

    /// <summary>
    /// Does nothing, like HpRegen below, so neither healing nor regeneration mends a drone. A
    /// fallen one comes back through Revive, which its pilot calls.
    /// </summary>
    public override void Heal(float healAmount, int? healerId = null) { }

    protected override void HpRegen() { }

    protected override ActionActorInfo MakeInfo(Table.Actors tableData, int level, GradeType gradeType, int teamNumber) =>
        new DroneInfo(this, tableData, level, gradeType, teamNumber);

    protected override async Task OnAfterInitialize(ActorSpawnInfo spawnInfo)
    {
        // Has to finish first, so that the values set below come after the base's own and stay.
        await base.OnAfterInitialize(spawnInfo);
        (IsSelfDestroy, LeakageBulletCount, View.Altitude) = (true, 0, Altitude);
        SetCanBeTarget(false, this);
        ActorSystems.ModuleSystem.AddModule(new AirUnitModule(), isReconnect: false);
        View.ActorAnimationPlayer!.SetAnimationClip(AnimationState.Reload, "idle_attack");
    }

    protected override void OnReload() => Parent?.Reload();

    /// <summary>
    /// The condition that the drone met is dropped: the pilot's gauge is told DroneNormalSkill in
    /// each case, with the same amount.
    /// </summary>
    protected override void OnIncreaseAutoSkillGauge(AutoSkillChargeCondition condition, int amount) =>
        Parent?.IncreaseAutoSkillGauge(AutoSkillChargeCondition.DroneNormalSkill, amount);

    protected override void OnInGameEvent(InGameEventType type, object[] args)
    {
        // Lightning shots left over don't carry into the next stage.
        if (type == InGameEventType.ClearStage)
            LeakageBulletCount = 0;
    }

    /// <summary>
    /// Not its orders, nor its fall: told of the pilot, they would break off the player's aim. Nor the skills that he has ordered:
    /// what answers an automatic skill would answer once for each drone, and once for him.
    /// </summary>
    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        var isHisAlready = param is ActorEventCommand or ActorEventCommandSkill or ActorEventSetCanAct
            or ActorEventStartSkill { SkillType: SkillType.AutoSkill } or ActorEventRunSkill { SkillType: SkillType.AutoSkill };
        // The pilot gets a copy of the event under his own id, and the drone's event keeps its id.
        // The args array is the same one for both.
        if (!isHisAlready && Parent is { } pilot)
            GameSystem.ActorEvent.DispatchEvent(param with { ActorId = pilot.Id }, args);
    }

    [Template("Drone")]
    private static void Build(GameObject body)
    {
        var drone = body.Add(new DroneUnit());
        drone.BuildBody("drone", ModelLight.Squad);
        var middle = drone.View.GetRoot(ViewLocation.Middle);
        // The magazine root is the middle of the body, so both names lead to one place.
        drone.View.SetRoot(ViewLocation.Magazine, middle);
        drone.EffectBladePropellar = middle.Object.AddLook("effect_bladepropeller");
        drone.EffectBladePropellar.Object.SetActive(false);
    }
}
