using Quarnel.Engine;
using Quarnel.Engine.Sound;
using Raylib_cs;

namespace Quarnel.Desktop.Sound;

/// <summary>Makes the engine's voices heard. Without a sound device it does nothing, and the game goes on.</summary>
internal sealed class SoundPlayer : IDisposable
{
    private readonly RecordingShelf _recordings = new();
    private readonly List<Playback> _playing = [];

    private SoundServer? _server;
    private Task<bool>? _reopening;
    private bool _hasDevice;
    private int _sceneOfLastTry = -1;

    /// <summary>Once a frame.</summary>
    public void Follow(SoundStage stage)
    {
        if ((stage.Voices.Count == 0 && _playing.Count == 0) || _reopening is { IsCompleted: false })
            return;
        if (_reopening != null)
            (_hasDevice, _reopening) = (_reopening.Result, null);
        // With the first sound, not with the window: the first picture comes sooner. Who plugs in headphones hears the next scene.
        // The device first: it may be its opening that starts the server.
        if (!_hasDevice && _sceneOfLastTry != SceneLoader.LoadCount && (_sceneOfLastTry < 0 || MayHaveDevice()))
            (_hasDevice, _server, _sceneOfLastTry) = (SoundDevice.TryOpen(), new SoundServer(), SceneLoader.LoadCount);
        if (!_hasDevice)
            return;
        if (_server?.HasChanged() == true)
        {
            Reopen(stage);
            return;
        }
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
        if (_reopening?.Wait(SoundDevice.MostMillisecondsToClose) == false)
            return; // the new server may never answer either
        _hasDevice = _reopening?.Result ?? _hasDevice;
        foreach (var playback in _playing)
            playback.Dispose();
        _playing.Clear();
        _recordings.Dispose();
        if (_hasDevice)
            SoundDevice.Close();
    }

    /// <summary>On Linux each vain try leaves a file open in the library that talks to the sound server: it takes a reason to try again.</summary>
    private static bool MayHaveDevice() => !OperatingSystem.IsLinux()
        || (Directory.Exists("/dev/snd") && Directory.EnumerateFiles("/dev/snd", "pcm*p").Any())
        || SoundServer.IsThere;

    /// <summary>On the thread that decodes recordings, as that needs the device, too. Meanwhile the game is silent.</summary>
    private void Reopen(SoundStage stage)
    {
        Log.Info("The sound server has started anew");
        foreach (var playback in _playing)
            playback.Dispose();
        _playing.Clear();
        foreach (var voice in stage.Voices)
        {
            if (IsStream(voice)) // a shot that is heard late would only confuse
                voice.Playback = null;
        }
        _reopening = RecordingShelf.Helper.Run(SoundDevice.TryReopen);
    }

    /// <summary>Only streams repeat without a gap.</summary>
    private static bool IsStream(Voice voice) => voice.IsLoop || voice.Source.IsMusic;

    private void Begin(Voice voice)
    {
        Playback playback = IsStream(voice)
            ? new StreamPlayback(voice)
            : new ShotPlayback(voice, _recordings.Get(voice.Take));
        voice.Playback = playback;
        _playing.Add(playback);
    }
}
