using Quarnel.Engine;
using Quarnel.Engine.Sound;
using Raylib_cs;

namespace Quarnel.Desktop.Sound;

/// <summary>
/// The short sounds that were heard last. The device wants them twenty times as large as their files, so not all are kept:
/// another core decodes a missing one, which takes less than a frame.
/// </summary>
internal sealed class RecordingShelf : IDisposable
{
    /// <summary>About 8 MB: what a fight plays again and again.</summary>
    private const float MostSeconds = 22f;

    public static readonly Errands Helper = new("Sounds");

    /// <summary>The one that was asked for longest ago comes first.</summary>
    private readonly List<Recording> _recordings = [];

    private float _seconds;

    public RecordingShelf() => Assets.Released += NoteUnwanted;

    private sealed class Recording(AudioClip take)
    {
        public AudioClip Take { get; } = take;

        public Task<Raylib_cs.Sound> Decoding { get; } = Helper.Run(() => Raylib.LoadSound(take.File));

        public bool IsWanted { get; set; }
    }

    public Task<Raylib_cs.Sound> Get(AudioClip take)
    {
        if (Find(take) is { } recording)
            _recordings.Remove(recording);
        else
            (recording, _seconds) = (new Recording(take), _seconds + take.Length);
        recording.IsWanted = true;
        _recordings.Add(recording);
        return recording.Decoding;
    }

    /// <param name="playing">Those that still read from their recording.</param>
    public void MakeRoom(List<Playback> playing)
    {
        for (var i = 0; i < _recordings.Count; i++)
        {
            var recording = _recordings[i];
            if ((recording.IsWanted && _seconds <= MostSeconds) || !recording.Decoding.IsCompleted || IsHeard(recording.Take, playing))
                continue;
            Raylib.UnloadSound(recording.Decoding.Result);
            _seconds -= recording.Take.Length;
            _recordings.RemoveAt(i--);
        }
    }

    public void Dispose()
    {
        Assets.Released -= NoteUnwanted;
        foreach (var recording in _recordings)
            Raylib.UnloadSound(recording.Decoding.Result); // waits for it: the device is about to close
        _recordings.Clear();
    }

    private static bool IsHeard(AudioClip take, List<Playback> playing)
    {
        foreach (var playback in playing)
        {
            if (playback.Take == take)
                return true;
        }
        return false;
    }

    private Recording? Find(AudioClip take)
    {
        foreach (var recording in _recordings)
        {
            if (recording.Take == take)
                return recording;
        }
        return null;
    }

    private void NoteUnwanted(object asset)
    {
        if (asset is not AudioClip clip)
            return;
        foreach (var take in clip.Takes)
        {
            if (Find(take) is { } recording)
                recording.IsWanted = false;
        }
    }
}
