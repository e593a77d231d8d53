/*
 * Flies as a guided bullet along a chain of targets that its base class drives through
 * SearchTarget, StartMove and DoDamage. Rifleman.SpawnSmartBullet supplies damage, jumps and
 * upgrade values in the info. The DoDamage override decides what a hit becomes: a push, a blast in
 * its place, or the ordinary hit of the base.
 */
namespace InGame;

/// <summary>Finds its way from one enemy to the next. With upgrades it pushes, pierces and explodes.</summary>
public sealed class SmartBullet : ChainProjectile<SmartBullet.ProjectileInfo, GuidedMissileMove>
{
    private bool _isFirstTarget;

    [Template("projectile_smartbullet")]
    private static void Build(GameObject bullet) => bullet.Add(new SmartBullet
    {
        Look = "effect_projectile_smartbullet",
        HitEffect = "effect_hit_1",
        UseCollision = true,
        Collider = { Radius = 0.15f },
        ProjectileMove = { Speed = 18f, BaseTurnSpeed = 20f },
    });

    protected override void OnAfterInitialize()
    {
        // Set ahead of the base call, so that a StartMove reached from there already counts as the
        // first.
        _isFirstTarget = true;
        base.OnAfterInitialize();
    }

    /// <summary>It leaves the barrel straight; later it keeps its heading and curves.</summary>
    protected override void StartMove()
    {
        ProjectileMove.StartMove(_isFirstTarget ? CachedInfo.Target.MiddlePosition - Position : null);
        _isFirstTarget = false;
    }

    protected override Target? SearchTarget() => FindInReach(PassedIds).Mix().FirstOrDefault()?.Self;

    protected override void OnTriggerActor(IActionActor actor)
    {
        // The current target is left out because its hit comes by way of the chain. Others touched
        // on the way take a share: Damage 200 at 40 percent deals 80.
        if (actor.Id != CachedInfo.Target.Id && Owner.FindValues(SquadModuleType.HyperPenetrator) is [var percent, ..])
            DoDamage(CachedInfo.Damage * percent / 100f, actor.Self);
    }

    protected override IReadOnlyList<HitInfo> DoDamage(float damage, ActorHelper.BaseDamageFrom damageFrom, params Target[] targets)
    {
        var info = CachedInfo;
        // The push starts from the bullet's place at the unit's own height, which keeps it level.
        if (Utility.IsPassProbability(info.KnockBackChance) && info.Target.TryGetActor<Unit>(out var unit))
            ActorHelper.Behaviour.KnockBack(unit, Position with { Y = unit.Position.Y }, info.KnockBackDistance, info.OwnerActor.Id);

        // Reads targets[0], so the call needs at least one target. The blast replaces the hit for
        // the current chain target alone, and the empty list tells the caller that no direct hit
        // was dealt.
        if (info.IsExplosionBullet && targets[0].Id == info.Target.Id && Owner is Rifleman rifleman)
        {
            rifleman.SpawnExplosionBullet(damage, info.Stats, info.Target); // which brings its own sound
            return [];
        }
        BattleSound.Play("rifleman_smartbullet_hit");
        return base.DoDamage(damage, damageFrom, targets);
    }

    public record ProjectileInfo : ChainProjectileInfo
    {
        public bool IsExplosionBullet { get; set; }

        /// <summary>In percent.</summary>
        public float KnockBackChance { get; set; }

        public float KnockBackDistance { get; set; }
    }
}
