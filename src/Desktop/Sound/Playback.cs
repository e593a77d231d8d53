using Quarnel.Engine.Sound;

namespace Quarnel.Desktop.Sound;

/// <summary>A voice on the sound device.</summary>
internal abstract class Playback(Voice voice) : IDisposable
{
    // A sound that is cut off goes down over a few frames; cut at once it would crack.
    private const int FramesToSilence = 4;

    // The device lags a little behind the voice's clock, and may finish. One that was unplugged would never end.
    private const int MostFramesBehind = 60;

    private int _framesLeft = FramesToSilence;
    private int _framesBehind;
    private float _volume = -1f;
    private bool _isPaused;

    public AudioClip Clip => Voice.Clip;

    protected Voice Voice { get; } = voice;

    /// <summary>Does as the voice says; false when it is over.</summary>
    public bool Follow(float musicShare)
    {
        if (Voice.IsPaused != _isPaused)
            SetPaused(_isPaused = Voice.IsPaused);
        if (!Voice.WasStopped)
        {
            SetVolume(Voice.Volume * (Voice.Source.IsMusic ? musicShare : 1f));
            var isHeard = Advance();
            return !Voice.IsOver || (isHeard && ++_framesBehind < MostFramesBehind);
        }
        _framesLeft--;
        SetVolume(_volume * _framesLeft / (_framesLeft + 1f));
        return _framesLeft > 0 && !_isPaused && Advance();
    }

    public abstract void Dispose();

    /// <summary>Whether it still sounds.</summary>
    protected abstract bool Advance();

    protected abstract void SetPaused(bool isPaused);

    protected abstract void ApplyVolume(float volume);

    private void SetVolume(float volume)
    {
        if (volume == _volume)
            return;
        _volume = volume;
        ApplyVolume(volume);
    }
}
