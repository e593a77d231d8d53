namespace Quarnel.Playtest;

/// <summary>Tells what is written to the cloud, and can be where the game dies: before a write, in its middle, or right after it.</summary>
public sealed class MortalCloud(ICloud folder, string path) : ICloud
{
    private static readonly Task<string?> Never = new TaskCompletionSource<string?>().Task;

    private bool _isDead;

    public event Action<string>? Written;

    public event Action? Died;

    /// <summary>Dies with that write; 0 is the first.</summary>
    public int? LastWrite { get; set; }

    public bool IsReachable => folder.IsReachable;

    public Task<string?> Read(string name) => _isDead ? Never : folder.Read(name);

    public Task<IReadOnlyList<string>> List(string name) =>
        _isDead ? new TaskCompletionSource<IReadOnlyList<string>>().Task : folder.List(name);

    public Task<string?> Change(string name, Func<string?, string?> next) => _isDead ? Never : folder.Change(name, next);

    public Task Write(string name, string? json)
    {
        if (_isDead)
            return Never;
        _isDead = LastWrite-- == 0;
        if (_isDead)
            Died?.Invoke();
        var end = _isDead ? json?.Length % 3 ?? 0 : 2;
        if (end == 1)
            File.WriteAllText(Path.Combine(path, "unfinished.json.new"), json![..(json!.Length / 2)]);
        if (end < 2)
            return Never;
        var writing = folder.Write(name, json);
        if (json != null && writing.IsCompletedSuccessfully)
            Written?.Invoke(json);
        return _isDead ? Never : writing;
    }
}
