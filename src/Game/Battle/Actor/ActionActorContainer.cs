using System.Diagnostics.CodeAnalysis;

namespace Quarnel;

/// <summary>
/// The live actors of the battle, the dead that can still be revived among them. What its queries give is looked up while
/// it is walked: whoever spawns or destroys actors on the way copies it first, or uses one of the collecting forms.
/// </summary>
public class ActionActorContainer
{
    private readonly Dictionary<int, IActionActor> _actionActors = [];
    private readonly Dictionary<int, Dictionary<int, IActionActor>> _actionActorsByTeam = [];
    private readonly Dictionary<int, int> _unitCountsByOwner = [];

    public int Count => _actionActors.Count;

    /// <summary>Only to be read: for searches that run all the time.</summary>
    internal Dictionary<int, Dictionary<int, IActionActor>> ByTeam => _actionActorsByTeam;

    /// <summary>An id that is taken stays with its first actor.</summary>
    public void Add(IActionActor actor)
    {
        if (!_actionActors.TryAdd(actor.Id, actor))
            return;
        MembersOf(actor.Info.Team)[actor.Id] = actor;
        AddToCount(actor, 1);
    }

    public void Remove(IActionActor actor)
    {
        if (Get(actor.Id) != actor)
            return; // never registered: somebody else has its id
        _actionActors.Remove(actor.Id);
        AddToCount(actor, -1);
        if (_actionActorsByTeam.TryGetValue(actor.Info.Team, out var members))
            members.Remove(actor.Id);
    }

    public int CountUnits(int ownerPlayerId) => _unitCountsByOwner.GetValueOrDefault(ownerPlayerId);

    public bool IsValid(int id) => _actionActors.ContainsKey(id);

    public IActionActor? Get(int id) => _actionActors.GetValueOrDefault(id);

    public T? Get<T>(int id) where T : class => Get(id) as T;

    public bool TryGet(int id, [NotNullWhen(true)] out IActionActor? actor) => _actionActors.TryGetValue(id, out actor);

    public bool TryGet<T>(int id, [NotNullWhen(true)] out T? actor) where T : class => (actor = Get<T>(id)) != null;

    /// <summary>All, or those with one of the ids, in the order of the registry.</summary>
    public IEnumerable<IActionActor> GetAll(IEnumerable<int>? ids = null) =>
        ids == null ? _actionActors.Values : _actionActors.Values.Where(actor => ids.Contains(actor.Id));

    /// <inheritdoc cref="GetAll(IEnumerable{int}?)"/>
    public IEnumerable<T> GetAll<T>(IEnumerable<int>? ids = null) where T : class => GetAll(ids).OfType<T>();

    public IEnumerable<IActionActor> GetAllByTeam(params int[] wantTeams) =>
        _actionActorsByTeam.Where(team => wantTeams.Contains(team.Key)).SelectMany(static team => team.Value.Values);

    /// <summary>Those that have had an actor since the battle began.</summary>
    public List<int> GetAllTeamNumbers() => [.. _actionActorsByTeam.Keys];

    public void CollectTeamNumbers(List<int> into) => into.AddRange(_actionActorsByTeam.Keys);

    public IEnumerable<IActionActor> GetAllAlly(int myTeam) =>
        GetAllByTeam([.. GetAllTeamNumbers().Where(team => IsAlly(myTeam, team))]);

    public IEnumerable<IActionActor> GetAllEnemies(int myTeam) =>
        GetAllByTeam([.. GetAllTeamNumbers().Where(team => !IsAlly(myTeam, team))]);

    public bool HasEnemy(int myTeam)
    {
        foreach (var (team, members) in _actionActorsByTeam)
        {
            if (members.Count > 0 && !IsAlly(myTeam, team))
                return true;
        }
        return false;
    }

    /// <summary>Adds all actors to the list, without making anything else.</summary>
    public void Collect(List<IActionActor> into)
    {
        foreach (var actor in _actionActors.Values)
            into.Add(actor);
    }

    /// <summary>Adds the allies, or the enemies, of a team to the list.</summary>
    public void Collect(int myTeam, bool isAlly, List<IActionActor> into)
    {
        foreach (var (team, members) in _actionActorsByTeam)
        {
            if (IsAlly(myTeam, team) != isAlly)
                continue;
            foreach (var actor in members.Values)
                into.Add(actor);
        }
    }

    /// <summary>Adds the members of these teams to the list.</summary>
    public void Collect(IReadOnlyList<int> wantTeams, List<IActionActor> into)
    {
        foreach (var (team, members) in _actionActorsByTeam)
        {
            if (!wantTeams.Contains(team))
                continue;
            foreach (var actor in members.Values)
                into.Add(actor);
        }
    }

    /// <summary>For <see cref="InGame.Actor.ActionActorInfo.OverrideTeam"/> alone: it keeps both in step.</summary>
    public void ChangeTeam(IActionActor actor, int originTeam, int changeTeam)
    {
        _actionActorsByTeam[originTeam].Remove(actor.Id);
        MembersOf(changeTeam).Add(actor.Id, actor);
    }

    public void Clear()
    {
        _actionActors.Clear();
        _actionActorsByTeam.Clear();
        _unitCountsByOwner.Clear();
    }

    private static bool IsAlly(int myTeam, int team) => GameSystem.Instance.Alliance.IsAlliance(myTeam, team);

    private void AddToCount(IActionActor actor, int change)
    {
        if (actor is Unit)
            _unitCountsByOwner[actor.OwnerPlayerId] = CountUnits(actor.OwnerPlayerId) + change;
    }

    private Dictionary<int, IActionActor> MembersOf(int team)
    {
        if (!_actionActorsByTeam.TryGetValue(team, out var members))
            _actionActorsByTeam[team] = members = [];
        return members;
    }
}
