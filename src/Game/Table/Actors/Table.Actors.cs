/*
 * Holds the merged actors and answers lookups by id or by source table. The constructor reads the
 * columns from a record, the merge overrides some of them through the private init setters, and
 * its InitActor then fills the properties with a private set. The remaining properties are
 * computed at each read, mostly as keys for texts, icons and prefabs built from NameKey, Size or
 * TroopType. The lookups have nothing to give until the merge has run.
 */
using System.Collections.ObjectModel;

using Config;

namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>
    /// Everything that fights, by one id: troops, monsters, objects and vehicles. The rows are put together from those
    /// four tables, so <see cref="Items"/> and <see cref="ItemMap"/> hide the ones that the file would give.
    /// </summary>
    public sealed partial class Actors(TableRecord record) : TableClass<Actors, int>
    {
        /// <summary>The table that an actor comes from.</summary>
        public enum ActorTableType { Troops, Monster, Object, RCR, End }

        /// <summary>Each grade fights as if it were two levels further.</summary>
        private const int LevelsPerGrade = 2;

        /// <summary>
        /// These collections must stay above Items and ItemMap: static initializers run in textual
        /// order, and the wrappers below would otherwise be given null.
        /// </summary>
        private static readonly List<Actors> _items = [];
        private static readonly Dictionary<int, Actors> _itemMap = [];
        /// <summary>
        /// The merge makes new lists here each time it runs, so a list got from GetActor(type)
        /// before another run is out of date, while Items follows along.
        /// </summary>
        private static readonly Dictionary<ActorTableType, List<Actors>> _itemToActorTableType = [];

        /// <summary>
        /// A live read-only view, not a copy: it shows what the merge puts into the list later.
        /// </summary>
        public static new IReadOnlyList<Actors> Items { get; } = _items.AsReadOnly();

        public static new IReadOnlyDictionary<int, Actors> ItemMap { get; } = new ReadOnlyDictionary<int, Actors>(_itemMap);

        public override int __key__ => Id;

        /// <summary>
        /// Unique across all four sources; the merge logs and drops a later actor with an id that
        /// is already taken.
        /// </summary>
        public int Id { get; private init; } = record.Int();
        /// <summary>
        /// The value read here does not last, because each source's InitActor sets Type itself.
        /// </summary>
        public ActorType Type { get; private init; } = record.Enum<ActorType>();
        public bool isPlayable { get; private init; } = record.Bool();
        public string NameKey { get; private init; } = record.String();
        public string AdvancedStat { get; private init; } = record.String();
        public string SuperiorStat { get; private init; } = record.String();
        /// <summary>
        /// Troops and monsters keep the column; objects and vehicles are put on Ground by the
        /// merge.
        /// </summary>
        public Layer Layer { get; private init; } = record.Enum<Layer>();
        public int KillPoint { get; private init; } = record.Int();
        public float Tenacity { get; private init; } = record.Float();
        public string IllustrationImage { get; private init; } = record.String();
        public IReadOnlyList<ActorSpawnType> ActorSpawnTypes { get; private init; } = record.Enums<ActorSpawnType>();
        public string UnitPrefab { get; private init; } = record.String();
        public string DeathEffect { get; private init; } = record.String();
        public string DeathSound { get; private init; } = record.String();
        public string HpPrefab { get; private init; } = record.String();
        public float MoveCoolTime { get; private init; } = record.Float();
        public float SearchRange { get; private init; } = record.Float();
        public float ATKDamage { get; private init; } = record.Float();
        public float DamageUpgradeValue { get; private init; } = record.Float();
        public float HP { get; private init; } = record.Float();
        public float HpUpgradeValue { get; private init; } = record.Float();
        public float MoveSpeed { get; private init; } = record.Float();
        public float Stamina { get; private init; } = record.Float();
        public float CriticalChance { get; private init; } = record.Float();
        public float CriticalDamage { get; private init; } = record.Float();
        public float DMGReduction { get; private init; } = record.Float();
        public float BLKChance { get; private init; } = record.Float();
        public int ATKCount { get; private init; } = record.Int();
        public float Mass { get; private init; } = record.Float();
        public Size Size { get; private init; } = record.Enum<Size>();
        public IReadOnlyList<float> EffectValues { get; private init; } = record.Floats();
        public IReadOnlyList<float> UpgradeValues { get; private init; } = record.Floats();
        public string BTAssetName { get; private init; } = record.String();
        /// <summary>
        /// Only troops keep what the column says; the merge sets None for the other three sources.
        /// </summary>
        public Weapon DefaultWeaponId { get; private init; } = record.Enum<Weapon>();
        public IReadOnlyList<string> SkillIds { get; private init; } = record.Strings();
        public IReadOnlyList<CyberWareType> CyberWareUnlockOrder { get; private init; } = record.Enums<CyberWareType>();
        public IReadOnlyList<int> CyberWareUnlockLevel { get; private init; } = record.Ints();
        public IReadOnlyList<ActorTag> Tags { get; private init; } = record.Enums<ActorTag>();

        /// <summary>Scale of the effects that follow the actor's size.</summary>
        public float EffectSize { get; private set; }

        /// <summary>How likely the actor shrugs off a stagger.</summary>
        public float HoldingChance { get; private set; }

        /// <summary>
        /// Null for an actor without a tag that names a class, so check it before using the
        /// TroopType texts or colour, which read its Value and throw on null.
        /// </summary>
        public TroopType? TroopType { get; private set; }

        /// <summary>
        /// Null when no tag names a level. IsBoss does not depend on it, as it looks at the tags
        /// themselves.
        /// </summary>
        public DangerLevel? DangerLevel { get; private set; }

        /// <summary>
        /// Parsed from AdvancedStat: "ATKDamage,10" becomes (ATKDamage, 10). A blank or malformed
        /// text leaves (None, 0), so callers see None and no exception.
        /// </summary>
        public (ActorStatType Stat, float Value) AdvancedStatPair { get; private set; }

        public (ActorStatType Stat, float Value) SuperiorStatPair { get; private set; }

        public UpgradeValueSet HPUpgradeValueSet { get; private set; }

        public UpgradeValueSet ATKDamageUpgradeValueSet { get; private set; }

        public IReadOnlyList<UpgradeValueSet> EffectValueUpgradeValueSetList { get; private set; } = [];

        public string DropPodName => "droppod_" + UnitPrefab;

        /// <summary>
        /// The vehicles count as objects too, so a check for Type Object alone would miss them.
        /// </summary>
        public bool IsObjectType => Type is ActorType.Object or ActorType.RCR or ActorType.MiningMachine;

        /// <summary>
        /// Either tag is enough: an actor tagged Danger is no boss, one tagged HighDanger or
        /// Disaster is.
        /// </summary>
        public bool IsBoss => Tags.Contains(ActorTag.HighDanger) || Tags.Contains(ActorTag.Disaster);

        public string Name => LocalizationManager.L(NameKey.ToLowerInvariant());

        public string Desc => LocalizationManager.L("troop_desc_" + NameKey);

        /// <summary>
        /// Fighter gives "troop_type_name_fighter". Throws InvalidOperationException when the actor
        /// has no class.
        /// </summary>
        public string TroopTypeNameKey => "troop_type_name_" + TroopType!.Value.ToString().ToLowerInvariant();

        public string TroopTypeName => LocalizationManager.L(TroopTypeNameKey);

        /// <summary>Glaring where a class has none.</summary>
        public Color TroopTypeColor => ConfigAsset.Instance.TroopTypeColor.GetValueOrDefault(TroopType!.Value, new Color(1f, 0f, 1f));

        public string PortraitName => "icon_port_" + NameKey;

        public string LobbyPrefabName => "lobby_" + NameKey;

        public string TroopGetInfoKey_1 => $"get_info_{NameKey}_1";

        public string TroopGetInfoKey_2 => $"get_info_{NameKey}_2";

        public string IconTroopSizeName => "icon_info_size_" + TroopSizeNameKey;

        /// <summary>
        /// Lower case of the enum name, so XL gives "xl" here and "icon_info_size_xl" for the icon.
        /// </summary>
        public string TroopSizeNameKey => Size.ToString().ToLowerInvariant();

        public string TroopSizeName => LocalizationManager.L(TroopSizeNameKey);

        /// <summary>
        /// Throws KeyNotFoundException before the merge has run, and for End, which has no list.
        /// </summary>
        public static IReadOnlyList<Actors> GetActor(ActorTableType type) => _itemToActorTableType[type];

        /// <summary>
        /// Throws KeyNotFoundException for an unknown id; where the id comes from data, ask ItemMap
        /// first, as ModeDataCheck does.
        /// </summary>
        public static Actors GetActor(int id) => _itemMap[id];

        /// <summary>
        /// Meant for a single class: combined flags print as "Fighter, Tanker", and the comma would
        /// end up in the icon name.
        /// </summary>
        public static string GetClassIconName(TroopType troopType) => "icon_class_" + troopType.ToString().ToLowerInvariant();

        /// <summary>
        /// A grade whose number is 2 turns level 5 into 5 + 2 * 2 = 9. Grades other than the three
        /// listed throw, and the level itself is not checked.
        /// </summary>
        public static int GetLevelWithGrade(GradeType grade, int level) =>
            grade is GradeType.Common or GradeType.Advanced or GradeType.Superior
            ? level + LevelsPerGrade * (int)grade
            : throw new ArgumentOutOfRangeException(nameof(grade), grade, null);

        /// <summary>The stat that a troop of this grade gains with the next one.</summary>
        public ActorStatType GetNextGradeStatType(GradeType grade) => grade switch
        {
            GradeType.Common => AdvancedStatPair.Stat,
            GradeType.Advanced => SuperiorStatPair.Stat,
            _ => ActorStatType.None,
        };

        /// <summary>The stat that came with this grade.</summary>
        public ActorStatType GetGradeStatType(GradeType grade) => grade switch
        {
            GradeType.Advanced => AdvancedStatPair.Stat,
            GradeType.Superior => SuperiorStatPair.Stat,
            _ => ActorStatType.None,
        };
    }
}
