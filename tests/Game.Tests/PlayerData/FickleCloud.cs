namespace Quarnel.Game.Tests;

/// <summary>Takes a few frames to confirm a write, as a real one would.</summary>
internal sealed class FickleCloud(ICloud folder) : ICloud
{
    public bool FailsToWrite { get; set; }

    /// <summary>So many succeed before they fail.</summary>
    public int WritesLeft { get; set; } = int.MaxValue;

    public bool FailsToRemove { get; set; }

    public bool IsReachable { get; set; } = true;

    public Task<string?> Read(string path) => folder.Read(path);

    public Task<IReadOnlyList<string>> List(string path) => folder.List(path);

    public Task<string?> Change(string path, Func<string?, string?> next) => folder.Change(path, next);

    public async Task Write(string path, string? json)
    {
        var fails = FailsToWrite || WritesLeft-- <= 0 || (FailsToRemove && json == null);
        var written = fails ? Task.FromException(new IOException("The drive is gone")) : folder.Write(path, json);
        await Wait.Frames(2);
        await written;
    }
}
