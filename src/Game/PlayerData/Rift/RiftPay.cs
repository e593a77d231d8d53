namespace UserData;

/// <summary>What a run in the rift is worth when it ends.</summary>
/// <param name="Exp">For all its troops together.</param>
public readonly record struct RiftPay(int Metal, int Crystal, int Exp)
{
    /// <summary>Reels that show nothing but run items would be spun for ever.</summary>
    private const int MaxTriesPerSpin = 100;

    public ItemData[] Items =>
        [new(Table.Items.GetItem(Currency.Metal)!.Id, Metal), new(Table.Items.GetItem(Currency.Crystal)!.Id, Crystal)];

    public static RiftPay For(Table.RiftInfiltration rift, int stage, int waves, float addRewardRatio)
    {
        var earlyStages = Math.Clamp(stage, 0, rift.ReferenceStage);
        var lateStages = Math.Max(stage - rift.ReferenceStage, 0);
        return new RiftPay(
            Raise(Sum(rift.BaseMetal_1, rift.BaseMetal_2)), Raise(Sum(rift.BaseCrystal_1, rift.BaseCrystal_2)),
            Sum(rift.BaseExp_1, rift.BaseExp_2));

        // Each column holds the pay for a stage, then that for a wave. Who gets to the late stages has all waves paid at their rate.
        int Sum(IReadOnlyList<int> early, IReadOnlyList<int> late) =>
            (early[0] * earlyStages) + (late[0] * lateStages) + ((lateStages > 0 ? late : early)[1] * waves);

        int Raise(int amount) => addRewardRatio > 0f ? amount + (int)(amount * addRewardRatio) : amount;
    }

    public static int CountSpins(Table.RiftInfiltration rift, int riftStones) => Math.Max(riftStones, 0) / rift.RiftStoneMax;

    /// <summary>What was won so far and by so many more spins, without what is of use only in a run.</summary>
    public static List<ItemData> Excavate(Table.RiftInfiltration rift, IReadOnlyDictionary<int, int> won, int spins)
    {
        var counts = new Dictionary<int, int>(won);
        for (var i = 0; i < spins; i++)
        {
            if (Spin(rift) is { } prize)
                counts[prize.Id] = counts.GetValueOrDefault(prize.Id) + prize.Count;
        }
        return [.. counts.Select(count => new ItemData(count.Key, count.Value)).Where(item => !IsRunItem(item))];
    }

    private static ItemData? Spin(Table.RiftInfiltration rift)
    {
        for (var i = 0; i < MaxTriesPerSpin; i++)
        {
            var prize = rift.GetRouletteFinishItemAndResultItem();
            if (prize == null || !IsRunItem(prize))
                return prize;
        }
        return null;
    }

    private static bool IsRunItem(ItemData item) => item.ItemTable.Type == ItemType.InGameItem;
}
