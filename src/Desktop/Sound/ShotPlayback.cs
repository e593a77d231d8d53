/*
 * Each Follow of the base class sets the volume, then Advance starts an alias once decoding is
 * complete, without blocking. The alias reads the recording's own samples, so it must be disposed
 * of before the recording is unloaded.
 */
using Quarnel.Engine.Sound;
using Raylib_cs;

namespace Quarnel.Desktop.Sound;

/// <summary>Plays a recording as soon as it lies in memory; any number share one.</summary>
internal sealed class ShotPlayback(Voice voice, Task<Raylib_cs.Sound> recording) : Playback(voice)
{
    private Raylib_cs.Sound _sound;
    /// <summary>
    /// The base passes on only changes, and the first comes before the alias exists, so Begin
    /// applies it from here.
    /// </summary>
    private float _volume;
    private bool _hasBegun;

    public override void Dispose()
    {
        if (Raylib.IsSoundValid(_sound))
            Raylib.UnloadSoundAlias(_sound);
    }

    protected override bool Advance()
    {
        if (!_hasBegun && recording.IsCompleted && !Voice.IsPaused)
            Begin();
        // Waiting counts as sounding, or a short voice could be over before its recording is
        // decoded.
        return !_hasBegun || Raylib.IsSoundPlaying(_sound);
    }

    protected override void SetPaused(bool isPaused)
    {
        if (isPaused)
            Raylib.PauseSound(_sound);
        else
            Raylib.ResumeSound(_sound);
    }

    protected override void ApplyVolume(float volume) => Raylib.SetSoundVolume(_sound, _volume = volume);

    private void Begin()
    {
        // Set first, so that a damaged recording ends the waiting too.
        _hasBegun = true;
        if (!Raylib.IsSoundValid(recording.Result))
            return; // a damaged file is silent
        _sound = Raylib.LoadSoundAlias(recording.Result);
        Raylib.SetSoundPitch(_sound, Voice.Pitch);
        Raylib.SetSoundVolume(_sound, _volume);
        Raylib.PlaySound(_sound);
    }
}
