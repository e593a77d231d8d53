/*
 * Resolves the shot within a single update, with no projectile in flight. The main target is
 * struck first, then those in line behind or before it, and both go through Strike, which shows
 * the impact and reports a death. The trace and the spreading of marks follow, and a kill among
 * the pierced may refill the cool-down. Upgrades are looked up on the tracker at each shot, so the
 * node keeps no state of its own between shots but the search helper.
 */
using InGame.Effect;
using static Quarnel.SquadModuleType;

namespace Quarnel;

/// <summary>The sniper shot. With upgrades it goes on through others, and marks those around its target.</summary>
public sealed class FangTracker_HeadShot : UnitNode_Base<FangTracker>
{
    private const float PiercingLength = 100f;
    private const float PiercingWidth = 1f;
    private const float TraceSeconds = 0.15f;

    private readonly AreaSearch _inLine = new();

    private Vector3 Muzzle => Actor.View.GetRoot(ViewLocation.Projectile).Position;

    protected override NodeStatus OnUpdate()
    {
        var target = Actor.Target;
        var damage = Skill.Damage * Actor.GetFactor(WarheadUpgrade);
        Strike(target, damage, "effect_hit_headshot_main", "effect_hit_headshot_main_body");
        var hasKilledOnTheWay = Pierce(target, damage);
        ShowTrace(target);
        // Comes after all strikes: Strike deals more to marked victims, and this shot must not
        // profit from the marks it spreads itself.
        SpreadMarks(target);
        // Only deaths from Pierce count here. The result of the strike on the main target is
        // dropped above.
        if (hasKilledOnTheWay && Actor.Has(LoadedKill))
            Skill.FullChargeCoolTime();
        BattleSound.Play("fangtracker_highdensitybulle_hit");
        return NodeStatus.Success;
    }

    /// <returns>whether it killed</returns>
    private bool Strike(Target target, float damage, string impact, string exit)
    {
        if (target.GetActor() is not { } victim)
            return false;
        var angle = EffectService.GetRotation(Muzzle, target.MiddlePosition);
        System.EffectService.SpawnWithHolder(impact, victim, ViewLocation.Middle, onSpawn: effect => effect.Transform.Rotation = angle);
        System.EffectService.SpawnWithHolder(exit, victim, ViewLocation.Middle, onSpawn: effect => effect.Transform.Rotation = angle);

        if (FangTracker.CountMarks(victim) > 0)
            damage *= Actor.GetFactor(WeaponModuleType.HighDensityBulletDamageUp);
        // True only for exactly one hit that killed; an attack that yields no hit counts as no
        // kill.
        return Actor.Attack(damage, new ActorHelper.SkillDamageFrom(Skill.Data.Id), target) is [{ IsDie: true }];
    }

    /// <returns>whether it killed anybody</returns>
    private bool Pierce(Target target, float shotDamage)
    {
        if (Actor.FindValues(SpiralPenetrator) is not [var damagePercent, var count, ..])
            return false;
        var direction = (target.Position - Actor.Position).XZO().Normalized();
        // The box is centred half its length ahead, so it begins at the tracker and ends 100 away,
        // also beyond the target.
        var middle = Actor.Position.XZO() + (direction * PiercingLength / 2f);
        var line = new Physics2D.BoxShape(middle, new(PiercingLength, PiercingWidth), direction);
        // The main target has had the full shot and is left out. Sorting before Take makes the
        // nearest ones use up the count: 2 from the penetrator and 1 from the upgrade pierce
        // three.
        var pierced = _inLine.Find(line, Actor, Skill.Data.TargetLayers)
            .Where(enemy => enemy.Id != target.Id)
            .OrderBy(enemy => enemy.Position.GroundDistance(Actor.Position))
            .Take((int)count + (int)Actor.GetValue(PenetrationUpgrade, 1));

        var damage = shotDamage * damagePercent / 100f * Actor.GetFactor(PenetrationUpgrade);
        var hasKilled = false;
        foreach (var victim in pierced.ToTargets())
            hasKilled |= Strike(victim, damage, "effect_hit_headshot_penetrate", "effect_hit_headshot_penetrate_body");
        return hasKilled;
    }

    private void ShowTrace(Target target)
    {
        var (from, to) = (Muzzle, target.MiddlePosition);
        // The line then has its full length of 100 from the muzzle, however near the target is.
        if (Actor.Has(SpiralPenetrator))
            to = from + ((to - from).Normalized() * PiercingLength);
        Gunfire.ShowFlash(Actor);
        System.EffectService.SpawnWithHolder("effect_line_shot", from, onSpawn: line =>
        {
            LinkedLineEffect.Stretch(line.Transform, from, to);
            line.GetFunction<DestroyByTime>().Set(TraceSeconds);
        });
    }

    private void SpreadMarks(Target target)
    {
        if (Actor.FindValues(BladeMarker) is not [var marks, var diameter, ..])
            return;
        foreach (var enemy in Physics2D.FindInCircle(target.Position, diameter / 2f, Actor.Enemies(target.Layer)).ToTargets())
            Actor.AddMarkingBuff(enemy.Id, (int)marks);
        System.EffectService.SpawnWithHolder("effect_blademarker", target.MiddlePosition);
    }
}
