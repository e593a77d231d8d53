namespace Quarnel.Engine;

/// <summary>A tree of JSON values that outlives this machine.</summary>
public interface ICloud
{
    /// <summary>Whether it answers just now. Being offline is a normal state.</summary>
    bool IsReachable { get; }

    /// <summary>The value at a path, with all below it; null where there is none.</summary>
    Task<string?> Read(string path);

    /// <summary>The names of the values right below a path. Each can be read, unless it is incomplete.</summary>
    Task<IReadOnlyList<string>> List(string path);

    /// <summary>Replaces the value with all below it; null removes it.</summary>
    Task Write(string path, string? json);

    /// <summary>
    /// Changes a value that many players change: <paramref name="next"/> gets the present one and answers with the next,
    /// or with null to leave it. It may be asked again when somebody else was quicker. Gives what was written, or null.
    /// </summary>
    Task<string?> Change(string path, Func<string?, string?> next);
}

/// <summary>A place in the cloud's tree.</summary>
public readonly record struct CloudNode(ICloud Cloud, string Path)
{
    public CloudNode Child(string path) => this with { Path = $"{Path}/{path}" };

    public Task<string?> Read() => Cloud.Read(Path);

    /// <inheritdoc cref="ICloud.List"/>
    public Task<IReadOnlyList<string>> List() => Cloud.List(Path);

    public Task Write(string? json) => Cloud.Write(Path, json);

    /// <inheritdoc cref="ICloud.Change"/>
    public Task<string?> Change(Func<string?, string?> next) => Cloud.Change(Path, next);
}
