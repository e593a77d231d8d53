namespace Quarnel.Engine;

/// <summary>A tree of JSON values that outlives this machine.</summary>
public interface ICloud
{
    /// <summary>Whether it answers just now. Being offline is a normal state.</summary>
    bool IsReachable { get; }

    /// <summary>The value at a path, with all below it; null where there is none.</summary>
    Task<string?> Read(string path);

    /// <summary>Replaces the value with all below it; null removes it.</summary>
    Task Write(string path, string? json);
}

/// <summary>A place in the cloud's tree.</summary>
public readonly record struct CloudNode(ICloud Cloud, string Path)
{
    public CloudNode Child(string path) => this with { Path = $"{Path}/{path}" };

    public Task<string?> Read() => Cloud.Read(Path);

    public Task Write(string? json) => Cloud.Write(Path, json);
}
