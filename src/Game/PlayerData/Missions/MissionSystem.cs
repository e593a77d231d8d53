using UserData;

namespace InGame.System;

/// <summary>Whatever can be counted is reported here once, and goes on to all who hold missions.</summary>
public class MissionSystem : BaseSystem
{
    public StrategicTargetUserDataController? StrategicTarget => _gameSystem?.UserData.StrategicTarget;

    public TroopsUserDataController? Troops => _gameSystem?.UserData.Troops;

    public RcrUserDataController? Rcr => _gameSystem?.UserData.Rcr;

    /// <param name="value">What it happened to or with: an item, a troop, a region, a grade; -1 for nothing in particular.</param>
    public void SetMission(MissionType type, int value, int count)
    {
        StrategicTarget?.SetMission(type, value, count);
        Troops?.SetMission(type, value, count);
        Rcr?.SetMission(type, value, count);
    }

    /// <summary>What a squad has done together counts for each of its troops.</summary>
    public void SetSquadMission(MissionType type, int[] troopIds)
    {
        foreach (var troopId in troopIds)
            SetMission(type, troopId, 1);
    }
}
