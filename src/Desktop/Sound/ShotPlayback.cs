using Quarnel.Engine.Sound;
using Raylib_cs;

namespace Quarnel.Desktop.Sound;

/// <summary>Plays a recording that lies in memory; any number share one.</summary>
internal sealed class ShotPlayback : Playback
{
    private readonly Raylib_cs.Sound _sound;

    public ShotPlayback(Voice voice, Raylib_cs.Sound recording) : base(voice)
    {
        _sound = Raylib.LoadSoundAlias(recording);
        Raylib.SetSoundPitch(_sound, voice.Pitch);
        ApplyVolume(voice.Volume);
        Raylib.PlaySound(_sound);
    }

    public override void Dispose() => Raylib.UnloadSoundAlias(_sound);

    protected override bool Advance() => Raylib.IsSoundPlaying(_sound);

    protected override void SetPaused(bool isPaused)
    {
        if (isPaused)
            Raylib.PauseSound(_sound);
        else
            Raylib.ResumeSound(_sound);
    }

    protected override void ApplyVolume(float volume) => Raylib.SetSoundVolume(_sound, volume);
}
