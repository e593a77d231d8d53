using System.Globalization;
using Quarnel.Engine.Animation;

namespace Quarnel;

/// <summary>How fast a unit goes at a moment of its clip, as a factor: who limps doesn't go evenly.</summary>
public sealed record EventMoveSpeed(EventKeyValue KeyValue)
{
    public float MoveSpeed { get; } = float.Parse(KeyValue.Value!, CultureInfo.InvariantCulture);

    public float Time => KeyValue.Time;

    public float Progress { get; } = KeyValue.Time / KeyValue.Lenght;
}

/// <summary>
/// Shows an actor in one of its states and knows the timing of their clips. Whoever must keep a state on screen holds
/// <see cref="AnimStateLock"/>.
/// </summary>
public class ActorAnimationPlayer(Animator animator, AnimationEvent animationEvent) : Component
{
    private const int UsualClipCount = 12;

    private static readonly Dictionary<AnimationState, string> _animationStateNameMap = Enum.GetValues<AnimationState>()
        .Where(static state => state != AnimationState.None)
        .ToDictionary(static state => state, NameOf);

    private readonly Dictionary<AnimationState, string> _animationStateClipNameMap = new(UsualClipCount);
    private readonly Dictionary<AnimationState, float> _animtionLengthMap = new(UsualClipCount);

    private IActionActor? _actor;
    private (AnimationState State, float? Length) _lastAsked = (AnimationState.None, null);
    private bool _hasToldOfLock;

    /// <summary>The state that was last asked for.</summary>
    public AnimationState AnimationState { get; set; } = AnimationState.None;

    /// <summary>While it is held, only forced changes happen.</summary>
    public ObjectLock AnimStateLock { get; } = new();

    public Animator Animator { get; } = animator;

    public AnimationEvent AnimationEvent { get; } = animationEvent;

    /// <summary>States without a clip are absent.</summary>
    public IReadOnlyDictionary<AnimationState, string> AnimationStateClipNameMap => _animationStateClipNameMap;

    /// <summary>In seconds; states without a clip are absent.</summary>
    public IReadOnlyDictionary<AnimationState, float> AnimationLengthMap => _animtionLengthMap;

    public Dictionary<AnimationState, List<EventMoveSpeed>> MoveSpeedMap { get; } = [];

    /// <summary>Those of its run, which are asked for at every step; none for who goes evenly.</summary>
    public List<EventMoveSpeed>? RunSpeeds { get; private set; }

    /// <summary>How long a clip plays at a speed.</summary>
    public static float GetAnimationLength(float speed, float animationLength) => animationLength / speed;

    public void Initialize(IActionActor actor)
    {
        _actor = actor;
        if (_animationStateClipNameMap.Count == 0)
            SetAnimationController("");
        AnimStateLock.Reset();
        AnimationState = AnimationState.Idle;
        Animator.Play(GetClipName(AnimationState.Idle)); // its last life may have ended on the ground
        SetAnimationSpeed(1f);
    }

    /// <param name="forceRun">at once and from the beginning, whoever holds the lock</param>
    /// <param name="transitionTime">share of the new state's length</param>
    public void SetAnimationState(AnimationState state, float speed, bool forceRun = false, float transitionTime = 0.1f)
    {
        var isRefused = AnimStateLock.IsLock && !forceRun;
        if (isRefused && !_hasToldOfLock) // trees ask in every frame
            Log.Info("AnimationState is locked");
        _hasToldOfLock = isRefused;
        if (isRefused)
            return;

        SetAnimationSpeed(speed);
        if (!forceRun && state == AnimationState && IsLasting(state))
            return;

        AnimationEvent.StopAllBindingAnimations();
        if (forceRun)
            Animator.Play(GetClipName(state));
        else
            Animator.CrossFade(GetClipName(state), transitionTime);
        AnimationState = state;
        _actor?.OnSetAnimationState(state);
    }

    /// <summary>In seconds; none for a state without a clip. Trees ask for the same one frame after frame.</summary>
    public float? FindLength(AnimationState state)
    {
        if (_lastAsked.State != state)
            _lastAsked = (state, _animtionLengthMap.TryGetValue(state, out var length) ? length : null);
        return _lastAsked.Length;
    }

    public void SetAnimationSpeed(float speed) => Animator.Speed = speed;

    public float GetAnimationSpeed() => Animator.Speed;

    public Clip? GetAnimationClip(AnimationState state) =>
        _animationStateClipNameMap.TryGetValue(state, out var name) ? Animator.Clips!.Clips[name] : null;

    /// <summary>Lets one state show another clip of the model from now on: "skill_1_shotgun".</summary>
    public void SetAnimationClip(AnimationState state, string clipName)
    {
        if (!Animator.HasState(clipName))
            throw new ArgumentException($"The model '{Animator.Clips!.Name}' has no clip '{clipName}'", nameof(clipName));
        _animationStateClipNameMap[state] = clipName;
        InitSettings();
    }

    /// <summary>Changes all clips: with "_air" each state shows "idle_air" and so on, where there is one; "" goes back.</summary>
    public void SetAnimationController(string suffix)
    {
        _animationStateClipNameMap.Clear();
        foreach (var (state, name) in _animationStateNameMap)
        {
            if (Animator.HasState(name + suffix))
                _animationStateClipNameMap[state] = name + suffix;
            else if (Animator.HasState(name))
                _animationStateClipNameMap[state] = name;
        }
        InitSettings();
    }

    /// <summary>After the model's parts were exchanged: shows the present state anew.</summary>
    public void Rebind() => Animator.Play(Animator.State);

    /// <summary>Reads the clips anew. The next state that is asked for begins, even if it is the one that shows.</summary>
    public void InitSettings()
    {
        AnimationState = AnimationState.None;
        _lastAsked = (AnimationState.None, null);
        _animtionLengthMap.Clear();
        MoveSpeedMap.Clear();
        foreach (var (state, clip) in _animationStateClipNameMap)
        {
            _animtionLengthMap[state] = AnimationEvent.AnimationLengthMap[clip];
            var speeds = AnimationEvent.EventKeyValueMap.GetValueOrDefault(clip)?.Where(static it => it.Key == "MoveSpeed").ToList();
            if (speeds is { Count: > 0 })
                MoveSpeedMap[state] = speeds.ConvertAll(static it => new EventMoveSpeed(it));
        }
        RunSpeeds = MoveSpeedMap.GetValueOrDefault(AnimationState.Run);
    }

    /// <summary>The named moments of a state's clip, in their order: all, or those of one key. None is an error, told once.</summary>
    public IReadOnlyList<EventTiming> GetTimings(AnimationState state, string? key = null)
    {
        var clip = _animationStateClipNameMap.GetValueOrDefault(state);
        var timings = clip == null ? null : AnimationEvent.FindTimings(clip, key);
        if (timings is not [_, ..])
            Complain(timings == null ? $"Not found animation state {state}" : $"Not found key {state} : {key}");
        return timings ?? [];
    }

    private static string NameOf(AnimationState state) =>
        state == AnimationState.IdleAttack ? "idle_attack" : state.ToString().ToLowerInvariant();

    /// <summary>One that goes on until the next needs no second beginning.</summary>
    private static bool IsLasting(AnimationState state) => state
        is AnimationState.Idle or AnimationState.Idle_2 or AnimationState.Idle_3 or AnimationState.IdleAttack
        or AnimationState.Run or AnimationState.Dead or AnimationState.Stagger;

    private string GetClipName(AnimationState state)
    {
        if (_animationStateClipNameMap.TryGetValue(state, out var name))
            return name;
        if (state != AnimationState.Idle)
            Complain($"Not found anim key {state}");
        return _animationStateClipNameMap.GetValueOrDefault(AnimationState.Idle, "idle");
    }

    private void Complain(string fault) => Log.ErrorOnce($"{fault} ({Animator.Clips!.Name})");
}
