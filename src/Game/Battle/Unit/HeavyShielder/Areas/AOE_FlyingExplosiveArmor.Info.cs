/*
 * Works out one armour's numbers from the caster's skill and modules and from the bearer's health
 * and strength. Most of them stay fixed; the pool and the two plate counts change as the armour is
 * hit, drains or gains plates. The area and the module on the bearer work on the same object, so a
 * hit taken by one is seen by the other.
 */
using static Quarnel.SquadModuleType;

namespace InGame.AOE;

public sealed partial class AOE_FlyingExplosiveArmor
{
    /// <summary>One armour's numbers. Upgrades count as they were when it was sent, also when the shielder is gone.</summary>
    public record AOEInfo : BaseAOEInfo
    {
        public AOEInfo(HeavyShielder caster, IActionActor bearer, bool useCoolTimeLock, int? overlapCount, CancellationToken ended)
        {
            Skill = caster.FindSkill(HeavyShielder.FlyingexplosivearmorSkillId)
                ?? throw new InvalidOperationException($"Actor {caster.Id} has no flying armour");
            (CastActor, CastTarget, CasterTeam, TargetTarget) = (caster, caster.Self, caster.Info.Team, bearer.Self);
            (UseCoolTimeLock, CancellationToken) = (useCoolTimeLock, ended);
            // Kept under the armour's own name, so that resetting it at the end leaves the
            // bearer's other stats alone.
            TargetStatContainer = bearer.Info.ExternalStatGroup.GetOrCreateStatContainer(nameof(AOE_FlyingExplosiveArmor));

            var values = Skill.EffectValues;
            var (plates, hpPercent, drainPercent, damagePercent) = ((int)values[0], values[1], values[2], values[3]);
            // A given overlapCount replaces the whole sum, AdditionalArmor included.
            ArmourCnt = CurrentArmourCnt = overlapCount ?? (plates + (int)caster.GetValue(AdditionalArmor));
            // A share of the bearer's health, not the caster's: 10 percent of 1000 is 100 for each
            // plate, before the factors.
            HpPerUnit = bearer.Info.MaxHp * hpPercent / 100f
                * caster.GetFactor(WeaponModuleType.FlyingExplosiveArmorHpUp) * caster.GetFactor(HeavyLoadedArmor, 1);
            CurrentHp = HpPerUnit * ArmourCnt;
            // 4 plates of 100 make a pool of 400. A drain of 10 percent empties it in 10 seconds,
            // at 40 a second.
            Duration = 100f / drainPercent;
            HpDecreaseAmountPerSec = CurrentHp / Duration;

            // A bearer strikes with his own damage, but for a field object the caster's counts.
            var strength = (bearer is FieldObject ? caster : bearer).Info.Damage;
            ExplosionDamage = strength * damagePercent / 100f * caster.GetFactor(HeavyLoadedArmor);
            ExplosionRadius = Skill.Extent[0] / 2f;
            // Blasts reach enemies on the bearer's layer, the whirl only those on the ground.
            ExplosionFilter = caster.Enemies(bearer.Info.Layer);
            TornadoFilter = caster.Enemies(Layer.Ground);

            // This and the counter chance are multiplied by the plates left when they are used;
            // the block chance is taken as it is.
            StaggerChancePerPlate = caster.GetValue(WeaponModuleType.FlyingExplosiveStagger);
            CounterChancePerPlate = caster.GetValue(ReactiveArmor);
            BlockChance = caster.GetValue(BlockGuider);
            BurningCompoundEffectValues = caster.FindValues(BurningCompound);
            AvatarEffectValues = caster.FindValues(Avatar);
            TornadoEffectValues = caster.FindValues(Tornado);
        }

        public HeavyShielder CastActor { get; }
        public Target CastTarget { get; }
        public int CasterTeam { get; }
        public ISkillStatus Skill { get; }

        /// <summary>Who wears it.</summary>
        public Target TargetTarget { get; }

        public StatContainer<ExternalStatType> TargetStatContainer { get; }

        /// <summary>The skill doesn't cool down while it lasts.</summary>
        public bool UseCoolTimeLock { get; }

        /// <summary>The pool of all plates.</summary>
        public float CurrentHp { get; set; }

        /// <summary>
        /// Stays fixed: the pool divided by this and rounded up tells how many plates may remain.
        /// </summary>
        public float HpPerUnit { get; }
        /// <summary>
        /// Stays fixed too, so more plates drain for longer and not faster.
        /// </summary>
        public float HpDecreaseAmountPerSec { get; }

        /// <summary>The most plates that it has had: a lost one leaves a gap.</summary>
        public int ArmourCnt { get; set; }

        /// <summary>
        /// Never above ArmourCnt. One less than this is the index of the plate that blows up next.
        /// </summary>
        public int CurrentArmourCnt { get; set; }
        public float ExplosionRadius { get; }
        public float ExplosionDamage { get; }
        public Physics2D.CastFilter ExplosionFilter { get; }
        public Physics2D.CastFilter TornadoFilter { get; }
        public float StaggerChancePerPlate { get; }
        public float CounterChancePerPlate { get; }
        public float BlockChance { get; }
        public IReadOnlyList<float>? BurningCompoundEffectValues { get; }
        public IReadOnlyList<float>? AvatarEffectValues { get; }
        public IReadOnlyList<float>? TornadoEffectValues { get; }
    }
}
