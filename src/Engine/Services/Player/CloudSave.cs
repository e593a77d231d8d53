using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Quarnel.Engine;

/// <summary>
/// The whole account as one machine has saved it. In the folder it is one file, which never changes: whatever carries it to the other
/// machines may do so late, in any order or twice, and overwrites nothing.
/// </summary>
public sealed class CloudSave
{
    private const int IdLength = 12;

    /// <summary>Names sort by revision as long as it has six digits, which no player reaches. Who is led there stays there.</summary>
    private const int HighestRevision = 999_999;

    private readonly JsonObject _content;

    private CloudSave(JsonObject content) => (_content, Id) = (content, SumOf(content));

    /// <summary>A sum over all that is in it, so that one of which only a part has arrived is recognised.</summary>
    public string Id { get; }

    /// <summary>Counts up: it is higher than that of any save from which this one has grown.</summary>
    public int Revision => (int)_content[nameof(Revision)]!;

    public double SavedAt => (double)_content[nameof(SavedAt)]!;

    /// <summary>The saves from which it has grown, and those that were given up for it.</summary>
    public IEnumerable<string> Past => _content[nameof(Past)]!.AsArray().Select(static id => (string)id!);

    /// <summary>Sorts by revision.</summary>
    public string Name => $"{Revision:D6}-{Id}";

    /// <summary>By their keys.</summary>
    public JsonObject Records => _content[nameof(Records)]!.AsObject();

    public static CloudSave Make(CloudPast past, JsonObject records, double savedAt) => new((JsonObject)JsonNode.Parse(new JsonObject
    {
        [nameof(Revision)] = Math.Min(past.Revision, HighestRevision - 1) + 1,
        ["Machine"] = PlayerServices.Identity.DeviceName, // for whoever looks into the file
        [nameof(SavedAt)] = savedAt,
        [nameof(Past)] = new JsonArray([.. past.Saves.Select(static id => (JsonNode)id)]),
        [nameof(Records)] = records.DeepClone(),
    }.ToJsonString())!);

    /// <summary>Null unless all of it is there. Its sum doesn't prove that: anybody can work it out.</summary>
    public static CloudSave? TryRead(string json)
    {
        if (JsonNode.Parse(json) is not JsonObject content || !content.Remove(nameof(Id), out var id))
            return null;
        return SumOf(content) == id?.ToString() && IsWhole(content) ? new CloudSave(content) : null;
    }

    public string ToJson()
    {
        var sealedContent = (JsonObject)_content.DeepClone();
        sealedContent.Add(nameof(Id), Id);
        return sealedContent.ToJsonString();
    }

    private static bool IsWhole(JsonObject content) =>
        content[nameof(Revision)] is JsonValue number && number.TryGetValue<int>(out var revision) && revision is > 0 and <= HighestRevision
        && content[nameof(SavedAt)] is JsonValue time && time.TryGetValue<double>(out _)
        && content[nameof(Past)] is JsonArray past && past.All(static it => it is JsonValue id && id.TryGetValue<string>(out _))
        && content[nameof(Records)] is JsonObject;

    private static string SumOf(JsonObject content) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(content.ToJsonString())))[..IdLength];
}
