/*
 * Flies from the muzzle and does its damage in one of two ways, chosen by ExplosionRange. A plain
 * shell hurts the actor it touches; an exploding one does its damage in OnKill, whether it was
 * stopped by a hit or by the end of its way.
 */
namespace InGame;

/// <summary>A shell of the rover's cannon. It hurts the first enemy that it touches, or else bursts wherever it ends.</summary>
public sealed class RcrProjectile : BaseProjectile<RcrProjectile.RcrProjectileInfo, ProgressMove>
{
    public const string Plain = "projectile_kinetic_cannon";
    public const string Exploding = "projectile_kinetic_cannon_shock";

    protected override float? BlastRadius => CachedInfo.ExplosionRange / 2f;

    protected override void OnAfterInitialize() => ProjectileMove.StartMove();

    protected override void OnTriggerActor(IActionActor actor)
    {
        // An exploding shell skips this, since the blast that follows from Kill would otherwise
        // hurt the same actor twice.
        if (CachedInfo.ExplosionRange == 0f)
            DoDamage(actor.Self);
        Kill();
    }

    /// <summary>
    /// A plain shell that gets here has touched nobody and ends without damage.
    /// </summary>
    protected override void OnArrive() => Kill();

    protected override void OnKill()
    {
        // The radius comes from BlastRadius, half the range: a range of 3 reaches 1.5 from the
        // shell.
        if (CachedInfo.ExplosionRange > 0f)
            Blast(CachedInfo.Damage);
    }

    [Template(Plain)]
    private static void BuildPlain(GameObject shell) => Build(shell, "effect_hit_1");

    [Template(Exploding)]
    private static void BuildExploding(GameObject shell) => Build(shell, "effect_kinetic_cannon_shock");

    private static void Build(GameObject shell, string end) => shell.Add(new RcrProjectile
    {
        Look = "effect_projectile_kineticcannon",
        DestroyEffect = end,
        DestroySound = "rcr_kineticcannon_projectile_hit",
        UseCollision = true,
        ProjectileMove = { Speed = 22f },
    });

    public record RcrProjectileInfo : ProjectileInfo
    {
        /// <summary>A diameter; 0 for a plain shell.</summary>
        public float ExplosionRange { get; set; }
    }
}
