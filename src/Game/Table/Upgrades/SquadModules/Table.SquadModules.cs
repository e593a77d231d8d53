/*
 * Defines each squad module: where it is active, its values and growth, and what has to be held
 * before it. Part of this comes from the module's own record; the links to weapons and
 * technologies are stored on their side, so Initialize searches Weapons and WorkshopTechnologies
 * for entries that name this module. That is why it runs after the other tables have set up their
 * parsers. Until then the derived lists are empty and no weapon is linked.
 */
using Config;

namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>What a squad can pick up between stages.</summary>
    public sealed partial class SquadModules(TableRecord record) : TableClass<SquadModules, SquadModuleType>
    {
        /// <summary>A module that has to be held first, at that level or higher.</summary>
        public readonly record struct NeedSquadModuleData(SquadModuleType Type, int Level);

        public override SquadModuleType __key__ => Id;

        public SquadModuleType Id { get; } = record.Enum<SquadModuleType>();
        public string IconName { get; } = record.String();
        public IReadOnlyList<ModeType> UsingModeTypes { get; } = record.Enums<ModeType>();
        public bool IsActive { get; } = record.Bool();
        public bool IsAlwaysGetWhenFull { get; } = record.Bool();
        public GradeType Grade { get; } = record.Enum<GradeType>();
        public int LevelMax { get; } = record.Int();
        public SquadModuleTargetType TargetType { get; } = record.Enum<SquadModuleTargetType>();
        public SquadModuleTargetType EffectedTargetType { get; } = record.Enum<SquadModuleTargetType>();
        /// <summary>
        /// Raw texts; ParseNeed turns them into NeedSquadModuleDataList.
        /// </summary>
        public IReadOnlyList<string> NeedSquadModules { get; } = record.Strings();
        public IReadOnlyList<float> EffectValues { get; } = record.Floats();
        public IReadOnlyList<float> UpgradeValues { get; } = record.Floats();
        public IReadOnlyList<SquadModuleTag> Tags { get; } = record.Enums<SquadModuleTag>();

        public IReadOnlyList<NeedSquadModuleData> NeedSquadModuleDataList { get; private set; } = [];

        public IReadOnlyList<UpgradeValueSet> UpgradeValueSets { get; private set; } = [];

        /// <summary>The module is offered only to who carries one of these weapons at that level.</summary>
        public IReadOnlyList<(Weapon Weapon, int Level)> NeedWeapons { get; private set; } = [];

        /// <summary>Taking the module means taking a weapon.</summary>
        public bool IsLinkedWeapon { get; private set; }

        /// <summary>
        /// Weapon.None unless IsLinkedWeapon is true; FindWeapons sets the two together.
        /// </summary>
        public Weapon LinkedWeapon { get; private set; } = Weapon.None;

        public IReadOnlyList<Technology> NeedTechnologies { get; private set; } = [];

        public bool IsNeedWeapon => NeedWeapons.Count > 0;

        public bool IsNeedTechnologies => NeedTechnologies.Count > 0;

        public string Name => StringSquadModule.GetName(Id);

        /// <summary>
        /// A module that brings a weapon is labelled as a weapon whatever its Grade says; the frame
        /// and the gradient below follow the same rule.
        /// </summary>
        public string GradeName => LocalizationManager.L(IsLinkedWeapon ? "grade_weapon" : Grade.ToString().ToLowerInvariant());

        public string SpriteFrame => "panel_selection_squadmod_" + (IsLinkedWeapon ? "weapon" : Grade.ToString().ToLowerInvariant());

        public string SpriteIconName => IconName;

        public ITmpColor? GradeGradient =>
            IsLinkedWeapon ? ConfigAsset.Instance.WeaponTmpGradient : ConfigAsset.Instance.GradeGradient[Grade];

        /// <summary>
        /// Both have to hold: IsActive switches the module off in all modes, and UsingModeTypes
        /// picks the modes, so an empty list means none.
        /// </summary>
        public bool IsActiveIn(ModeType mode) => IsActive && UsingModeTypes.Contains(mode);

        // Last of all: weapons and technologies have to know what they unlock.
        [TableInitializer(Priority = int.MaxValue)]
        private TableLog Initialize()
        {
            UpgradeValueSets = MakeUpgradeValueSets(nameof(SquadModules), Id, EffectValues, UpgradeValues);
            NeedSquadModuleDataList = [.. NeedSquadModules.Select(ParseNeed)];
            FindWeapons();

            // Takes the first technology that unlocks this module, so NeedTechnologies has one
            // entry at most; without a match it stays empty and IsNeedTechnologies is false.
            var technology = WorkshopTechnologies.Items.FirstOrDefault(
                row => row.Parser is SquadModuleUnlockParser parser && parser.Value == Id);
            NeedTechnologies = technology == null ? [] : [technology.Id];
            return new TableLog();
        }

        /// <summary>
        /// Goes through all weapons once for two separate relations: the weapon this module brings,
        /// and the weapons whose level unlocks it. One weapon may count for both.
        /// </summary>
        private void FindWeapons()
        {
            var needWeapons = new List<(Weapon, int)>();
            foreach (var weapon in Weapons.Items)
            {
                // There is no early exit, so if several weapons name this module the last one in
                // the table is kept.
                if (weapon.LinkedSquadModule == Id)
                {
                    IsLinkedWeapon = true;
                    LinkedWeapon = weapon.Id;
                }
                // Each weapon counts once, with the level of its first unlock entry for this
                // module. If weapon A unlocks it at 3 and B at 5, NeedWeapons holds (A, 3) and (B,
                // 5).
                if (weapon.LockedInfos.FirstOrDefault(
                    info => info.Parser is Weapons.SquadModuleParser parser && parser.Value == Id) is { } unlock)
                    needWeapons.Add((weapon.Id, unlock.UnlockLevel));
            }
            NeedWeapons = needWeapons;
        }

        /// <summary>Reads "SmartBullet,3"; without a level any will do.</summary>
        private static NeedSquadModuleData ParseNeed(string text)
        {
            // "SmartBullet" alone gives level 0, the level of a module just taken, so holding it
            // is enough. An unknown name or a level that is no number throws while the table is
            // set up.
            var pieces = text.Split(',');
            return new NeedSquadModuleData(Enum.Parse<SquadModuleType>(pieces[0]), pieces.Length > 1 ? int.Parse(pieces[1]) : 0);
        }
    }

    /// <summary>
    /// Pairs each value with its growth. The table name and id serve only the error message.
    /// </summary>
    private static IReadOnlyList<UpgradeValueSet> MakeUpgradeValueSets(
        string table, Enum id, IReadOnlyList<float> values, IReadOnlyList<float> upgradeValues)
    {
        // Surplus growths are accepted, missing ones are not: a value that does not grow needs an
        // explicit 0.
        if (upgradeValues.Count >= values.Count)
            return UpgradeValueSet.Pair(values, upgradeValues);

        // The count is also the index of the first value without a growth: three values with two
        // growths report "i: 2". The throw stops the setup, so the module is not left with partial
        // sets.
        var message = $"{table}.UpgradeValueSets Initialize Error. ID: {id}, i: {upgradeValues.Count}";
        Log.Error(message);
        throw new InvalidDataException(message);
    }
}
