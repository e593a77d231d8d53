/*
 * Fills the localized texts of a troop's weapon with the numbers it has in that troop's hands.
 * GetStats gives FillStatTags a callback that parses the stat name, takes a function from
 * GetCalcFunc and calls it with the shared param. GetDamage, GetMaxHp and GetEffectValues supply
 * the base numbers, and most effect values act as percentages of damage or health. The dog's
 * functions use stats of its own instead, which GetDogStats works out at each call.
 */
using UserData;

namespace Quarnel.Generated;

public static partial class Table
{
    public sealed partial class StringWeapon
    {
        /// <summary>
        /// The actor id under which the dog's stats are looked up in place of its owner's.
        /// </summary>
        private const int AttackDog = 4006;

        private static readonly StatCalculator StatCalculator = new();

        /// <param name="index">which of the skill's effect values, where the number is one of them</param>
        public delegate float CalcFunc(WeaponStringStatParam param, int index);

        /// <summary>The weapon whose numbers are shown, and who carries it.</summary>
        public sealed record WeaponStringStatParam
        {
            /// <summary>His own, without what the sources add.</summary>
            public StatContainer<ActorStatType> ActorStatContainer { get; set; } = null!;

            /// <summary>
            /// CalcShield calls into it directly, so a troop without gear needs an empty group, not
            /// null.
            /// </summary>
            public StatContainerGroup<ExternalStatType, string> ExternalStatContainerGroup { get; set; } = null!;

            public WeaponInfo SelectedWeaponInfo { get; set; } = null!;

            /// <summary>
            /// Of the calculations here, only those for the dog read it; the others use the ready
            /// stats above.
            /// </summary>
            public TroopData SelectedTroopData { get; set; } = null!;

            /// <summary>
            /// The skill whose numbers stand for the weapon in the calculations below.
            /// </summary>
            internal string SkillId => Weapons.ItemMap[SelectedWeaponInfo.Id].ViewSkillId;
        }

        /// <summary>The weapon's stat lines with its numbers in the troop's hands, each a name and a value joined by ":".</summary>
        public static List<string> GetStats(Weapon id, WeaponStringStatParam param)
        {
            // The name in the text must match a WeaponStatType, upper and lower case included, or
            // Enum.Parse throws.
            float GetValue(string stat, int index) => GetCalcFunc(Enum.Parse<WeaponStatType>(stat))(param, index);

            return [.. ItemMap[id].StatStringKeys.Select(key => FillStatTags(LocalizationManager.L(key), GetValue))];
        }

        public static CalcFunc GetCalcFunc(WeaponStatType statType) => statType switch
        {
            WeaponStatType.Damage => CalcDamage,
            WeaponStatType.DamageEffectValue => CalcDamageEffectValue,
            WeaponStatType.SkillDamageEffectValue => CalcSkillDamageEffectValue,
            WeaponStatType.MaxHpEffectValue => CalcMaxHpEffectValue,
            WeaponStatType.ATKRange => CalcATKRange,
            WeaponStatType.ActionLength => CalcActionLength,
            WeaponStatType.ATKCount => CalcATKCount,
            WeaponStatType.Extent => CalcExtent,
            WeaponStatType.EffectValue => CalcEffectValue,
            WeaponStatType.GearGauge => CalcGearGauge,
            WeaponStatType.CoolTime => CalcCoolTime,
            WeaponStatType.Shield => CalcShield,
            WeaponStatType.DogShield => CalcDogShield,
            WeaponStatType.DogHeal => CalcDogHeal,
            WeaponStatType.DogTurretDMG => CalcDogTurretDMG,
            _ => throw new ArgumentOutOfRangeException(nameof(statType), statType, null),
        };

        private static float CalcDamage(WeaponStringStatParam param, int index)
        {
            // The external group counts twice on purpose of the formula: once in the skill's
            // percentage and once in the damage it is applied to. A damage of 200 at 150 percent
            // shows 300.
            var percent = StatCalculator.CalcSkillPercentDamageStat(param.SkillId, param.SelectedWeaponInfo.Level,
                param.ExternalStatContainerGroup);
            return GetDamage(param) * (percent / 100f);
        }

        /// <summary>
        /// A share of the plain damage, without the skill's own percentage: damage 200 and an
        /// effect value of 50 give 100.
        /// </summary>
        private static float CalcDamageEffectValue(WeaponStringStatParam param, int index) =>
            GetDamage(param) * (GetEffectValues(param)[index] / 100f);

        /// <summary>
        /// A share of the skill's damage, so both percentages apply: damage 200, skill 150 and
        /// effect value 50 give 300 * 0.5 = 150.
        /// </summary>
        private static float CalcSkillDamageEffectValue(WeaponStringStatParam param, int index) =>
            CalcDamage(param, index) * (GetEffectValues(param)[index] / 100f);

        /// <summary>
        /// Reads the list directly, so a skill without a value at this index throws, where
        /// CalcEffectValue would give 0 for an empty list.
        /// </summary>
        private static float CalcMaxHpEffectValue(WeaponStringStatParam param, int index) =>
            GetMaxHp(param) * (GetEffectValues(param)[index] / 100f);

        private static float CalcATKRange(WeaponStringStatParam param, int index) =>
            StatCalculator.CalcSkillAttackRangeStat(param.SkillId, param.ExternalStatContainerGroup);

        private static float CalcActionLength(WeaponStringStatParam param, int index) =>
            StatCalculator.CalcSkillActionLength(param.SkillId, param.ActorStatContainer, param.ExternalStatContainerGroup);

        /// <summary>
        /// Depends on the troop and its gear alone; the skill isn't asked.
        /// </summary>
        private static float CalcATKCount(WeaponStringStatParam param, int index) =>
            StatCalculator.CalcMaxATKCountStat(param.ActorStatContainer, param.ExternalStatContainerGroup);

        /// <summary>
        /// Only the first extent value is shown, and index plays no part.
        /// </summary>
        private static float CalcExtent(WeaponStringStatParam param, int index) =>
            StatCalculator.CalcSkillExtentStat(param.SkillId, param.ExternalStatContainerGroup)[0];

        /// <summary>
        /// An empty list gives 0, but an index past the end of a filled one throws.
        /// </summary>
        private static float CalcEffectValue(WeaponStringStatParam param, int index) =>
            GetEffectValues(param) is { Count: > 0 } values ? values[index] : 0f;

        private static float CalcGearGauge(WeaponStringStatParam param, int index) =>
            StatCalculator.CalcSkillGearGauge(param.SkillId, param.ExternalStatContainerGroup);

        private static float CalcCoolTime(WeaponStringStatParam param, int index) =>
            StatCalculator.CalcSkillMaxCoolTime(param.SkillId, param.ActorStatContainer, param.ExternalStatContainerGroup);

        private static float CalcShield(WeaponStringStatParam param, int index)
        {
            // The bonus is added to the percentage before health is applied. With 1000 health, a
            // value of 20 and a bonus of 5, the shield is 250, not 210.
            var percent = CalcEffectValue(param, index)
                + param.ExternalStatContainerGroup.GetAllValue(ExternalStatType.ShieldGenerateAmount);
            return GetMaxHp(param) * (percent / 100f);
        }

        /// <summary>
        /// Measured by the dog's health, not its owner's, and without the shield bonus that
        /// CalcShield adds: 800 health and a value of 25 give 200.
        /// </summary>
        private static float CalcDogShield(WeaponStringStatParam param, int index) =>
            GetDogStats(param).GetValue(ActorStatType.MaxHp) * (CalcEffectValue(param, index) / 100f);

        /// <summary>
        /// The heal is the same share of the dog's full health as the shield.
        /// </summary>
        private static float CalcDogHeal(WeaponStringStatParam param, int index) => CalcDogShield(param, index);

        /// <summary>
        /// The gear is already in the dog's damage, so only the effect value is left to apply.
        /// </summary>
        private static float CalcDogTurretDMG(WeaponStringStatParam param, int index) =>
            GetDogStats(param).GetValueOrDefault(ActorStatType.ATKDamage) * (GetEffectValues(param)[index] / 100f);

        /// <summary>
        /// Own stats and external group go in separately, so ActorStatContainer must not have the
        /// group's bonuses merged into it.
        /// </summary>
        private static float GetDamage(WeaponStringStatParam param) =>
            StatCalculator.CalcDamageStat(param.ActorStatContainer, param.ExternalStatContainerGroup);

        private static float GetMaxHp(WeaponStringStatParam param) =>
            StatCalculator.CalcMaxHpStat(param.ActorStatContainer, param.ExternalStatContainerGroup);

        /// <summary>
        /// Goes by the weapon's level, not the troop's.
        /// </summary>
        private static List<float> GetEffectValues(WeaponStringStatParam param) =>
            StatCalculator.CalcSkillEffectValueStats(param.SkillId, param.SelectedWeaponInfo.Level, param.ExternalStatContainerGroup);

        /// <summary>The dog has its owner's level, grade and cyberware.</summary>
        private static StatContainer<ActorStatType> GetDogStats(WeaponStringStatParam param)
        {
            // The with expression makes a copy, so the owner's data keeps its TroopId.
            var dog = ActorHelper.ViewStatCalculator.GetActorStatContainer(param.SelectedTroopData with { TroopId = AttackDog });
            return ActorHelper.ViewStatCalculator.CalcActorStatContainer(dog, param.ExternalStatContainerGroup);
        }
    }
}
