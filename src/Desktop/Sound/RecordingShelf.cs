using System.Collections.Concurrent;
using Quarnel.Engine;
using Quarnel.Engine.Sound;
using Raylib_cs;

namespace Quarnel.Desktop.Sound;

/// <summary>
/// Short sounds, decoded ahead on another core, made ready when they are first heard and forgotten once nobody wants nor
/// hears them any more.
/// </summary>
internal sealed class RecordingShelf : IDisposable
{
    private readonly Dictionary<AudioClip, Raylib_cs.Sound> _recordings = [];
    private readonly List<AudioClip> _unwanted = [];
    private readonly ConcurrentDictionary<string, Lazy<Wave>> _waves = [];

    public RecordingShelf() => Assets.Released += NoteUnwanted;

    public void DecodeAhead()
    {
        var files = Assets.FilesIn("sounds", ".ogg").ToArray();
        new Thread(() => Array.ForEach(files, file => Decode(file))) { IsBackground = true, Name = "Sounds" }.Start();
    }

    public Raylib_cs.Sound Get(AudioClip clip)
    {
        _unwanted.Remove(clip);
        if (!_recordings.TryGetValue(clip, out var recording))
            _recordings[clip] = recording = Raylib.LoadSoundFromWave(Decode(clip.File));
        return recording;
    }

    /// <param name="playing">Those that still read from their recording.</param>
    public void DropUnwanted(List<Playback> playing)
    {
        for (var i = _unwanted.Count - 1; i >= 0; i--)
        {
            var clip = _unwanted[i];
            if (IsHeard(clip, playing))
                continue;
            _unwanted.RemoveAt(i);
            if (_recordings.Remove(clip, out var recording))
                Raylib.UnloadSound(recording);
        }
    }

    public void Dispose()
    {
        Assets.Released -= NoteUnwanted;
        foreach (var recording in _recordings.Values)
            Raylib.UnloadSound(recording);
        _recordings.Clear();
    }

    private static bool IsHeard(AudioClip clip, List<Playback> playing)
    {
        foreach (var playback in playing)
        {
            if (playback.Clip == clip)
                return true;
        }
        return false;
    }

    private Wave Decode(string file) => _waves.GetOrAdd(file, static file => new Lazy<Wave>(() => Raylib.LoadWave(file))).Value;

    private void NoteUnwanted(object asset)
    {
        if (asset is AudioClip clip && _recordings.ContainsKey(clip) && !_unwanted.Contains(clip))
            _unwanted.Add(clip);
    }
}
