/*
 * Carries the sword user along a straight dash and leaves a delayed cut on enemies along his road.
 * OnStart fixes the route, marks the enemies, makes him untouchable and spends his stamina;
 * OnUpdate then warps him along the curve, and OnEnd undoes the dashing state. The cuts live on as
 * areas of their own, so they land after this node has ended.
 */
using InGame.AOE;
using static Quarnel.SquadModuleType;

namespace Quarnel;

/// <summary>
/// The dash: as far as his stamina goes, through everything and out of everybody's reach. Those on his road freeze, and are
/// cut when he is long past.
/// </summary>
public sealed class SwordUserNode_RoadOfSlash : UnitNode_Base<SwordUser>
{
    /// <summary>
    /// Far longer than the dash itself, which the skill's tree sets to 0.32 seconds.
    /// </summary>
    private const float SecondsUntilCut = 2f;

    private Vector3 _originPos;
    private Vector3 _destination;
    private float _elapsedTime;
    private AddressableHolder? _wake;

    public required SharedDirection LookDirection { get; init; }

    /// <summary>The share of the way.</summary>
    public required SharedCurve PositionCurve { get; init; }

    /// <summary>In seconds.</summary>
    public required SharedFloat Duration { get; init; }

    private ActorPhysicsSystem Physics => Actor.ActorSystems.PhysicsSystem;

    protected override void OnStart()
    {
        base.OnStart();
        // Must be read before the stamina is set to zero below, or only the skill's promised
        // minimum would be left.
        var length = Actor.MoveDistanceByStamina(0f);
        var way = LookDirection.Value.ToVector() * length;
        (_elapsedTime, _originPos) = (0f, Actor.Position);
        var onField = System.InGameModeBase!.Map!.ClampPositionToFightArea(_originPos + way, Map.TroopPadding);
        // The end is first clamped to the fight area, then moved to reachable ground, so the dash
        // may be shorter than length. His starting height is kept.
        _destination = NavigationHelper.GetClosestReachablePosition(onField) with { Y = _originPos.Y };

        var road = new Physics2D.BoxShape((_originPos + (way / 2f)).XZO(), new Vector2(length, Skill.Extent[0]), 0f);
        // The cast drops fractions, so a value of 5.9 marks at most 5 enemies.
        foreach (var enemy in Physics2D.FindTargets(road, Actor.Enemies(Skill.Data.TargetLayers)).Mix().Take((int)Skill.EffectValues[1]))
            Mark(enemy);

        SetDashing(true);
        Actor.ActorSystems.StaminaSystem.SetStamina(0f);
        _wake = System.EffectService.SpawnWithHolder("effect_slashroad_wake", Actor, ViewLocation.Middle, isAttachToUnit: true);
    }

    protected override NodeStatus OnUpdate()
    {
        // With a duration of 0.32, 0.144 seconds give a share of 0.45, where the tree's curve
        // already stands at 0.8 of the way.
        var time = (_elapsedTime += Time.Delta).ShareOf(Duration.Value);
        Physics.Warp(Vector3.Lerp(_originPos, _destination, Math.Clamp(PositionCurve.At(time), 0f, 1f)));
        return RunningWhile(time < 1f);
    }

    /// <summary>
    /// Pairs with OnStart: without it he would stay invincible, untargetable and off the nav mesh
    /// agent.
    /// </summary>
    protected override void OnEnd()
    {
        SetDashing(false);
        _wake?.SmoothKill();
        _wake = null;
    }

    /// <summary>
    /// Damage, stats and module values are read now, so later changes to him don't alter the cut.
    /// The effect value is a diameter: 3 gives a radius of 1.5. The stage's token is used because
    /// the area has to outlast the dash.
    /// </summary>
    private void Mark(Target enemy)
    {
        AreaFactory.Spawn("aoe_sword_user_roadofslash", enemy.Position, new AoeRoadOfSlashInfo
        {
            StartDelay = SecondsUntilCut,
            CastFilter = Actor.Enemies(Skill.Data.TargetLayers),
            Radius = Skill.EffectValues[0] / 2f,
            Damage = Skill.Damage,
            Stats = InGameStatCalculator.GetCalcActorStatContainer(Actor),
            AttackerId = Actor.Id,
            TargetId = enemy.Id,
            FlameCutterBurningDamage = Actor.GetValue(FlameCutter),
            BurningPointChance = Actor.GetValue(BurningPoint),
            BurningBaseDamage = Actor.Info.Damage,
            CancellationToken = AreaFactory.StageToken,
        });
        System.EffectService.Show("effect_slashroad_slash", enemy.MiddlePosition);
    }

    /// <summary>
    /// Both flags are set under this node as their key, so the same node must clear them.
    /// </summary>
    private void SetDashing(bool isDashing)
    {
        Actor.SetCanBeTarget(!isDashing, this);
        Actor.SetInvincible(isDashing, this);
        Physics.SetMoveSystem(isDashing ? MoveType.Transform : MoveType.NavMeshAgent);
    }
}
