namespace Quarnel.Engine.Sound;

/// <summary>A recorded sound or piece of music, known by its address ("sounds/click").</summary>
public sealed class AudioClip
{
    private static readonly Dictionary<string, AudioClip> Known = new(StringComparer.OrdinalIgnoreCase);

    private float? _length;

    private AudioClip(string file) => (Name, File) = (Path.GetFileNameWithoutExtension(file), file);

    public string Name { get; }

    public string File { get; }

    /// <summary>In seconds.</summary>
    public float Length => _length ??= OggLength.Read(File);

    /// <summary>The clip, or null. The same address always gives the same clip.</summary>
    public static AudioClip? Find(string address)
    {
        if (Known.TryGetValue(address, out var clip))
            return clip;
        return Assets.FindFile(address, ".ogg") is { } file ? Known[address] = new AudioClip(file) : null;
    }

    public override string ToString() => Name;
}
