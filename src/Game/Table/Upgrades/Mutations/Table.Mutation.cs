/*
 * Describes each mutation: its group, its values with their growth per level, and up to three
 * branches in fixed slots. Initialize turns the flat columns into value sets, a branch list and a
 * map from branch to values; the members that deal with branches read these, so they work only
 * after it has run. Names and descriptions come from StringMutation and StringMutationSub, while
 * the icon names are built from the id.
 */
using Config;

namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>The mutations, each with up to three branches.</summary>
    public sealed class Mutation(TableRecord record) : TableClass<Mutation, MutationType>
    {
        public override MutationType __key__ => ID;

        public MutationType ID { get; } = record.Enum<MutationType>();
        public MutationGroupType Type { get; } = record.Enum<MutationGroupType>();
        public float CoolTime { get; } = record.Float();
        public IReadOnlyList<float> EffectValues { get; } = record.Floats();
        /// <summary>
        /// Growth for the effect value at the same position; Initialize needs an effect value for
        /// each entry here.
        /// </summary>
        public IReadOnlyList<float> UpgradeValues { get; } = record.Floats();
        public MutationSubType SubType { get; } = record.Enum<MutationSubType>();
        public IReadOnlyList<float> SubEffectValues { get; } = record.Floats();
        public MutationSubType SubType2 { get; } = record.Enum<MutationSubType>();
        public IReadOnlyList<float> SubEffectValues2 { get; } = record.Floats();
        public MutationSubType SubType3 { get; } = record.Enum<MutationSubType>();
        public IReadOnlyList<float> SubEffectValues3 { get; } = record.Floats();
        public int Level { get; } = record.Int("0");

        public IReadOnlyList<UpgradeValueSet> UpgradeValueSets { get; private set; } = [];

        /// <summary>Always three; "None" where there is no branch.</summary>
        public IReadOnlyList<MutationSubType> SubTypes { get; private set; } = [];

        /// <summary>
        /// Runs parallel to SubTypes, so slot 1 here belongs to branch 1 there, empty slots
        /// included.
        /// </summary>
        public IReadOnlyList<IReadOnlyList<float>> SubTypeEffectValues { get; private set; } = [];

        /// <summary>
        /// Leaves out empty slots, so looking up None throws.
        /// </summary>
        public IReadOnlyDictionary<MutationSubType, IReadOnlyList<float>> SubTypeEffectValuesMap { get; private set; } = null!;

        /// <summary>The lab shows, and so raises, only those with all three branches.</summary>
        public bool HasTree => !SubTypes.Contains(MutationSubType.None);

        public string Name => StringMutation.GetName(ID);

        public string IconName => GetIconName();

        public string IconFrameName => GetSpriteIconFrameName(Type);

        public Color TypeColor => ConfigAsset.Instance.MutationTypeColor[Type];

        public static string GetSpriteIconFrameName(MutationGroupType group) => "panel_mutation_" + group.ToString().ToLowerInvariant();

        /// <summary>The mutation that the branch grows from; null when none has it.</summary>
        public static Mutation? GetMutationTable(MutationSubType subType) =>
            Items.FirstOrDefault(row => row.SubType == subType || row.SubType2 == subType || row.SubType3 == subType);

        public string GetIconName() => GetIconName(1);

        /// <summary>
        /// Picture 1 is the mutation itself and the branches follow from 2. The count of slots
        /// before the match is the branch's index, so the second branch gives 1 and picture 3; a
        /// branch of another mutation runs through all three slots and gets picture 1.
        /// </summary>
        public string GetSubIconName(MutationSubType subType)
        {
            var branch = SubTypes.TakeWhile(own => own != subType).Count();
            return GetIconName(branch < SubTypes.Count ? branch + 2 : 1);
        }

        public string GetSubMutationName(MutationSubType subType) => StringMutationSub.GetName(subType);

        public string? GetDesc(int level, bool showUpgrade, Color statColor) => StringMutation.GetDesc(ID, level, showUpgrade, statColor);

        /// <summary>
        /// Only for a branch of this mutation: any other, or None, is missing from the map and
        /// throws.
        /// </summary>
        public string GetSubDesc(MutationSubType subType) => StringMutationSub.GetDesc(subType, SubTypeEffectValuesMap[subType]);

        private string GetIconName(int picture) => $"icon_mutation_{ID.ToString().ToLowerInvariant()}_{picture}";

        [TableInitializer]
        private TableLog Initialize()
        {
            // Goes by the growths: three effect values with two growths make two sets, and the
            // third value gets none. More growths than effect values throw here.
            UpgradeValueSets = [.. UpgradeValues.Select((growth, i) => new UpgradeValueSet(EffectValues[i], growth))];
            SubTypes = [SubType, SubType2, SubType3];
            SubTypeEffectValues = [SubEffectValues, SubEffectValues2, SubEffectValues3];
            // Empty slots have to go before ToDictionary, since two of them would be the same key
            // twice. A real branch listed twice in one mutation still throws.
            SubTypeEffectValuesMap = SubTypes.Zip(SubTypeEffectValues)
                .Where(branch => branch.First != MutationSubType.None)
                .ToDictionary(branch => branch.First, branch => branch.Second);
            return new TableLog();
        }
    }
}
