namespace Quarnel;

/// <summary>The battle files of all regions and rifts are sound, and hold the enemies that the worlds' goals ask for.</summary>
public static class BattleRules
{
    public static IEnumerable<Finding> Check() => Table.DefenseWorlds.Items.SelectMany(CheckWorld)
        .Concat(Table.RiftInfiltration.Items.SelectMany(static rift => ModeDataCheck.FindRiftFaults(rift.RiftInfiltrationId)))
        .Distinct();

    private static IEnumerable<Finding> CheckWorld(Table.DefenseWorlds world)
    {
        var faults = world.InGameInfo.SelectMany(static region => ModeDataCheck.FindWorldFaults(region.WorldDataKey)).ToList();
        if (faults.Count > 0)
            return faults;
        var hotSpots = world.InGameInfo.Where(static region => region.RegionIndex > 0);
        var enemies = hotSpots.SelectMany(static it => ModeDataHelper.GetDefenseWorldMonsterId(it.WorldDataKey, ActorType.Unit).Keys);
        return CheckGoals(world.Id, [.. enemies]);
    }

    /// <summary>The main region opens when the goals are reached: its own enemies can't count for them.</summary>
    private static IEnumerable<Finding> CheckGoals(int worldId, HashSet<int> enemies)
    {
        var mostDangerous = enemies.Max(enemy => (int)(Table.Actors.ItemMap[enemy].DangerLevel ?? DangerLevel.Normal));
        foreach (var target in Table.StrategicTargets.GetStrategicTargetsByGroupId(worldId) ?? [])
        {
            foreach (var mission in target.MissionInfoList)
            {
                if (mission.Type == MissionType.GradeMonsterKill && mission.Value > mostDangerous
                    || mission.Type == MissionType.MonsterKill && mission.Value > 0 && !enemies.Contains(mission.Value))
                {
                    yield return new Finding(TableFile.PathOf(nameof(Table.StrategicTargets)), 0, $"{target.Id}",
                        $"no hot spot of world {worldId} has an enemy {mission.Value} to kill");
                }
            }
        }
    }
}
