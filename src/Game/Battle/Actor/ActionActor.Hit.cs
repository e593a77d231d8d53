/*
 * Works out what a hit does to its victim and reports it as a HitInfo. Hit first asks CanBeHit and
 * Avoid, and either can end it without loss; then a shield may take the blow, the damage is
 * calculated, and HP falls through AddHp. OnHit comes last, so thorns strike back only after the
 * loss is booked. The modules are read once into an immutable array, so the walks through them
 * aren't disturbed if a module is added or removed meanwhile.
 */
using System.Collections.Immutable;

namespace Quarnel;

/// <summary>The victim's side of a hit.</summary>
public abstract partial class ActionActor<TActorInfo, TActorSystems>
{
    private const string ThornsId = "thorns";

    private static readonly ActorHelper.EmptyDamageFrom _thorns = new(ThornsId);
    private static readonly IReadOnlyList<Table.SkillTag> _emptySkillTags = [];

    /// <summary>
    /// Avoid it, take it on a shield, or lose HP: in this order, and each module in the order of its priority. Nobody dies
    /// in here; that is for the actor's tree.
    /// </summary>
    public void Hit(
        Target attacker,
        List<ICalcATKModule>? attackerCalcAtkModules,
        StatContainer<ActorStatType> attackerCalcStat,
        int attackerTeam,
        ActorHelper.BaseDamageFrom damageFrom,
        float damage,
        AttackType attackType,
        out HitInfo hitInfo)
    {
        var beforeHp = Info.Hp;
        var tags = damageFrom is ActorHelper.SkillDamageFrom skill ? Table.UnitSkills.ItemMap[skill.SkillId].SkillTags : _emptySkillTags;
        var modules = ActorSystems.ModuleSystem.GetAllModules();
        var block = DamageBlockType.None;
        // Avoid is asked only when CanBeHit agrees, so no dodge is rolled for an invincible actor,
        // and its NoHit carries None as the block type.
        if (!CanBeHit(modules, attacker, damage, tags) || (block = Avoid(modules, attacker, damage, tags)) != DamageBlockType.None)
        {
            hitInfo = HitInfo.NoHit(damageFrom, attacker, attackerTeam, beforeHp, block);
            return;
        }

        // The shield is charged with the damage as it came in, before the stats and modules below
        // change it.
        var isShielded = TakeOnShield(modules, damage);
        var final = InGameStatCalculator.CalcHitDamage(this, damage, attackerCalcStat);
        if (attackerCalcAtkModules != null)
        {
            foreach (var module in attackerCalcAtkModules)
            {
                if (module is ICalcRealFinalDamageModule changer)
                    final = changer.CalcDamage(final, Self, damageFrom, attackType);
            }
        }
        if (tags.Contains(Table.SkillTag.HalfDmgObj) && Info.IsObject)
            final *= 0.5f;
        // The attacker's modules and the halving for objects come before this floor, the victim's
        // own modules after it, so those start from zero or more.
        final = MathF.Max(final, 0f);
        foreach (var module in modules)
        {
            if (module is ICalcHitDamageModule changer)
                final = changer.CalcDamage(final, attacker);
        }

        // A shield takes all of a hit, however little is left of it; the hit still tells what it would have dealt.
        var loss = isShielded ? 0f : final;
        // Foretold from the HP before the loss, since AddHp stops at zero. With 30 HP and a final
        // 50, isDead is true, HP becomes 0 and the HitInfo still says 50.
        var isDead = Info.Hp - loss <= 0f;
        hitInfo = new HitInfo(damageFrom, attacker, attackerTeam, Self, isDead, final, beforeHp, attackType);
        AddHp(-loss);
        OnHit(hitInfo);
    }

    private bool CanBeHit(ImmutableArray<IActorModule> modules, Target attacker, float damage, IReadOnlyList<Table.SkillTag> tags)
    {
        if (IsInvincible || (Info.IsObject && tags.Contains(Table.SkillTag.CanNotHitObj)))
            return false;
        foreach (var module in modules)
        {
            if (module is ICalcBeforeCanHitModule guard && !guard.CanHit(damage, attacker))
                return false;
        }
        return true;
    }

    /// <summary>
    /// Each roll is made only if the one before failed: with a dodge chance of one in five and a
    /// block chance of one in four, a fifth of the hits is blocked, not a quarter. IgnoreBlock
    /// rules out block and counter, but not the dodge.
    /// </summary>
    private DamageBlockType Avoid(ImmutableArray<IActorModule> modules, Target attacker, float damage, IReadOnlyList<Table.SkillTag> tags)
    {
        if (Utility.IsPassProbability(InGameStatCalculator.GetDodgeChance(this)))
            return DamageBlockType.Dodge;
        if (tags.Contains(Table.SkillTag.IgnoreBlock))
            return DamageBlockType.None;
        if (Utility.IsPassProbability(InGameStatCalculator.GetBLKChance(this)))
            return DamageBlockType.Block;
        var isCountered = attacker.Id != Id && ActorHelper.Behaviour.TryCounter(modules, attacker, damage);
        return isCountered ? DamageBlockType.Counter : DamageBlockType.None;
    }

    /// <summary>
    /// The first module that has a shield takes the whole hit; the shields after it are left
    /// untouched.
    /// </summary>
    private static bool TakeOnShield(ImmutableArray<IActorModule> modules, float damage)
    {
        foreach (var module in modules)
        {
            if (module is not ICalcHitShieldModule { HasShield: true } shield)
                continue;
            shield.CalcShieldDamage(damage);
            return true;
        }
        return false;
    }

    private void OnHit(HitInfo info)
    {
        View.ShowHit();
        Thorns(info);
    }

    private void Thorns(HitInfo info)
    {
        // Damage from thorns never calls for thorns again, or two thorny actors would prick each
        // other without end. Damage done to oneself doesn't either.
        if (info.DamageFrom.Id == ThornsId || info.Attacker.Id == Id || InGameStatCalculator.GetThorns(this) is not (var damage and > 0f))
            return;
        ActorHelper.Behaviour.DoDamage(damage, Self, Info.Team, _thorns, info.Attacker);
        if (info.Attacker.GetActor() is { } pricked)
            GameSystem.EffectService.SpawnWithHolder("effect_hit_2", pricked, ViewLocation.Middle);
    }
}
