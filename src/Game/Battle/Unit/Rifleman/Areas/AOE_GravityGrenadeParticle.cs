/*
 * Runs one thrown area through two phases under OnUpdate: Fly carries it from its start to a
 * random landing point, then Creep moves it towards the enemy that the latest search found.
 * OnBeforeInit picks the landing point and the start delay, which doubles as the flight time, and
 * OnAfterInit resets the flight and tracking state before the first step. A touch ends it, and
 * OnEnd then slows and damages those around it, unless it was killed.
 */
using InGame.Effect;

namespace InGame.AOE;

/// <summary>Flies out of a gravity zone, creeps towards the nearest enemy, and bursts at a touch or when its time is up.</summary>
public sealed class AOE_GravityGrenadeParticle : AOE_CollisionTargets<AOE_GravityGrenadeParticle.AOEInfo>
{
    private const float ThrowSeconds = 1f;
    private const float _trackingTargetSearchDelay = 1f;
    private const float Hover = 0.3f;

    private static readonly Curve _heightCurve = ProgressMove.Arc(1.8f);

    private float _throwElapsedTime;
    private Vector3 _startPosition;
    private double _nextTrackingTargetSearchTime;
    private Target _trackingTarget = Target.Empty;

    protected override float Diameter => 0.7f;

    [Template("aoe_gravitygrenadeparticle")]
    private static void Build(GameObject area) => area.Add(new AOE_GravityGrenadeParticle
    {
        Look = "effect_area_gravitygrenadeparticle",
        DestroyDelay = 0f,
        Collider = { Radius = 0.5f },
    });

    /// <summary>
    /// The with expression makes a copy, so the spawner's own record keeps its values; the ref
    /// hands the copy back. Any StartDelay or Destination given by the spawner is overridden here.
    /// </summary>
    protected override void OnBeforeInit(ref AOEInfo info) =>
        info = info with { StartDelay = ThrowSeconds, Destination = Position + (Dice.InDisc().XOY() * Dice.Range(1.5f, 4f)) };

    /// <summary>
    /// Zero as the next search time lets the first step of Creep search at once instead of waiting
    /// a second.
    /// </summary>
    protected override void OnAfterInit()
    {
        (_startPosition, _throwElapsedTime) = (Position, 0f);
        (_nextTrackingTargetSearchTime, _trackingTarget) = (0, Target.Empty);
        _innerEffects[0].Transform.LocalPosition = new Vector3(0f, Hover, 0f);
    }

    protected override void OnUpdate()
    {
        if (_throwElapsedTime < _info.StartDelay)
            Fly();
        else
            Creep();
    }

    protected override void OnTriggerEnterAOE(IActionActor actor) => End(isKill: false);

    protected override void OnEnd(bool isKill)
    {
        if (isKill)
            return;
        var slow = BuffInfoFactory.Slow(_info.SlowStatValue, _info.SlowDuration) with { CanOverlapStatValue = false };
        var weary = BuffInfoFactory.ATKSpeedDown(_info.SlowStatValue, _info.SlowDuration) with { CanOverlapStatValue = false };
        var (owner, team) = (new Target(_info.OwnerId), _info.CastFilter.MyTeam);
        // Searches anew at the moment of the burst, so it hits those within the explosion radius
        // and not just the one that touched it.
        foreach (var victim in Physics2D.FindInCircle(Position, _info.ExplosionRadius, _info.CastFilter).ToTargets())
        {
            // A victim whose actor can't be found gets neither buff, while DoDamage below is still
            // called for it.
            victim.GetActor()?.ActorSystems.BuffSystem.AddBuff(_info.OwnerId, slow, 0);
            victim.GetActor()?.ActorSystems.BuffSystem.AddBuff(_info.OwnerId, weary, 0);
            ActorHelper.Behaviour.DoDamage(_info.Damage, owner, team, ActorHelper.EmptyDamageFrom.Nameless, _info.CalcStats, null, victim);
        }
        GameSystem.EffectService.SpawnWithHolder(
            "effect_explosion_gravityparticle",
            Position,
            onSpawn: effect =>
            {
                effect.ReachTo(_info.ExplosionRadius);
                effect.GetFunction<DestroyByCancellationToken>().Set(_info.CancellationToken);
            });
        BattleSound.Play("rifleman_particlerelease_pop");
    }

    private void Fly()
    {
        _throwElapsedTime += Time.Delta;
        // The cap makes a late frame land exactly on the goal: 0.98 s plus a step of 0.05 s would
        // give 1.03. The height comes from the curve alone, whatever the heights of the start and
        // the goal.
        var share = Math.Min(1f, _throwElapsedTime / _info.StartDelay);
        Transform.Position = Vector3.Lerp(_startPosition, _info.Destination, share) with { Y = _heightCurve.Evaluate(share) };
    }

    private void Creep()
    {
        if (Time.Now >= _nextTrackingTargetSearchTime)
        {
            // Set before the search, so that a search without a result waits a second, too.
            _nextTrackingTargetSearchTime = Time.Now + _trackingTargetSearchDelay;
            var enemies = GameSystem.ActionActorContainer.GetAll().Where(_info.CastFilter.IsPass);
            // MinBy gives null when there are no enemies, and the former target is then kept.
            _trackingTarget = enemies.MinBy(DistanceTo)?.Self ?? _trackingTarget;
        }
        if (!_trackingTarget.HasActor)
            return;
        var way = (_trackingTarget.Position - Position).XOZ();
        // The smaller of gap and step keeps it from overshooting: at speed 0.3 a frame of 0.02 s
        // allows 0.006, but with 0.004 left it moves just 0.004.
        Transform.Position += way.Normalized() * Math.Min(way.Length(), _info.TrackingSpeed * Time.Delta);
    }

    /// <summary>
    /// The squared distance is enough to find the nearest; height is left out.
    /// </summary>
    private float DistanceTo(IActionActor actor) => Vector2.DistanceSquared(actor.Position.XZO(), Position.XZO());

    public record AOEInfo : BaseAOECollisionInfo
    {
        public int OwnerId { get; set; }

        public StatContainer<ActorStatType> CalcStats { get; set; } = new();

        /// <summary>Where it lands; it picks that itself.</summary>
        public Vector3 Destination { get; set; }

        public float Damage { get; set; }

        public float ExplosionRadius { get; set; }

        /// <summary>Percent by which its victims walk and strike more slowly.</summary>
        public float SlowStatValue { get; set; }

        public float SlowDuration { get; set; }

        /// <summary>Units a second.</summary>
        public float TrackingSpeed { get; set; } = 0.3f;
    }
}
