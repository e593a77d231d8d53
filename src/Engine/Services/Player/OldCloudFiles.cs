using System.Text.Json.Nodes;

namespace Quarnel.Engine;

/// <summary>
/// The account as the first versions of the game kept it in the folder: a file for each record. If one of them is missing, the others are
/// no account. They arrive one by one and bear no common mark, so nobody can tell that one is still of an earlier day. Therefore whatever
/// arrives later is news again, and the player can choose the account anew.
/// </summary>
/// <param name="place">where the players' files lie</param>
internal sealed class OldCloudFiles(JsonFolder folder, string place, OldAccountNames names)
{
    /// <summary>They count as one save. Behind this its id has the sum of the times at which they were uploaded, which grows with each.</summary>
    private const string Mark = nameof(OldCloudFiles);

    public static bool IsId(string save) => save.StartsWith(Mark, StringComparison.Ordinal);

    /// <summary>Null unless there is a whole account of another machine, and later files than that past knows.</summary>
    public async Task<CloudSave?> FindNews(CloudPast past)
    {
        JsonObject? latest = null;
        foreach (var user in await folder.List(place)) // more than one where two machines came to the folder at the same time
        {
            if (await TryRead($"{place}/{user}") is { } found && TimeOf(found) > TimeOf(latest))
                latest = found;
        }
        if (latest == null)
            return null;
        var uploaded = (long)names.Records.Sum(record => TimeOf(latest[record], names.UploadedAt));
        if (past.Saves.Exists(save => Covers(save, uploaded)))
            return null;
        var account = CloudSave.Make(new CloudPast { Revision = -1, Saves = [$"{Mark}{uploaded}"] }, latest, TimeOf(latest));
        if (!IsWrittenHere(latest))
            return account;
        past.Add(account);
        past.Save();
        return null;
    }

    /// <summary>Without a sum, as it was noted at first, it covers all.</summary>
    private static bool Covers(string save, long uploaded) =>
        IsId(save) && (!long.TryParse(save.AsSpan(Mark.Length), out var known) || known >= uploaded);

    private static double TimeOf(JsonNode? record, string time) =>
        record?[time] is JsonValue value && value.TryGetValue<double>(out var seconds) ? seconds : -1;

    private double TimeOf(JsonObject? account) => TimeOf(account?[names.Profile], names.SavedAt);

    /// <summary>By this machine, and not later than what it holds now: a player can put an old profile back.</summary>
    private bool IsWrittenHere(JsonObject account) =>
        PlayerServices.Preferences.GetString(names.Profile) is { Length: > 0 } json && JsonNode.Parse(json) is { } ours
        && JsonNode.DeepEquals(ours[names.Device], account[names.Profile]![names.Device]) && TimeOf(account) <= TimeOf(ours, names.SavedAt);

    private async Task<JsonObject?> TryRead(string user)
    {
        try
        {
            return await folder.Read(user) is { } json && JsonNode.Parse(json) is JsonObject found
                && Array.TrueForAll(names.Records, record => found[record] is JsonObject) ? found : null;
        }
        catch (IOException incomplete)
        {
            Log.Warning(incomplete.Message);
            return null;
        }
    }
}
