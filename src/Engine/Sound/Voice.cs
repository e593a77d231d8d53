namespace Quarnel.Engine.Sound;

/// <summary>One sounding clip.</summary>
public sealed class Voice
{
    // Down at once and up slowly: what returns from silence must not startle.
    private const float SecondsToSilence = 0.08f;
    private const float SecondsToFull = 0.7f;

    // The next piece may begin while the last chord of this one is forgotten.
    private const float SecondsOfFarewell = 0.8f;

    private bool _hasBegun;
    private float _loudness;

    internal Voice(AudioSource source, AudioClip clip) => (Source, Clip, Take) = (source, clip, clip.NextTake());

    public AudioSource Source { get; }

    public AudioClip Clip { get; }

    /// <summary>The recording of the clip that is heard.</summary>
    public AudioClip Take { get; }

    public bool IsOneShot { get; internal init; }

    /// <summary>1 is as recorded.</summary>
    public float Pitch { get; internal set; } = 1f;

    public bool IsLoop => !IsOneShot && Source.IsLoop;

    public bool IsPaused { get; internal set; }

    /// <summary>Its end was reached, or somebody stopped it.</summary>
    public bool IsOver => WasStopped || (!IsLoop && Seconds >= Take.Length - (Source.IsMusic ? SecondsOfFarewell : 0f));

    public bool WasStopped { get; private set; }

    /// <summary>What source and one-shot ask for, before music steps back.</summary>
    public float Volume => Source.IsMuted ? 0f : Math.Clamp(Source.Volume * Scale, 0f, 1f);

    /// <summary>How loud it is now: it follows <see cref="Volume"/> without a leap.</summary>
    public float Loudness => _hasBegun ? _loudness : Volume;

    /// <summary>Whoever makes it heard keeps here what belongs to it.</summary>
    public object? Playback { get; set; }

    internal float Scale { get; init; } = 1f;

    /// <summary>How long it has sounded.</summary>
    internal float Seconds { get; private set; }

    /// <summary>What is over already may ring out.</summary>
    internal void Stop() => WasStopped |= !IsOver;

    /// <summary>The frame that brings a voice may last longer than all of it, so its time begins with the next.</summary>
    internal void Advance(float seconds)
    {
        if (!_hasBegun)
        {
            (_hasBegun, _loudness) = (true, Volume);
            return;
        }
        _loudness = Math.Clamp(Volume, _loudness - (seconds / SecondsToSilence), _loudness + (seconds / SecondsToFull));
        if (!IsPaused)
            Seconds += seconds * Pitch;
    }
}
