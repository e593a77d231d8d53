namespace Quarnel.Engine.Sound;

/// <summary>A recorded sound or piece of music, known by its address ("sounds/click").</summary>
public sealed class AudioClip
{
    private static readonly Dictionary<string, AudioClip> Known = new(StringComparer.OrdinalIgnoreCase);

    private readonly List<AudioClip> _takes;

    private float? _length;
    private int _lastTake;

    private AudioClip(string name, string file) => (Name, File, _takes) = (name, file, [this]);

    public string Name { get; }

    public string File { get; }

    /// <summary>In seconds.</summary>
    public float Length => _length ??= OggLength.Read(File);

    /// <summary>Itself, and further recordings of the same: "sounds/shot.2", "sounds/shot.3".</summary>
    public IReadOnlyList<AudioClip> Takes => _takes;

    /// <summary>The clip, or null. The same address always gives the same clip.</summary>
    public static AudioClip? Find(string address)
    {
        if (Known.TryGetValue(address, out var clip))
            return clip;
        if (Assets.FindFile(address, ".ogg") is not { } file)
            return null;
        clip = new AudioClip(Path.GetFileNameWithoutExtension(file), file);
        while (Assets.FindFile($"{address}.{clip.Takes.Count + 1}", ".ogg") is { } further)
            clip._takes.Add(new AudioClip(clip.Name, further));
        return Known[address] = clip;
    }

    /// <summary>What is heard often is recorded more than once, and sounds in turn.</summary>
    internal AudioClip NextTake() => Takes[_lastTake = (_lastTake + 1) % Takes.Count];

    public override string ToString() => Name;
}
