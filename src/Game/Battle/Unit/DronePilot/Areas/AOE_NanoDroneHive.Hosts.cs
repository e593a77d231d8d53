/*
 * Keeps this swarm's module on each unit inside and settles with those who leave. Each action
 * first passes the ids that are gone to InternalPenetrate, then covers those present. The counters
 * are shared with the modules, so a count outlives the module that is replaced at each action.
 * LetAllGo settles the rest when the swarm ends.
 */
namespace InGame.AOE;

/// <summary>Who is inside, and what clings to those who leave.</summary>
public partial class AOE_NanoDroneHive
{
    /// <summary>
    /// Each id in here has a counter in the dictionary below, which the lookups by index rely on.
    /// Counters stay after a unit has left.
    /// </summary>
    private readonly HashSet<int> _currentCastedUnitIds = [];
    private readonly Dictionary<int, NanoDroneEffectCounter> _castedActorsEffectCount = [];

    protected override void OnAction(bool hasTarget, Physics2D.IShape shape, List<IActionActor> targets)
    {
        targets.RemoveAll(static actor => actor is not Unit);
        // ToList is needed, because the loop removes from the set that the query reads.
        foreach (var id in _currentCastedUnitIds.Except(targets.Select(static unit => unit.Id)).ToList())
        {
            _currentCastedUnitIds.Remove(id);
            InternalPenetrate(id);
        }

        var team = _info.CastFilter.MyTeam;
        // True only with both sides inside: two allies and one enemy are mixed, three enemies are
        // not.
        var isMixed = targets.Exists(unit => unit.Info.Team == team) && targets.Exists(unit => unit.Info.Team != team);
        foreach (var unit in targets)
            Cover(unit).SetHasAllyAndEnemy(isMixed);
    }

    private static List<NanoDroneEffectModule> GetModules(IActionActor unit) =>
        unit.ActorSystems.ModuleSystem.GetModules<NanoDroneEffectModule>();

    private NanoDroneEffectModule? FindOwnModule(IActionActor unit) => GetModules(unit).Find(module => module.Id == _info.IdAOE);

    /// <summary>A module lasts from one action to the next. One that rounding lets outlast it would leave a second's gap.</summary>
    private NanoDroneEffectModule Cover(IActionActor unit)
    {
        if (FindOwnModule(unit) is { } old)
        {
            // Lingering drones are left to run out. Such a unit isn't entered as inside, so it
            // isn't settled a second time when it goes.
            if (old.IsLingering)
                return old;
            unit.ActorSystems.ModuleSystem.RemoveModule(old);
        }
        _currentCastedUnitIds.Add(unit.Id);
        // TryAdd keeps the count of one who comes back.
        _castedActorsEffectCount.TryAdd(unit.Id, new NanoDroneEffectCounter());
        return AddModule(unit);
    }

    private NanoDroneEffectModule AddModule(IActionActor unit)
    {
        var module = new NanoDroneEffectModule(new(_info, _castedActorsEffectCount[unit.Id]));
        unit.ActorSystems.ModuleSystem.AddModule(module, isReconnect: false);
        return module;
    }

    /// <summary>Lets drones stay on one who has left, for each pulse that he got. In another swarm that one keeps the count.</summary>
    private void InternalPenetrate(int id)
    {
        if (_info.InternalPenetrateEffectValues is not [var secondsPerPulse, var lockSeconds, ..])
            return;
        var counter = _castedActorsEffectCount[id];
        var pulses = counter.Count;
        // Cleared before the checks below, so that the same pulses aren't paid out again after a
        // later visit.
        counter.Count = 0;
        if (secondsPerPulse * pulses == 0f || GameSystem.ActionActorContainer.Get(id) is not { IsDie: false } unit)
            return;

        var own = FindOwnModule(unit);
        own?.SetHasAllyAndEnemy(false);
        // A swarm of the same team takes over the pulses: 3 from here and 4 there make 7.
        // Otherwise they become lingering time on this swarm's module, 3 pulses at 0.5 seconds
        // giving 1.5; a new module is added if the old one is gone.
        if (GetModules(unit).Find(module => module != own && module.Team == _info.CastFilter.MyTeam) is { } other)
            other.Info.Counter.Count += pulses;
        else
            (own ?? AddModule(unit)).SetInternalPenetrate(secondsPerPulse * pulses, lockSeconds);
    }

    /// <summary>
    /// The flag is cleared on all who were ever covered, but only those still inside are settled.
    /// The counters must be emptied last, since InternalPenetrate looks them up. OnEnd empties the
    /// set beforehand on a kill, so then nobody keeps lingering drones from here.
    /// </summary>
    private void LetAllGo()
    {
        foreach (var unit in GameSystem.ActionActorContainer.GetAll(_castedActorsEffectCount.Keys))
            FindOwnModule(unit)?.SetHasAllyAndEnemy(false);
        foreach (var id in _currentCastedUnitIds)
            InternalPenetrate(id);
        _currentCastedUnitIds.Clear();
        _castedActorsEffectCount.Clear();
    }
}
