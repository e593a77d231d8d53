/*
 * Flies a bomb to its target and hurts whoever is in the blast circle. OnAfterInitialize sets the
 * scale and starts the move, OnArrive only kills the bomb, and the damage is dealt in OnKill.
 */
namespace InGame;

/// <summary>A dropped bomb. It hurts friend and foe, all but who dropped it.</summary>
public sealed class BombardDroneProjectile : BaseProjectile<BombardDroneProjectile.ProjectileInfo, ProgressMove>
{
    protected override float? BlastRadius => CachedInfo.Radius;

    /// <summary>
    /// The curve follows the square of its input, 0.5 giving 0.25 and 0.75 giving 0.56, so the bomb
    /// gathers speed as a falling body does.
    /// </summary>
    [Template("projectile_bombarddrone")]
    private static void Build(GameObject bomb) => bomb.Add(new BombardDroneProjectile
    {
        Look = "effect_projectile_bomb",
        DestroyEffect = "effect_explosion_bomb",
        DestroySound = "bombarddrone_bomb",
        ProjectileMove = { Speed = 4f, ProgressCurve = new((0f, 0f), (0.5f, 0.25f), (0.75f, 0.56f), (1f, 1f)), LookAtTargetScale = false },
    });

    protected override void OnAfterInitialize()
    {
        // X and Z get the same sign, so a scale of -1 turns the bomb half round instead of
        // mirroring it.
        Transform.LocalScale = new Vector3(CachedInfo.XScale, 1f, CachedInfo.XScale);
        ProjectileMove.StartMove();
    }

    protected override void OnArrive() => Kill();

    protected override void OnKill()
    {
        var everybody = MakeCastFilter().SetFindAllTeam().SetExceptList([CachedInfo.OwnerActor.Id]);
        DoDamage(Physics2D.FindInCircle(Position, CachedInfo.Radius, everybody).ToTargets());
    }

    public record ProjectileInfo : InGame.ProjectileInfo
    {
        /// <summary>Of its blast.</summary>
        public float Radius { get; set; }

        /// <summary>The drone's: negative when it faces left.</summary>
        public float XScale { get; set; } = 1f;
    }
}
