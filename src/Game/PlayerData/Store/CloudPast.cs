namespace UserData;

/// <summary>
/// The saves in the cloud from which this machine's progress has grown, or that were given up for it: all others are news. It is kept
/// among the records, so that both reach the disk together, but stays on this machine.
/// </summary>
public sealed class CloudPast
{
    public const string Key = nameof(CloudPast);

    /// <summary>More than the cloud keeps, and than a machine on its own would write in weeks.</summary>
    private const int Length = 200;

    /// <summary>Of the highest of them.</summary>
    public int Revision { get; set; }

    /// <summary>Last written or taken by this machine.</summary>
    public string Last { get; set; } = "";

    /// <summary>The latest first.</summary>
    public List<string> Saves { get; set; } = [];

    public static CloudPast Read() => SerializeHelper.FromJson<CloudPast>(PlayerServices.Preferences.GetString(Key, "{}"))!;

    public void Save() => PlayerServices.Preferences.SetString(Key, ToJson());

    public string ToJson() => SerializeHelper.ToJson(this);

    /// <summary>By its id, or by a name in which that stands: copies of a file get names like "000012-0a1b2c3d4e5f (2)".</summary>
    public bool Knows(string save) => Saves.Exists(save.Contains);

    /// <summary>With all that it has grown from. Of both pasts the latest stay, for the cloud may hold those of either.</summary>
    public void Add(CloudSave save)
    {
        var known = Saves.Index().Concat(save.Past.Index()).OrderBy(static it => it.Index).Select(static it => it.Item)
            .Prepend(save.Id).Distinct().ToList();
        var oldFiles = known.Skip(Length).Where(OldCloudFiles.IsId); // they lie there for ever
        Saves = [.. known.Take(Length), .. oldFiles];
        Revision = Math.Max(Revision, save.Revision);
    }

    public void GoOnFrom(CloudSave save)
    {
        Add(save);
        Last = save.Id;
    }
}
