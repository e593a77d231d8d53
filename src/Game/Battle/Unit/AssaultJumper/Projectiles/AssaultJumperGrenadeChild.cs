/*
 * Flies a short arc to the point its parent chose, blasts there once and is gone. Damage, Radius
 * and Target are set by AssaultJumperGrenade.SpawnChildren before it is spawned.
 */
namespace InGame;

/// <summary>One of the small grenades that come out of the large one.</summary>
public sealed class AssaultJumperGrenadeChild : BaseProjectile<AssaultJumperGrenadeChild.ProjectileInfo, ProgressMove>
{
    protected override float? BlastRadius => CachedInfo.Radius;

    [Template("projectile_clustergrenade_child")]
    private static void Build(GameObject grenade) => grenade.Add(new AssaultJumperGrenadeChild
    {
        Look = "effect_projectile_grenade_small",
        DestroyEffect = "effect_explosion_grenade_small",
        DestroySound = "assaultjumper_grenade_explosion",
        ProjectileMove = { Speed = 3.5f, HeightCurve = ProgressMove.Arc(1.2f) },
    });

    protected override void OnAfterInitialize() => ProjectileMove.StartMove();

    protected override void OnArrive()
    {
        // Pushes as hard as the large grenade, whose constant it shares.
        Blast(CachedInfo.Damage, AssaultJumperGrenade.KnockBackForce);
        Kill();
    }

    /// <summary>
    /// A type of its own, as the parent's record also carries the numbers for children.
    /// </summary>
    public record ProjectileInfo : InGame.ProjectileInfo
    {
        public float Radius { get; set; }
    }
}
