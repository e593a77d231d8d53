namespace InGame;

/// <summary>What the files of worlds and rifts share: a list of stages.</summary>
public abstract class ModeStageListData : IModeDefenseData
{
    /// <summary>For the stages that name none.</summary>
    public string? DefaultMapName { get; set; }

    /// <summary>The light on it; none leaves each map in its own.</summary>
    public string? DefaultHour { get; set; }

    /// <summary>Stage number n is the group at n - 1.</summary>
    public List<ModeDefenseStageGroupData2> StageGroupDataList { get; set; } = [];

    public int TotalKillPoint => StageGroupDataList.Sum(static group => group.KillPoint);

    public int TotalPower => StageGroupDataList.Sum(static group => group.TotalPower);

    public int TotalStageCount => StageGroupDataList.Count;

    public int TotalMeetStageCount => StageGroupDataList.Count(
        static group => group is { StageTriggerType: DefenseStageTriggerType.All, StageDataList: ModeDefenseMeetStageData });

    public int TotalBattleStageCount(DefenseStageTriggerType triggerType) =>
        StageGroupDataList.Count(group => group.IsPlayedWith(triggerType) && group.StageDataList is ModeDefenseWaveStageData);

    /// <summary>The number that the player sees: meetings and stages that aren't played don't count.</summary>
    public int GetStageViewNum(int stageNum, DefenseStageTriggerType triggerType) => stageNum - StageGroupDataList.Take(stageNum)
        .Count(group => !group.IsPlayedWith(triggerType) || group.StageDataList is ModeDefenseMeetStageData);

    /// <summary>
    /// Where a battle begins or goes on. A stage that was saved has been allowed, whatever the records say by now; since then
    /// the region may have got shorter.
    /// </summary>
    /// <param name="saved">At most 1 until the first fight is won, though that may have another number.</param>
    public int GetResumedStage(int saved, DefenseStageTriggerType triggerType)
    {
        if (saved <= 1)
            return Math.Max(StageGroupDataList.FindIndex(group => group.IsPlayedWith(triggerType)), 0) + 1;
        var stage = Math.Min(saved, TotalStageCount);
        while (stage > 1 && StageGroupDataList[stage - 1].StageTriggerType == DefenseStageTriggerType.ClearWorld
            && triggerType != DefenseStageTriggerType.ClearWorld)
        {
            stage--;
        }
        return stage;
    }

    public string? MapOf(ModeDefenseStageGroupData2 stage) => string.IsNullOrEmpty(stage.StageMapName) ? DefaultMapName : stage.StageMapName;

    public string? HourOf(ModeDefenseStageGroupData2 stage) => string.IsNullOrEmpty(stage.StageHour) ? DefaultHour : stage.StageHour;

    protected T CloneStages<T>() where T : ModeStageListData
    {
        var clone = (T)MemberwiseClone();
        clone.StageGroupDataList = StageGroupDataList.ConvertAll(static group => group.Clone());
        return clone;
    }
}
