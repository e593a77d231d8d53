/*
 * Flies a straight line through the given target point and beyond it. OnAfterInitialize moves the
 * target far out along that line before it starts the move, and from then on the direction is
 * fixed. The first actor or ground it touches, or the end of its reach, kills it; only an actor
 * takes damage.
 */
namespace InGame;

/// <summary>Flies through the place where a bomb drone's target stood, and on until it meets somebody or the ground.</summary>
public sealed class SuicideDroneBullet : BaseProjectile<SuicideDroneBullet.ProjectileInfo, ProgressMove>
{
    /// <summary>Off any screen.</summary>
    private const float Reach = 40f;

    [Template("projectile_suicidedronebullet")]
    private static void Build(GameObject bullet) => bullet.Add(new SuicideDroneBullet
    {
        Look = "effect_projectile_steelrain",
        DestroyEffect = "effect_hit_1",
        UseCollision = true,
        Collider = { Radius = 0.2f },
        ProjectileMove = { Speed = 24f },
    });

    protected override void OnAfterInitialize()
    {
        // Only the direction counts: whether the target point is 3 or 10 away, the new one lies 40
        // from the start.
        var direction = (CachedInfo.Target.MiddlePosition - Position).Normalized();
        CachedInfo = CachedInfo with { Target = new Target(Position + (direction * Reach)) };
        ProjectileMove.StartMove();
        BattleSound.Play("drone_steelrain_shoot");
    }

    protected override void OnTriggerActor(IActionActor actor)
    {
        DoDamage(actor.Self);
        BattleSound.Play("drone_steelrain_hit");
        Kill();
    }

    protected override void OnCollisionGround() => Kill();

    protected override void OnArrive() => Kill();

    public record ProjectileInfo : InGame.ProjectileInfo;
}
