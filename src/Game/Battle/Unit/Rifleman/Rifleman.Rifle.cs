using InGame.AOE;
using static Quarnel.SquadModuleType;

namespace InGame.Actor;

/// <summary>The rifle, and the bullets that modules load it with.</summary>
public partial class Rifleman
{
    private ISkillStatus RifleShot => this.FindSkill(RifleShotSkillId) ?? throw new InvalidOperationException($"{Object} has no rifle");

    public float GetRifleShotDamage() => RifleShot.Damage * this.GetFactor(FatBullet);

    /// <param name="stats">one to fill again, for a bullet that hits at once and takes nothing along</param>
    public StatContainer<ActorStatType> GetRifleShotStats(StatContainer<ActorStatType>? stats = null)
    {
        InGameStatCalculator.FillCalcActorStatContainer(this, stats ??= new StatContainer<ActorStatType>());
        stats.AddValue(ActorStatType.CriticalDamage, this.GetValue(RifleingUpgrade, 1));
        return stats;
    }

    /// <summary>A bullet that chases its target, and then others. Nothing without the module.</summary>
    /// <param name="spawnPosition">where it starts, unless from his rifle</param>
    /// <param name="usePositionTarget">the target is only a place to fly to, from which it looks for enemies</param>
    public void SpawnSmartBullet(
        Target target,
        float damage,
        bool isExplosionBullet,
        float knockBackChance,
        float knockBackDistance,
        Vector3? spawnPosition = null,
        bool usePositionTarget = false)
    {
        if (this.FindValues(SquadModuleType.SmartBullet) is not [var damagePercent, var jumps, var searchDiameter, ..])
            return;

        var bullet = ProjectileFactory.GetBaseProjectileInfo<SmartBullet.ProjectileInfo>(this, target, RifleShotSkillId) with
        {
            Stats = GetRifleShotStats(),
            Damage = damage * (damagePercent + this.GetValue(TacticalAI, 0)) / 100f,
            MaxChainCount = (int)jumps + (int)this.GetValue(TacticalAI, 1),
            SearchRadius = searchDiameter / 2f,
            KnockBackChance = knockBackChance,
            KnockBackDistance = knockBackDistance,
            IsExplosionBullet = isExplosionBullet,
            IsPositionTarget = usePositionTarget,
        };
        var start = spawnPosition ?? View.GetRoot(ViewLocation.Projectile2).Position;
        ProjectileFactory.SpawnProjectile("projectile_smartbullet", start, bullet);
    }

    /// <summary>A blast around the target, in place of a hit. Nothing without the module.</summary>
    public void SpawnExplosionBullet(float originDamage, StatContainer<ActorStatType> stats, Target target)
    {
        if (this.FindValues(ExplosionBullet) is not [var diameter, var damageLossPercent, ..])
            return;

        var scale = this.GetFactor(OverChargedBurster);
        AreaFactory.Spawn("aoe_explosionbullet", target.MiddlePosition, new AoeExplosionBullet
        {
            AttackerId = Id,
            Damage = originDamage * (1f - (damageLossPercent / 100f)),
            Stats = stats,
            CastFilter = this.Enemies(target.Layer),
            Radius = diameter / 2f * scale,
            ActionEffectScale = new Vector3(scale),
        });
    }
}
