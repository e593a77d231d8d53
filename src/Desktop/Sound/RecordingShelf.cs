using Quarnel.Engine.Sound;
using Raylib_cs;

namespace Quarnel.Desktop.Sound;

/// <summary>Short sounds, each read whole when it is first heard.</summary>
internal sealed class RecordingShelf : IDisposable
{
    private readonly Dictionary<AudioClip, Raylib_cs.Sound> _recordings = [];

    public Raylib_cs.Sound Get(AudioClip clip)
    {
        if (!_recordings.TryGetValue(clip, out var recording))
            _recordings[clip] = recording = Raylib.LoadSound(clip.File);
        return recording;
    }

    public void Forget(AudioClip clip)
    {
        if (_recordings.Remove(clip, out var recording))
            Raylib.UnloadSound(recording);
    }

    public void Dispose()
    {
        foreach (var recording in _recordings.Values)
            Raylib.UnloadSound(recording);
        _recordings.Clear();
    }
}
