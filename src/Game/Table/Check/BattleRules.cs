using System.Text.Json;


namespace Quarnel;

/// <summary>The battle files: what they name exists, and what their readers count on holds.</summary>
public static class BattleRules
{
    private const int LeastRiftStages = 3; // none of the last two comes again

    public static IEnumerable<Finding> Check()
    {
        foreach (var world in Table.DefenseWorlds.Items)
        {
            var hotSpotEnemies = new HashSet<int>();
            foreach (var region in world.InGameInfo)
            {
                foreach (var finding in CheckFile("World/" + region.WorldDataKey, 1, region.RegionIndex > 0 ? hotSpotEnemies : []))
                    yield return finding;
            }
            foreach (var finding in CheckGoals(world.Id, hotSpotEnemies))
                yield return finding;
        }
        foreach (var rift in Table.RiftInfiltration.Items)
        {
            foreach (var finding in CheckFile("RiftInfiltration/" + rift.RiftInfiltrationId, LeastRiftStages, []))
                yield return finding;
        }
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

    private static IEnumerable<Finding> CheckFile(string name, int leastStages, HashSet<int> enemies)
    {
        if (TextAssets.Find("ModeDefense/" + name) is not { } text)
        {
            yield return new Finding(PathOf(name), 0, "", "the file is missing");
            yield break;
        }

        var groups = JsonDocument.Parse(text).RootElement.GetProperty("StageGroupDataList").EnumerateArray().ToList();
        if (groups.Count < leastStages)
            yield return new Finding(PathOf(name), 0, "", $"has {groups.Count} stages, needs {leastStages}");
        foreach (var group in groups)
        {
            var stages = new[] { group.GetProperty("StageDataNameList").GetString() }
                .Concat(group.TryGetProperty("MeetStageDataNameList", out var more) ? more.EnumerateArray().Select(stage => stage.GetString()) : []);
            foreach (var stage in stages)
            {
                foreach (var fault in FindFaults("Stage/" + stage, group, enemies))
                    yield return new Finding(PathOf("Stage/" + stage), 0, "", fault);
            }
        }
    }

    private static IEnumerable<string> FindFaults(string name, JsonElement group, HashSet<int> enemies)
    {
        var text = TextAssets.Find("ModeDefense/" + name) ?? "";
        var isWave = text.Contains("\"StageType\":0");
        if (!isWave && !text.Contains("\"StageType\":1"))
        {
            yield return "is missing, or doesn't say its StageType without a blank";
            yield break;
        }

        var stage = JsonDocument.Parse(text).RootElement;
        if (!isWave)
        {
            foreach (var fault in stage.GetProperty("MeetEventActorGroupDataList").EnumerateArray().SelectMany(actors => FindFaults(actors, [])))
                yield return fault;
            yield break;
        }

        var waves = stage.GetProperty("WaveActorGroupDataList").EnumerateArray().ToList();
        if (!stage.GetProperty("FieldActorGroupDataList").EnumerateArray().Any())
            yield return "FieldActorGroupDataList needs the group of the field's units, even when it is empty";
        if (group.GetProperty("KillPointList").GetArrayLength() != waves.Count + 1)
            yield return $"its KillPointList needs {waves.Count + 1} weights: for the field and for each wave";
        foreach (var fault in stage.GetProperty("FieldActorGroupDataList").EnumerateArray().Concat(waves).SelectMany(actors => FindFaults(actors, enemies)))
            yield return fault;
    }

    private static IEnumerable<string> FindFaults(JsonElement actors, HashSet<int> enemies)
    {
        var met = new HashSet<int>();
        foreach (var entry in actors.GetProperty("ActorData").EnumerateArray())
        {
            var (id, count) = (entry.GetProperty("Id").GetInt32(), entry.GetProperty("Count").GetInt32());
            var spawn = (ActorSpawnType)entry.GetProperty("SpawnType").GetInt32();
            var points = entry.TryGetProperty("FieldSpawnPoints", out var places) ? places.GetArrayLength() : 0;
            if (!Table.Actors.ItemMap.TryGetValue(id, out var actor))
                yield return $"there is no actor {id}";
            else if (!actor.IsObjectType)
                enemies.Add(id);
            if (count < 1)
                yield return $"actor {id} needs a Count";
            if (spawn != ActorSpawnType.Normal && points < count)
                yield return $"actor {id} has {points} places for {count}";
            if (spawn != ActorSpawnType.Field && !met.Add(id))
                yield return $"actor {id} stands twice in a wave";
        }
    }

    private static string PathOf(string name) => $"ModeDefense/{name}.json";
}
