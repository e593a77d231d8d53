/*
 * Holds one record per rift, found by table id, and saves after changing it. Initialize creates
 * the missing records and has to run first, because drawing and resetting throw for a rift without
 * one, whereas the getters answer 0. A draw only counts itself as a try; the caller reports a
 * jackpot through ResetJackpotBonusPer and a grown bonus through AddJackpotBonusPer.
 */
namespace UserData;

/// <summary>Keeps the best run of each rift and draws for its slot machine.</summary>
public sealed class RiftInfiltrationUserDataController : BaseUserDataController<RiftInfiltrationUserData>
{
    private const int FirstWorldWithRift = 3;
    private const float NearMissPercent = 30f;

    /// <summary>The most tickets that the player can hold.</summary>
    public int RiftInfiltrationMaxCount => Table.Items.GetItem(Currency.RiftInfiltration)!.MaxCount;

    public override async Task Initialize(
        GameSystem gameSystem, IUserDataHandler localUserDataHandler, IUserDataHandler? netUserDataHandler)
    {
        await base.Initialize(gameSystem, localUserDataHandler, netUserDataHandler);
        // Made a list before the loop adds the records: a lazy query would find none missing
        // afterwards, and the new thresholds would go unsaved.
        var unknown = Table.RiftInfiltration.Items.Where(rift => _data.GetRiftInfiltrationData(rift.Id) == null).ToList();
        foreach (var rift in unknown)
            GetOrAdd(rift.Id).FirstJackpotCount = Utility.GetRandomRange(0, Table.Config.GetIntData("FirstRiftInfiltrationJackpotCount"));
        if (unknown.Count > 0)
            Save();
    }

    public int GetMaxClearWave(int tableId) => _data.GetRiftInfiltrationData(tableId)?.MaxClearWave ?? 0;

    public float GetJackpotBonusPer(int tableId) => _data.GetRiftInfiltrationData(tableId)?.JackpotBonusPer ?? 0f;

    /// <summary>Keeps it if it is the best so far.</summary>
    public void SetClearWave(int tableId, int clearWave)
    {
        Log.Info($"SetClearWave: {tableId}, {clearWave}");
        if (_data.GetRiftInfiltrationData(tableId) is { } rift)
        {
            // An equal wave is no improvement, so it neither saves nor sends an event.
            if (rift.MaxClearWave >= clearWave)
                return;
            EventLog.SendEvent($"rift_infiltration_max_wave_{clearWave}");
        }
        GetOrAdd(tableId).MaxClearWave = clearWave;
        Save();
    }

    public void AddJackpotBonusPer(int tableId, float jackpotBonusPer)
    {
        if (jackpotBonusPer <= 0f)
            return;
        GetOrAdd(tableId).JackpotBonusPer += jackpotBonusPer;
        Save();
    }

    /// <summary>After a jackpot.</summary>
    public void ResetJackpotBonusPer(int tableId, bool isSave)
    {
        var rift = Get(tableId);
        rift.JackpotBonusPer = 0f;
        rift.JackpotCount++;
        // Without isSave the reset stays in memory until a later Save, for which
        // CheckSaveJackpotBonusPer can be called.
        if (isSave)
            Save();
    }

    public void CheckSaveJackpotBonusPer() => Save();

    /// <summary>One excavation; null when it wins nothing.</summary>
    /// <param name="resultItemIdArray">What the three reels show.</param>
    public ItemData? GetRouletteItemAndResultItem(int tableId, float jackpotBonusPer, out int[] resultItemIdArray)
    {
        var rift = Get(tableId);
        var machine = rift.RiftInfiltrationTableData;
        // Tries are counted after the draw, so with FirstJackpotCount 3 the first three draws are
        // ordinary and the fourth is the certain one. JackpotCount rises only in
        // ResetJackpotBonusPer; until that is called, further draws stay on the jackpot branch.
        var prize = rift.JackpotCount == 0 && rift.JackpotTryCount >= rift.FirstJackpotCount
            ? machine.GetRouletteJackpotItemAndResultItem(jackpotBonusPer, out resultItemIdArray)
            : machine.GetRouletteItemAndResultItem(jackpotBonusPer, out resultItemIdArray);

        // A pair on the first two reels keeps the player hoping until the third stands.
        var reels = resultItemIdArray;
        // Reels 7,4,7 swap the last two and 4,7,7 the outer two, both giving 7,7,4; three
        // different symbols merely change places. The swap alters the caller's array but not the
        // prize, and a draw that wins nothing is left as it fell.
        if (prize is { IsJackpot: false } && reels[0] != reels[1] && Utility.IsPassProbability(NearMissPercent))
            Utility.Swap(reels, reels[0] == reels[2] ? 1 : 0, 2);

        rift.JackpotTryCount++;
        Save();
        return prize;
    }

    /// <summary>
    /// Can be called repeatedly, since Reveal does nothing once the content is unlocked.
    /// </summary>
    public Task CheckUnlcok() =>
        UserData.DefenseWorld.WorldTableId >= FirstWorldWithRift ? GameSystem.Reward.Reveal(Unlock.Rift_Infiltration) : Task.CompletedTask;

    private RiftInfiltrationData Get(int tableId) =>
        _data.GetRiftInfiltrationData(tableId) ?? throw new KeyNotFoundException($"There is no rift {tableId}");

    private RiftInfiltrationData GetOrAdd(int tableId)
    {
        if (_data.GetRiftInfiltrationData(tableId) is not { } rift)
            _data.RiftInfiltrationDataList.Add(rift = new RiftInfiltrationData { TableId = tableId });
        return rift;
    }
}
