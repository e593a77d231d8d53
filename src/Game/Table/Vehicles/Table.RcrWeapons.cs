/*
 * Describes a rover weapon by its skill and three upgrades, each a type with its list of numbers.
 * The columns are read in the order of the properties; Initialize then pairs them up as
 * LockedInfos with fixed unlock levels, and GetUnlockedInfos filters that list by level. Before
 * Initialize has run, both lists are empty.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>The rover's weapons with what they gain at levels 4, 9 and 14.</summary>
    public sealed class RcrWeapons(TableRecord record) : TableClass<RcrWeapons, string>
    {
        public sealed record LockInfo(RcrWeaponModuleType Type, IReadOnlyList<float> EffectValues, int UnlockLevel);

        public override string __key__ => Id;

        public string Id { get; } = record.String();
        public string SkillId { get; } = record.String();
        public RcrWeaponModuleType ModuleType { get; } = record.Enum<RcrWeaponModuleType>();
        public IReadOnlyList<float> ModuleValues { get; } = record.Floats();
        public RcrWeaponModuleType ModuleType2 { get; } = record.Enum<RcrWeaponModuleType>();
        public IReadOnlyList<float> ModuleValues2 { get; } = record.Floats();
        public RcrWeaponModuleType ModuleType3 { get; } = record.Enum<RcrWeaponModuleType>();
        public IReadOnlyList<float> ModuleValues3 { get; } = record.Floats();

        public IReadOnlyList<LockInfo> LockedInfos { get; private set; } = [];

        public string Name => LocalizationManager.L(Id.ToLowerInvariant());

        /// <summary>
        /// Builds a new list on each call, lowest unlock level first: level 3 gives none, level 9
        /// the first two, level 14 all three.
        /// </summary>
        public IReadOnlyList<LockInfo> GetUnlockedInfos(int level) => [.. LockedInfos.Where(info => info.UnlockLevel <= level)];

        [TableInitializer]
        private TableLog Initialize()
        {
            // The levels are set here and not read from the record, so changing them takes a
            // change of code.
            LockedInfos =
            [
                new LockInfo(ModuleType, ModuleValues, 4),
                new LockInfo(ModuleType2, ModuleValues2, 9),
                new LockInfo(ModuleType3, ModuleValues3, 14),
            ];
            return new TableLog();
        }
    }
}
