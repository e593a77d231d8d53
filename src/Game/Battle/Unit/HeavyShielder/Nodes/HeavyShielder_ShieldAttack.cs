/*
 * Runs the whole bash in one update. OnUpdate lays a single box, and the swing effect, the search
 * and the knockback all use it. Hit deals with the victims one by one; only then come the common
 * push and, in TakeHeart, his own rewards, which grow with the number of targets found. The node
 * ends in Success even when nobody stood in the box.
 */
using static Quarnel.SquadModuleType;

namespace Quarnel;

/// <summary>The bash: hurts everybody in a box before him, then throws them all back.</summary>
public sealed class HeavyShielder_ShieldAttack : UnitNode_Base<HeavyShielder>
{
    protected override NodeStatus OnUpdate()
    {
        var box = GetBox();
        var victims = Physics2D.FindTargets(box, Actor.Enemies(Skill.Data.TargetLayers));
        ShowSwing(box);
        // The swing has been shown by now, so a bash into empty air still looks like one, only
        // without hit sound, push or rewards.
        if (victims.Length == 0)
            return NodeStatus.Success;

        BattleSound.Play("heavyshielder_shield_hit");
        foreach (var victim in victims)
            Hit(victim);
        if (Actor.Has(TheCrusher) && Actor.Has(GodofDestroy))
        {
            System.EffectService.SpawnWithHolder(
                "effect_shieldsmash_godofdestroy", Actor, ViewLocation.Projectile2, onSpawn: smash => smash.ReachTo(box.Size.X / 2f));
            BattleSound.Play("heavyshielder_godofdestroy");
        }

        var push = new KnockBackInfo(box, Actor.Position, Skill.EffectValues[0]);
        ActorHelper.Behaviour.KnockBack(push, Actor.Id, sendEvent: true, [.. victims.GetAll<Unit>()]);
        // Counts the targets found in the box, also those Hit passed over for want of an actor.
        TakeHeart(victims.Length);
        return NodeStatus.Success;
    }

    private Physics2D.BoxShape GetBox()
    {
        // ShowSwing scales its effect by the same factor; change both together, or the picture no
        // longer fits the box.
        var size = new Vector2(Skill.Extent[0], Skill.Extent[1]) * Actor.GetFactor(ShockBoost, 1);
        var aim = Actor.Target.HasActor ? Actor.Target.Position : Actor.GetPointAhead(1f);
        var way = (aim - Actor.Position).XZO().Normalized();
        // The centre lies half a length ahead, so the box begins at his own position: with a
        // length of 4 it reaches from 0 to 4 metres before him.
        return new(Actor.Position.XZO() + (way * size.X / 2f), size, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
    }

    private void ShowSwing(Physics2D.BoxShape box)
    {
        BattleSound.Play("heavyshielder_swing_shield");
        System.EffectService.SpawnWithHolder("effect_shieldbash", Actor, ViewLocation.Middle, onSpawn: thrust =>
        {
            thrust.Transform.Euler = new Vector3(0f, -box.Angle, 0f);
            thrust.Transform.LocalScale = new Vector3(Actor.GetFactor(ShockBoost, 1));
        });
    }

    private void Hit(Target target)
    {
        if (target.GetActor() is not { } victim)
            return;

        // The two bonuses are added before they multiply: 20 and 30 make 1.5 times the damage, not
        // 1.56.
        var damage = Skill.Damage * (1f + ((Actor.GetValue(SharpenShield) + Actor.GetValue(GodofDestroy)) / 100f));
        System.EffectService.Show("effect_hit_3", victim.MiddlePosition);
        // Rolled once for each victim and kept, so that the extra damage and the instant kill
        // follow the same roll.
        var isCrushed = Crushes();
        var isFlat = isCrushed && victim.Info is { Size: Size.XS or Size.S, IsBoss: false };
        if (isCrushed)
            damage *= Actor.GetFactor(TheCrusher, 1);
        if (isFlat)
        {
            System.EffectService.SpawnWithHolder("effect_instantkill", victim, ViewLocation.Middle);
            damage = MathF.Max(damage, victim.Info.Hp); // only whom a blow kills counts as his kill
        }

        Actor.Attack(damage, new ActorHelper.SkillDamageFrom(Skill.Data.Id), target);
        // The actor is looked up again because the blow may have removed him already; if he is
        // still there, the kill no longer hangs on the damage.
        if (isFlat)
            target.GetActor()?.ForceKill();
        // The module lists seconds before slow, while the buff takes slow before seconds.
        if (Actor.FindValues(LegBreaker) is [var seconds, var slow, ..])
            target.AddBuff(Actor.Id, BuffInfoFactory.Slow(slow, seconds));
    }

    /// <summary>
    /// GodofDestroy makes the crush certain, but only together with TheCrusher: without that
    /// module's values the pattern fails and nothing is crushed.
    /// </summary>
    private bool Crushes() => Actor.FindValues(TheCrusher) is [var chance, ..]
        && (Utility.IsPassProbability(chance + Actor.GetValue(ImprovedCrush)) || Actor.Has(GodofDestroy));

    private void TakeHeart(int victimCount)
    {
        if (Actor.IsDie)
            return; // of their thorns

        // The bonus grows with the crowd: a speed value of 5 and three victims give 15.
        if (Actor.FindValues(ShockBoost) is [_, var speed, var seconds, ..])
            Actor.ActorSystems.BuffSystem.AddBuff(Actor.Id, BuffInfoFactory.ATKSpeedUp(speed * victimCount, seconds));
        if (Actor.FindValues(WeaponModuleType.ShieldThrusterHealOnEnemyHit) is [var healPercent, ..])
            Actor.HealRatio(healPercent / 100f * victimCount);
    }
}
