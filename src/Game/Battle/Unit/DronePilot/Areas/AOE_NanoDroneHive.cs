using static Quarnel.SquadModuleType;

namespace InGame.AOE;

/// <summary>
/// A swarm that mends the squad and eats the rest. It drifts from unit to unit, stays with the pilot, or lies where another
/// has ended. The work is done by the modules that it leaves on whoever is inside.
/// </summary>
public sealed partial class AOE_NanoDroneHive : AOE_CastTargets<AOE_NanoDroneHive.AOEInfo>
{
    public const string TemplateName = "aoe_nanodronehive";

    private const float MoveSpeed = 1.6f;

    /// <summary>Radians a second.</summary>
    private const float TurnSpeed = 4f;

    private const float ArrivalDistance = 0.5f;
    private const float ShortestDrift = 1f;

    private GameObject _goOriginEffect = null!;
    private GameObject _goVortexEffect = null!;
    private ISkillStatus _skill = null!;
    private Target? _followTarget;
    private Vector3 _currentMoveDir;
    private float _currentMoveSpeed;

    /// <param name="pilot">none for what his modules don't help</param>
    public static float GetDiameter(ISkillStatus skill, IActionActor? pilot) => skill.Extent[0] * pilot.GetFactor(Vortex);

    [Template(TemplateName)]
    private static void Build(GameObject area) => area.Add(new AOE_NanoDroneHive());

    protected override void OnCreate()
    {
        base.OnCreate();
        _goOriginEffect = AddInnerEffect("effect_area_nanodronehive").Object;
        _goVortexEffect = AddInnerEffect("effect_area_nanodronehive_vortex").Object;
    }

    protected override void OnBeforeInit(ref AOEInfo info)
    {
        var pilot = info.OwnerActorTarget.GetActor()!;
        var learned = info.IsResidue ? null : pilot; // a residue has nothing of his modules but the damage
        _skill = pilot.FindSkill(DronePilot.SkillIdNanoDroneHive)!;
        _followTarget = null;
        _currentMoveDir = ActorHelper.GetInfo.GetActorDirection(pilot, ActorDirection.Front);
        _currentMoveSpeed = MoveSpeed * pilot.GetFactor(WeaponModuleType.NanoDroneHiveMoveSpeedUp);

        var values = _skill.EffectValues;
        info = info with
        {
            IdAOE = IdGenerator.GetId(),
            Interval = 1f,
            Duration = info.OverlapDuration ?? values[0] * pilot.GetFactor(HostIntake),
            Radius = GetDiameter(_skill, learned) / 2f,
            CastFilter = pilot.Enemies(_skill.Data.TargetLayers).SetFindAllTeam(),
            BaseValue = _skill.Damage * pilot.GetFactor(HighDensityCrowd),
            DamageInterval = values[1],
            HealInterval = values[2],
            ChainReactionEffectValues = learned.FindValues(ChainReaction),
            InternalPenetrateEffectValues = learned.FindValues(SquadModuleType.InternalPenetrate),
            VortexEffectValues = learned.FindValues(Vortex),
            HyperplasiaEffectValues = learned.FindValues(Hyperplasia),
            HasMadnessProtocol = learned.Has(MadnessProtocol),
        };
        _goOriginEffect.SetActive(info.VortexEffectValues == null);
        _goVortexEffect.SetActive(info.VortexEffectValues != null);
    }

    protected override void OnAfterInit()
    {
        if (_info.IsDrifting)
            _skill.IsLockCoolTime = true;
        var events = GameSystem.ActorEvent;
        events.AddListener(OnMyActorEvent);
        EndToken.Register(() => events.RemoveListener(OnMyActorEvent));
        BattleSound.Play("dronepilot_nanodronehive_spawn");
    }

    protected override void OnUpdate()
    {
        if (_info.IsDrifting)
            Drift();
        else if (!_info.IsResidue)
            Transform.Position = _info.OwnerActorTarget.Position;

        if (_info.VortexEffectValues is not [_, var pullSpeed, ..])
            return;
        foreach (var id in _currentCastedUnitIds)
        {
            if (GameSystem.ActionActorContainer.Get(id) is Unit unit && unit.Info.Team != _info.CastFilter.MyTeam)
                ActorHelper.Behaviour.Pull(unit, Position, pullSpeed * Time.Delta);
        }
    }

    protected override void OnEnd(bool isKill)
    {
        if (_info.IsDrifting)
            _skill.IsLockCoolTime = false;
        if (isKill)
            _currentCastedUnitIds.Clear(); // a squad that rests would keep whatever stays on it until the next fight
        LetAllGo();
        if (!isKill && _info.HyperplasiaEffectValues is [_, var seconds, ..]
            && _info.OwnerActorTarget.GetActor()?.FindSkill(DronePilot.SkillIdNanoDroneHive) != null)
            AreaFactory.Spawn(TemplateName, Position, _info with { OverlapDuration = seconds, IsResidue = true });
    }

    private void Drift()
    {
        UpdateFollowTarget();
        if (_followTarget == null)
            return;
        var wanted = (_followTarget.Position - Position).XOZ();
        var turn = MathF.Atan2(Vector3.Cross(_currentMoveDir, wanted).Y, Vector3.Dot(_currentMoveDir, wanted));
        var most = TurnSpeed * Time.Delta;
        _currentMoveDir = _currentMoveDir.TurnedOnGround(float.RadiansToDegrees(Math.Clamp(turn, -most, most))).Normalized();
        Transform.Position += _currentMoveDir * _currentMoveSpeed * Time.Delta;
    }

    /// <summary>On arrival it picks the next, friend or foe. Without anybody else it stays with the last.</summary>
    private void UpdateFollowTarget()
    {
        if (_followTarget is { IsDie: false } && _followTarget.Position.GroundDistance(Position) >= ArrivalDistance)
            return;
        using var units = Candidates.Rent();
        GameSystem.ActionActorContainer.Collect(units);
        units.Keep(this, static (actor, hive) =>
            actor is Unit && hive._info.CastFilter.IsPass(actor) && actor.Position.GroundDistance(hive.Position) > ShortestDrift);
        if (units.Count > 0)
            _followTarget = units[Dice.Range(0, units.Count)].Self;
    }

    /// <summary>What any swarm of the pilot kills feeds this one.</summary>
    private void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param.ActorId == _info.OwnerActorTarget.Id && _info.HyperplasiaEffectValues is [var seconds, ..]
            && param is ActorEventAttack { HasKill: true, DamageFrom: ActorHelper.SkillDamageFrom cause }
            && cause.SkillId == DronePilot.SkillIdNanoDroneHive)
            AddTime(seconds);
    }

    /// <summary>The pilot gives what stands in the brackets; the swarm fills in the rest.</summary>
    /// <param name="OverlapDuration">seconds, in place of the skill's</param>
    public record AOEInfo(Target OwnerActorTarget, float? OverlapDuration, bool IsFollowOwner) : BaseAOECastInfo
    {
        /// <summary>What another swarm has left behind.</summary>
        public bool IsResidue { get; init; }

        /// <summary>The swarm of the skill itself, whose cool-down waits for its end.</summary>
        public bool IsDrifting => !IsResidue && !IsFollowOwner;

        /// <summary>Its modules know it by this.</summary>
        public int IdAOE { get; init; }

        /// <summary>What one pulse hurts or heals.</summary>
        public float BaseValue { get; init; }

        public float DamageInterval { get; init; }

        public float HealInterval { get; init; }

        public IReadOnlyList<float>? ChainReactionEffectValues { get; init; }

        public IReadOnlyList<float>? InternalPenetrateEffectValues { get; init; }

        public IReadOnlyList<float>? VortexEffectValues { get; init; }

        public IReadOnlyList<float>? HyperplasiaEffectValues { get; init; }

        public bool HasMadnessProtocol { get; init; }
    }
}
