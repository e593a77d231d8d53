/*
 * Plays a voice's take as a raylib music stream. The constructor loads and starts it muted,
 * Advance feeds it and reports whether it still plays, and Dispose unloads it.
 */
using Quarnel.Engine.Sound;
using Raylib_cs;

namespace Quarnel.Desktop.Sound;

/// <summary>Plays from the file while it reads it.</summary>
internal sealed class StreamPlayback : Playback
{
    private readonly Music _music;

    public StreamPlayback(Voice voice) : base(voice)
    {
        _music = Raylib.LoadMusicStream(voice.Take.File);
        _music.Looping = voice.IsLoop;
        ApplyVolume(0f); // the first volume comes with the first Follow
        Raylib.PlayMusicStream(_music);
    }

    public override void Dispose() => Raylib.UnloadMusicStream(_music);

    protected override bool Advance()
    {
        // Only this call refills the stream's buffers, so a wait longer than they last is heard as
        // a gap.
        Raylib.UpdateMusicStream(_music);
        return Raylib.IsMusicStreamPlaying(_music);
    }

    protected override void SetPaused(bool isPaused)
    {
        if (isPaused)
            Raylib.PauseMusicStream(_music);
        else
            Raylib.ResumeMusicStream(_music);
    }

    protected override void ApplyVolume(float volume) => Raylib.SetMusicVolume(_music, volume);
}
