/*
 * Counts the actors of a world or rift by id, or looks up how strong one of each is. The public
 * methods narrow their input to a run of actor groups, which GetEntriesById filters and groups by
 * id before the last step makes a dictionary. Asking by key loads the world and its stages anew,
 * so with several questions it is cheaper to load it once and pass it.
 */
namespace InGame;

// Who lives in a world. Everywhere, no actor types means all of them.
public static partial class ModeDataHelper
{
    /// <summary>How many there are, by id.</summary>
    public static Dictionary<int, int> GetDefenseWorldMonsterId(string key, params ActorType[] actorTypes) =>
        GetDefenseWorldMonsterId(GetDefenseWorldData(key), actorTypes);

    /// <inheritdoc cref="GetDefenseWorldMonsterId(string, ActorType[])"/>
    public static Dictionary<int, int> GetDefenseWorldMonsterId(ModeDefenseWorldData2 world, params ActorType[] actorTypes) =>
        GetMonsterIdList(GetActorGroups(world), actorTypes);

    /// <summary>How strong one of them is, by id.</summary>
    public static Dictionary<int, int> GetDefenseWorldMonsterIdAndPower(string key, params ActorType[] actorTypes) =>
        GetDefenseWorldMonsterIdAndPower(GetDefenseWorldData(key), actorTypes);

    /// <inheritdoc cref="GetDefenseWorldMonsterIdAndPower(string, ActorType[])"/>
    public static Dictionary<int, int> GetDefenseWorldMonsterIdAndPower(ModeDefenseWorldData2 world, params ActorType[] actorTypes) =>
        GetMonsterIdAndPowerList(GetActorGroups(world), actorTypes);

    public static Dictionary<int, int> GetMonsterIdAndCount(ModeRiftInfiltrationData rift) => GetMonsterIdList(GetActorGroups(rift));

    /// <summary>
    /// Adds up an id's entries wherever they stand: 3 in one wave and 2 in another give 5. Null
    /// groups give an empty dictionary.
    /// </summary>
    public static Dictionary<int, int> GetMonsterIdList(IEnumerable<ModeDefenseActorGroupData>? groups, params ActorType[] actorTypes) =>
        GetEntriesById(groups, actorTypes).ToDictionary(static kind => kind.Key, static kind => kind.Sum(static entry => entry.Count));

    /// <summary>
    /// The first entry speaks for its id, because Power is looked up by id alone.
    /// </summary>
    public static Dictionary<int, int> GetMonsterIdAndPowerList(
        IEnumerable<ModeDefenseActorGroupData>? groups, params ActorType[] actorTypes) =>
        GetEntriesById(groups, actorTypes).ToDictionary(static kind => kind.Key, static kind => kind.First().Power);

    /// <summary>
    /// Takes each group's own stage, not the meetings in MeetStageDataList; a stage that didn't
    /// load adds nothing.
    /// </summary>
    private static IEnumerable<ModeDefenseActorGroupData> GetActorGroups(ModeStageListData root) =>
        root.StageGroupDataList.SelectMany(static group => group.StageDataList?.ActorGroups ?? []);

    /// <summary>
    /// Filters before grouping, so an id listed under two types keeps just the entries of the types
    /// asked for.
    /// </summary>
    private static IEnumerable<IGrouping<int, ModeDefenseActorData>> GetEntriesById(
        IEnumerable<ModeDefenseActorGroupData>? groups, ActorType[] actorTypes) => (groups ?? [])
        .SelectMany(static group => group.ActorData)
        .Where(entry => actorTypes.Length == 0 || actorTypes.Contains(entry.Type))
        .GroupBy(static entry => entry.Id);
}
