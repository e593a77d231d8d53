namespace Quarnel.Playtest;

/// <summary>Tells what is written to the cloud, and can be where the game dies: before a write, in its middle, or right after it.</summary>
public sealed class MortalCloud(string path) : JsonFolder(path, isShared: true)
{
    private static readonly Task<string?> Never = new TaskCompletionSource<string?>().Task;

    private bool _isDead;

    public event Action<string>? Written;

    public event Action? Died;

    /// <summary>Dies with that write; 0 is the first.</summary>
    public int? LastWrite { get; set; }

    public override Task<string?> Read(string name) => _isDead ? Never : base.Read(name);

    public override Task<IReadOnlyList<string>> List(string name) =>
        _isDead ? new TaskCompletionSource<IReadOnlyList<string>>().Task : base.List(name);

    public override Task<string?> Change(string name, Func<string?, string?> next) => _isDead ? Never : base.Change(name, next);

    public override Task Write(string name, string? json)
    {
        if (_isDead)
            return Never;
        _isDead = LastWrite-- == 0;
        if (_isDead)
            Died?.Invoke();
        var end = _isDead ? json?.Length % 3 ?? 0 : 2;
        if (end == 1)
            File.WriteAllText(Path.Combine(Root, "unfinished.json.new"), json![..(json!.Length / 2)]);
        if (end < 2)
            return Never;
        var writing = base.Write(name, json);
        if (json != null && writing.IsCompletedSuccessfully)
            Written?.Invoke(json);
        return _isDead ? Never : writing;
    }
}
