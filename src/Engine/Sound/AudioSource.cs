namespace Quarnel.Engine.Sound;

/// <summary>Plays one clip at a time, and any number of one-shots beside it. All of them obey its volume and mute.</summary>
public sealed class AudioSource : Component
{
    private AudioClip? _clip;
    private Voice? _voice;

    /// <summary>What <see cref="Play"/> plays. Another clip ends the present one.</summary>
    public AudioClip? Clip
    {
        get => _clip;
        set
        {
            if (_clip == value)
                return;
            Stop();
            _clip = value;
        }
    }

    /// <summary>0 to 1.</summary>
    public float Volume { get; set; } = 1f;

    public bool IsMuted { get; set; }

    public bool IsLoop { get; set; }

    /// <summary>Music is read while it plays, and steps back a little behind loud effects.</summary>
    public bool IsMusic { get; init; }

    public bool IsPlaying => _voice is { IsOver: false, IsPaused: false };

    private static SoundStage Stage => FrameLoop.Current.Sounds;

    /// <summary>From the start.</summary>
    public void Play()
    {
        Stop();
        if (IsOn && _clip != null)
            Stage.Add(_voice = new Voice(this, _clip));
    }

    /// <summary>Keeps its place for <see cref="Resume"/>.</summary>
    public void Pause() => SetPaused(true);

    public void Resume() => SetPaused(false);

    /// <summary>One-shots sound on.</summary>
    public void Stop()
    {
        _voice?.Stop();
        _voice = null;
    }

    /// <summary>Plays a clip once, over whatever sounds already.</summary>
    public void PlayOneShot(AudioClip clip, float volume = 1f, float pitch = 1f)
    {
        if (IsOn)
            Stage.Add(new Voice(this, clip) { IsOneShot = true, Scale = volume, Pitch = pitch });
    }

    protected override void OnDisable()
    {
        _voice = null;
        Stage.StopAll(this);
    }

    private void SetPaused(bool isPaused)
    {
        if (_voice != null)
            _voice.IsPaused = isPaused;
    }
}
