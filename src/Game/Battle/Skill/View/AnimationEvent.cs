using System.Globalization;
using System.Runtime.CompilerServices;
using Quarnel.Engine.Animation;

namespace Quarnel;

/// <summary>A named moment of a clip, in seconds from its start: when the claw lands.</summary>
public sealed record EventTiming(string Key, float Time);

/// <param name="Lenght">that of its clip</param>
public sealed record EventKeyValue(string Key, string? Value, float Time, float Lenght);

public sealed record BindingAnimationPlayEffect(string Key, ParticleView ParticleSystem);

/// <param name="Transform">marks the place</param>
public sealed record BindingAnimationSpawnEffect(string Key, string EffectAssetName, Transform Transform);

/// <summary>
/// Reads and hears the events of an animator's clips. Timing keys and key-values are read beforehand, so that rules never
/// wait for a picture; sounds, shakes and effects happen when the animator passes them.
/// </summary>
public sealed class AnimationEvent : GameSystemComponent, IClipEventReceiver
{
    private const string TimingFunction = "SetTimingKey";
    private const string KeyValueFunction = "SetEventKeyValue";
    private const float OverlapBlockSeconds = 0.1f;

    /// <summary>Fifty drifters read their clips once.</summary>
    private static readonly ConditionalWeakTable<ClipSet, Reading> Readings = [];

    /// <summary>Every step of every walker chooses one.</summary>
    private static readonly Dictionary<string, string[]> SoundChoices = [];

    private readonly List<BindingAnimationPlayEffect> _playEffects = [];
    private readonly List<BindingAnimationSpawnEffect> _spawnEffectOnField = [];
    private readonly List<string> _dueSounds = [];

    private Animator? _animator;
    private Reading? _read;

    /// <summary>Of all that its clips let sound.</summary>
    public float Pitch { get; init; } = 1f;

    /// <summary>By the name of the clip; clips without such events are absent.</summary>
    public IReadOnlyDictionary<string, IReadOnlyList<EventTiming>> TimingKeyMap => Read.Timings;

    /// <inheritdoc cref="TimingKeyMap"/>
    public IReadOnlyDictionary<string, IReadOnlyList<EventKeyValue>> EventKeyValueMap => Read.KeyValues;

    public IReadOnlyDictionary<string, float> AnimationLengthMap => Read.Lengths;

    private ClipSet Clips => (_animator ??= Object.Get<Animator>()!).Clips!;

    private Reading Read => _read?.Set == Clips ? _read : _read = Readings.GetValue(Clips, static clips => new Reading(clips));

    public void Bind(BindingAnimationPlayEffect binding) => _playEffects.Add(binding);

    public void Bind(BindingAnimationSpawnEffect binding) => _spawnEffectOnField.Add(binding);

    public List<Clip> GetAnimationClips() => [.. Clips.Clips.Values];

    /// <summary>All of a clip, or those of one key. Null for a clip that has none at all.</summary>
    public IReadOnlyList<EventTiming>? FindTimings(string clip, string? key) =>
        key == null ? Read.Timings.GetValueOrDefault(clip) : Read.FindTimings(clip, key);

    public void OnClipEvent(ClipEvent happened)
    {
        switch (happened.Function)
        {
            case nameof(PlayBindingAnimation): PlayBindingAnimation(happened.Text); break;
            case nameof(StopBindingAnimation): StopBindingAnimation(happened.Text); break;
            case nameof(StopAllBindingAnimations): StopAllBindingAnimations(); break;
            case nameof(SpawnEffectOnField): SpawnEffectOnField(happened.Text); break;
            case nameof(ShakeCamera): ShakeCamera(Enum.Parse<ShakeCameraPower>(happened.Text)); break;
            case nameof(PlaySound) or nameof(DelayPlaySound): PlaySound(happened.Text); break;
            case nameof(PlaySoundAssetName): PlaySoundAssetName(happened.Text); break;
            case nameof(PlaySoundRandom): PlaySoundRandom(happened.Text); break;
            case nameof(Unit.Can): Object.GetInParents<Unit>()?.Can(); break;
            case nameof(Unit.CanNot): Object.GetInParents<Unit>()?.CanNot(); break;
        }
    }

    public void PlayBindingAnimation(string key) => FindBound(key)?.Play();

    public void StopBindingAnimation(string key) => FindBound(key)?.Stop();

    public void StopAllBindingAnimations()
    {
        foreach (var binding in _playEffects)
            binding.ParticleSystem.Stop();
    }

    public void SpawnEffectOnField(string key)
    {
        if (_spawnEffectOnField.Find(binding => binding.Key == key) is { } bound)
            GameSystem.EffectService.SpawnWithHolder(bound.EffectAssetName, bound.Transform.Position);
        else
            Log.Error($"SpawnEffectOnField : {key} is not found");
    }

    public void ShakeCamera(ShakeCameraPower power) => InGame.Effect.ShakeCamera.Request(power);

    public void PlaySound(string soundId) => DelayPlaySound(soundId);

    /// <summary>The tree acts on the same moment of the clip in the next frame: so the bang comes with the flash.</summary>
    public void DelayPlaySound(string id)
    {
        _dueSounds.Add(id);
        Enabled = true;
    }

    public void PlaySoundAssetName(string assetName) =>
        SoundPlayerManger.Instance.PlayOneShotSFX(PoolService.Load<Engine.Sound.AudioClip>(assetName), 1f, OverlapBlockSeconds).Forget();

    /// <param name="soundIdFormatAndCnt">"step_{0},3" plays one of "step_1" to "step_3"</param>
    public void PlaySoundRandom(string soundIdFormatAndCnt)
    {
        if (!SoundChoices.TryGetValue(soundIdFormatAndCnt, out var ids))
            SoundChoices[soundIdFormatAndCnt] = ids = ListSounds(soundIdFormatAndCnt.Split(','));
        PlaySound(ids[Dice.Looks.Below(ids.Length)]);
    }

    /// <summary>It needs frames only while sounds are due, and plays them as it goes off.</summary>
    protected override void OnUpdate() => Enabled = false;

    /// <summary>Also with its actor: a last cry is heard, and not in the actor's next life.</summary>
    protected override void OnDisable() => PlayDueSounds();

    private static string[] ListSounds(string[] parts) =>
        [.. Enumerable.Range(1, int.Parse(parts[1])).Select(number => string.Format(CultureInfo.InvariantCulture, parts[0], number))];

    private void PlayDueSounds()
    {
        foreach (var id in _dueSounds)
            BattleSound.Play(id, Pitch);
        _dueSounds.Clear();
    }

    private ParticleView? FindBound(string key, [CallerMemberName] string asker = "")
    {
        var bound = _playEffects.Find(binding => binding.Key == key);
        if (bound == null)
            Log.Error($"{asker} : {key} is not found");
        return bound?.ParticleSystem;
    }

    private sealed class Reading(ClipSet set)
    {
        private readonly Dictionary<(string Clip, string Key), List<EventTiming>> _timingsByKey = [];

        public ClipSet Set { get; } = set;

        public Dictionary<string, IReadOnlyList<EventTiming>> Timings { get; } =
            Collect(set, TimingFunction, static (_, happened) => new EventTiming(happened.Text, happened.Time));

        public Dictionary<string, IReadOnlyList<EventKeyValue>> KeyValues { get; } = Collect(set, KeyValueFunction, ReadKeyValue);

        public Dictionary<string, float> Lengths { get; } = set.Clips.ToDictionary(static it => it.Key, static it => it.Value.Length);

        public List<EventTiming>? FindTimings(string clip, string key)
        {
            if (_timingsByKey.TryGetValue((clip, key), out var found) || !Timings.TryGetValue(clip, out var all))
                return found;
            found = [];
            for (var i = 0; i < all.Count; i++)
            {
                if (all[i].Key == key)
                    found.Add(all[i]);
            }
            return _timingsByKey[(clip, key)] = found;
        }

        private static Dictionary<string, IReadOnlyList<T>> Collect<T>(ClipSet set, string function, Func<Clip, ClipEvent, T> read)
        {
            var map = new Dictionary<string, IReadOnlyList<T>>();
            foreach (var clip in set.Clips.Values)
            {
                T[] found = [.. clip.Events.Where(happened => happened.Function == function).Select(happened => read(clip, happened))];
                if (found.Length > 0)
                    map[clip.Name] = found;
            }
            return map;
        }

        private static EventKeyValue ReadKeyValue(Clip clip, ClipEvent happened)
        {
            var parts = happened.Text.Split(',');
            return new EventKeyValue(parts[0], parts.ElementAtOrDefault(1), happened.Time, clip.Length);
        }
    }
}
