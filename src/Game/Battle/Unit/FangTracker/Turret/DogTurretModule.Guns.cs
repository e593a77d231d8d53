/*
 * Aims and shoots for the dog while it stands as a turret. Arm works out damage, range and
 * interval once, then Fire runs two separate clocks, one for bullets and one for missiles. Both
 * kinds of shot carry _attackKey, by which OnMyActorEvent knows their kills. Arm has to run before
 * Fire, which reads its results.
 */
using static Quarnel.SquadModuleType;

namespace InGame.Actor;

/// <summary>Bullets for the weakest enemy in range, and with a module missiles for any on the field.</summary>
public partial class DogTurretModule
{
    private const float SpreadDegrees = 5f;

    /// <summary>How far beyond its range a bullet flies.</summary>
    private const float Overshoot = 3f;

    /// <summary>Tells this turret's hits from the dog's others.</summary>
    private readonly string _attackKey = $"{IdGenerator.GetId()}";

    private readonly AreaSearch _inRange = new();
    private float _damage;
    private float _attackRange;
    private float _attackInterval;
    private double _nextAttackTime;
    private double _nextLaunchMissileTime;

    /// <summary>
    /// Later changes to the dog's damage don't count. With damage 200, a first value of 30 and 10
    /// from EnhancedTurret, a bullet does 200 * 40 / 100 = 80. The third value is shots per second:
    /// 4 gives an interval of 0.25.
    /// </summary>
    private void Arm()
    {
        var values = Info.DogTurretSkill.EffectValues;
        _damage = Actor.Info.Damage * (values[0] + Actor.GetValue(EnhancedTurret)) / 100f;
        (_attackRange, _attackInterval) = (values[1], 1f / values[2]);
    }

    private void Fire()
    {
        // _elapsedTime runs from the module's start, so the leap and the unfolding count towards
        // this threshold.
        var speed = _elapsedTime >= Actor.GetValue(LastPawty) ? Actor.GetFactor(LastPawty, 1) : 1f;
        if (Time.Now >= _nextAttackTime)
        {
            // Moved on even without a target, so the area is searched once per interval and not
            // each frame. An interval of 0.5 at speed 2 becomes 0.25.
            _nextAttackTime = Time.Now + (_attackInterval / speed);
            var target = FindWeakest();
            Play(target != null ? AnimationState.Skill_5 : AnimationState.Skill_6, speed);
            if (target != null)
                ShootProjectile(target);
        }
        if (Time.Now >= _nextLaunchMissileTime && Actor.FindValues(MissileLauncher) is [var interval, var diameter, var bonusPercent, ..])
        {
            // Spent even if ShootMissile then finds nobody; the next try waits a full interval.
            _nextLaunchMissileTime = Time.Now + (interval / speed);
            ShootMissile(diameter, _damage * (1f + (bonusPercent / 100f)));
        }
    }

    /// <summary>
    /// Goes by the share of health, not the amount: 50 of 100 comes before 40 of 50. Null when
    /// nobody is in the circle.
    /// </summary>
    private IActionActor? FindWeakest() => _inRange.Find(new Physics2D.CircleShape(Actor.Position.XZO(), _attackRange), Actor, Layer.All)
        .MinBy(static enemy => enemy.Info.Hp / enemy.Info.MaxHp);

    private void ShootProjectile(IActionActor target)
    {
        // The dog has to face the target, since the gun itself only tilts. The muzzle is read
        // below, after both have turned.
        ActorHelper.Action.LookPosition(Actor, target.Position);
        Turret.SetRotation(target.Position);

        // The bullet is sent to a point and not to the target: with range 6 it heads for a spot 9
        // away, up to 5 degrees off.
        var direction = (target.Position - Actor.Position).Normalized().TurnedOnGround(Dice.Range(-SpreadDegrees, SpreadDegrees));
        var aim = new Target(Actor.Position + (direction * (_attackRange + Overshoot)));
        var bullet = ProjectileFactory.GetBaseProjectileInfo<DogTurretBullet.ProjectileInfo>(Actor, aim) with
        {
            Layer = Layer.All,
            DamageFrom = new ActorHelper.SkillDamageFrom(FangTracker.DogTurretSkillId, _attackKey),
            Damage = _damage,
            DogTurretStaggerEffectValues = Info.FangTracker.FindValues(WeaponModuleType.DogTurretStagger),
            DogTurretPenetrationEffectValues = Info.FangTracker.FindValues(WeaponModuleType.DogTurretPenetration),
        };
        var muzzle = Turret.ProjectileRoot;
        ProjectileFactory.SpawnProjectile("projectile_dogturret_bullet", muzzle, bullet);
        GameSystem.Instance.EffectService.SpawnWithHolder("effect_muzzle", muzzle, EffectService.GetRotation(muzzle, aim.Position));
        BattleSound.Play("dog_turret_shot");
    }

    private void ShootMissile(float diameter, float damage)
    {
        // Range plays no part here, unlike for bullets.
        using var enemies = Actor.FindEnemies();
        if (enemies.Count == 0)
            return;
        var target = enemies[Dice.Range(0, enemies.Count)].Self;
        var missile = ProjectileFactory.GetBaseProjectileInfo<DogTurretMissile.DogTurretMissileProjectileInfo>(Actor, target) with
        {
            Layer = target.Layer,
            DamageFrom = new ActorHelper.EmptyDamageFrom(_attackKey),
            Damage = damage,
            ExplosionRange = diameter,
        };
        ProjectileFactory.SpawnProjectile("projectile_dogturret_missile", Turret.MissileRoot, missile);
        BattleSound.Play("dog_turret_launch_missile");
    }
}
