namespace Quarnel.Playtest;

/// <summary>A row of assets/Balance/Due.csv: what a player has when a region's turn has come. Its README explains the columns.</summary>
public sealed class Due(Dictionary<string, string> cells)
{
    /// <summary>In the order in which they join.</summary>
    private static readonly string[] Recruits = ["RifleMan", "HeavyShielder", "DronePilot", "FangTracker", "SwordUser", "AssaultJumper"];

    public static List<Due> All { get; } = Read();

    public InGameInfo Region => Content.Regions.First(region => region.WorldDataKey == cells["Region"]);

    public IEnumerable<string> Troops => Recruits.Take(Whole("Troops"));

    /// <summary>The name under which a campaign keeps its player as he first sets out for the region.</summary>
    public string Moment => cells["Region"].Replace('/', '-');

    public int Whole(string column) => int.Parse(cells[column]);

    /// <summary>Of a mean: 1.3 is 1 for most, and 2 for three in ten.</summary>
    public int Draw(string column, Chance chance) => (int)(float.Parse(cells[column]) + 0.5f + chance.Around(0.5f));

    private static List<Due> Read()
    {
        var lines = TextAssets.Read("Balance/Due").Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        return [.. lines.Skip(1).Select(line => new Due(lines[0].Split(',').Zip(line.Split(',')).ToDictionary()))];
    }
}
