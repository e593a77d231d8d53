using System.Text.Json;

namespace Quarnel.Game.Tests;

/// <summary>How a battle went.</summary>
/// <param name="Done">the part that was cleared, up to 1</param>
/// <param name="Kills">by actor</param>
/// <param name="Finds">the same for what stood on the field and could be broken</param>
public sealed record Battle(
    float Done, float Seconds, IReadOnlyDictionary<int, int> Kills, IReadOnlyDictionary<int, int> Finds, int StagesWon);

/// <summary>
/// Fights nothing: it throws dice by what <c>./playtest balance</c> has measured in real battles (see Economy.md). Of a squad
/// it knows the level only, and takes its gear to be what is due at that level.
/// </summary>
public static class Battlefield
{
    private const float WonWhenDue = 0.8f;
    private const float StrongholdsWonWhenDue = 0.55f;
    private const float LogOddsOfALevel = 0.7f;
    private const float DoneInADefeat = 0.65f;
    private const float SecondsOfAVictory = 430f;

    private const float RiftStagesWhenItOpens = 4f;
    private const float RiftStagesOfALevel = 0.6f;

    private static readonly Dictionary<string, JsonElement> Files = [];

    private static readonly Dictionary<string, int> DueLevels = ReadDueLevels();

    public static float GetChance(InGameInfo region, float level)
    {
        if (region.WorldDataKey == "world1/region1")
            return 1f;
        var whenDue = region.RegionIndex == 0 ? StrongholdsWonWhenDue : WonWhenDue;
        var odds = whenDue / (1 - whenDue) * MathF.Exp(LogOddsOfALevel * (level - DueLevels[region.WorldDataKey]));
        return odds / (1 + odds);
    }

    public static Battle Play(InGameInfo region, float level)
    {
        var done = Dice.Range(0f, 1f) < GetChance(region, level) ? 1f : DoneInADefeat;
        var stages = Read("World/" + region.WorldDataKey).GetProperty("StageGroupDataList").EnumerateArray()
            .Where(group => group.GetProperty("StageType").GetInt32() == 0).ToList();
        var won = (int)(stages.Count * done);
        var files = stages.Take(won).Select(stage => Read("Stage/" + stage.GetProperty("StageDataNameList").GetString())).ToList();
        return new Battle(
            done, SecondsOfAVictory * done,
            Count(files.SelectMany(file => file.GetProperty("WaveActorGroupDataList").EnumerateArray().Append(GetField(file, 0)))),
            Count(files.Select(file => GetField(file, 1))), won);

        static JsonElement GetField(JsonElement file, int index) => file.GetProperty("FieldActorGroupDataList")[index];

        static Dictionary<int, int> Count(IEnumerable<JsonElement> groups) => groups
            .SelectMany(group => group.GetProperty("ActorData").EnumerateArray())
            .GroupBy(entry => entry.GetProperty("Id").GetInt32(), entry => entry.GetProperty("Count").GetInt32())
            .ToDictionary(same => same.Key, same => same.Sum());
    }

    /// <summary>The stages of the rift that are won.</summary>
    public static float HoldOut(float level) =>
        Math.Max(RiftStagesWhenItOpens + (RiftStagesOfALevel * (level - DueLevels["world3/region1"])), 0f);

    public static JsonElement Read(string name)
    {
        if (!Files.TryGetValue(name, out var file))
            Files.Add(name, file = JsonDocument.Parse(TextAssets.Read("ModeDefense/" + name)).RootElement);
        return file;
    }

    private static Dictionary<string, int> ReadDueLevels()
    {
        var rows = TextAssets.Read("Balance/Due").Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Select(line => line.Split(',')).ToList();
        return rows.Skip(1).ToDictionary(row => row[0], row => int.Parse(row[Array.IndexOf(rows[0], "Level")]));
    }
}
