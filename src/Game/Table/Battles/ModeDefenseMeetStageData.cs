/*
 * Holds the actors of a meeting in groups whose index gives their role, units at 0 and objects at
 * 1, so objects need a units group before them, even an empty one.
 */
using System.Text.Json.Serialization;

namespace InGame;

/// <summary>A meeting on the road.</summary>
public class ModeDefenseMeetStageData : ModeDefenseStageData2
{
    /// <summary>The units, which nobody spawns, then the objects: those who are met.</summary>
    public List<ModeDefenseActorGroupData> MeetEventActorGroupDataList { get; set; } = [];

    /// <summary>
    /// GetStageType looks for this value as the number 1 in the file's text, and ParseStage chooses
    /// this class by it.
    /// </summary>
    [JsonInclude]
    public override DefenseStageType StageType => DefenseStageType.Meet;

    public ModeDefenseActorGroupData? UnitMeetEventActorGroupData => MeetEventActorGroupDataList.ElementAtOrDefault(0);

    public ModeDefenseActorGroupData? ObjectMeetEventActorGroupData => MeetEventActorGroupDataList.ElementAtOrDefault(1);

    /// <summary>The actor that the meeting is remembered by.</summary>
    public int? FirstObjectId => ObjectMeetEventActorGroupData?.ActorData.FirstOrDefault()?.Id;

    /// <summary>
    /// Keeps meetings out of the total power of a world or rift, whatever their actors' own power.
    /// </summary>
    public override int TotalPower => 0;

    public override IEnumerable<ModeDefenseActorGroupData> ActorGroups => MeetEventActorGroupDataList;

    /// <summary>
    /// With 2 units and 3 objects, a start of 0 gives 5 and a start of 1 gives 3; past the end it
    /// gives 0.
    /// </summary>
    public int GetTotalActorCount(int startIndex) =>
        MeetEventActorGroupDataList.Skip(startIndex).Sum(static group => group.TotalActorCount);

    public override ModeDefenseMeetStageData Clone()
    {
        var clone = (ModeDefenseMeetStageData)MemberwiseClone();
        clone.MeetEventActorGroupDataList = MeetEventActorGroupDataList.ConvertAll(static group => group.Clone());
        return clone;
    }
}
