/*
 * Turns skill and module values into the infos of grenades, poison clouds and gravity shells, and
 * spawns them. Each spawn method looks up its skill or module first and returns without effect if
 * that is missing. Percentages and diameters are converted here, so projectiles and areas receive
 * finished damage and radii. A landing RiflemanGrenade calls back into SpawnToxicAdditives, while
 * a gravity shell carries its zone along and opens it on arrival.
 */
using InGame.AOE;
using static Quarnel.SquadModuleType;

namespace InGame.Actor;

/// <summary>What he throws and lobs.</summary>
public partial class Rifleman
{
    private const string GrenadeTemplate = "projectile_grenade";

    /// <summary>How far a grenade hops at most before it explodes again.</summary>
    private const float GrenadeSplitDistance = 3f;

    /// <summary>Nothing without the weapon.</summary>
    public void SpawnGrenade(Vector3 destination)
    {
        if (this.FindSkill(GrenadeSkillId) is not { } skill)
            return;

        // The cast drops the fraction: 25.9 becomes 25 and the scale 1.25. The same scale goes
        // into Radius and EffectScale, so the explosion grows on screen as it does in reach; an
        // extent of 4 then gives a radius of 2.5.
        var scale = 1f + ((int)this.GetValue(PrecisionSpliter) / 100f);
        // A hand-thrown grenade starts at split count 0 and 100 percent; RiflemanGrenade.Split
        // lowers the percentage from there. SchrodingerBomb entries 0, 1 and 2 are the number of
        // splits, their chance and the points lost with each.
        var grenade = ProjectileFactory.GetBaseProjectileInfo<RiflemanGrenade.ProjectileInfo>(this, new(destination), GrenadeSkillId) with
        {
            Damage = skill.Damage * this.GetFactor(GrenadeUpgrade),
            DamagePer = 100f,
            Radius = skill.Extent[0] / 2f * scale,
            EffectScale = scale,
            KnockBackForce = skill.EffectValues[0],
            GrenadeBurningEffectValues = this.FindValues(WeaponModuleType.GrenadeBurning),
            ProjectileName = GrenadeTemplate,
            SplitDistance = GrenadeSplitDistance,
            MaxSplitCount = (int)this.GetValue(SchrodingerBomb, 0),
            SplitChance = this.GetValue(SchrodingerBomb, 1),
            DecreaseSplitChanceAndDamagePer = this.GetValue(SchrodingerBomb, 2),
        };
        ProjectileFactory.SpawnProjectile(GrenadeTemplate, View.GetRoot(ViewLocation.Projectile).Position, grenade);
    }

    /// <summary>The cloud that a grenade leaves. Nothing without the module.</summary>
    public void SpawnToxicAdditives(float originDamage, StatContainer<ActorStatType> stats, Vector3 position)
    {
        // Needs three values; a shorter list counts as no module.
        if (this.FindValues(ToxicAdditives) is not [var diameter, var seconds, var damagePercent, ..])
            return;

        // An originDamage of 120 at 50 percent gives 60. The cloud is bound to the stage's token
        // and not to the grenade, which is killed right after this call.
        AreaFactory.Spawn("aoe_toxicadditives", position, new AoeToxicAdditives
        {
            AttackerId = Id,
            Damage = originDamage * damagePercent / 100f,
            Stats = stats,
            CastFilter = this.Enemies(Layer.Ground),
            Radius = diameter / 2f,
            Duration = seconds,
            Interval = 1f,
            CancellationToken = AreaFactory.StageToken,
        });
    }

    /// <summary>A shell that opens a gravity field where it lands. Nothing without the weapon.</summary>
    public void SpawnGravityGrenade(Vector3 destination)
    {
        if (this.FindSkill(GravityGrenadeSkillId) is not { } skill)
            return;

        // Built before the zone, because the zone takes its stats, layer and damage from it.
        var shell = ProjectileFactory.GetBaseProjectileInfo<GravityGrenade.ProjectileInfo>(this, new(destination), GravityGrenadeSkillId);
        var (radius, pull, seconds) = (skill.Extent[0] / 2f, skill.EffectValues[0], skill.EffectValues[1]);
        var field = new AOE_GravityGrenade.AOEInfo(
            Id, shell.Stats, this.Enemies(shell.Layer), radius, pull, seconds, AreaFactory.StageToken)
        {
            Damage = shell.Damage * this.GetFactor(GnawingGravity),
        };
        // The landing blast is worked out from the zone's damage, so GnawingGravity raises both.
        // Zone and shell share one radius, and ActorDamage is his own attack damage, not the
        // skill's.
        ProjectileFactory.SpawnProjectile("projectile_gravitygrenade", View.GetRoot(ViewLocation.Projectile2).Position, shell with
        {
            AOEInfo = field,
            Radius = radius,
            ActorDamage = Info.Damage,
            GravityImpactValues = this.FindValues(GravityImpact),
        });
    }
}
