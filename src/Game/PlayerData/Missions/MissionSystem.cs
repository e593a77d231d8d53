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

    /// <summary>What a squad has done together: each troop's own missions hear of it by name, all others count it once.</summary>
    public void SetSquadMission(MissionType type, int[] troopIds)
    {
        const int Anybody = -1;
        foreach (var troopId in troopIds)
            Troops?.SetMission(type, troopId, 1);
        StrategicTarget?.SetMission(type, Anybody, 1);
        Rcr?.SetMission(type, Anybody, 1);
    }
}
