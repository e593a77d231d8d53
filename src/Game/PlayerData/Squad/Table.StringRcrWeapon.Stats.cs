/*
 * Fills the localized texts of a rover weapon with its numbers. GetStats and GetLockedStats load
 * each text by key and give FillStatTags a callback, which parses a stat name, picks the matching
 * function from a switch and calls it with the shared param. The functions get the skill's values
 * from StatCalculator, or a fixed value from the weapon's lock entry, and scale them by the
 * rover's damage or health where the number is a percentage. Weapon id, level and actor stats must
 * be set in the param beforehand.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    public sealed partial class StringRcrWeapon
    {
        private static readonly StatCalculator StatCalculator = new();

        /// <param name="index">which of the skill's effect values, where the number is one of them</param>
        public delegate float CalcFunc(RcrWeaponStringStatParam param, int index);

        /// <param name="infoIndex">which of the weapon's lock entries</param>
        /// <param name="index">which of its effect values</param>
        public delegate float LockedStatCalcFunc(RcrWeaponStringStatParam param, int infoIndex, int index);

        /// <summary>The weapon whose numbers are shown, and the rover that carries it.</summary>
        public sealed record RcrWeaponStringStatParam
        {
            /// <summary>
            /// Null until it is set, while the external group starts empty and may stay so for a
            /// rover without bonuses.
            /// </summary>
            public StatContainer<ActorStatType> ActorStatContainer { get; set; } = null!;

            public StatContainerGroup<ExternalStatType, string> ExternalStatContainerGroup { get; set; } = new();

            public UserData.Rcr RcrData { get; set; } = null!;

            public string WeaponId { get; set; } = "";

            public int WeaponLv { get; set; }

            public RcrWeapons WeaponTableData => RcrWeapons.ItemMap[WeaponId];
        }

        /// <summary>The weapon's stat lines with its numbers, each a name and a value joined by ":".</summary>
        public static List<string> GetStats(string id, RcrWeaponStringStatParam param)
        {
            // Enum.Parse minds upper and lower case and throws for an unknown name, so the stat
            // names in the localized texts must match the enum.
            float GetValue(string stat, int index) => GetCalcFunc(Enum.Parse<RcrWeaponStatType>(stat))(param, index);

            return [.. ItemMap[id].StatStringKeys.Select(key => FillStatTags(LocalizationManager.L(key), GetValue))];
        }

        /// <summary>What the weapon learns, and at which level.</summary>
        public static List<(string Name, string Desc, int UnlockLevel)> GetLockedStats(string id, RcrWeaponStringStatParam param)
        {
            var row = ItemMap[id];
            var descKeys = row.LockedInfoDescStringKeys;
            var infos = RcrWeapons.ItemMap[id].LockedInfos;
            // The name keys decide how many entries there are. Descriptions and lock infos are
            // read at the same position, so both need the same order and at least that many
            // elements.
            return
            [
                .. row.LockedInfoNameStringKeys.Select((nameKey, i) =>
                    (LocalizationManager.L(nameKey),
                        FillStatTags(LocalizationManager.L(descKeys[i]), GetValueOf(i)), infos[i].UnlockLevel)),
            ];

            // Fixes the lock entry for one description, while the stat and the value's index come
            // from the text.
            Func<string, int, float> GetValueOf(int infoIndex) =>
                (stat, index) => GetLockedStatCalcFunc(Enum.Parse<RcrLockedInfoStatType>(stat))(param, infoIndex, index);
        }

        /// <summary>
        /// A new stat type needs its own case here, or showing it throws.
        /// </summary>
        public static CalcFunc GetCalcFunc(RcrWeaponStatType statType) => statType switch
        {
            RcrWeaponStatType.Damage => CalcDamage,
            RcrWeaponStatType.ATKRange => CalcATKRange,
            RcrWeaponStatType.ActionLength => CalcActionLength,
            RcrWeaponStatType.Extent => CalcExtent,
            RcrWeaponStatType.EffectValue => CalcEffectValue,
            RcrWeaponStatType.ExternalArmorHp => CalcExternalArmorHp,
            RcrWeaponStatType.DropCoverHp => CalcDropCoverHp,
            _ => throw new ArgumentOutOfRangeException(nameof(statType), statType, null),
        };

        public static LockedStatCalcFunc GetLockedStatCalcFunc(RcrLockedInfoStatType statType) => statType switch
        {
            RcrLockedInfoStatType.EffectValue => CalcLockedStatEffectValue,
            RcrLockedInfoStatType.ExternalArmorThorns => CalcExternalArmorThorns,
            RcrLockedInfoStatType.AreashellingAddMine => CalcAreashellingAddMine,
            RcrLockedInfoStatType.DropCoverExplosionDmg => CalcDropCoverExplosionDmg,
            _ => throw new ArgumentOutOfRangeException(nameof(statType), statType, null),
        };

        private static float CalcDamage(RcrWeaponStringStatParam param, int index)
        {
            // The result is a percentage of the rover's attack damage: 150 percent of 200 shows
            // 300. The external group goes into the percentage only.
            var percent = StatCalculator.CalcSkillPercentDamageStat(param.WeaponTableData.SkillId, param.WeaponLv,
                param.ExternalStatContainerGroup);
            return param.ActorStatContainer.GetValueOrDefault(ActorStatType.ATKDamage) * (percent / 100f);
        }

        private static float CalcATKRange(RcrWeaponStringStatParam param, int index) =>
            StatCalculator.CalcSkillAttackRangeStat(param.WeaponTableData.SkillId, param.ExternalStatContainerGroup);

        private static float CalcActionLength(RcrWeaponStringStatParam param, int index) =>
            StatCalculator.CalcSkillActionLength(param.WeaponTableData.SkillId, param.ActorStatContainer, param.ExternalStatContainerGroup);

        /// <summary>
        /// Shows the first extent value, whatever index the text asks for.
        /// </summary>
        private static float CalcExtent(RcrWeaponStringStatParam param, int index) =>
            StatCalculator.CalcSkillExtentStat(param.WeaponTableData.SkillId, param.ExternalStatContainerGroup)[0];

        /// <summary>
        /// A skill without effect values shows 0, but an index past the end of a filled list
        /// throws. For area shelling a first value of 4.8 shows as 4, while its other values keep
        /// their fraction.
        /// </summary>
        private static float CalcEffectValue(RcrWeaponStringStatParam param, int index) =>
            GetEffectValues(param) is not { Count: > 0 } values ? 0f
            : (param.WeaponId, index) == (nameof(RcrTacticalWeapon.AreaShelling), 0) ? (int)values[index] // only whole shells fall
            : values[index];

        /// <summary>
        /// The effect value comes on top of full health: 1000 health and a value of 20 give 1200.
        /// </summary>
        private static float CalcExternalArmorHp(RcrWeaponStringStatParam param, int index) =>
            param.ActorStatContainer.GetValue(ActorStatType.MaxHp) * (CalcEffectValue(param, index) / 100f + 1f);

        /// <summary>
        /// Here the effect value is the whole share, so 1000 health and a value of 20 give 200.
        /// </summary>
        private static float CalcDropCoverHp(RcrWeaponStringStatParam param, int index) =>
            param.ActorStatContainer.GetValue(ActorStatType.MaxHp) * (CalcEffectValue(param, index) / 100f);

        /// <summary>
        /// Comes straight from the table, so neither weapon level nor external stats change it.
        /// </summary>
        private static float CalcLockedStatEffectValue(RcrWeaponStringStatParam param, int infoIndex, int index) =>
            param.WeaponTableData.LockedInfos[infoIndex].EffectValues[index];

        private static float CalcExternalArmorThorns(RcrWeaponStringStatParam param, int infoIndex, int index) =>
            CalcLockedStatEffectValue(param, infoIndex, index);

        /// <summary>Mines come in whole ones.</summary>
        private static float CalcAreashellingAddMine(RcrWeaponStringStatParam param, int infoIndex, int index) =>
            MathF.Truncate(GetEffectValues(param)[0] * (CalcLockedStatEffectValue(param, infoIndex, index) / 100f));

        /// <summary>
        /// The cover's health uses effect value 0, because index belongs to the lock entry here.
        /// With 1000 health, an effect value of 30 and a lock value of 50, the damage is 300 * 0.5
        /// = 150.
        /// </summary>
        private static float CalcDropCoverExplosionDmg(RcrWeaponStringStatParam param, int infoIndex, int index) =>
            CalcDropCoverHp(param, 0) * (CalcLockedStatEffectValue(param, infoIndex, index) / 100f);

        /// <summary>
        /// The values keep their fractions, and a caller that needs whole numbers cuts them itself:
        /// 5.5 shells with a lock value of 40 make 2.2 mines, shown as 2.
        /// </summary>
        private static List<float> GetEffectValues(RcrWeaponStringStatParam param) =>
            StatCalculator.CalcSkillEffectValueStats(param.WeaponTableData.SkillId, param.WeaponLv, param.ExternalStatContainerGroup);
    }
}
