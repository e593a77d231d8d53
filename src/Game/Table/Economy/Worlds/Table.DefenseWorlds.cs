/*
 * Describes a territory and turns its flat world columns into the list of regions that can be
 * entered. Construction reads the columns, Initialize then builds InGameInfo from the main world
 * and the hot spots in use, and Validator checks the result, so it relies on Initialize having
 * run. Image names and the name key are derived from Id, so a changed Id also needs matching
 * assets and texts.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>A territory of the map: its main region and up to eight hot spots.</summary>
    public sealed class DefenseWorlds(TableRecord record) : TableClass<DefenseWorlds, int>
    {
        public const int MainWorldIndex = 0;

        /// <summary>How many hot spots the map shows at a time.</summary>
        public const int HotSpotCount = 3;

        public override int __key__ => Id;

        /// <summary>
        /// Initializers run from top to bottom and each takes the next value of the record, so
        /// moving one of these properties shifts what the later ones receive.
        /// </summary>
        public int Id { get; } = record.Int();
        public string MainWorldName { get; } = record.String();
        public IReadOnlyList<MatType> MatTypes { get; } = record.Enums<MatType>();
        public string MainWorld { get; } = record.String();
        public string HotSpot_1 { get; } = record.String();
        public string HotSpotName_1 { get; } = record.String();
        public string HotSpot_2 { get; } = record.String();
        public string HotSpotName_2 { get; } = record.String();
        public string HotSpot_3 { get; } = record.String();
        public string HotSpotName_3 { get; } = record.String();
        public string HotSpot_4 { get; } = record.String();
        public string HotSpotName_4 { get; } = record.String();
        public string HotSpot_5 { get; } = record.String();
        public string HotSpotName_5 { get; } = record.String();
        public string HotSpot_6 { get; } = record.String();
        public string HotSpotName_6 { get; } = record.String();
        public string HotSpot_7 { get; } = record.String();
        public string HotSpotName_7 { get; } = record.String();
        public string HotSpot_8 { get; } = record.String();
        public string HotSpotName_8 { get; } = record.String();

        /// <summary>The regions that can be entered. The first is the main one.</summary>
        public IReadOnlyList<InGameInfo> InGameInfo { get; private set; } = [];

        public string WorldBGImageName => $"img_background_territory{Id}";

        /// <summary>The same land with the squad that looks over it.</summary>
        public string ArrivalImageName => $"img_arrival{Id}";

        public string WorldNameKey => $"world_{Id}_name";

        /// <summary>
        /// Looked up at each read instead of being stored with the row.
        /// </summary>
        public string WorldName => LocalizationManager.L(WorldNameKey);

        /// <summary>Reads "101(3)" entries.</summary>
        public static List<ItemData> GetRewardItems(IEnumerable<string> rewardData) => ItemHelper.GetItemDataList(rewardData);

        [TableInitializer]
        private TableLog Initialize()
        {
            (string World, string Name)[] hotSpots =
            [
                (HotSpot_1, HotSpotName_1), (HotSpot_2, HotSpotName_2), (HotSpot_3, HotSpotName_3), (HotSpot_4, HotSpotName_4),
                (HotSpot_5, HotSpotName_5), (HotSpot_6, HotSpotName_6), (HotSpot_7, HotSpotName_7), (HotSpot_8, HotSpotName_8),
            ];

            var regions = new List<InGameInfo> { MakeRegion(MainWorldIndex, MainWorldName, MainWorld) };
            for (var i = 0; i < hotSpots.Length; i++)
            {
                // An empty world column marks an unused slot. The index keeps the slot number, not
                // the list position: with HotSpot_2 empty, HotSpot_3 has index 3 but stands at
                // position 2.
                if (hotSpots[i].World.Length > 0)
                    regions.Add(MakeRegion(i + 1, hotSpots[i].Name, hotSpots[i].World));
            }
            InGameInfo = regions;
            return new TableLog();
        }

        /// <summary>
        /// Lowercased without regard to the device's culture, since a Turkish one would turn "I"
        /// into a dotless letter and change the world's name.
        /// </summary>
        private InGameInfo MakeRegion(int index, string nameKey, string world) =>
            new(Id, index, nameKey, ModeType.Defense, world.ToLowerInvariant());

        [TableValidator]
        private TableLog Validator()
        {
            // Initialize adds the main region unconditionally, so an empty list means that it has
            // not filled this row. The error is logged and loading goes on.
            if (InGameInfo.Count == 0)
                Log.Error($"DefenseWorlds InGameInfo is empty. {Id}");
            return new TableLog();
        }
    }
}
