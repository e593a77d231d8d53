namespace Quarnel.Game.Tests;

/// <summary>Takes a few frames to confirm a write, as a real one would.</summary>
internal sealed class FickleCloud(string path) : JsonFolder(path)
{
    public bool FailsToWrite { get; set; }

    /// <summary>So many succeed before they fail.</summary>
    public int WritesLeft { get; set; } = int.MaxValue;

    public bool FailsToRemove { get; set; }

    public bool IsOffline { get; set; }

    public override bool IsReachable => !IsOffline;

    public override async Task Write(string path, string? json)
    {
        var fails = FailsToWrite || WritesLeft-- <= 0 || (FailsToRemove && json == null);
        var written = fails ? Task.FromException(new IOException("The drive is gone")) : base.Write(path, json);
        await Wait.Frames(2);
        await written;
    }
}
