/*
 * Fills the tags of an expansion's long description with numbers from the tables and the running
 * battle. GetDesc finds the text, GetStatTags splits its tags, and GetValue computes each number
 * for the present level and the next. The two are shown with an arrow between them when they
 * differ. The presenter keeps no state of its own, so one shared instance serves all callers.
 */
using System.Text;

namespace Quarnel.Generated;

public static partial class Table
{
    public sealed partial class StringExpansions
    {
        public static readonly ExpansionDescPresenter DescPresenter = new();

        public static string? GetLongDesc(IRiftBattleStats battle, Expansion id, int level) => DescPresenter.GetDesc(battle, id, level);

        /// <summary>
        /// Fills the long descriptions. "{SE,0,+,%}" is the expansion's first value; other letters stand for the numbers of
        /// the turret or barrier that it brings.
        /// </summary>
        public sealed class ExpansionDescPresenter : StatDescPresenter
        {
            private const string HEShellLauncher = "miningmachine_heshelllauncher";

            public enum StatType
            {
                /// <summary>The expansion's own value.</summary>
                E,

                /// <summary>The same in percent of a high-explosive shell.</summary>
                HEDmg,

                /// <summary>The turret's effect value, damage, damage in percent, extent and cooldown.</summary>
                TE,
                TDmg,
                TPerDmg,
                TExtent,
                TCoolTime,

                /// <summary>The barrier's effect value, extent and HP.</summary>
                BE,
                BExtent,
                BHp,
            }

            /// <summary>
            /// OriginStr is the whole tag as it stands in the text, needed to replace it. Index
            /// matters only for E, HEDmg, TE and BE.
            /// </summary>
            public new readonly record struct StatTag(string OriginStr, StatType StatType, int Index, string FrontSign, string BackSign);

            /// <returns>null for an expansion without texts</returns>
            public string? GetDesc(IRiftBattleStats battle, Expansion id, int level, LocalizationType? language = null)
            {
                if (StringExpansions.ItemMap.TryGetValue(id, out var row))
                    return GetExpansionDesc(battle, id, level, GetText(row.LongDescStringKey, language));

                Log.Error($"{id} is not found in StringSquadInfo");
                return null;
            }

            /// <summary>All descriptions, to read them through.</summary>
            public StringBuilder TestGetAllText(IRiftBattleStats battle, int level, LocalizationType language)
            {
                // An expansion without texts adds an empty line, as GetDesc returns null for it.
                var texts = new StringBuilder();
                foreach (var id in Expansions.ItemMap.Keys)
                    texts.AppendLine(GetDesc(battle, id, level, language));
                return texts;
            }

            private static new List<StatTag> GetStatTags(string text)
            {
                var tags = new List<StatTag>();
                // "{SE,0,+,%}" gives the fields E, 0, + and %.
                foreach (var (tag, fields) in GetTagFields(text, 4))
                {
                    // A tag of unknown type is logged and skipped, so it stays visible in the
                    // text.
                    if (!Enum.TryParse<StatType>(fields[0], out var type))
                    {
                        Log.Error($"StatType is wrong. {fields[0]}");
                        continue;
                    }
                    // A field that is no number leaves index 0, which does no harm to types that
                    // ignore the index.
                    _ = int.TryParse(fields[1], out var index);
                    tags.Add(new StatTag(tag, type, index, fields[2], fields[3]));
                }
                return tags;
            }

            private string GetExpansionDesc(IRiftBattleStats battle, Expansion id, int level, string text)
            {
                // Levels count from 1 here but from 0 in the calculation: level 3 computes with 2
                // and, for the next, 3. Level 0, not held yet, shows the values of level 1.
                var current = level > 0 ? level - 1 : level;
                foreach (var tag in GetStatTags(text))
                {
                    // The sign comes from the tag, so a value of -20 with the front sign "-"
                    // doesn't get two.
                    var now = Math.Abs(GetValue(battle, id, current, tag));
                    var next = Math.Abs(GetValue(battle, id, current + 1, tag));
                    var shown = ToText(tag, now);
                    // Values that ignore the level, such as TExtent or BE, come out equal and get
                    // no arrow; neither does an expansion at level 0.
                    if (level > 0 && next != now)
                        shown = $"{shown} {RightArrow} {ToText(tag, next)}";
                    text = text.Replace(tag.OriginStr, shown);
                }
                return text;

                // Tenths say nothing about hundreds of damage.
                static string ToText(StatTag tag, float value) =>
                    (tag.FrontSign + Utility.ToStatNum(value, value < 100f ? 1 : 0) + tag.BackSign).WrapHTMLColor(UpgradeColor);
            }

            /// <summary>
            /// Percentages are divided by 100 before they are applied: a turret with 150 percent
            /// and a machine damage of 200 gives 300 for TDmg, while TPerDmg shows the 150.
            /// </summary>
            private static float GetValue(IRiftBattleStats battle, Expansion id, int level, StatTag tag) => tag.StatType switch
            {
                StatType.E => GetEffectValue(id, level, tag.Index),
                StatType.HEDmg => GetEffectValue(id, level, tag.Index) / 100f * GetHEShellDamage(battle),
                StatType.TE => GetTurretSkill(id).EffectValues[tag.Index],
                StatType.TDmg => GetTurretPercent(id, level) / 100f * battle.MiningMachineDamage,
                StatType.TPerDmg => GetTurretPercent(id, level),
                StatType.TExtent => GetTurretSkill(id).Extent[0],
                StatType.TCoolTime => GetTurretSkill(id).CoolTime,
                StatType.BE => GetBarrierSkill(id).EffectValues[tag.Index],
                StatType.BExtent => GetBarrierSkill(id).Extent[0],
                StatType.BHp => GetBarrierActor(id).HP + battle.GetTroopsTotalMaxHp(1f),
                _ => throw new ArgumentOutOfRangeException(nameof(tag), tag.StatType, null),
            };

            private static float GetEffectValue(Expansion id, int level, int index) =>
                UpgradeCalculator.CalcUpgradeValue(Expansions.ItemMap[id].UpgradeValueSets[index], level);

            /// <summary>
            /// The percentage grows with the expansion's level, though its value set belongs to the
            /// weapon's skill.
            /// </summary>
            private static float GetTurretPercent(Expansion id, int level) =>
                UpgradeCalculator.CalcUpgradeValue(GetTurretSkill(id).PercentDamageUpgradeValueSet, level);

            private static float GetHEShellDamage(IRiftBattleStats battle)
            {
                // Without the shell skill the number becomes 0 and the rest of the description is
                // still filled in.
                if (battle.GetMiningMachineSkillDamage(HEShellLauncher) is { } damage)
                    return damage;

                Log.Error("Skill is null");
                return 0f;
            }

            /// <summary>
            /// First throws when no weapon is linked to the expansion, so the tags with T belong
            /// only in texts of expansions that bring a weapon.
            /// </summary>
            private static UnitSkills GetTurretSkill(Expansion id) =>
                UnitSkills.ItemMap[MiningMachineWeapons.Items.First(weapon => weapon.LinkedExpansion == id).SkillId];

            /// <summary>
            /// The barrier's first skill is the one described.
            /// </summary>
            private static UnitSkills GetBarrierSkill(Expansion id) => UnitSkills.ItemMap[GetBarrierActor(id).SkillIds[0]];

            /// <summary>
            /// Any other expansion throws, so a text with a B tag needs a case here.
            /// </summary>
            private static Objects GetBarrierActor(Expansion id) => Objects.ItemMap[id switch
            {
                Expansion.FlameBarrier => ActorDataId.FlameBarrier,
                Expansion.RepulsiveBarrier => ActorDataId.RepulsiveBarrier,
                _ => throw new ArgumentOutOfRangeException(nameof(id), id, "The expansion brings no barrier"),
            }];
        }
    }
}
