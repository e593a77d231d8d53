using System.Text.Json;

namespace Quarnel.Engine;

/// <summary>The saves from which this machine's progress has grown, or that were given up for it: all others are news.</summary>
public sealed class CloudPast
{
    /// <summary>More than the folder keeps, and than a machine on its own would write in weeks.</summary>
    private const int Length = 200;

    /// <summary>Of the highest of them.</summary>
    public int Revision { get; set; }

    /// <summary>The latest first.</summary>
    public List<string> Saves { get; set; } = [];

    public static CloudPast Read()
    {
        try
        {
            return JsonSerializer.Deserialize<CloudPast>(PlayerServices.Preferences.GetString(ICloud.NoteKey, "{}"))!;
        }
        catch (JsonException damaged)
        {
            Log.Warning($"Which states of the account this machine knows can't be read, so all are news: {damaged.Message}");
            return new CloudPast();
        }
    }

    public void Save() => PlayerServices.Preferences.SetString(ICloud.NoteKey, ToJson());

    public string ToJson() => JsonSerializer.Serialize(this);

    /// <summary>By its id, or by a name in which that stands: copies of a file get names like "000012-0a1b2c3d4e5f (2)".</summary>
    public bool Knows(string save) => Saves.Exists(save.Contains);

    /// <summary>With all that it has grown from. Of both pasts the latest stay, for the folder may hold those of either.</summary>
    public void Add(CloudSave save)
    {
        var known = Saves.Index().Concat(save.Past.Index()).OrderBy(static it => it.Index).Select(static it => it.Item)
            .Prepend(save.Id).Distinct().ToList();
        var oldFiles = known.Skip(Length).Where(OldCloudFiles.IsId); // they lie there for ever
        Saves = [.. known.Take(Length), .. oldFiles];
        Revision = Math.Max(Revision, save.Revision);
    }
}
