using System.Text.Json.Serialization;

namespace InGame;

/// <summary>Which players a stage is for.</summary>
public enum DefenseStageTriggerType { All, FirstEnterWorld, FirstEnterStage, ClearWorld }

/// <summary>A stage as a world or a rift uses it: which file, how strong its enemies are, what they are worth.</summary>
public class ModeDefenseStageGroupData2
{
    /// <summary>For meetings: whether who is met here may be met again in the same battle.</summary>
    public bool IsOverlap { get; set; } = true;

    /// <summary>Kept for editing; the stage's own file decides.</summary>
    public DefenseStageType StageType { get; set; }

    public DefenseStageTriggerType StageTriggerType { get; set; }

    /// <summary>Of the whole stage; its kills share them.</summary>
    public int KillPoint { get; set; }

    public int Level { get; set; }

    /// <summary>Weights of the kill points: for the field's units first, then for each wave.</summary>
    public List<float>? KillPointList { get; set; }

    /// <summary>Added to the level: for the field's units first, then for each wave. Later waves take the last.</summary>
    public List<int>? LevelList { get; set; }

    /// <summary>How many can still drop: a battle counts it down.</summary>
    public int VoidfactorCount { get; set; }

    public string? StageMapName { get; set; }

    public string? StageHour { get; set; }

    /// <summary>The one file of its stage.</summary>
    public string? StageDataNameList { get; set; }

    /// <summary>Meetings that may take the place of its own.</summary>
    public List<string> MeetStageDataNameList { get; set; } = [];

    [JsonIgnore]
    public bool IsInfoHide { get; set; } = true;

    /// <summary>Its one stage, as it was loaded.</summary>
    [JsonIgnore]
    public ModeDefenseStageData2? StageDataList { get; set; }

    /// <summary>In the order of their names; none for a name that didn't load.</summary>
    [JsonIgnore]
    public List<ModeDefenseMeetStageData?> MeetStageDataList { get; set; } = [];

    public int TotalActorCount => (StageDataList as ModeDefenseWaveStageData)?.TotalActorCount ?? 0;

    public int TotalPower => StageDataList?.TotalPower ?? 0;

    public bool IsPlayedWith(DefenseStageTriggerType triggerType) =>
        StageTriggerType == DefenseStageTriggerType.All || StageTriggerType == triggerType;

    public void SetStageData(ModeDefenseStageData2? stageData)
    {
        StageDataList = stageData;
        StageDataNameList = stageData?.FolderAndFileName;
        if (stageData != null)
            return;
        MeetStageDataNameList.Clear();
        MeetStageDataList.Clear();
    }

    public void AddMeetStageData(ModeDefenseMeetStageData stageData)
    {
        MeetStageDataList.Add(stageData);
        MeetStageDataNameList.Add(stageData.FolderAndFileName);
    }

    public void RemoveMeetStageData(ModeDefenseMeetStageData stageData)
    {
        MeetStageDataList.Remove(stageData);
        MeetStageDataNameList.Remove(stageData.FolderAndFileName);
    }

    /// <summary>Shares the loaded stages.</summary>
    public ModeDefenseStageGroupData2 Clone()
    {
        var clone = (ModeDefenseStageGroupData2)MemberwiseClone();
        clone.KillPointList = KillPointList?.ToList();
        clone.LevelList = LevelList?.ToList();
        clone.MeetStageDataNameList = [.. MeetStageDataNameList];
        clone.MeetStageDataList = [.. MeetStageDataList];
        return clone;
    }
}
