namespace UserData;

/// <summary>What is kept of the rifts.</summary>
public sealed class RiftInfiltrationUserData : BaseUserData
{
    public List<RiftInfiltrationData> RiftInfiltrationDataList { get; set; } = [];

    public RiftInfiltrationData? GetRiftInfiltrationData(int tableId) => RiftInfiltrationDataList.Find(rift => rift.TableId == tableId);
}

/// <summary>The best run in one rift, and the state of its jackpot.</summary>
public sealed record RiftInfiltrationData
{
    public int TableId { get; set; }

    public int MaxClearWave { get; set; }

    /// <summary>Stored, but always 0.</summary>
    public int EnterWave { get; set; }

    /// <summary>Grows from run to run until a jackpot uses it up.</summary>
    public float JackpotBonusPer { get; set; }

    public int JackpotCount { get; set; }

    /// <summary>After so many draws the first jackpot comes for sure.</summary>
    public int FirstJackpotCount { get; set; }

    public int JackpotTryCount { get; set; }

    public Table.RiftInfiltration RiftInfiltrationTableData => Table.RiftInfiltration.ItemMap[TableId];
}
