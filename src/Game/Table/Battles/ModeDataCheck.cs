/*
 * Checks world and rift files together with the stage files they name, and collects the faults in
 * one list. The Find methods return that list; the Load methods throw its first entry, or load the
 * data when it is empty. FindFaults reads the root file and goes through its groups, CheckGroup
 * follows the stage names, and CheckStage and CheckActors look into each stage. A fault does not
 * stop the search, except within a file that cannot be read.
 */
namespace InGame;

/// <summary>Looks for all that would make a battle fail halfway: names that nothing has, and what the rules count on.</summary>
public static class ModeDataCheck
{
    /// <summary>None of the last two comes again.</summary>
    private const int LeastRiftStages = 3;

    /// <summary>Whoever takes an entry cost asks this first.</summary>
    /// <exception cref="ModeDataException">The first fault, with file and place.</exception>
    public static ModeDefenseWorldData2 LoadSoundWorld(string key) =>
        FindWorldFaults(key) is [var fault, ..] ? throw new ModeDataException(fault) : ModeDataHelper.GetDefenseWorldData(key);

    /// <inheritdoc cref="LoadSoundWorld"/>
    public static ModeRiftInfiltrationData LoadSoundRift(string key) =>
        FindRiftFaults(key) is [var fault, ..] ? throw new ModeDataException(fault) : ModeDataHelper.GetRiftInfiltrationData(key);

    /// <summary>
    /// Returns the faults instead of throwing, so a caller can show them together; an empty list
    /// means none was found.
    /// </summary>
    public static List<Finding> FindWorldFaults(string key) =>
        FindFaults<ModeDefenseWorldData2>(ModeDataHelper.GetModeDefenseWorldDataPath(key), leastStages: 1);

    public static List<Finding> FindRiftFaults(string key) =>
        FindFaults<ModeRiftInfiltrationData>(ModeDataHelper.GetModeRiftInfiltrationDataPath(key), LeastRiftStages);

    private static List<Finding> FindFaults<T>(string path, int leastStages) where T : ModeStageListData
    {
        // The list made here is shared by the stage files checked later, so their faults come back
        // with those of the root.
        var file = new CheckedFile(path, []);
        // Without a root there is nothing further to look at; Read has already noted why.
        if (file.Read(text => ModeDataHelper.Parse<T>(text, path)) is not { } root)
            return file.Faults;
        // A rift with 2 stages gets "has 2 stages, needs 3", and the check still goes on to its
        // groups.
        if (root.TotalStageCount < leastStages)
            file.Complain(nameof(root.StageGroupDataList), $"has {root.TotalStageCount} stages, needs {leastStages}");
        CheckMap(file, nameof(root.DefaultMapName), root.DefaultMapName);
        CheckHour(file, nameof(root.DefaultHour), root.DefaultHour);
        foreach (var (index, group) in root.StageGroupDataList.Index())
            CheckGroup(file, $"{nameof(root.StageGroupDataList)}[{index}]", group, isRift: root is ModeRiftInfiltrationData);
        return file.Faults;
    }

    private static void CheckMap(CheckedFile file, string place, string? map)
    {
        // A map is optional: null or empty passes, and only a name that Templates lacks is a
        // fault.
        if (!string.IsNullOrEmpty(map) && !Templates.Exists(map))
            file.Complain(place, $"there is no map '{map}'");
    }

    private static void CheckHour(CheckedFile file, string place, string? hour)
    {
        if (!string.IsNullOrEmpty(hour) && !WorldLight.Hours.Contains(hour))
            file.Complain(place, $"there is no hour '{hour}', but {string.Join(", ", WorldLight.Hours)}");
    }

    /// <param name="isRift">Its later waves may have no weight of their own, and then pay besides.</param>
    private static void CheckGroup(CheckedFile file, string place, ModeDefenseStageGroupData2? group, bool isRift)
    {
        // The list can hold a null entry; going on would fail at its first property.
        if (group == null)
        {
            file.Complain(place, "is empty");
            return;
        }
        CheckMap(file, $"{place}.{nameof(group.StageMapName)}", group.StageMapName);
        CheckHour(file, $"{place}.{nameof(group.StageHour)}", group.StageHour);
        // The pattern matches an empty list but not null, so a missing LevelList passes.
        if (group.LevelList is [])
            file.Complain($"{place}.{nameof(group.LevelList)}", "is empty");
        // With 3 waves a world needs exactly 4 weights, while a rift may have fewer but not more.
        // CheckStage stands first so that the stage file is checked even when the group has no
        // weights.
        if (CheckStage(file, group.StageDataNameList) is ModeDefenseWaveStageData { WaveCount: var waves }
            && group.KillPointList is { } weights && (weights.Count > waves + 1 || (weights.Count <= waves && !isRift)))
        {
            file.Complain($"{place}.{nameof(group.KillPointList)}", $"needs {waves + 1} weights: for the field and for each wave");
        }
        // CheckStage runs inside the filter and reports the stage's own faults as well. A stage
        // that cannot be read gives null and draws no second complaint here.
        foreach (var name in group.MeetStageDataNameList.Where(name => CheckStage(file, name) is ModeDefenseWaveStageData))
            file.Complain($"{place}.{nameof(group.MeetStageDataNameList)}", $"'{name}' is no meeting");
    }

    private static ModeDefenseStageData2? CheckStage(CheckedFile root, string? name)
    {
        // The copy changes only the path: faults name the stage file, yet land in the same list as
        // the root's.
        var file = root with { Path = ModeDataHelper.GetModeDefenseStageDataPath(name) };
        var stage = file.Read(text => ModeDataHelper.ParseStage(text, file.Path));
        switch (stage)
        {
            case ModeDefenseWaveStageData fight:
                if (fight.FieldActorGroupDataList.Count == 0)
                    file.Complain(nameof(fight.FieldActorGroupDataList), "needs the group of the field's units, even when it is empty");
                CheckActors(file, nameof(fight.FieldActorGroupDataList), fight.FieldActorGroupDataList);
                CheckActors(file, nameof(fight.WaveActorGroupDataList), fight.WaveActorGroupDataList);
                break;
            case ModeDefenseMeetStageData meeting:
                // A missing first object and an id that Table.MeetEvent lacks are the same fault.
                if (meeting.FirstObjectId is not { } id || !Table.MeetEvent.ItemMap.ContainsKey(id))
                    file.Complain($"{nameof(meeting.MeetEventActorGroupDataList)}[1]", "must begin with somebody who can be met");
                CheckActors(file, nameof(meeting.MeetEventActorGroupDataList), meeting.MeetEventActorGroupDataList);
                break;
        }
        return stage;
    }

    private static void CheckActors(CheckedFile file, string list, List<ModeDefenseActorGroupData> groups)
    {
        foreach (var (groupIndex, group) in groups.Index())
        {
            // Team is an offset from EnemyTeam, so the sum is compared. For a null group the sum
            // is null and the test is false.
            if (InGameModeBase.EnemyTeam + group?.Team == InGameModeBase.NeutralityTeam)
                file.Complain($"{list}[{groupIndex}].{nameof(group.Team)}", "counts from the enemies' team: this makes them neutral");
            // New for each group, so the same actor may appear in two groups.
            var seen = new HashSet<int>();
            // A missing group or ActorData is replaced by one null entry and so reported once as
            // empty; an ActorData list that is present but has no entries passes.
            foreach (var (index, entry) in (group?.ActorData ?? [null!]).Index())
            {
                foreach (var fault in entry == null ? ["is empty"] : FindFaults(entry, seen))
                    file.Complain($"{list}[{groupIndex}].{nameof(group.ActorData)}[{index}]", fault);
            }
        }
    }

    /// <summary>
    /// Yields each fault of one entry, so a single entry can give several. The caller passes the
    /// same set for a whole group, which is how repeats are noticed.
    /// </summary>
    private static IEnumerable<string> FindFaults(ModeDefenseActorData entry, HashSet<int> seen)
    {
        var points = entry.FieldSpawnPoints?.Count ?? 0;
        if (!Table.Actors.ItemMap.ContainsKey(entry.Id))
            yield return $"there is no actor {entry.Id}";
        if (entry.Count < 1)
            yield return $"actor {entry.Id} needs a Count";
        // Normal spawns need no places. An Air entry with Count 3 and 2 points is a fault, while
        // spare points are allowed; a missing list counts as 0.
        if (entry.SpawnType != ActorSpawnType.Normal && points < entry.Count)
            yield return $"actor {entry.Id} has {points} places for {entry.Count}";
        // Add returns false for an id already in the set. Field entries are neither tested nor
        // added, so they may repeat.
        if (entry.SpawnType != ActorSpawnType.Field && !seen.Add(entry.Id))
            yield return $"actor {entry.Id} stands twice in a wave";
    }

    private sealed record CheckedFile(string Path, List<Finding> Faults)
    {
        public void Complain(string place, string message) => Faults.Add(new Finding(ModeDataHelper.GetAssetPath(Path), 0, place, message));

        /// <summary>
        /// Gives the parsed content, or null after adding one fault: for a missing file, for a
        /// parser that returns null, or for a ModeDataException. Other exceptions pass through to
        /// the caller.
        /// </summary>
        public T? Read<T>(Func<string, T?> parse) where T : class
        {
            try
            {
                if (ModeDataHelper.FindText(Path) is not { } text)
                    Complain("", "the file is missing");
                else if (parse(text) is { } content)
                    return content;
                else
                    Complain("StageType", "must be 0 or 1, with no blank after the colon");
            }
            catch (ModeDataException failure)
            {
                // Added as it is, because the parser's finding already carries its own place.
                Faults.Add(failure.Fault);
            }
            return null;
        }
    }
}
