using System.Diagnostics.CodeAnalysis;
using static InGame.SquadModuleEvent;

namespace InGame;

/// <summary>
/// The squad modules of one player in one battle. Every change is announced first and then written into the player's
/// state, from which an interrupted battle gets them back.
/// </summary>
public partial class SquadModuleSystem
{
    private readonly OrderedDictionary<SquadModuleType, SquadModuleInfo> _infos = [];
    private readonly Dictionary<SquadModuleType, SquadModuleInfo> _equipped = [];
    private readonly HashSet<SquadModuleType> _cheatAddTypes = [];
    private readonly Dictionary<SquadModuleType, int> _lentLevels = [];

    public SquadModuleSystem(BaseModePlayerState playerState)
    {
        PlayerState = playerState;
        foreach (var type in Enum.GetValues<SquadModuleType>().Where(static type => type != SquadModuleType.None))
            _infos.Add(type, new SquadModuleInfo(Table.SquadModules.ItemMap[type]));

        foreach (var type in OncePerLevel(playerState.SquadModules))
            Add(type, isReconnect: true);
        foreach (var type in OncePerLevel(playerState.CheatSquadModules))
            CheatAdd(type, isReconnect: false);
    }

    public BaseModePlayerState PlayerState { get; }

    public int OwnerPlayerId => PlayerState.PlayerId;

    /// <summary>Every kind, taken or not, in the order of their numbers.</summary>
    public IReadOnlyDictionary<SquadModuleType, SquadModuleInfo> SquadModuleInfos => _infos;

    public IReadOnlyDictionary<SquadModuleType, SquadModuleInfo> EquippedSquadModuleInfos => _equipped;

    /// <summary>Only one that is equipped.</summary>
    public bool TryGet(SquadModuleType squadModuleType, [NotNullWhen(true)] out SquadModuleInfo? info) =>
        _equipped.TryGetValue(squadModuleType, out info);

    public bool Has(SquadModuleType squadModuleType) => _equipped.ContainsKey(squadModuleType);

    /// <inheritdoc cref="TryGet"/>
    public SquadModuleInfo? Get(SquadModuleType squadModuleType) => _equipped.GetValueOrDefault(squadModuleType);

    /// <summary>Takes the module, or its next level, even beyond the highest: it is the offers that stop there.</summary>
    /// <param name="isReconnect">the player's state has it already, or isn't meant to</param>
    public void Add(SquadModuleType type, bool isReconnect)
    {
        GameSystem.Instance.UserData.Archive.SquadModule.Find(type);
        var info = _infos[type];
        if (!info.TableData.IsActive)
            Log.Warning($"SquadModuleSystem.AddSquadModule : {type} is not active.");
        else if (info.IsEquipped)
            AddLevel(info, 1, isReconnect);
        else
            Equip(info, isReconnect);
    }

    public void Equip(SquadModuleInfo info, bool isReconnect)
    {
        info.Equip();
        _equipped.Add(info.Id, info);
        Announce(info, SquadModuleState.Equip);
        if (!isReconnect)
            Save(info);
    }

    public void AddLevel(SquadModuleInfo info, int addValue, bool isReconnect)
    {
        info.AddLevel(addValue);
        Announce(info, SquadModuleState.ChangeLevel);
        if (!isReconnect)
            Save(info);
    }

    public void Remove(SquadModuleType type)
    {
        var info = _infos[type];
        info.Remove();
        _equipped.Remove(type);
        Announce(info, SquadModuleState.Remove);
        PlayerState.SquadModules.RemoveAll(saved => saved.Type == type);
    }

    public void AddLvIfMinusRemove(SquadModuleType type, int addValue)
    {
        var info = _infos[type];
        AddLevel(info, addValue, isReconnect: false);
        if (info.Level < 0)
            Remove(type);
    }

    /// <summary>A level that comes with a weapon. It isn't saved: in a resumed battle the weapon brings it again.</summary>
    public void Lend(SquadModuleType type)
    {
        _lentLevels[type] = _lentLevels.GetValueOrDefault(type) + 1;
        Add(type, isReconnect: true);
    }

    /// <summary>The end of <see cref="Lend"/>.</summary>
    public void TakeBack(SquadModuleType type)
    {
        _lentLevels[type]--;
        if (Has(type))
            AddLvIfMinusRemove(type, -1);
    }

    /// <summary>For developers: the module works whatever the level of the weapon that opens it.</summary>
    public void CheatAdd(SquadModuleType type, bool isReconnect)
    {
        _cheatAddTypes.Add(type);
        Add(type, isReconnect);
    }

    public void CheatAddLevel(SquadModuleType type, int level) => AddLevel(_infos[type], level, isReconnect: false);

    public void CheatRemove(SquadModuleType type)
    {
        Remove(type);
        _cheatAddTypes.Remove(type);
    }

    private static List<SquadModuleType> OncePerLevel(IEnumerable<UserData.SquadModule>? modules) =>
        [.. (modules ?? []).SelectMany(static module => Enumerable.Repeat(module.Type, Math.Max(module.Level + 1, 0)))];

    private void Save(SquadModuleInfo info)
    {
        var level = info.Level - _lentLevels.GetValueOrDefault(info.Id);
        if (PlayerState.SquadModules.Find(saved => saved.Type == info.Id) is { } saved)
            saved.Level = level;
        else if (level >= 0)
            PlayerState.SquadModules.Add(new UserData.SquadModule { Type = info.Id, Level = level });
    }

    private void Announce(SquadModuleInfo info, SquadModuleState state) =>
        GameSystem.Instance.InGameEvent.DispatchEvent(InGameEventType.SquadModule, new SquadModuleEvent(info, state, OwnerPlayerId));
}
