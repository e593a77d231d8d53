/*
 * Describes the expansions of the mining machine and what each requires. The constructor reads the
 * raw cells, and Initialize derives the linked weapon, the value sets and the parsed requirements
 * from them. Until then the lists are empty and no weapon is linked. Name and color of the grade
 * depend on that link.
 */
using Config;

namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>What the mining machine must carry before an expansion makes sense.</summary>
    public enum ExpansionTag { None = -1, NeedMiningMachineTurret, NeedMiningMachineBarrier }

    /// <summary>An expansion that has to be held first, at that level or higher.</summary>
    public sealed class NeedExpansionData
    {
        public Expansion Expansion;
        public int Level;
    }

    /// <summary>What can be picked between the waves of the rift.</summary>
    public sealed class Expansions(TableRecord record) : TableClass<Expansions, Expansion>
    {
        public override Expansion __key__ => Id;

        public Expansion Id { get; } = record.Enum<Expansion>();
        public bool IsActive { get; } = record.Bool();
        public string IconName { get; } = record.String();
        public GradeType Grade { get; } = record.Enum<GradeType>();
        public int MaxLevel { get; } = record.Int();
        public IReadOnlyList<float> EffectValues { get; } = record.Floats();
        public IReadOnlyList<float> UpgradeValues { get; } = record.Floats();
        /// <summary>
        /// Raw entries of name and level; NeedExpansionDataList holds them parsed.
        /// </summary>
        public IReadOnlyList<string> NeedExpansions { get; } = record.Strings();
        public IReadOnlyList<ExpansionTag> Tags { get; } = record.Enums<ExpansionTag>();

        /// <summary>The weapon that the expansion mounts on the mining machine.</summary>
        public MiningMachineMainWeapon? LinkedMiningMachineWeapon { get; private set; }

        public IReadOnlyList<NeedExpansionData> NeedExpansionDataList { get; private set; } = [];

        /// <summary>
        /// The index in a description's tag selects a set here.
        /// </summary>
        public IReadOnlyList<UpgradeValueSet> UpgradeValueSets { get; private set; } = [];

        public bool IsLinkedMiningMachineWeapon => LinkedMiningMachineWeapon != null;

        /// <summary>
        /// A linked weapon hides the row's own grade. GradeGradient makes the same choice, so that
        /// text and color agree.
        /// </summary>
        public string GradeName =>
            LocalizationManager.L(IsLinkedMiningMachineWeapon ? "grade_weapon" : Grade.ToString().ToLowerInvariant());

        public ITmpColor? GradeGradient =>
            IsLinkedMiningMachineWeapon ? ConfigAsset.Instance.WeaponTmpGradient : ConfigAsset.Instance.GradeGradient[Grade];

        [TableInitializer(Priority = int.MaxValue)]
        private TableLog Initialize()
        {
            // Needs the rows of MiningMachineWeapons to be loaded. No match gives null, but two
            // weapons linked to the same expansion throw.
            LinkedMiningMachineWeapon = MiningMachineWeapons.Items.SingleOrDefault(weapon => weapon.LinkedExpansion == Id)?.Id;
            UpgradeValueSets = MakeUpgradeValueSets(nameof(Expansions), Id, EffectValues, UpgradeValues);
            NeedExpansionDataList = [.. NeedExpansions.Select(ParseNeed)];
            return new TableLog(TableLog.LogType.Info, $"Expansions Initialize Success. ID: {Id}");
        }

        /// <summary>Reads "EnhancedTurret,2".</summary>
        private NeedExpansionData ParseNeed(string text)
        {
            // An entry must have exactly two pieces: a name alone throws, with the row's id in the
            // message. A wrong name or number throws from its own parser.
            var pieces = text.Split(',');
            return pieces.Length == 2
                ? new NeedExpansionData { Expansion = Enum.Parse<Expansion>(pieces[0]), Level = int.Parse(pieces[1]) }
                : throw new InvalidDataException($"NeedExpansions Split Error. ID: {Id}, x: {text}");
        }
    }
}
