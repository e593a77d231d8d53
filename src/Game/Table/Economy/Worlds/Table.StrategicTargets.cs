/*
 * Holds the goals that belong to a territory, each with three missions, a reward for each mission
 * and a reward for clearing the goal. Initialize runs once for the whole table: it fills the
 * derived lists of the rows and then groups the rows by GroupId, which is a key of DefenseWorlds.
 * The static lookups read that shared grouping, so they find nothing before Initialize has run.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>The chain of goals that opens a world's main region.</summary>
    public sealed class StrategicTargets(TableRecord record) : TableClass<StrategicTargets, int>
    {
        public override int __key__ => Id;

        public int Id { get; } = record.Int();
        public int GroupId { get; } = record.Int();
        public int ClearItemId { get; } = record.Int();
        public int ClearItemCount { get; } = record.Int();
        public MissionType MissionType_1 { get; } = record.Enum<MissionType>();
        public int MissionValue_1 { get; } = record.Int();
        public int MissionCount_1 { get; } = record.Int();
        public int ItemId_1 { get; } = record.Int();
        public int ItemCount_1 { get; } = record.Int();
        public MissionType MissionType_2 { get; } = record.Enum<MissionType>();
        public int MissionValue_2 { get; } = record.Int();
        public int MissionCount_2 { get; } = record.Int();
        public int ItemId_2 { get; } = record.Int();
        public int ItemCount_2 { get; } = record.Int();
        public MissionType MissionType_3 { get; } = record.Enum<MissionType>();
        public int MissionValue_3 { get; } = record.Int();
        public int MissionCount_3 { get; } = record.Int();
        public int ItemId_3 { get; } = record.Int();
        public int ItemCount_3 { get; } = record.Int();

        /// <summary>
        /// Goals keep their table order within a group, so the order of the rows is the order of
        /// the chain.
        /// </summary>
        public static IReadOnlyDictionary<int, IReadOnlyList<StrategicTargets>> GroupIdByData { get; private set; } =
            new Dictionary<int, IReadOnlyList<StrategicTargets>>();

        public IReadOnlyList<MissionInfo> MissionInfoList { get; private set; } = [];

        /// <summary>
        /// Runs parallel to MissionInfoList: the reward at index 1 belongs to the mission at index
        /// 1.
        /// </summary>
        public IReadOnlyList<ItemData> MissionRewardItemDataList { get; private set; } = [];

        public ItemData ClearRewardItemData { get; private set; } = new();

        /// <summary>The goals of a world; null when it has none.</summary>
        public static StrategicTargets[]? GetStrategicTargetsByGroupId(int groupId) =>
            GroupIdByData.TryGetValue(groupId, out var targets) ? [.. targets] : null;

        /// <summary>
        /// The index is the zero-based place in the chain, not a row Id; past either end the result
        /// is null, so a caller can step on until it gets null.
        /// </summary>
        public static StrategicTargets? GetStrategicTargetsByGroupId(int groupId, int index) =>
            GroupIdByData.TryGetValue(groupId, out var targets) && index >= 0 && index < targets.Count ? targets[index] : null;

        /// <summary>The whole chain in which the item is won first; null when it is won nowhere.</summary>
        public static List<StrategicTargets>? GetRewardIdToStrategicTargetList(int itemId)
        {
            // Only the reward for clearing a goal is compared, not the mission rewards. If several
            // goals give the item, the first row of the table decides which chain is returned.
            var target = Items.FirstOrDefault(target => target.ClearRewardItemData.Id == itemId);
            return target == null ? null : [.. GroupIdByData[target.GroupId]];
        }

        [TableInitializer]
        private static TableLog Initialize()
        {
            // GetRewardIdToStrategicTargetList searches the clear rewards that are set here.
            foreach (var target in Items)
                target.FillDerived();
            GroupIdByData = Items.GroupBy(target => target.GroupId)
                .ToDictionary(group => group.Key, group => (IReadOnlyList<StrategicTargets>)[.. group]);
            return new TableLog();
        }

        private void FillDerived()
        {
            ClearRewardItemData = new ItemData(ClearItemId, ClearItemCount);
            // All three slots are added whatever they hold, so the list has a fixed length of
            // three.
            MissionInfoList =
            [
                new MissionInfo(MissionType_1, MissionValue_1, MissionCount_1),
                new MissionInfo(MissionType_2, MissionValue_2, MissionCount_2),
                new MissionInfo(MissionType_3, MissionValue_3, MissionCount_3),
            ];
            MissionRewardItemDataList =
                [new ItemData(ItemId_1, ItemCount_1), new ItemData(ItemId_2, ItemCount_2), new ItemData(ItemId_3, ItemCount_3)];
        }

        [TableValidator]
        private TableLog Validator()
        {
            // Needs DefenseWorlds to be loaded already. An unknown group is only warned about, and
            // its goals stay in GroupIdByData.
            if (!DefenseWorlds.ItemMap.ContainsKey(GroupId))
                Log.Warning($"DefenseWorlds 테이블에 GroupId {GroupId}가 존재하지 않습니다.");
            return new TableLog();
        }
    }
}
