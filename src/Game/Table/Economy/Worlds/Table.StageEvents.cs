namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>When somebody on the field begins to talk.</summary>
    public enum InteractionType { None, StageStart, StageClear, ObjectDie }

    /// <summary>People whom the squad meets. The key is their actor.</summary>
    public sealed class MeetEvent(TableRecord record) : TableClass<MeetEvent, int>
    {
        public override int __key__ => Id;

        public int Id { get; } = record.Int();
        public int DialogueId { get; } = record.Int();
        public InteractionType InteractionType { get; } = record.Enum<InteractionType>();
    }

    /// <summary>What they say, and what they offer.</summary>
    public sealed class Dialogue(TableRecord record) : TableClass<Dialogue, int>
    {
        private static ILookup<int, Dialogue> _data = Array.Empty<Dialogue>().ToLookup(line => line.GroupId);

        public override int __key__ => Id;

        public int Id { get; } = record.Int();
        public int GroupId { get; } = record.Int();
        public bool IsFirstDialog { get; } = record.Bool();
        public string DialogId { get; } = record.String();
        public IReadOnlyList<string> SelectTextId { get; } = record.Strings();
        public IReadOnlyList<int> NextId { get; } = record.Ints();
        public int StageEventInfoGroupId { get; } = record.Int();

        /// <summary>The lines of a group, with those for a first meeting only if it is one; null without such a group.</summary>
        public static List<Dialogue>? GetDialogue(int groupId, bool isFirst) =>
            _data.Contains(groupId) ? [.. _data[groupId].Where(line => isFirst || !line.IsFirstDialog)] : null;

        [TableInitializer]
        private static TableLog Initialize()
        {
            _data = Items.ToLookup(line => line.GroupId);
            return new TableLog();
        }
    }

    /// <summary>Offers in the middle of a battle: one for each slot of a group.</summary>
    public sealed class StageEventInfo(TableRecord record) : TableClass<StageEventInfo, int>
    {
        private static ILookup<int, StageEventInfo> _groupIdByData = Array.Empty<StageEventInfo>().ToLookup(offer => offer.GroupId);

        public override int __key__ => Id;

        public int Id { get; } = record.Int();
        public int GroupId { get; } = record.Int();
        public int SelectType { get; } = record.Int();
        public float Ratio { get; } = record.Float();
        public int SupplyRewardsId { get; } = record.Int();

        private SupplyRewards Reward => SupplyRewards.ItemMap[SupplyRewardsId];

        /// <summary>Draws an offer for each slot, leaving out what makes no sense now.</summary>
        /// <param name="noDeadUnits">False leaves out revivals.</param>
        /// <param name="isOfUse">whatever else the battle knows of an offer; without it all are</param>
        public static List<StageEventInfo> GetByStageEventInfos(int groupId, bool noDeadUnits,
            IReadOnlyList<InGame.SquadModuleInfo> currentSquadModules, Func<SupplyRewards, bool>? isOfUse = null)
        {
            if (!_groupIdByData.Contains(groupId))
                throw new KeyNotFoundException($"StageEventInfo has no group {groupId}");

            var upgradable = currentSquadModules.Count(module => !module.IsMaxLevel);
            var chosen = new List<StageEventInfo>();
            foreach (var slot in _groupIdByData[groupId].GroupBy(offer => offer.SelectType))
            {
                var offers = slot.Where(offer => offer.Reward.RewardType switch
                {
                    EventRewardType.Revive or EventRewardType.ReviveAll => noDeadUnits,
                    EventRewardType.SquadmoduleUpgrade or EventRewardType.SquadmoduleUpgrade_Choice => upgradable >= offer.Reward.Count,
                    _ => true,
                } && isOfUse?.Invoke(offer.Reward) != false).ToList();

                if (offers.Count > 0)
                    chosen.Add(offers[Utility.GetRandomIndexByRatio([.. offers.Select(offer => offer.Ratio)])]);
                else
                    Log.Warning($"StageEventInfo group {groupId} has nothing to offer in slot {slot.Key} now");
            }
            return chosen;
        }

        /// <inheritdoc cref="GetByStageEventInfos"/>
        public static List<SupplyRewards> GetBySupplyRewards(int groupId, bool noDeadUnits,
            IReadOnlyList<InGame.SquadModuleInfo> currentSquadModules, Func<SupplyRewards, bool>? isOfUse = null) =>
            [.. GetByStageEventInfos(groupId, noDeadUnits, currentSquadModules, isOfUse).Select(offer => offer.Reward)];

        [TableInitializer]
        private static TableLog Initialize()
        {
            _groupIdByData = Items.ToLookup(offer => offer.GroupId);
            return new TableLog();
        }
    }

    /// <summary>Things that are taken by standing beside them. The key is their actor.</summary>
    public sealed class Capture(TableRecord record) : TableClass<Capture, int>
    {
        public override int __key__ => Id;

        public int Id { get; } = record.Int();
        public float CaptureTime { get; } = record.Float();
        public float CaptureAreaRadius { get; } = record.Float();
        public float IncreaseSpeed { get; } = record.Float();
        public float DecreaseSpeed { get; } = record.Float();
    }
}
