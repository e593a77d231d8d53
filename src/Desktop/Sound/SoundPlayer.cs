using Quarnel.Engine;
using Quarnel.Engine.Sound;
using Raylib_cs;

namespace Quarnel.Desktop.Sound;

/// <summary>Makes the engine's voices heard. Without a sound device it does nothing, and the game goes on.</summary>
internal sealed class SoundPlayer : IDisposable
{
    // A third of a second read ahead: a slow frame must not tear the music.
    private const int StreamBufferSamples = 8192;

    // When the sound server has died, the library would wait for it forever, and the window never close.
    private const int MostMillisecondsToClose = 1000;

    private readonly RecordingShelf _recordings = new();
    private readonly List<Playback> _playing = [];

    private bool _hasDevice;
    private int _sceneOfLastTry = -1;

    /// <summary>Once a frame.</summary>
    public void Follow(SoundStage stage)
    {
        if (stage.Voices.Count == 0 && _playing.Count == 0)
            return;
        // With the first sound, not with the window: the first picture comes sooner. Who plugs in headphones hears the next scene.
        if (!_hasDevice && _sceneOfLastTry != SceneLoader.LoadCount && (_sceneOfLastTry < 0 || MayHaveDevice()))
            (_hasDevice, _sceneOfLastTry) = (TryOpenDevice(), SceneLoader.LoadCount);
        if (!_hasDevice)
            return;
        Raylib.SetMasterVolume(stage.Share); // before anything begins
        foreach (var voice in stage.Voices)
        {
            if (voice.Playback == null)
                Begin(voice);
        }
        for (var i = _playing.Count - 1; i >= 0; i--)
        {
            if (_playing[i].Follow(stage.MusicShare))
                continue;
            _playing[i].Dispose();
            _playing.RemoveAt(i);
        }
        _recordings.MakeRoom(_playing);
    }

    public void Dispose()
    {
        foreach (var playback in _playing)
            playback.Dispose();
        _playing.Clear();
        _recordings.Dispose();
        if (!_hasDevice)
            return;
        var closing = new Thread(Raylib.CloseAudioDevice) { IsBackground = true, Name = "Closes the sound device" };
        closing.Start();
        if (!closing.Join(MostMillisecondsToClose))
            Log.Info("The sound device doesn't answer any more");
    }

    /// <summary>On Linux each vain try leaves a file open in the library that talks to the sound server: it takes a reason to try again.</summary>
    private static bool MayHaveDevice() => !OperatingSystem.IsLinux()
        || (Directory.Exists("/dev/snd") && Directory.EnumerateFiles("/dev/snd", "pcm*p").Any())
        || File.Exists(Path.Combine(System.Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "/run", "pulse/native"));

    private static bool TryOpenDevice()
    {
        // A machine without sound is no fault.
        AlsaComplaints.Silence();
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        if (!Raylib.IsAudioDeviceReady())
        {
            Log.Info("No sound device: the game goes on silently");
            return false;
        }
        Raylib.SetAudioStreamBufferSizeDefault(StreamBufferSamples);
        return true;
    }

    private void Begin(Voice voice)
    {
        // Only streams repeat without a gap.
        Playback playback = voice.IsLoop || voice.Source.IsMusic
            ? new StreamPlayback(voice)
            : new ShotPlayback(voice, _recordings.Get(voice.Take));
        voice.Playback = playback;
        _playing.Add(playback);
    }
}
