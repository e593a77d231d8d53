using InGame.AOE;

namespace InGame;

/// <summary>Opens a gravity zone where it lands.</summary>
public sealed class GravityGrenade : BaseProjectile<GravityGrenade.ProjectileInfo, ProgressMove>
{
    protected override float? BlastRadius => CachedInfo.Radius;

    [Template("projectile_gravitygrenade")]
    private static void Build(GameObject grenade) => grenade.Add(new GravityGrenade
    {
        Look = "effect_projectile_gravitygrenade",
        DestroyEffect = "effect_gravityzone_open",
        DestroySound = "rifleman_gravitygrenade_hit",
        ProjectileMove = { Speed = 12f, HeightCurve = ProgressMove.Arc(1.1f) },
    });

    protected override void OnAfterInitialize() => ProjectileMove.StartMove();

    protected override void OnArrive()
    {
        if (CachedInfo.GravityImpactValues is [var percent, ..])
            Blast(CachedInfo.AOEInfo.Damage * percent / 100f);
        AreaFactory.Spawn("aoe_gravitygrenade", Position, CachedInfo.AOEInfo);
        Kill();
    }

    public record ProjectileInfo : InGame.ProjectileInfo
    {
        /// <summary>The zone that it opens.</summary>
        public AOE_GravityGrenade.AOEInfo AOEInfo { get; set; } = null!;

        public float Radius { get; set; }

        /// <summary>The thrower's own attack damage.</summary>
        public float ActorDamage { get; set; }

        /// <summary>Percent of the zone's damage that the landing deals; none without that module.</summary>
        public IReadOnlyList<float>? GravityImpactValues { get; set; }
    }
}
