using System.Text.Json.Nodes;

namespace Quarnel.Engine;

/// <summary>
/// The cloud in a folder that some program carries to the player's other machines: late, in any order, half or twice. An account that is
/// replaced there would end as a mixture, so each of its states is a file of its own, a <see cref="CloudSave"/>. All else lies as it is.
/// </summary>
public sealed class FolderCloud(JsonFolder folder) : ICloud
{
    private const int MostSaves = 20;
    private const int MostReplaced = 5;

    /// <summary>Before the name of one that the player has decided against. Once it is taken away, the game offers that save again.</summary>
    private const string ReplacedMark = "replaced-";

    /// <summary>The latest that this machine didn't know yet when it was last asked about news, or else the latest of all.</summary>
    private CloudSave? _latest;

    private bool _isNews;

    public bool IsReachable => folder.IsReachable;

    public async Task<string?> Read(string path) => FindInAccount(path) is { } names
        ? names.Aggregate((JsonNode?)(await GetLatest(PlaceFor(path)))?.Records, static (at, name) => at?[name])?.ToJsonString()
        : await folder.Read(path);

    public Task Write(string path, string? json) =>
        FindInAccount(path) is { } names ? WriteAccount(PlaceFor(path), names, json) : folder.Write(path, json);

    public Task<string?> Change(string path, Func<string?, string?> next) => folder.Change(path, next);

    public async Task<string?> FindNews(string path, OldAccountNames names)
    {
        var place = PlaceFor(path);
        var (past, saves) = (CloudPast.Read(), await List(place, IsSave));
        var news = await FindWhole(place, saves.Where(name => !past.Knows(name)))
            ?? await new OldCloudFiles(folder, path[..path.LastIndexOf('/')], names).FindNews(past);
        _isNews = news != null;
        _latest = news ?? await FindWhole(place, saves);
        return news?.Id;
    }

    public async Task GoOver(string path, string? ours, Func<string, Task> goOver)
    {
        var (place, save, before, after) = (PlaceFor(path), _latest!, CloudPast.Read(), CloudPast.Read());
        if (ours != null)
            await PutAside(place, JsonNode.Parse(ours)!.AsObject(), Clock.UtcSeconds);
        after.Add(save);
        await goOver(after.ToJson());

        // What this machine has given up the others would ask about again.
        var goesOn = new CloudPast();
        goesOn.Add(save);
        await Clear(place, name => IsSave(name) && before.Knows(name) && !goesOn.Knows(name), most: 0);
    }

    private static string[]? FindInAccount(string path) => path.Split('/') is [_, "Users", _, .. var names] ? names : null;

    /// <summary>A folder is one player's. Were it named after an id that lies there too, a machine that this hasn't reached would miss it.</summary>
    private static string PlaceFor(string account) => $"{account[..account.IndexOf('/')]}/Accounts/Player";

    private static bool IsSave(string name) => name is [>= '0' and <= '9', ..];

    private async Task<CloudSave?> GetLatest(string place) => _latest ??= await FindWhole(place, await List(place, IsSave));

    private async Task WriteAccount(string place, string[] names, string? json)
    {
        if (_isNews && names is not [])
            throw new IOException("The account holds news, which would pass for known if a part of this machine's progress joined them");

        var records = names is [] ? JsonNode.Parse(json ?? "{}")! : (await GetLatest(place))?.Records.DeepClone() ?? new JsonObject();
        if (names is [.. var above, var last])
            above.Aggregate(records, static (at, name) => at[name]!)[last] = json == null ? null : JsonNode.Parse(json);

        var (before, past) = (CloudPast.Read(), CloudPast.Read());
        if (_isNews)
        {
            await PutAside(place, _latest!.Records, _latest.SavedAt);
            past.Add(_latest);
        }
        var save = CloudSave.Make(past, records.AsObject(), Clock.UtcSeconds);
        past.Add(save);
        past.Save();
        try
        {
            await Wait.NextFrame(); // the disk first: were the game to die in between, its own save would pass for news
            await folder.Write($"{place}/{save.Name}", save.ToJson());
        }
        catch
        {
            before.Save();
            throw;
        }
        (_latest, _isNews) = (save, false);
        await Clear(place, name => IsSave(name) && past.Knows(name), MostSaves);
    }

    /// <summary>Keeps progress that the player has decided against, for he may have been mistaken.</summary>
    private async Task PutAside(string place, JsonObject records, double savedAt)
    {
        // Above all that lies there: a new machine begins to count at 0, and the lowest are the first to be cleared away.
        var revision = Math.Max(CloudPast.Read().Revision, _latest?.Revision ?? 0);
        var renewed = CloudSave.Make(new CloudPast { Revision = revision }, records, savedAt);
        await folder.Write($"{place}/{ReplacedMark}{renewed.Name}", renewed.ToJson());
        await Clear(place, static name => name.StartsWith(ReplacedMark, StringComparison.Ordinal), MostReplaced);
    }

    /// <summary>The latest first.</summary>
    private async Task<List<string>> List(string place, Func<string, bool> isWanted) =>
        [.. (await folder.List(place)).Where(isWanted).OrderDescending(StringComparer.Ordinal)];

    /// <summary>The first that has arrived whole.</summary>
    private async Task<CloudSave?> FindWhole(string place, IEnumerable<string> names)
    {
        foreach (var name in names)
        {
            if (name == _latest?.Name)
                return _latest;
            try
            {
                if (await folder.Read($"{place}/{name}") is { } json && CloudSave.TryRead(json) is { } save)
                    return save;
            }
            catch (IOException incomplete)
            {
                Log.Warning(incomplete.Message);
            }
        }
        return null;
    }

    /// <summary>Keeps the latest. Should it fail nothing is lost, and it is tried again with the next save.</summary>
    private async Task Clear(string place, Func<string, bool> isOurs, int most)
    {
        try
        {
            foreach (var name in (await List(place, isOurs)).Skip(most))
                await folder.Write($"{place}/{name}", null);
        }
        catch (IOException failure)
        {
            Log.Warning($"The cloud keeps more saves than it should: {failure.Message}");
        }
    }
}
