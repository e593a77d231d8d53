using System.Text.Json.Nodes;

namespace UserData;

/// <summary>The last saves of one account, side by side in the cloud.</summary>
public sealed class CloudShelf(CloudNode place)
{
    private const int MostSaves = 20;
    private const int MostReplaced = 5;

    /// <summary>Before the name of one that the player has decided against. Once it is taken away, the game offers that save again.</summary>
    private const string ReplacedMark = "replaced-";

    /// <summary>The latest that this machine doesn't know yet, or else the latest of all.</summary>
    public CloudSave? Latest { get; private set; }

    /// <summary>Whether <see cref="Latest"/> holds progress that this machine's hasn't grown from.</summary>
    public bool HasNews { get; private set; }

    public async Task Look()
    {
        var (past, saves) = (CloudPast.Read(), await ListSaves());
        var news = await FindWhole(saves.Where(name => !past.Knows(name))) ?? await OldCloudFiles.ReadNews(past);
        HasNews = news != null;
        Latest = news ?? await FindWhole(saves);
    }

    /// <summary>Whether what this machine has last written or taken is still there.</summary>
    public async Task<bool> HoldsLast() =>
        CloudPast.Read().Last is { Length: > 0 } last && (await ListSaves()).Exists(name => name.Contains(last));

    /// <summary>Adds this machine's progress. News are given up for it.</summary>
    public async Task Add(JsonObject records)
    {
        var (before, past) = (CloudPast.Read(), CloudPast.Read());
        if (HasNews)
        {
            await PutAside(Latest!);
            past.Add(Latest!);
        }
        var save = CloudSave.Make(past, records, Utility.GetTime());
        past.GoOnFrom(save);
        past.Save();
        try
        {
            await Wait.NextFrame(); // the disk first: were the game to die in between, its own save would pass for news
            await place.Child(save.Name).Write(save.ToJson());
        }
        catch
        {
            before.Save();
            throw;
        }
        (Latest, HasNews) = (save, false);
        await Clear(name => IsSave(name) && past.Knows(name), MostSaves);
    }

    /// <summary>Keeps progress that the player has decided against, for he may have been mistaken.</summary>
    public async Task PutAside(CloudSave save)
    {
        // Above all that lies there: a new machine begins to count at 0, and the lowest are the first to be cleared away.
        var revision = Math.Max(CloudPast.Read().Revision, Latest?.Revision ?? 0);
        var renewed = CloudSave.Make(new CloudPast { Revision = revision }, save.Records, save.SavedAt);
        await place.Child(ReplacedMark + renewed.Name).Write(renewed.ToJson());
        await Clear(static name => name.StartsWith(ReplacedMark, StringComparison.Ordinal), MostReplaced);
    }

    /// <summary>Takes away what this machine has given up for a save, or the others would ask about it again.</summary>
    public Task WithdrawFor(CloudSave save, CloudPast before)
    {
        var goesOn = new CloudPast();
        goesOn.Add(save);
        return Clear(name => IsSave(name) && before.Knows(name) && !goesOn.Knows(name), most: 0);
    }

    /// <summary>The news are this machine's own.</summary>
    public void Recognize()
    {
        var past = CloudPast.Read();
        past.GoOnFrom(Latest!);
        past.Save();
        HasNews = false;
    }

    private static bool IsSave(string name) => name is [>= '0' and <= '9', ..];

    private Task<List<string>> ListSaves() => List(IsSave);

    /// <summary>The latest first.</summary>
    private async Task<List<string>> List(Func<string, bool> isWanted) =>
        [.. (await place.List()).Where(isWanted).OrderDescending(StringComparer.Ordinal)];

    /// <summary>The first that has arrived whole.</summary>
    private async Task<CloudSave?> FindWhole(IEnumerable<string> names)
    {
        foreach (var name in names)
        {
            if (name == Latest?.Name)
                return Latest;
            try
            {
                if (await place.Child(name).Read() is { } json && CloudSave.TryRead(json) is { } save)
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
    private async Task Clear(Func<string, bool> isOurs, int most)
    {
        try
        {
            foreach (var name in (await List(isOurs)).Skip(most))
                await place.Child(name).Write(null);
        }
        catch (IOException failure)
        {
            Log.Warning($"The cloud keeps more saves than it should: {failure.Message}");
        }
    }
}
