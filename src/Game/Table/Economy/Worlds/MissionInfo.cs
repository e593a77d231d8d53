namespace Data;

/// <summary>A goal as the tables give it.</summary>
/// <param name="Value">Narrows what counts; -1 for anything.</param>
public sealed record MissionInfo(MissionType Type = MissionType.ItemGet, int Value = 0, int Count = 0);
