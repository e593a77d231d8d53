/*
 * Settles a whole shot in one update. It finds a target, lets FirePistol or FireShotgun show the
 * shot, then deals each victim in _targets damage raised by a sum of percents. Only the shotgun
 * fills _targets itself. Modules without code of their own here, such as LargeCaliberPistol and
 * EnergyTransporter, act through the values read from the actor. Rebound and TryStopAll run once
 * for each victim.
 */
using static Quarnel.SquadModuleType;

namespace Quarnel;

/// <summary>One round at his target, or with the shotgun at everybody in front. Fails when there is nobody to shoot at.</summary>
public sealed class HeavyShielder_PistolShot : UnitNode_Base<HeavyShielder>
{
    private const float ShotgunDegrees = 90f;
    /// <summary>Heavy bullets have their full bonus up to here.</summary>
    private const float PointBlank = 1f;

    private readonly List<Target> _targets = [];
    private ActorHelper.SkillDamageFrom? _cause;

    protected override NodeStatus OnUpdate()
    {
        var skill = Skill;
        // A dead target is replaced by a search within range; if that finds nobody, the node fails
        // before anything is shown or hurt.
        var target = Actor.Target.IsDie
            ? ActorHelper.SkillTargetSearch.SearchTarget(skill, skill.ATKRange, Actor, Actor.Position)?.Self
            : Actor.Target;
        if (target == null)
            return NodeStatus.Failure;

        _targets.Clear();
        var percent = Actor.GetValue(LargeCaliberPistol) + (Actor.Has(ShotgunMod) ? FireShotgun(target) : FirePistol(target));
        // Holds the pistol's one target, and also serves a shotgun whose arc caught nobody.
        if (_targets.Count == 0)
            _targets.Add(target);

        // Settled before the first hit, so a shield that ends midway doesn't change the rest of
        // the shot.
        var hasRebound = Actor.Has(EnergyTransporter) && Actor.HasShield();
        if (hasRebound)
            percent += Actor.GetValue(EnergyTransporter);

        _cause ??= new ActorHelper.SkillDamageFrom(skill.Data.Id);
        foreach (var victim in _targets)
        {
            // Percents are added up, not multiplied: 100 damage with 20 from modules and -10 for
            // distance gives 110.
            Actor.Attack(skill.Damage * (1f + ((percent + GetClosenessPercent(victim)) / 100f)), _cause, victim);
            System.EffectService.Show("effect_hit_1", victim.MiddlePosition);
            if (hasRebound)
                Rebound();
            TryStopAll();
        }
        if (hasRebound && !Actor.IsDie)
            Actor.Wear("effect_energyreactor_shieldrebound", ViewLocation.Middle);
        return NodeStatus.Success;
    }

    /// <returns>what it adds to the damage, in percent</returns>
    private float FirePistol(Target target)
    {
        Gunfire.ShowFlash(Actor);
        Gunfire.ShowTracer(Actor, target.MiddlePosition);
        BattleSound.Play("heavyshielde_gunfire");
        return 0f;
    }

    /// <inheritdoc cref="FirePistol"/>
    private float FireShotgun(Target target)
    {
        var way = (target.Position - Actor.Position).XZO();
        var cone = new Physics2D.ArcShape(Actor.Position.XZO(), way, Skill.ATKRange, ShotgunDegrees);
        _targets.AddRange(Physics2D.FindTargets(cone, Actor.Enemies(Layer.Ground)));

        System.EffectService.SpawnWithHolder("effect_shotgunmod", Actor, ViewLocation.Middle, onSpawn: blast =>
        {
            // After XZO, Y holds the world's z. A target straight along z gives 90 degrees, and
            // the minus turns the effect, which looks along x, to -90.
            blast.Transform.Euler = new Vector3(0f, -float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)), 0f);
            blast.Transform.LocalScale *= Actor.GetFactor(OverloadedSlug);
        });
        BattleSound.Play("heavyshielde_gunfire_shotgunmod");
        return Actor.GetValue(OverloadedSlug, 1) - Actor.GetValue(ShotgunMod, 1);
    }

    private float GetClosenessPercent(Target victim)
    {
        var (distance, percent) = (Actor.Position.GroundDistance(victim.Position), 0f);
        if (Actor.FindValues(HeavyBullet) is [var gainNear, var lossFar, ..])
        {
            distance -= Actor.SizeRadius;
            // Distance here runs from his edge. With a gain of 40, a loss of 20 and a range of 5,
            // a victim at 1 or nearer gives 40, at 3 gives 10, and at 5 or beyond gives -20.
            percent = float.Lerp(gainNear, -lossFar, Math.Clamp((distance - PointBlank) / (Skill.ATKRange - PointBlank), 0f, 1f));
        }
        if (Actor.FindValues(WeaponModuleType.HeavyPistolShieldDamageUpNearEnemy) is [var near, var gain, ..]
            && distance < near + Actor.SizeRadius)
            percent += gain;
        return percent;
    }

    private void Rebound()
    {
        var damage = Actor.Info.MaxHp * Actor.GetValue(EnergyTransporter, 1) / 100f;
        foreach (var enemy in Actor.FindEnemiesAround(Actor.GetValue(EnergyTransporter, 2) / 2f, Layer.Ground))
            Actor.Attack(damage, ActorHelper.EmptyDamageFrom.Nameless, enemy);
    }

    /// <summary>Everybody's chance comes again with each victim, so a shotgun throws back a crowd more surely.</summary>
    private void TryStopAll()
    {
        if (Actor.FindValues(StopperBullet) is not [var chance, var force, ..])
            return;

        foreach (var target in _targets)
        {
            // Three targets mean three passes over all three, nine rolls in all. What isn't a Unit
            // is left out.
            if (target.TryGetActor<Unit>(out var unit) && Utility.IsPassProbability(chance))
                ActorHelper.Behaviour.KnockBack(unit, Actor.Position, force, Actor.Id);
        }
    }
}
