namespace ActorSystem;

/// <summary>The buffs of one actor: takes or refuses them, adds up what they change, and ends them.</summary>
public partial class BuffSystem
{
    private const string StatSource = "Buff";

    private readonly List<string> _removeBuffTypeCandidate = [];

    private IActionActor? _actor;
    private FrameSubscription _frames;
    private Action? _step;

    /// <summary>Grows whenever everything is dropped: who told others of a buff sees by it whether he may go on.</summary>
    private int _dropCount;

    public BuffSystem() => BuffEffectSystem = new BuffEffectSystem(this);

    public OrderedDictionary<string, BuffType> CurrentBuffTypeGroups { get; } = [];

    public BuffEffectSystem BuffEffectSystem { get; }

    /// <summary>Takes nothing but the kinds in <see cref="LockExceptIds"/>. Stays as it is from life to life.</summary>
    public bool IsLock { get; set; }

    public List<string> LockExceptIds { get; } = [];

    public IActionActor Actor => _actor ?? throw new InvalidOperationException("The actor has not begun its life");

    public bool CanShowBuffEffect
    {
        get => BuffEffectSystem.CanShowEffect;
        set => BuffEffectSystem.CanShowEffect = value;
    }

    private static EventDispatcher<ActorEventParam> Events => GameSystem.Instance.ActorEvent;

    public void Initialize(IActionActor actor)
    {
        _frames.Dispose();
        _actor = actor;
        CurrentBuffTypeGroups.Clear();
        BuffEffectSystem.DestroyAll();
        CanShowBuffEffect = true;
        _frames = FrameLoop.Current.Streams.EveryFrame.Subscribe(_step ??= Update, isAwake: false);
    }

    /// <summary>With the end of its actor's life.</summary>
    public void StopUpdate() => _frames.Dispose();

    /// <summary>Drops all buffs at once, and tells nobody. At a death the system goes on for the next ones.</summary>
    public void Release()
    {
        _dropCount++;
        BuffEffectSystem.DestroyAll();
        while (CurrentBuffTypeGroups.Count > 0)
        {
            // All out at once: one that is still listed while another goes would show its effect again.
            var types = GetBuffTypes();
            CurrentBuffTypeGroups.Clear();
            for (var i = types.Count - 1; i >= 0; i--)
                types[i].Release();
        }
    }

    public bool HasBuffType(string buffTypeId) => CurrentBuffTypeGroups.ContainsKey(buffTypeId);

    /// <summary>Whether it has a buff of that definition.</summary>
    public bool HasBuff(string buffId)
    {
        foreach (var (_, type) in CurrentBuffTypeGroups)
        {
            if (type.HasBuffInfo(buffId))
                return true;
        }
        return false;
    }

    public bool HasStatusEffect(bool isDebuff)
    {
        foreach (var (_, type) in CurrentBuffTypeGroups)
        {
            if (type.TableData.IsStatusEffect && type.TableData.IsDebuff == isDebuff)
                return true;
        }
        return false;
    }

    public BuffType? GetBuffType(string buffTypeId) => CurrentBuffTypeGroups.GetValueOrDefault(buffTypeId);

    public List<BuffType> GetBuffTypes() => [.. CurrentBuffTypeGroups.Values];

    public List<Buff> GetAllBuffs() => [.. CurrentBuffTypeGroups.Values.SelectMany(static type => type.GetAllBuffs())];

    /// <summary>The buffs of one definition, as the kind keeps them.</summary>
    public List<Buff>? GetBuffs(string buffId, string buffType) => GetBuffType(buffType)?.GetBuffs(buffId);

    public float GetBuffStatValue(ExternalStatType stat)
    {
        var sum = 0f;
        foreach (var (_, type) in CurrentBuffTypeGroups)
        {
            if (type.TableData.BuffStatType == stat)
                sum += type.GetTotalStatValue();
        }
        return sum;
    }

    public void OnChangeBuffValue(ExternalStatType stat)
    {
        if (stat != ExternalStatType.None)
            Actor.Info.ExternalStatGroup.GetOrCreateStatContainer(StatSource).SetValue(stat, GetBuffStatValue(stat));
    }

    /// <summary>Uses up what buffs add to a stat, the oldest kind first.</summary>
    /// <returns>what they could not cover</returns>
    public float DecreaseStatValueAndGetRemain(ExternalStatType stat, float value)
    {
        foreach (var (_, type) in CurrentBuffTypeGroups)
        {
            if (type.TableData.BuffStatType != stat)
                continue;
            foreach (var buffs in type.BuffInfosGroup.Values)
            {
                foreach (var buff in buffs)
                {
                    if (value == 0f)
                        break;
                    var used = MathF.Min(buff.StatValue, value);
                    buff.StatValue -= used;
                    value -= used;
                    buff.IsForceEnd |= buff.StatValue <= 0f;
                }
            }
        }
        OnChangeBuffValue(stat);
        return value;
    }

    /// <summary>Ends what is over. Goes on while the actor's modules are paused.</summary>
    public void Update()
    {
        if (CurrentBuffTypeGroups.Count == 0)
        {
            _frames.SetAwake(false);
            return;
        }
        _removeBuffTypeCandidate.Clear();
        // By index: what a buff does at its end may bring or take others.
        for (var i = 0; i < CurrentBuffTypeGroups.Count; i++)
        {
            var (id, type) = CurrentBuffTypeGroups.GetAt(i);
            type.Update();
            if (type.IsEmpty)
                _removeBuffTypeCandidate.Add(id);
        }
        for (var i = 0; i < _removeBuffTypeCandidate.Count; i++)
        {
            if (GetBuffType(_removeBuffTypeCandidate[i]) is { IsEmpty: true })
                RemoveBuffType(_removeBuffTypeCandidate[i]);
        }
    }
}
