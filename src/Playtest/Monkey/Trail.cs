namespace Quarnel.Playtest;

/// <summary>What the monkey has done and met with one profile, over all starts of the game.</summary>
public sealed class Trail
{
    public int Inputs { get; private set; }

    public int Starts { get; set; }

    /// <summary>How many inputs each has got.</summary>
    public Dictionary<string, int> Screens { get; } = [];

    public List<string> Faults { get; } = [];

    public HashSet<string> Warnings { get; } = [];

    /// <summary>Of all inputs and where they were made: two romps with the same one went the same way.</summary>
    public uint Fingerprint { get; private set; }

    public void Note(string screen, string input)
    {
        Inputs++;
        Screens[screen] = Screens.GetValueOrDefault(screen) + 1;
        Fingerprint = (screen + input).Aggregate(Fingerprint, static (sum, letter) => BitOperations.Crc32C(sum, letter));
        Log.Info($"MONKEY {Inputs} on {screen}: {input}");
    }
}
