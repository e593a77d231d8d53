/*
 * Gathers the settings of three tables into one store for each type, from which the static getters
 * answer. Initialize clears the stores and sends the rows of Config, LobbyConfig and InGameConfig
 * through InitConfigData, which picks the store by the row's type; the store then files the row by
 * its number of values. The rows of all three have to be loaded before that. An id can occur only
 * once for the same type and shape, across all three tables.
 */
using System.Globalization;

namespace Quarnel.Generated;

public static partial class Table
{
    public enum ConfigDataType { String, Float, Int, Bool }

    /// <summary>
    /// Every single number of the game by name, from the files Config, LobbyConfig and InGameConfig. A row with one value
    /// is read with the plain getters, a row with none or several with the list getters.
    /// </summary>
    public sealed class Config(TableRecord record) : TableClass<Config, string>
    {
        private static readonly Store<string> _string = new(text => text);
        /// <summary>
        /// The invariant culture keeps the machine's language out of it, so "1.5" is one and a half
        /// everywhere.
        /// </summary>
        private static readonly Store<float> _float = new(text => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture));
        private static readonly Store<int> _int = new(text => int.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture));
        private static readonly Store<bool> _bool = new(bool.Parse);

        public override string __key__ => ID;

        /// <summary>
        /// These initialisers run from top to bottom and name no column, so their order is the
        /// order of the reads from the record.
        /// </summary>
        public string ID { get; } = record.String();
        public ConfigDataType ConfigDataType { get; } = record.Enum<ConfigDataType>();
        public IReadOnlyList<string> Values { get; } = record.Strings();

        /// <summary>Crystals for registering a squad module in the archive.</summary>
        public static IReadOnlyDictionary<GradeType, int> ArchiveRewardsCrystal { get; private set; } = new Dictionary<GradeType, int>();

        /// <summary>
        /// Throws KeyNotFoundException for an unknown id, and likewise for one that has another
        /// type or doesn't have exactly one value. The other plain getters do the same.
        /// </summary>
        public static string GetStringData(string tableId) => _string.Single[tableId];

        public static float GetFloatData(string tableId) => _float.Single[tableId];

        public static int GetIntData(string tableId) => _int.Single[tableId];

        public static bool GetBoolData(string tableId) => _bool.Single[tableId];

        /// <summary>
        /// The reverse of the plain getters: an id with exactly one value isn't among the lists and
        /// throws.
        /// </summary>
        public static IReadOnlyList<string> GetStringDataList(string tableId) => _string.Lists[tableId];

        public static IReadOnlyList<float> GetFloatDataList(string tableId) => _float.Lists[tableId];

        public static IReadOnlyList<int> GetIntDataList(string tableId) => _int.Lists[tableId];

        public static IReadOnlyList<bool> GetBoolDataList(string tableId) => _bool.Lists[tableId];

        /// <summary>
        /// False where GetStringData finds nothing; value is then the type's default, which is null
        /// here and 0 or false in the getters for numbers and bools.
        /// </summary>
        public static bool TryGetStringData(string tableId, out string? value) => _string.Single.TryGetValue(tableId, out value);

        public static bool TryGetFloatData(string tableId, out float value) => _float.Single.TryGetValue(tableId, out value);

        public static bool TryGetIntData(string tableId, out int value) => _int.Single.TryGetValue(tableId, out value);

        public static bool TryGetBoolData(string tableId, out bool value) => _bool.Single.TryGetValue(tableId, out value);

        public static bool TryGetStringDataList(string tableId, out IReadOnlyList<string>? value) =>
            _string.Lists.TryGetValue(tableId, out value);

        public static bool TryGetFloatDataList(string tableId, out IReadOnlyList<float>? value) =>
            _float.Lists.TryGetValue(tableId, out value);

        public static bool TryGetIntDataList(string tableId, out IReadOnlyList<int>? value) => _int.Lists.TryGetValue(tableId, out value);

        public static bool TryGetBoolDataList(string tableId, out IReadOnlyList<bool>? value) =>
            _bool.Lists.TryGetValue(tableId, out value);

        public static void InitConfigData(ConfigDataType configDataType, string id, IReadOnlyList<string> values)
        {
            try
            {
                switch (configDataType)
                {
                    case ConfigDataType.String: _string.Add(id, values); break;
                    case ConfigDataType.Float: _float.Add(id, values); break;
                    case ConfigDataType.Int: _int.Add(id, values); break;
                    case ConfigDataType.Bool: _bool.Add(id, values); break;
                }
            }
            catch (Exception exception) when (exception is FormatException or OverflowException or ArgumentException)
            {
                // A text that can't be parsed and an id that was filed before both end up here,
                // and leave as one kind of exception that names the id.
                throw new InvalidDataException($"Config {id}: {exception.Message}", exception);
            }
        }

        [TableInitializer]
        private static TableLog Initialize()
        {
            // Add refuses an id that is already there, so a second run would fail without this.
            _string.Clear();
            _float.Clear();
            _int.Clear();
            _bool.Clear();

            foreach (var row in Items)
                InitConfigData(row.ConfigDataType, row.ID, row.Values);
            foreach (var row in LobbyConfig.Items)
                InitConfigData(row.ConfigDataType, row.ID, row.Values);
            foreach (var row in InGameConfig.Items)
                InitConfigData(row.ConfigDataType, row.ID, row.Values);

            // Only possible now that the stores are full. The row has to be of type Int and hold
            // at least three values, in the order Common, Advanced, Superior.
            var crystals = GetIntDataList("ArchiveSquadModuleCrystal");
            ArchiveRewardsCrystal = new Dictionary<GradeType, int>
            {
                [GradeType.Common] = crystals[0],
                [GradeType.Advanced] = crystals[1],
                [GradeType.Superior] = crystals[2],
            };
            return new TableLog();
        }

        /// <summary>The values of one type.</summary>
        private sealed class Store<T>(Func<string, T> parse)
        {
            public Dictionary<string, T> Single { get; } = [];

            public Dictionary<string, IReadOnlyList<T>> Lists { get; } = [];

            public void Add(string id, IReadOnlyList<string> values)
            {
                // One value goes to Single and anything else to Lists, a row without values as an
                // empty list. For the type Int, a lone 5 is found by GetIntData, but 5 and 6 by
                // GetIntDataList.
                if (values.Count == 1)
                    Single.Add(id, parse(values[0]));
                else
                    Lists.Add(id, [.. values.Select(parse)]);
            }

            public void Clear()
            {
                Single.Clear();
                Lists.Clear();
            }
        }
    }

    /// <summary>
    /// Config.Initialize copies these rows into its stores, so an id that Config has with the same
    /// type and shape can't be used again here.
    /// </summary>
    public sealed class LobbyConfig(TableRecord record) : TableClass<LobbyConfig, string>
    {
        public override string __key__ => ID;

        public string ID { get; } = record.String();
        public ConfigDataType ConfigDataType { get; } = record.Enum<ConfigDataType>();
        public IReadOnlyList<string> Values { get; } = record.Strings();
    }

    public sealed class InGameConfig(TableRecord record) : TableClass<InGameConfig, string>
    {
        public override string __key__ => ID;

        public string ID { get; } = record.String();
        public ConfigDataType ConfigDataType { get; } = record.Enum<ConfigDataType>();
        public IReadOnlyList<string> Values { get; } = record.Strings();
    }
}
