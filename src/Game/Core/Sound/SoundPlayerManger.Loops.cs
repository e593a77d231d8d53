using Quarnel.Engine.Sound;

namespace Sound;

/// <summary>Loops and long effects, which their callers end. They rent their audio sources.</summary>
public partial class SoundPlayerManger
{
    private readonly Queue<AudioSource> _audioSourcePool = [];
    private readonly Dictionary<string, LoopSFXPlayer.SharedController> _loopSfxPlayerActiveController = [];

    private Tween? _loopFade;

    /// <summary>As in a pause: the player may set the volume there, and must not hear the battle that stands still.</summary>
    private bool _areLoopsFadedOut;

    /// <summary>A loop that sounds until it is killed or the token is cancelled.</summary>
    public LoopSFXPlayer GetLoopSFXPlayer(string tableId, CancellationToken ended)
    {
        var (clip, volume, _) = GetAudioClipFromTable(tableId);
        return GetLoopSFXPlayer(clip, volume, ended, () => UnloadAudioClip(tableId));
    }

    /// <summary>All loops of one clip share one source: ten fires don't burn ten times as loud.</summary>
    public LoopSFXPlayer GetLoopSFXPlayer(AudioClip? clip, float volumeMultiplier, CancellationToken ended, Action? onEnd = null)
    {
        ArgumentNullException.ThrowIfNull(clip);
        if (!_loopSfxPlayerActiveController.TryGetValue(clip.Name, out var controller))
        {
            controller = new LoopSFXPlayer.SharedController(RentAudioSource()) { SharedAudioSource = { Clip = clip } };
            _loopSfxPlayerActiveController[clip.Name] = controller;
        }
        var player = new LoopSFXPlayer(this, controller.SharedAudioSource, clip, volumeMultiplier, onEnd);
        controller.AddPlayer(player);
        player.Begin(_ctsSoundPlayer.Token, ended);
        return player;
    }

    /// <summary>Plays once on a source of its own, which stays rented until the player is killed.</summary>
    public SFXPlayer GetSFXPlayer(AudioClip? clip, float volume, CancellationToken ended)
    {
        var player = new SFXPlayer(this, RentAudioSource(), clip, volume, onEnd: null);
        player.Begin(_ctsSoundPlayer.Token, ended);
        return player;
    }

    public void SetLoopVolume(float volume)
    {
        foreach (var controller in _loopSfxPlayerActiveController.Values)
            controller.SetVolume(volume);
    }

    /// <summary>In real time, from the volume of the effects.</summary>
    public void FadeOutLoopSound(float duration, float endValue) => FadeLoopSound(duration, endValue);

    /// <inheritdoc cref="FadeOutLoopSound"/>
    public void FadeInLoopSound(float duration, float endValue) => FadeLoopSound(duration, endValue);

    public AudioSource RentAudioSource()
    {
        var source = _audioSourcePool.Count > 0 ? _audioSourcePool.Dequeue() : Object.Add<AudioSource>();
        source.Enabled = true;
        return source;
    }

    public void ReturnAudioSource(AudioSource source)
    {
        source.Stop();
        (source.Clip, source.IsLoop, source.Volume, source.IsMuted) = (null, false, 1f, false);
        source.Enabled = false;
        _audioSourcePool.Enqueue(source);
    }

    /// <summary>Takes back what a killed player played on, unless others still share it.</summary>
    public void ReturnSoundPlayer(BaseSFXPlayer player, AudioSource source)
    {
        if (player is LoopSFXPlayer loop && source.Clip is { } clip
            && _loopSfxPlayerActiveController.TryGetValue(clip.Name, out var controller))
        {
            controller.Players.Remove(loop);
            if (controller.Players.Count > 0)
                return;
            _loopSfxPlayerActiveController.Remove(clip.Name);
        }
        ReturnAudioSource(source);
    }

    /// <summary>The last fade holds: one that lasts longer must not undo it.</summary>
    private void FadeLoopSound(float duration, float endValue)
    {
        _loopFade?.Kill();
        _loopFade = Tween.Value(GetVolume(SoundType.SFX), endValue, duration, SetFadedVolume).InRealTime();
        _areLoopsFadedOut = endValue == 0f;
    }

    private void SetFadedVolume(float volume)
    {
        foreach (var controller in _loopSfxPlayerActiveController.Values)
        {
            foreach (var player in controller.Players)
            {
                if (!player.IsVoice)
                    player.SetVolume(volume);
            }
        }
    }
}
