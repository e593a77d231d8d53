/*
 * Groups an actor's buffs of one kind by definition ID, counts down their time and works out what
 * they add to the kind's stat. BuffSystem creates it with the first buff, sends buffs in through
 * AddBuff, and calls Update for the time. Each buff stored or removed is told to the kind's
 * optional module first, then the actor's stat and effects are refreshed. An emptied kind does not
 * remove itself: BuffSystem sees IsEmpty in its own Update, unlists the kind and calls Release.
 */
namespace ActorSystem;

/// <summary>All buffs of one kind that an actor has. It ends with the last of them.</summary>
public class BuffType
{
    private readonly OrderedDictionary<string, List<Buff>> _buffInfosGroup = [];
    private readonly List<Buff> _removeBuffCandidate = [];
    private readonly BuffSystem _buffSystem;
    private readonly BuffTypeModule? _module;

    public BuffType(BuffSystem buffSystem, Table.BuffType tableData)
    {
        _buffSystem = buffSystem;
        TableData = tableData;
        _module = BuffModuleFactory.CreateBuffTypeModule(new BuffTypeModuleInfo(this));
        // The module may start right here, before the system lists this kind. If that start makes
        // the system drop everything, the system only takes the module off again and never lists
        // the kind.
        if (_module != null)
            Modules.AddModule(_module, isReconnect: false);
    }

    public Table.BuffType TableData { get; }

    public BuffTypeModule? Module => _module;

    /// <summary>By definition, never with an empty list.</summary>
    public OrderedDictionary<string, List<Buff>> BuffInfosGroup => _buffInfosGroup;

    public bool IsEmpty => _buffInfosGroup.Count == 0;

    private ModuleSystem Modules => _buffSystem.Actor.ActorSystems.ModuleSystem;

    public bool HasBuffInfo(string buffInfoId) => _buffInfosGroup.ContainsKey(buffInfoId);

    /// <summary>
    /// The live list, not a copy: it shrinks as buffs are removed.
    /// </summary>
    public List<Buff>? GetBuffs(string buffInfoId) => _buffInfosGroup.GetValueOrDefault(buffInfoId);

    public List<Buff> GetAllBuffs() => [.. _buffInfosGroup.Values.SelectMany(static buffs => buffs)];

    public void AddBuff(Buff buff)
    {
        // A refused buff has been merged by the module, so it is released without being stored and
        // nothing is refreshed.
        if (_module?.CanAddOtherBuff(buff) == false)
        {
            buff.Release();
            return;
        }
        if (!_buffInfosGroup.TryGetValue(buff.Info.ID, out var buffs))
            _buffInfosGroup[buff.Info.ID] = buffs = [];
        buffs.Add(buff);
        // Before the refresh, because a module may rewrite the value: a shield turns its
        // percentage into an amount of HP, and the total must see that amount.
        _module?.OnAddBuff(buff);
        ShowChange();
    }

    /// <summary>One that is gone already stays gone.</summary>
    public void RemoveBuff(Buff buff)
    {
        if (!_buffInfosGroup.TryGetValue(buff.Info.ID, out var buffs) || !buffs.Remove(buff))
            return;
        // Keeps the rule that no list is empty, on which IsEmpty rests.
        if (buffs.Count == 0)
            _buffInfosGroup.Remove(buff.Info.ID);
        buff.Release();
        _module?.OnRemoveBuff(buff);
        ShowChange();
    }

    public void RemoveAllBuffInfos(string buffInfoId)
    {
        if (GetBuffs(buffInfoId) is not { } buffs)
            return;
        // Removing one may take others along, so the index is checked again before each use.
        for (var i = buffs.Count - 1; i >= 0; i--)
        {
            if (i < buffs.Count)
                RemoveBuff(buffs[i]);
        }
    }

    /// <summary>
    /// Buffs that overlap add up. Of the others only the strongest gain and the strongest loss count, both of them.
    /// </summary>
    public float GetTotalStatValue()
    {
        // Both start at zero, so a missing gain or loss counts as nothing. Overlapping buffs of 5
        // and 5 beside others of 10, 20 and -8 give 10 + (-8 + 20) = 22.
        var (sum, low, high) = (0f, 0f, 0f);
        foreach (var (_, buffs) in _buffInfosGroup)
        {
            foreach (var buff in buffs)
            {
                if (buff.CanOverlapStatValue)
                    sum += buff.StatValue;
                else
                    (low, high) = (MathF.Min(low, buff.StatValue), MathF.Max(high, buff.StatValue));
            }
        }
        return sum + (low + high);
    }

    /// <summary>Lets time pass and drops what is over.</summary>
    public void Update()
    {
        // What is over is collected first, since removing inside the loops would change the
        // collections being walked.
        _removeBuffCandidate.Clear();
        foreach (var (_, buffs) in _buffInfosGroup)
        {
            foreach (var buff in buffs)
            {
                buff.RemainTime -= Time.Delta;
                if (buff.IsEnd)
                    _removeBuffCandidate.Add(buff);
            }
        }
        for (var i = 0; i < _removeBuffCandidate.Count; i++)
            RemoveBuff(_removeBuffCandidate[i]);
    }

    public void Release()
    {
        // Walks a copy, as RemoveBuff changes the groups. The module goes after the buffs, so it
        // still hears of each removal.
        foreach (var buff in GetAllBuffs())
            RemoveBuff(buff);
        RemoveBuffTypeModule();
        // The system unlists a kind before releasing it, so this sets the total of the kinds that
        // are left.
        _buffSystem.OnChangeBuffValue(TableData.BuffStatType);
    }

    public void RemoveBuffTypeModule()
    {
        if (_module != null)
            Modules.RemoveModule(_module);
    }

    /// <summary>
    /// A kind whose stat is None leaves the stats alone, but its effects are still refreshed.
    /// </summary>
    private void ShowChange()
    {
        _buffSystem.OnChangeBuffValue(TableData.BuffStatType);
        _buffSystem.BuffEffectSystem.OnChangeBuff();
    }
}
