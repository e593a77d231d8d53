using Quarnel.Engine.World;

namespace Quarnel.Engine.Animation;

/// <summary>Hears the events of the clips that an animator on the same object plays.</summary>
public interface IClipEventReceiver
{
    void OnClipEvent(ClipEvent happened);
}

/// <summary>
/// Plays states one at a time. A state shows the clip of its name; one that has a pose of its own (interface elements)
/// shows that. Bools and triggers switch states by rules, as the layouts set them.
/// </summary>
public sealed class Animator : Component, IPose
{
    private readonly Dictionary<string, PosedState> _posed = new(StringComparer.OrdinalIgnoreCase);
    private readonly List<Rule> _rules = [];
    private readonly HashSet<string> _bools = new(StringComparer.OrdinalIgnoreCase);

    private ClipSet? _clips;
    private Clip _clip = Animation.Clip.Nothing;
    private PosedState? _pose;
    private double _time;
    private double _reported = -1;
    private double _blendLength;
    private double _blended;

    [CopiedAlong]
    private sealed record PosedState(Clip Clip, Action<float> Apply);

    private sealed record Rule(string Parameter, bool Value, string State, float Share);

    /// <summary>The clips behind the states. Another set begins with its first state anew.</summary>
    public ClipSet? Clips
    {
        get => _clips;
        set
        {
            _clips = value;
            if (State.Length > 0)
                Play(State);
        }
    }

    public string State { get; private set; } = "";

    /// <summary>1 is the clip's own speed.</summary>
    public float Speed { get; set; } = 1f;

    /// <summary>Goes on while the game stands still.</summary>
    public bool IsRealTime { get; set; }

    public float Length => _clip.Length;

    /// <summary>1 at the end of the state's first run, 2 at that of its second.</summary>
    public float NormalizedTime => _clip.Length <= 0f ? 1f : (float)(_time / _clip.Length);

    public string Clip => _clip.Name;

    internal Clip Playing => _clip;

    public float Time => _clip.IsLoop && _clip.Length > 0f ? (float)(_time % _clip.Length) : Math.Min((float)_time, _clip.Length);

    public string? PreviousClip { get; private set; }

    public float PreviousTime { get; private set; }

    public float Blend => _blendLength <= 0 ? 1f : (float)Math.Min(1, _blended / _blendLength);

    /// <summary>
    /// Adds a state that is drawn by code: <paramref name="apply"/> gets the share of its length, 0 to 1.
    /// </summary>
    public Animator Add(string state, float length, Action<float> apply, bool isLoop = false, params ClipEvent[] events)
    {
        _posed[state] = new PosedState(new Clip(state, length, isLoop, events), apply);
        return this;
    }

    /// <summary>Goes to a state when a bool takes that value; for a trigger the value is true.</summary>
    public Animator On(string parameter, bool value, string state, float blendShare = 0f)
    {
        _rules.Add(new Rule(parameter, value, state, blendShare));
        return this;
    }

    public bool HasState(string state) => _posed.ContainsKey(state) || _clips?.Clips.ContainsKey(state) == true;

    /// <summary>At once, from that share of its length.</summary>
    public void Play(string state, float normalizedTime = 0f)
    {
        Enter(state);
        _time = normalizedTime * _clip.Length;
        _reported = _time - 1e-6;
        (_blendLength, _blended, PreviousClip) = (0, 0, null);
        _pose?.Apply(Math.Clamp(normalizedTime, 0f, 1f));
    }

    /// <summary>Blends over; the blend lasts that share of the new state's length.</summary>
    public void CrossFade(string state, float share)
    {
        var (clip, time) = (Clip, Time);
        Play(state);
        if (share <= 0f || clip.Length == 0)
            return;
        (PreviousClip, PreviousTime) = (clip, time);
        _blendLength = share * _clip.Length;
    }

    public bool GetBool(string name) => _bools.Contains(name);

    public void SetBool(string name, bool value)
    {
        if (value ? !_bools.Add(name) : !_bools.Remove(name))
            return;
        Follow(name, value);
    }

    public void SetTrigger(string name) => Follow(name, value: true);

    protected override void OnCreate() => FrameLoop.Current.Animators.Add(CreationNumber, this, isAwake: false);

    protected override void OnEnable() => FrameLoop.Current.Animators.SetAwake(CreationNumber, true);

    /// <summary>A pooled object opens anew in each of its lives.</summary>
    protected override void OnDisable()
    {
        FrameLoop.Current.Animators.SetAwake(CreationNumber, false);
        if (!Object.IsActive)
            _bools.Clear();
    }

    protected override void OnDestroy() => FrameLoop.Current.Animators.Remove(CreationNumber);

    internal void Advance()
    {
        var seconds = (IsRealTime ? Engine.Time.RealDelta : Engine.Time.Delta) * Speed;
        _time += seconds;
        if (_blendLength > 0)
            _blended += seconds;
        _pose?.Apply(_clip.Length <= 0f ? 1f : Time / _clip.Length);
    }

    /// <summary>Tells of all events since the last time; one may change the state, which ends the tale.</summary>
    internal void ReportEvents()
    {
        if (_clip.Events.Count == 0)
            return;
        var clip = _clip;
        var length = clip.Length;
        var from = _reported;
        var to = _time;
        _reported = to;
        var round = clip.IsLoop && length > 0f ? Math.Max(0, Math.Floor(from / length)) : 0;
        do
        {
            for (var i = 0; i < clip.Events.Count; i++) // a foreach would make garbage in every frame of every actor
            {
                var happened = clip.Events[i];
                var at = happened.Time + (round * length);
                if (at <= from || at > to)
                    continue;
                Tell(happened);
                if (_clip != clip || _reported != to)
                    return;
            }
            round++;
        }
        while (clip.IsLoop && length > 0f && round * length <= to);
    }

    private void Tell(ClipEvent happened)
    {
        for (var i = 0; i < Object.Components.Count; i++)
        {
            if (Object.Components[i] is IClipEventReceiver receiver)
                receiver.OnClipEvent(happened);
        }
    }

    private void Follow(string parameter, bool value)
    {
        foreach (var rule in _rules)
        {
            if (rule.Value == value && rule.Parameter.Equals(parameter, StringComparison.OrdinalIgnoreCase))
            {
                CrossFade(rule.State, rule.Share);
                return;
            }
        }
    }

    private void Enter(string state)
    {
        State = state;
        _pose = _posed.GetValueOrDefault(state);
        if (_pose != null)
            _clip = _pose.Clip;
        else
            _clip = _clips?.Clips.GetValueOrDefault(state) ?? Animation.Clip.Nothing with { Name = state };
    }
}
