/*
 * Carries a parasite bullet from its flight to its burst. OnBeforeInit works out the flight time,
 * fuse, damage and sizes; OnUpdate then moves the bullet, calls OnAttach once on arrival and Gnaw
 * on each update after it. The death of the host ends it early with a stronger burst. Each end
 * runs through OnEnd, which lifts the slow and, unless the area was killed, calls Explosion.
 * Modules asked for after the start go through Tracker, which can be null by then.
 */
using static Quarnel.SquadModuleType;

namespace InGame.AOE;

/// <summary>The bullet looks at both only as it is fired.</summary>
public record ParasiticBurstBulletInfo(IActionActor TargetActor, IActionActor Owner) : BaseAOEInfo;

/// <summary>Flies to an enemy, sits on him and slows him, and bursts when its fuse runs out or he dies.</summary>
public sealed class AOE_ParasiticBurstBullet : AOE<ParasiticBurstBulletInfo>
{
    private const float _minFlightSpeed = 10f;
    private const float _maxFlightSpeed = 15f;

    /// <summary>Towards the camera, so that its host doesn't hide it.</summary>
    private static readonly Vector3 InFront = new(0f, 0f, -0.5f);

    private readonly ActorHelper.SkillDamageFrom _cause = new(FangTracker.ParasiticBurstShotSkillId);
    private GameObject _goProjectile = null!;
    private GameObject _goAttachEffect = null!;
    private Target _target = Target.Empty;
    private Target _targetOwner = Target.Empty;
    private Vector3 _startPos;
    private Vector3 _posOffset;
    private float _flightTime;
    /// <summary>
    /// The moment in game time at which the flight ends and the fuse begins to count.
    /// </summary>
    private double _arriveTime;
    /// <summary>
    /// Changed only in ShowAttached, together with the two effects, so that flag and picture agree.
    /// </summary>
    private bool _isAttatch;
    private float _attachDamage;
    private float _slowValue;
    private float _explosionDelay;
    private float _explosionDamage;
    private float _explosionRadius;
    private float _effectSize;
    /// <summary>
    /// Zero at the start, so the first gnawing comes as soon as the bullet sits.
    /// </summary>
    private double _deathSentenceNextActionTime;

    /// <summary>None when he has left the battle: then his modules do nothing more.</summary>
    private FangTracker? Tracker => _targetOwner.GetActor() as FangTracker;

    private StatContainer<ExternalStatType>? HostStats =>
        _target.GetActor()?.Info.ExternalStatGroup.GetOrCreateStatContainer(nameof(AOE_ParasiticBurstBullet));

    [Template("aoe_parasiticburstbullet")]
    private static void Build(GameObject bullet) => bullet.Add(new AOE_ParasiticBurstBullet { DestroyDelay = 0f });

    protected override void OnCreate()
    {
        base.OnCreate();
        _goProjectile = AddInnerEffect("effect_projectile_parasite").Object;
        _goAttachEffect = AddInnerEffect("effect_area_parasiticburstbullet").Object;
    }

    /// <summary>
    /// Runs before the area takes over its info: the delay set at the end must already contain the
    /// flight. The skill must exist and have at least six effect values.
    /// </summary>
    protected override void OnBeforeInit(ref ParasiticBurstBulletInfo info)
    {
        var (host, tracker) = (info.TargetActor, info.Owner);
        (_target, _targetOwner, _startPos, _deathSentenceNextActionTime) = (host.Self, tracker.Self, Position, 0);
        // Chosen once, so that the bullet keeps the same seat on the host while he moves.
        _posOffset = (new Vector3(Dice.InDisc(), 0f) * host.SizeRadius / 2f) + InFront;
        // A distance of 12 at a speed of 12 takes one second; the dice make bullets fired together
        // arrive apart.
        _flightTime = Vector3.Distance(_startPos, host.Position) / Dice.Range(_minFlightSpeed, _maxFlightSpeed);
        _arriveTime = Time.Now + _flightTime;
        ShowAttached(false);

        var skill = tracker.FindSkill(FangTracker.ParasiticBurstShotSkillId)!;
        var values = skill.EffectValues;
        _attachDamage = skill.Damage * tracker.GetFactor(ImpactMaximizer);
        // The fuse is rolled between two values and then lengthened by the module: 2 to 3 seconds
        // with 1 more give 3 to 4.
        _explosionDelay = Dice.Range(values[1], values[2]) + tracker.GetValue(DanceParty);
        // Based on the tracker's own damage, not on the skill's as the attach damage is: 80 at 150
        // percent is 120, before the module's factor.
        _explosionDamage = tracker.Info.Damage * values[3] / 100f * tracker.GetFactor(ExplosionUpgrade);
        // Grows with the size of the host, and the burst radius below is derived from it, so that
        // picture and reach grow together.
        _effectSize = host.View.GetEffectSize() * tracker.GetFactor(WeaponModuleType.ParasiticBurstShotRangeUp);
        (_explosionRadius, _slowValue) = (_effectSize * values[4] / 2f, values[5]);
        // The info came by reference, so the replaced record is what the caller goes on with.
        info = info with { StartDelay = _flightTime + _explosionDelay };
    }

    protected override void OnAfterInit() => BattleSound.Play("fangtracker_parasiticburstshot_fly");

    protected override void OnUpdate()
    {
        var seat = _target.MiddlePosition + _posOffset;
        if (Time.Now < _arriveTime)
        {
            // The share is the time left, so it runs from the seat back to the start: with 0.5 of
            // 2 seconds left, the bullet is a quarter of the way short of the seat. A moving host
            // changes the path but not the arrival. A flight time of zero never gets here, as the
            // arrival is then already reached.
            Transform.Position = Vector3.Lerp(seat, _startPos, (float)(_arriveTime - Time.Now) / _flightTime);
            _goProjectile.Transform.Rotation = EffectService.GetRotation(_startPos, seat);
        }
        else
        {
            Transform.Position = seat;
            if (!_isAttatch)
                OnAttach();
            Gnaw();
        }

        // Tested during the flight too: if the host dies before the bullet arrives, it bursts all
        // the same.
        if (!_target.IsDie)
            return;
        // Only a burst by the host's death gets this factor. With 1.5, a damage of 120 becomes
        // 180, and size and radius grow alike. It must come before End, which sets off the
        // explosion with these fields.
        var growth = Tracker.GetFactor(DeathSentence, 2);
        (_effectSize, _explosionRadius, _explosionDamage) = (_effectSize * growth, _explosionRadius * growth, _explosionDamage * growth);
        End(isKill: false);
    }

    protected override void OnEnd(bool isKill)
    {
        // Comes first and on both ways out, so that the slow doesn't outlast the bullet.
        HostStats?.Reset();
        if (!isKill)
            Explosion();
    }

    private void ShowAttached(bool isAttached)
    {
        _isAttatch = isAttached;
        _goProjectile.SetActive(!isAttached);
        _goAttachEffect.SetActive(isAttached);
    }

    private void OnAttach()
    {
        ShowAttached(true);
        _goAttachEffect.Get<Effect.Effect>()!.Play();
        BattleSound.Play("fangtracker_parasiticburstshot_attach");
        ActorHelper.Behaviour.DoDamageTryCalc(_attachDamage, _targetOwner, _cause, null, _target);
        HostStats?.SetValue(ExternalStatType.Slow, _slowValue);
        MarkHost();
        // Without the module the value isn't above zero, and no stun is given.
        if (Tracker.GetValue(ImpactMaximizer, 1) is > 0f and var stunSeconds)
            Afflict(_target, BuffInfoFactory.Stun(stunSeconds));
        // Either fear or madness, for the length of the fuse, which starts at this moment.
        if (Tracker.Has(DanceParty))
            Afflict(_target, Dice.Range(0, 2) == 1 ? BuffInfoFactory.Fear(_explosionDelay) : BuffInfoFactory.Madness(_explosionDelay));
    }

    private void Gnaw()
    {
        // Without the module, or without its tracker, nothing matches and nothing is done. With an
        // interval of 0.5 and 20 percent, an attach damage of 50 bites for 10 every half second.
        if (Time.Now <= _deathSentenceNextActionTime || Tracker.FindValues(DeathSentence) is not [var interval, var percent, ..])
            return;
        _deathSentenceNextActionTime = Time.Now + interval;
        ActorHelper.Behaviour.DoDamage(_attachDamage * percent / 100f, _targetOwner, _targetOwner.Team, null, _target);
    }

    private void Explosion()
    {
        // Finds both teams, because the same circle hurts enemies and heals the tracker's dogs.
        var everybody = new Physics2D.CastFilter { MyTeam = _targetOwner.Team, TargetLayer = _target.Layer }.SetFindAllTeam();
        var around = Physics2D.FindInCircle(_target.Position, _explosionRadius, everybody).ToTargets();
        // Null without the module; then there is neither stagger nor healing.
        var recovery = Tracker.FindValues(WeaponModuleType.ParasiticBurstShotStaggerAndRecovery);
        foreach (var one in around)
        {
            if (one.Team != _targetOwner.Team)
            {
                ActorHelper.Behaviour.DoDamageTryCalc(_explosionDamage, _targetOwner, _cause, null, one);
                if (recovery != null)
                    Afflict(one, BuffInfoFactory.Stagger());
            }
            else if (recovery != null && one.GetActor() is DogUnit dog)
            {
                dog.HealRatio(recovery[0] / 100f);
            }
        }
        // The sounds need somebody in the circle; the mark and the picture below don't.
        if (around.Length > 0)
        {
            BattleSound.Play("fangtracker_parasiticburstshot_laugh");
            BattleSound.Play("fangtracker_parasiticburstshot_explosion");
        }
        MarkHost();
        GameSystem.EffectService.SpawnWithHolder(
            "effect_explosion_parasiticburstshot",
            _target.MiddlePosition,
            onSpawn: blast =>
            {
                blast.Transform.LocalScale = new Vector3(_effectSize);
                blast.ReachTo(_explosionRadius);
            });
    }

    private void MarkHost()
    {
        // Called on attaching and again at the burst, so one bullet can mark its host twice.
        if (Tracker is { } tracker && tracker.Has(ParasiticMarking))
            tracker.AddMarkingBuff(_target.Id, 1);
    }

    private void Afflict(Target victim, BuffInfo buff) => victim.GetActor()?.ActorSystems.BuffSystem.AddBuff(_targetOwner.Id, buff);
}
