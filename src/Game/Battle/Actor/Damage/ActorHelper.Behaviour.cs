/*
 * Turns an attacker's damage into hits and tells the rest of the battle about them. The shorter
 * overload and DoDamageTryCalc settle which stats and modules apply, then call the full DoDamage.
 * That one rolls critical and weak-point hits in Roll, lets modules change the result and passes
 * it to the victim's Hit. An event follows each hit, and one for the attacker closes the call.
 * TryCounter picks a module to strike back, guarded by a static flag that all actors share.
 */
using System.Collections.Immutable;

namespace Quarnel;

public static partial class ActorHelper
{
    /// <summary>The attacker's side of hits and pushes. Every hit of the battle begins here.</summary>
    public static partial class Behaviour
    {
        private static readonly List<ICalcATKModule> NoModules = [];
        private static readonly StatContainer<ActorStatType> NoStats = new();

        /// <summary>
        /// Set while a counter runs, for all actors together and not just for the one who counters.
        /// </summary>
        private static bool _isCountering;

        /// <summary>Hits each target that still lives; the answer has one entry for each of them.</summary>
        public static IReadOnlyList<HitInfo> DoDamage(
            float damage,
            Target attacker,
            int attackerTeam,
            BaseDamageFrom damageFrom,
            StatContainer<ActorStatType>? calcStat,
            List<ICalcATKModule>? calcAtkModules,
            params ReadOnlySpan<Target> targets)
        {
            calcStat ??= NoStats;
            if (targets is [var only])
            {
                // A target that is dead or has no actor gives an empty answer, and no event is
                // sent.
                if (Strike(only) is not { } hit)
                    return [];
                // The event is itself a list of its one hit, so it also serves as the answer.
                var happened = new ActorEventBeHit(only.Id, hit);
                GameSystem.Instance.ActorEvent.DispatchEvent(happened);
                return Conclude(happened);
            }

            // Room for all targets; count moves on only for those really struck, and the array is
            // cut to it afterwards.
            var (hits, count) = (new HitInfo[targets.Length], 0);
            foreach (var target in targets)
            {
                if (Strike(target) is not { } hit)
                    continue;
                hits[count++] = hit;
                // Sent before the next target is struck, so what listeners do can still change the
                // later hits.
                GameSystem.Instance.ActorEvent.DispatchEvent(new ActorEventBeHit(target.Id, hit));
            }
            Array.Resize(ref hits, count);
            // If nobody was hit, the attack event is left out.
            return count > 0 ? Conclude(hits) : hits;

            HitInfo? Strike(Target target)
            {
                // Checked when its turn comes, so a target that died from an earlier hit of the
                // same call is skipped.
                if (target.Hp <= 0f || !target.TryGetActor<IActionActor>(out var victim))
                    return null;

                var (hitDamage, attackType) = Roll(damage, target, victim, calcStat, calcAtkModules);
                // These work on damage that already holds the critical and weak-point bonus, and
                // each gets the result of the one before, so their order in the list matters.
                foreach (var module in calcAtkModules ?? NoModules)
                {
                    if (module is ICalcATKDamageModule changer)
                        hitDamage = changer.CalcDamage(hitDamage, target, damageFrom, attackType);
                }
                victim.Hit(attacker, calcAtkModules, calcStat, attackerTeam, damageFrom, hitDamage, attackType, out var hit);
                return hit;
            }

            IReadOnlyList<HitInfo> Conclude(IReadOnlyList<HitInfo> all)
            {
                GameSystem.Instance.ActorEvent.DispatchEvent(new ActorEventAttack(attacker.Id, all));
                return all;
            }
        }

        /// <summary>Plain damage: no critical hits, and nothing of the attacker's changes it.</summary>
        public static IReadOnlyList<HitInfo> DoDamage(
            float damage, Target attacker, int attackerTeam, BaseDamageFrom? damageFrom, params ReadOnlySpan<Target> targets) =>
            DoDamage(damage, attacker, attackerTeam, damageFrom ?? EmptyDamageFrom.Nameless, null, null, targets);

        /// <summary>With the attacker's present stats and modules, or, when he is gone, with those that were taken along.</summary>
        public static void DoDamageTryCalc(
            float damage, Target attacker, BaseDamageFrom? damageFrom, StatContainer<ActorStatType>? calcStat,
            params ReadOnlySpan<Target> targets)
        {
            List<ICalcATKModule>? modules = null;
            // Stats that were passed in win even while the attacker is there; its present ones
            // only fill a null. Modules come from a present attacker alone.
            if (attacker.GetActor() is { } actor)
            {
                calcStat ??= InGameStatCalculator.GetCalcActorStatContainer(actor);
                modules = actor.GetCalcAtkModules();
            }
            DoDamage(damage, attacker, attacker.Team, damageFrom ?? EmptyDamageFrom.Nameless, calcStat, modules, targets);
        }

        /// <summary>
        /// Lets the first module that can answer the hit. A counter is not countered again: two who always do would strike at
        /// each other without end.
        /// </summary>
        internal static bool TryCounter(ImmutableArray<IActorModule> modules, Target attacker, float damage)
        {
            // Hits dealt inside OnCounter can lead back here, and this is where that chain ends.
            if (_isCountering)
                return false;
            foreach (var module in modules)
            {
                // A module that declines lets the next one try; the first that accepts ends the
                // search.
                if (module is not ICounterModule counter || !counter.IsCounter(attacker, damage))
                    continue;
                _isCountering = true;
                try
                {
                    counter.OnCounter(attacker, damage);
                }
                finally
                {
                    // Reset even when the counter throws, or nobody could counter any more.
                    _isCountering = false;
                }
                return true;
            }
            return false;
        }

        private static (float Damage, AttackType Type) Roll(
            float damage,
            Target target,
            IActionActor victim,
            StatContainer<ActorStatType> calcStat,
            List<ICalcATKModule>? calcAtkModules)
        {
            // Both sides add up: 20 from the attacker and 5 from the victim start at 25, before
            // modules change it.
            var chance = calcStat.GetValueOrDefault(ActorStatType.CriticalChance) + InGameStatCalculator.GetCritTakenChance(victim);
            var criticalDamage = calcStat.GetValueOrDefault(ActorStatType.CriticalDamage);
            foreach (var module in calcAtkModules ?? NoModules)
            {
                // A module that changes both values would count for the chance only, as that is
                // tested first.
                if (module is ICalcCriticalChanceModule chanceModule)
                    chance = chanceModule.CalcCriticalChance(chance, target);
                else if (module is ICalcCriticalDamageModule damageModule)
                    criticalDamage = damageModule.CalcCriticalDamage(criticalDamage, target);
            }

            // Poison, thorns and counters bring no stats: a critical hit of theirs would deal 0 % of its damage.
            var isCritical = calcStat.TryGetValue(ActorStatType.CriticalDamage, out _) && Utility.IsPassProbability(chance);
            // Rolled apart from the critical hit, so one hit can be both.
            var isWeakPoint = Utility.IsPassProbability(calcStat.GetValueOrDefault(ActorStatType.WPAChance));

            var type = AttackType.NormalAttack;
            if (isCritical)
            {
                damage = InGameStatCalculator.CalcCriticalDamage(criticalDamage, damage);
                type |= AttackType.CriticalAttack;
            }
            if (isWeakPoint)
            {
                // Builds on damage that a critical hit may have raised already, so the two bonuses
                // stack.
                damage = InGameStatCalculator.CalcWPADamage(calcStat.GetValueOrDefault(ActorStatType.WPADamage), damage);
                type |= AttackType.WeaknessPointAttack;
            }
            return (damage, type);
        }
    }
}
