/*
 * Flies to its target, blasts there, and then stays on unseen to throw its children in a ring.
 * OnArrive starts SpawnChildren without waiting for it, and that task ends the grenade with Kill.
 * The numbers for blast and children come with ProjectileInfo, filled in by
 * AssaultJumper_SpawnGrenade.
 */
namespace InGame;

/// <summary>Bursts where it lands, then throws small ones all around, one after the other.</summary>
public sealed class AssaultJumperGrenade : BaseProjectile<AssaultJumperGrenade.ProjectileInfo, ProgressMove>
{
    public const float KnockBackForce = 1f;

    /// <summary>
    /// Must equal the Template name in AssaultJumperGrenadeChild.
    /// </summary>
    private const string _childProjectileName = "projectile_clustergrenade_child";
    private const float _childSpawnIntervalTime = 0.08f;
    private const float _childSpawnDistance = 1.6f;

    protected override float? BlastRadius => CachedInfo.Radius;

    [Template("projectile_clustergrenade")]
    private static void Build(GameObject grenade) => grenade.Add(new AssaultJumperGrenade
    {
        Look = "effect_projectile_clustergrenade",
        DestroyEffect = "effect_explosion_grenade",
        DestroySound = "assaultjumper_grenade_explosion",
        ProjectileMove = { Speed = 9f, HeightCurve = ProgressMove.Arc(1.4f) },
    });

    protected override void OnAfterInitialize() => ProjectileMove.StartMove();

    protected override void OnArrive()
    {
        Blast(CachedInfo.Damage, KnockBackForce);
        // Called on the base, because the override below is empty to keep the explosion from
        // showing again at the end.
        base.SpawnDestroyEffect();
        SpawnChildren(UseToken).Forget();
    }

    /// <summary>Its blast was seen when it landed.</summary>
    protected override void SpawnDestroyEffect() { }

    private async Task SpawnChildren(CancellationToken gone)
    {
        // Only hidden, since the loop still needs its Position and its token.
        SetHide(true);
        var info = CachedInfo;
        for (var i = 0; i < info.ChildSpawnCount; i++)
        {
            // The wait comes first, so the first child leaves 0.08 seconds after the blast, and
            // six take about half a second.
            await Wait.Seconds(_childSpawnIntervalTime, gone);
            // Shares the full circle out evenly. With four children the offsets are (1.6, 0, 0),
            // (0, 0, -1.6), (-1.6, 0, 0) and (0, 0, 1.6).
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / info.ChildSpawnCount);
            var child = ProjectileFactory.GetBaseProjectileInfo<AssaultJumperGrenadeChild.ProjectileInfo>(info);
            (child.Damage, child.Radius) = (info.ChildDamage, info.ChildRadius);
            child.Target = new Target(Position + (new Vector3(cos, 0f, -sin) * _childSpawnDistance));
            ProjectileFactory.SpawnProjectile(_childProjectileName, Position, child);
        }
        // Reached at once when there are no children to throw.
        Kill();
    }

    public record ProjectileInfo : InGame.ProjectileInfo
    {
        public float Radius { get; set; }

        public float ChildDamage { get; set; }

        public float ChildRadius { get; set; }

        public int ChildSpawnCount { get; set; }
    }
}
