using Quarnel.Engine.Sound;

namespace Sound;

/// <summary>Plays music and effects by the names of the sound table.</summary>
public partial class SoundPlayerManger : Singleton_Global<SoundPlayerManger>
{
    // A one-shot's clip stays loaded a little longer than it sounds.
    private const float AfterClipSeconds = 0.1f;

    private readonly HashSet<string> _soundLocks = [];
    private readonly Dictionary<string, float> _lastPlayOneShotTimeMap = [];
    private readonly Dictionary<SoundType, float> _volumeMap = new() { [SoundType.BGM] = 1f, [SoundType.SFX] = 1f };

    /// <summary>By game time. A battle plays dozens of sounds a second, and a wait for each would be much of its garbage.</summary>
    private readonly PriorityQueue<string, double> _unloads = new();

    private AudioSource _bgmSource = null!;
    private AudioSource _sfxSource = null!;
    private CancellationTokenSource _ctsSoundPlayer = new();

    public AudioSource BGMSource => _bgmSource;

    public AudioClip? PlayBGM(string tableId) => PlayBGM(GetAudioClipFromTable(tableId).Clip);

    public AudioClip? PlayBGM(AudioClip? clip)
    {
        _bgmSource.Clip = clip;
        _bgmSource.Play();
        return clip;
    }

    public void StopBGM() => _bgmSource.Stop();

    /// <summary>Plays a sound once, unless somebody holds its lock or it has only just begun.</summary>
    public void PlayOneShotSFX(string tableId, string? lockKey = null, float pitch = 1f)
    {
        var (clip, volume, overlapBlockTime) = GetAudioClipFromTable(tableId);
        if (CanPlay(clip, overlapBlockTime, lockKey))
            PlayAndUnload(clip!, volume, pitch, tableId);
        else if (clip != null)
            UnloadAudioClip(tableId); // what never sounds must not keep its clip loaded
    }

    /// <param name="onEnd">Runs once the clip is over in game time; never when it didn't sound.</param>
    public Task PlayOneShotSFX(AudioClip? clip, float volume, float overlapBlockTime, string? lockKey = null, Action? onEnd = null)
        => CanPlay(clip, overlapBlockTime, lockKey) ? Play(clip!, volume, onEnd) : Task.CompletedTask;

    /// <summary>From now on one-shots that are played with this key stay silent.</summary>
    public void Lock(string key) => _soundLocks.Add(key);

    public void Unlock(string key) => _soundLocks.Remove(key);

    /// <summary>Ends all loops and long effects; music and one-shots go on.</summary>
    public void KillAllSoundPlayers()
    {
        var ended = _ctsSoundPlayer;
        _ctsSoundPlayer = new CancellationTokenSource();
        ended.Cancel();
        ended.Dispose();
        _loopFade?.Kill();
        _areLoopsFadedOut = false;
    }

    public void SetVolume(SoundType soundType, float volume)
    {
        _volumeMap[soundType] = volume;
        GetDefaultAudioSource(soundType).Volume = volume;
        if (soundType == SoundType.SFX && !_areLoopsFadedOut)
            SetLoopVolume(volume);
    }

    public float GetVolume(SoundType soundType) => _volumeMap[soundType];

    public void SetMute(SoundType soundType, bool isMute) => GetDefaultAudioSource(soundType).IsMuted = isMute;

    public bool IsMute(SoundType soundType) => GetDefaultAudioSource(soundType).IsMuted;

    public AudioSource GetDefaultAudioSource(SoundType soundType) => soundType == SoundType.BGM ? _bgmSource : _sfxSource;

    public string TableToClipName(string tableId) => Table.Sounds.ItemMap[tableId].AssetName;

    /// <summary>One more use of the clip, until <see cref="UnloadAudioClip"/>.</summary>
    public AudioClip? LoadAudioClip(string tableId) => PoolService.Load<AudioClip>(TableToClipName(tableId));

    public void UnloadAudioClip(string tableId) => PoolService.DecreaseRefCnt(TableToClipName(tableId));

    public (AudioClip? Clip, float Volume, float OverlapBlockTime) GetAudioClipFromTable(string tableId)
    {
        var row = Table.Sounds.ItemMap[tableId];
        return (LoadAudioClip(tableId), row.Volume, row.OverlapBlockTime);
    }

    protected override void OnCreate()
    {
        _bgmSource = Object.Add(new AudioSource { IsMusic = true });
        _sfxSource = Object.Add<AudioSource>();
    }

    protected override void OnUpdate()
    {
        while (_unloads.TryPeek(out _, out var due) && due <= Time.Now)
            UnloadAudioClip(_unloads.Dequeue());
    }

    private bool CanPlay(AudioClip? clip, float overlapBlockTime, string? lockKey)
    {
        if (lockKey != null && _soundLocks.Contains(lockKey))
            return false;
        if (clip == null)
        {
            Log.Error("AudioClip is null");
            return false;
        }
        return (float)Time.RealNow - _lastPlayOneShotTimeMap.GetValueOrDefault(clip.Name) >= overlapBlockTime;
    }

    private void PlayAndUnload(AudioClip clip, float volume, float pitch, string tableId)
    {
        Begin(clip, volume, pitch);
        _unloads.Enqueue(tableId, Time.Now + (clip.Length / pitch) + AfterClipSeconds);
    }

    private async Task Play(AudioClip clip, float volume, Action? onEnd)
    {
        Begin(clip, volume);
        await Wait.Seconds(clip.Length + AfterClipSeconds);
        onEnd?.Invoke();
    }

    private void Begin(AudioClip clip, float volume, float pitch = 1f)
    {
        _sfxSource.PlayOneShot(clip, volume, pitch);
        _lastPlayOneShotTimeMap[clip.Name] = (float)Time.RealNow;
    }
}
