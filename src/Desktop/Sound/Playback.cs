using Quarnel.Engine;
using Quarnel.Engine.Sound;

namespace Quarnel.Desktop.Sound;

/// <summary>A voice on the sound device.</summary>
internal abstract class Playback(Voice voice) : IDisposable
{
    // A sound that is cut off goes down; cut at once it would crack. Music takes its leave.
    private const float SecondsToSilence = 0.06f;
    private const float SecondsToEndMusic = 0.6f;
    private const float LargestStep = 0.34f;

    // The device lags a little behind the voice's clock, and may finish. One that was unplugged would never end.
    private const float MostSecondsBehind = 2.5f;

    private float _secondsBehind;
    private float _volume = -1f;
    private float _volumeWhenStopped = -1f;
    private bool _isPaused;

    public AudioClip Take => Voice.Take;

    protected Voice Voice { get; } = voice;

    /// <summary>Does as the voice says; false when it is over.</summary>
    public bool Follow(float musicShare)
    {
        if (Voice.IsPaused != _isPaused)
            SetPaused(_isPaused = Voice.IsPaused);
        if (!Voice.WasStopped)
        {
            SetVolume(Voice.Loudness * (Voice.Source.IsMusic ? musicShare : 1f));
            var isHeard = Advance();
            return !Voice.IsOver || (isHeard && (_secondsBehind += Time.PictureDelta) < MostSecondsBehind);
        }
        if (_volumeWhenStopped < 0f)
            _volumeWhenStopped = _volume;
        var seconds = Voice.Source.IsMusic ? SecondsToEndMusic : SecondsToSilence;
        // A long frame must not end it at one blow.
        SetVolume(Math.Max(0f, _volume - (_volumeWhenStopped * Math.Min(Time.PictureDelta / seconds, LargestStep))));
        return _volume > 0f && !_isPaused && Advance();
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
