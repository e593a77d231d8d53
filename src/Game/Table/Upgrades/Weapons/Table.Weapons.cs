/*
 * Holds the troops' weapons and works out what their levels open. A row reads six pairs of lock
 * type and value text while it is built; Initialize then turns each pair into a LockInfo with a
 * parser that fits its type. GetUnlockedInfos filters these by level, and
 * StringWeapon.GetLockedInfoDesc puts one into words by looking at its parser. Validate reads
 * LockedInfos, so it can find something only after Initialize has run.
 */
using System.Diagnostics.CodeAnalysis;

namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>The weapons of the troops, with what each of their levels opens.</summary>
    public sealed class Weapons(TableRecord record) : TableClass<Weapons, Weapon>
    {
        /// <summary>
        /// The position in this array becomes LockInfo.Index, and from that the unlock level and
        /// the description are found. The order must therefore stay that of the columns, without
        /// gaps.
        /// </summary>
        private readonly (WeaponLockType Type, string Values)[] _locks =
        [
            (record.Enum<WeaponLockType>("WeaponLockType2"), record.String(column: "WeaponLockValues2")),
            (record.Enum<WeaponLockType>("WeaponLockType3"), record.String(column: "WeaponLockValues3")),
            (record.Enum<WeaponLockType>("WeaponLockType4"), record.String(column: "WeaponLockValues4")),
            (record.Enum<WeaponLockType>("WeaponLockType5"), record.String(column: "WeaponLockValues5")),
            (record.Enum<WeaponLockType>("WeaponLockType6"), record.String(column: "WeaponLockValues6")),
            (record.Enum<WeaponLockType>("WeaponLockType7"), record.String(column: "WeaponLockValues7")),
        ];

        /// <summary>What one level of a weapon opens.</summary>
        /// <param name="Id">the weapon</param>
        /// <param name="Index">from 0 to 5; the columns count from 2</param>
        /// <param name="Type">a squad module or an ability of the weapon</param>
        /// <param name="Parser">knows which</param>
        public sealed record LockInfo(Weapon Id, int Index, WeaponLockType Type, IParser Parser)
        {
            /// <summary>
            /// Column 2 has Index 0 and opens at level 1; column 7 has Index 5 and opens at level
            /// 6. Levels count from 0, so level 1 is the second one.
            /// </summary>
            public int UnlockLevel => Index + 1;

            public string GetViewString() => StringWeapon.GetLockedInfoDesc(this);

            /// <summary>
            /// T must be the type that the parser yields: SquadModuleType for SquadModuleParser,
            /// the pair of module type and values for AddModuleParser. A wrong T logs an error
            /// besides returning false, so check Type first and don't use this to probe.
            /// </summary>
            public bool TryGetValue<T>([MaybeNullWhen(false)] out T value)
            {
                value = default;
                if (Parser.Value is not T found)
                {
                    Log.Error($"Value is not {typeof(T).Name}");
                    return false;
                }
                value = found;
                return true;
            }
        }

        public override Weapon __key__ => Id;

        public Weapon Id { get; } = record.Enum<Weapon>();
        public string IconName { get; } = record.String();
        public string SmallIconName { get; } = record.String();
        public WeaponType Type { get; } = record.Enum<WeaponType>();
        public int CanEquipTroopId { get; } = record.Int();
        public IReadOnlyList<string> SkillIds { get; } = record.Strings();
        public string ViewSkillId { get; } = record.String();
        public SquadModuleType LinkedSquadModule { get; } = record.Enum<SquadModuleType>();
        public int UnlockLevel { get; } = record.Int();

        /// <summary>
        /// Empty until Initialize fills it from the lock columns.
        /// </summary>
        public IReadOnlyList<LockInfo> LockedInfos { get; private set; } = [];

        public string Name => StringWeapon.GetName(Id);

        public string Desc => StringWeapon.GetDesc(Id);

        /// <summary>
        /// Only the first skill counts here, so SkillIds must not be empty and that skill needs a
        /// UnitSkills row.
        /// </summary>
        public UnitSkills SkillTableData => UnitSkills.ItemMap[SkillIds[0]];

        /// <summary>
        /// Throws for an unknown item, for a key that is no Weapon and for a weapon without a row,
        /// whereas the method of this name in TacticalWeapons gives null for an unknown item.
        /// </summary>
        public static Weapons GetWeaponDataByItemId(int itemId) => ItemMap[Enum.Parse<Weapon>(Table.Items.ItemMap[itemId].Key)];

        /// <summary>
        /// Initialize calls this for all six columns, so a type without a case stops it with an
        /// exception. A new lock type needs a case here and, to have a text, one in
        /// StringWeapon.GetLockedInfoDesc.
        /// </summary>
        public static IParser CreateParser(WeaponLockType weaponUnlockType, string values) => weaponUnlockType switch
        {
            WeaponLockType.SquadModuleUnlock => new SquadModuleParser(values),
            WeaponLockType.AddModule => new AddModuleParser(values),
            _ => throw new ArgumentOutOfRangeException(nameof(weaponUnlockType), weaponUnlockType, null),
        };

        /// <summary>
        /// The level itself is included: level 3 gives the entries with index 0, 1 and 2, and level
        /// 0 gives none.
        /// </summary>
        public IReadOnlyList<LockInfo> GetUnlockedInfos(int level) => [.. LockedInfos.Where(info => info.UnlockLevel <= level)];

        public bool CanEquipTroop(int troopDataId) => troopDataId == CanEquipTroopId;

        [TableInitializer]
        private TableLog Initialize()
        {
            LockedInfos = [.. _locks.Select((entry, index) => new LockInfo(Id, index, entry.Type, CreateParser(entry.Type, entry.Values)))];
            return new TableLog();
        }

        /// <summary>The description columns 2, 4 and 6 are all there are for what the weapon itself learns.</summary>
        [TableValidator]
        private TableLog Validate()
        {
            // Odd indexes are columns 3, 5 and 7, for which StringWeapon has no description. Only
            // the first such entry is reported, with 2 added to name its column: index 1 is
            // WeaponLockType3.
            var nameless = LockedInfos.FirstOrDefault(info => info.Type == WeaponLockType.AddModule && info.Index % 2 != 0);
            return nameless == null
                ? new TableLog()
                : new TableLog(TableLog.LogType.Warning,
                    $"Weapons {Id}, WeaponLockType{nameless.Index + 2}: AddModule has no description there");
        }

        /// <summary>Reads the name of a squad module.</summary>
        public sealed class SquadModuleParser(string text) : StringParser<SquadModuleType>(text)
        {
            /// <summary>
            /// The name must match a member in upper and lower case; an unknown name throws.
            /// </summary>
            protected override SquadModuleType Parse(string text) => Enum.Parse<SquadModuleType>(text);
        }

        /// <summary>Reads "GrenadeBurning,30,4": a weapon module with its values.</summary>
        public sealed class AddModuleParser(string text) : StringParser<(WeaponModuleType Type, IReadOnlyList<float> Values)>(text)
        {
            protected override (WeaponModuleType Type, IReadOnlyList<float> Values) Parse(string text)
            {
                // The first piece is the module and the rest are its values: "GrenadeBurning,30,4"
                // gives GrenadeBurning with 30 and 4. A name alone gives an empty list of values.
                var pieces = text.Split(',');
                return (Enum.Parse<WeaponModuleType>(pieces[0]), [.. pieces.Skip(1).Select(Utility.FloatParse)]);
            }
        }
    }
}
