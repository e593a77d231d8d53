namespace Quarnel.Engine;

/// <summary>A tree of JSON values that outlives this machine.</summary>
public interface ICloud
{
    /// <summary>
    /// Under this key the preferences hold what the cloud must know of this machine's progress. Whoever replaces that replaces both at once.
    /// Without it every state in the cloud is news.
    /// </summary>
    const string NoteKey = "CloudPast";

    /// <summary>Whether it answers just now. Being offline is a normal state.</summary>
    bool IsReachable { get; }

    /// <summary>The value at a path, with all below it; null where there is none.</summary>
    Task<string?> Read(string path);

    /// <summary>Replaces the value with all below it; null removes it.</summary>
    Task Write(string path, string? json);

    /// <summary>
    /// Changes a value that many players change: <paramref name="next"/> gets the present one and answers with the next,
    /// or with null to leave it. It may be asked again when somebody else was quicker. Gives what was written, or null.
    /// </summary>
    Task<string?> Change(string path, Func<string?, string?> next);

    /// <summary>
    /// The name of a state that an account has come to and that this machine's progress hasn't grown from, or null. Until this is asked
    /// again, that state is read there, and is given up for the account that is written there. A part of one can't be written meanwhile.
    /// </summary>
    Task<string?> FindNews(string path, OldAccountNames names);

    /// <summary>This machine goes over to the state of an account that is read there. What it gives up for that can be put back.</summary>
    /// <param name="ours">what it gives up, or null</param>
    /// <param name="goOver">gets what belongs under <see cref="NoteKey"/> from then on</param>
    Task GoOver(string path, string? ours, Func<string, Task> goOver);
}

/// <summary>What the first versions of the game called the parts of an account, which they wrote one by one.</summary>
/// <param name="Records">without one of them the others are no account</param>
/// <param name="Profile">the one that tells who has saved it</param>
public sealed record OldAccountNames(string[] Records, string Profile, string Device, string SavedAt, string UploadedAt);

/// <summary>A place in the cloud's tree.</summary>
public readonly record struct CloudNode(ICloud Cloud, string Path)
{
    public CloudNode Child(string path) => this with { Path = $"{Path}/{path}" };

    public Task<string?> Read() => Cloud.Read(Path);

    public Task Write(string? json) => Cloud.Write(Path, json);

    /// <inheritdoc cref="ICloud.Change"/>
    public Task<string?> Change(Func<string?, string?> next) => Cloud.Change(Path, next);

    /// <inheritdoc cref="ICloud.FindNews"/>
    public Task<string?> FindNews(OldAccountNames names) => Cloud.FindNews(Path, names);

    /// <inheritdoc cref="ICloud.GoOver"/>
    public Task GoOver(string? ours, Func<string, Task> goOver) => Cloud.GoOver(Path, ours, goOver);
}
