namespace Quarnel.Engine.Sound;

/// <summary>One sounding clip.</summary>
public sealed class Voice
{
    internal Voice(AudioSource source, AudioClip clip) => (Source, Clip) = (source, clip);

    public AudioSource Source { get; }

    public AudioClip Clip { get; }

    public bool IsOneShot { get; internal init; }

    /// <summary>1 is as recorded.</summary>
    public float Pitch { get; internal set; } = 1f;

    public bool IsLoop => !IsOneShot && Source.IsLoop;

    public bool IsPaused { get; internal set; }

    /// <summary>Its end was reached, or somebody stopped it.</summary>
    public bool IsOver => WasStopped || (!IsLoop && Seconds >= Clip.Length);

    public bool WasStopped { get; private set; }

    /// <summary>What source and one-shot ask for, before music steps back.</summary>
    public float Volume => Source.IsMuted ? 0f : Math.Clamp(Source.Volume * Scale, 0f, 1f);

    /// <summary>Whoever makes it heard keeps here what belongs to it.</summary>
    public object? Playback { get; set; }

    internal float Scale { get; init; } = 1f;

    /// <summary>How long it has sounded.</summary>
    internal float Seconds { get; private set; }

    internal void Stop() => WasStopped = true;

    internal void Advance(float seconds)
    {
        if (!IsPaused)
            Seconds += seconds * Pitch;
    }
}
