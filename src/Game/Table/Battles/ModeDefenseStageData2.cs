using System.Text.Json.Serialization;

namespace InGame;

public enum DefenseStageType { None = -1, Wave = 0, Meet = 1 }

/// <summary>The file of one stage.</summary>
public abstract class ModeDefenseStageData2 : IModeDefenseData
{
    public string? StageName { get; set; }

    /// <summary>Kept for editing; no battle reads it.</summary>
    public ActorType ActorType { get; set; } = ActorType.Unit;

    [JsonInclude]
    public abstract DefenseStageType StageType { get; }

    public abstract int TotalPower { get; }

    /// <summary>All that it spawns, whenever.</summary>
    public abstract IEnumerable<ModeDefenseActorGroupData> ActorGroups { get; }

    protected override string FormatName => nameof(ModeDefenseStageData2);

    protected override string? OwnName => StageName;

    public void SetStageName(string? name) => StageName = Tidy(name);

    public abstract ModeDefenseStageData2 Clone();
}
