namespace InGame;

/// <summary>A spark that jumps to the farthest enemy in reach, and never to one twice.</summary>
public sealed class ChainLightning : ChainProjectile<ChainLightning.ProjectileInfo, ProgressMove>
{
    /// <summary>Drones, the area shield and a mutation throw the same spark.</summary>
    [Template("projectile_leakage")]
    [Template("projectile_voltagerelease")]
    [Template("projectile_chainlightning")]
    private static void Build(GameObject spark) => spark.Add(new ChainLightning
    {
        Look = "effect_projectile_lightning",
        HitEffect = "effect_hit_electric",
        NextSearchWaitTime = 0.06f,
        ProjectileMove = { Speed = 20f },
    });

    protected override void StartMove()
    {
        ProjectileMove.StartMove();
        BattleSound.Play("electronic");
    }

    protected override Target? SearchTarget() => FindInReach(PassedIds).MaxBy(DistanceTo)?.Self;

    protected override Target[] DamageTargets() =>
        CachedInfo.DamageRadius > 0f ? FindAround(CachedInfo.DamageRadius).ToTargets() : base.DamageTargets();

    private float DistanceTo(IActionActor actor) =>
        Vector2.Distance(actor.Position.XZO(), Position.XZO()) - (actor is Rcr ? 0f : actor.SizeRadius);

    public record ProjectileInfo : ChainProjectileInfo
    {
        /// <summary>Above 0, each hit hurts all within it.</summary>
        public float DamageRadius { get; set; }
    }
}
