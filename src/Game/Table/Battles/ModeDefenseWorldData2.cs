namespace InGame;

/// <summary>A region: its stages in the order of play.</summary>
public class ModeDefenseWorldData2 : ModeStageListData
{
    public string? WorldName { get; set; }

    /// <summary>How many the player takes along.</summary>
    public int TroopsCount { get; set; } = 1;

    /// <summary>What a piece of metal is worth at least.</summary>
    public int MetalMin { get; set; }

    /// <summary>What a piece of metal is worth less than.</summary>
    public int MetalMax { get; set; }

    public int Expeditionlevel { get; set; } = 1;

    protected override string FormatName => nameof(ModeDefenseWorldData2);

    protected override string? OwnName => WorldName;

    public void SetWorldName(string? name) => WorldName = Tidy(name);

    public ModeDefenseWorldData2 Clone() => CloneStages<ModeDefenseWorldData2>();
}
