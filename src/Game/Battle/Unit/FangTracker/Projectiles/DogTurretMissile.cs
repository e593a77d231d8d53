/*
 * Flies in two legs that share one move component. The first leads to a bare point above the dog,
 * the second to the enemy, and the ready flag tells which one an arrival ends. The enemy is kept
 * in a field meanwhile, because the move follows the target in the cached info. Any kill, by
 * arrival or for want of enemies, sets off the blast.
 */
namespace InGame;

/// <summary>Leaves backwards, curls up above the dog, then homes on an enemy and explodes. If he dies it takes another.</summary>
public sealed class DogTurretMissile : BaseProjectile<DogTurretMissile.DogTurretMissileProjectileInfo, GuidedMissileMove>
{
    private const int LaunchSpreadDegrees = 15;

    private bool _isReady;
    private Target _target = Target.Empty;

    /// <summary>
    /// The info holds a diameter: 3 gives a radius of 1.5.
    /// </summary>
    protected override float? BlastRadius => CachedInfo.ExplosionRange / 2f;

    [Template("projectile_dogturret_missile")]
    private static void Build(GameObject missile) => missile.Add(new DogTurretMissile
    {
        Look = "effect_projectile_missile",
        DestroyEffect = "effect_explosion_missile",
        DestroySound = "heshelllauncher_hit",
        Collider = { Radius = 0.2f },
        ProjectileMove = { Speed = 8f, BaseTurnSpeed = 7f },
    });

    protected override void OnAfterInitialize()
    {
        (_isReady, _target) = (false, CachedInfo.Target);
        // Without an owner there is no back to leave from, so it starts straight up.
        var back = Owner is { } dog ? ActorHelper.GetInfo.GetActorDirection(dog, ActorDirection.Back) : Vector3.UnitY;
        var spread = Rotations.AboutZ(Dice.Range(-LaunchSpreadDegrees, LaunchSpreadDegrees));
        // Overwrites the target in the cached info; the enemy must already be in the field by now.
        FlyTo(new Target(CachedInfo.OwnerActor.Position with { Y = Dice.Range(2f, 2.5f) }));
        ProjectileMove.StartMove(Vector3.Transform(back, spread));
    }

    protected override void OnArrive()
    {
        if (_isReady)
        {
            Kill();
            return;
        }
        // Set before the move starts again, so that the next arrival explodes.
        _isReady = true;
        FlyTo(_target);
        ProjectileMove.StartMove();
    }

    protected override void OnUpdate()
    {
        // An enemy that dies during the climb is replaced only after the turn, since until then
        // the cached target is the point.
        if (!_isReady || !CachedInfo.Target.IsDie)
            return;
        // Both targets change together: the cached one steers, the field gives the blast its
        // layer. With nobody left it explodes where it is.
        if (PickEnemy() is { } enemy)
            FlyTo(_target = enemy.Self);
        else
            Kill();
    }

    /// <summary>In the air or on the ground, wherever its enemy is by now: it may be another one, or have taken off.</summary>
    protected override void OnKill()
    {
        Filter.SetTargetLayer(_target.Layer);
        Blast(CachedInfo.Damage);
    }

    /// <summary>
    /// The copy keeps the change to this missile, even if others were given the same info.
    /// </summary>
    private void FlyTo(Target target) => CachedInfo = CachedInfo with { Target = target };

    private IActionActor? PickEnemy()
    {
        var enemies = new Physics2D.CastFilter { MyTeam = CachedInfo.Team };
        // No range applies: a living enemy anywhere in the battle may be chosen.
        return GameSystem.ActionActorContainer.GetAll().Where(actor => enemies.IsPass(actor) && !actor.Self.IsDie).Mix().FirstOrDefault();
    }

    public record DogTurretMissileProjectileInfo : ProjectileInfo
    {
        /// <summary>The diameter of its blast.</summary>
        public float ExplosionRange { get; set; }
    }
}
