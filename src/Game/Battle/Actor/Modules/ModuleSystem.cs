/*
 * Keeps the modules of one actor and passes frames, pauses and events on to them. AddModule files
 * each module in _modules and, by what its type handles, in the narrower rosters that Update,
 * ActorEvent and InGameEvent walk, while Tell passes the other events to all listeners. Initialize
 * must run first, since it sets the actor and subscribes to the global events; Release
 * unsubscribes and kills what is left. Queries by type read one cached priority order, which is
 * dropped whenever a module is added or removed.
 */
using System.Collections.Immutable;
using System.Runtime.InteropServices;

namespace InGame.Actor;

/// <summary>Runs the modules of one actor and tells them what happens, the last added first.</summary>
public class ModuleSystem : IModuleEventLister
{
    /// <summary>
    /// Holds all modules; the four rosters below are subsets of it, so adding, removing and
    /// releasing must touch them together.
    /// </summary>
    private readonly Roster<IActorModule> _modules = new();
    private readonly Roster<IModuleEventLister> _moduleEventListers = new();
    private readonly Roster<IActorModule> _updated = new();
    private readonly Roster<IModuleEventLister> _watchers = new();
    private readonly Roster<IModuleEventLister> _battleWatchers = new();

    /// <summary>Made anew when it is asked for after a change.</summary>
    private ImmutableArray<IActorModule> _inOrder;
    private List<ICalcATKModule>? _calcAtkModules;
    private IActionActor? _actor;
    private int _actorId;
    private FrameSubscription _frames;
    private Action? _step;
    private bool _isPause;

    public IActionActor Actor => _actor ?? throw new InvalidOperationException("The actor has not begun its life");

    private static GameSystem GameSystem => GameSystem.Instance;

    private Action<ActorEventParam, object[]> ActorListener => field ??= ActorEvent;

    private Action<ActorEventParam, object[]> OwnListener => field ??= MyActorEvent;

    private Action<InGameEventType, object[]> BattleListener => field ??= InGameEvent;

    /// <summary>
    /// Takes the topics and the awake state from the rosters, so modules already listed at this
    /// point are served too.
    /// </summary>
    public void Initialize(IActionActor actor)
    {
        _frames.Dispose();
        (_actor, _actorId) = (actor, actor.Id);
        _isPause = false;
        GameSystem.ActorEvent.AddListener(ActorListener, TopicOf(_watchers));
        GameSystem.ActorEvent.AddListener(OwnListener, _actorId);
        GameSystem.InGameEvent.AddListener(BattleListener, TopicOf(_battleWatchers));
        _frames = FrameLoop.Current.Streams.EveryFrame.Subscribe(_step ??= Update, isAwake: _updated.Count > 0);
    }

    public void Release()
    {
        // Unsubscribes before killing, so events raised by a dying module no longer come back in
        // through these listeners.
        GameSystem.ActorEvent.RemoveListener(ActorListener);
        GameSystem.ActorEvent.RemoveListener(OwnListener);
        GameSystem.InGameEvent.RemoveListener(BattleListener);
        _frames.Dispose();

        // A dying module may take others along: those are no longer listed when their turn comes.
        foreach (var module in _modules.ToArray())
        {
            if (_modules.Contains(module))
                module.Kill();
        }
        // Release calls Kill directly and not RemoveModule, so the lists may still hold dead
        // modules until they are emptied here.
        _modules.Clear();
        (_inOrder, _calcAtkModules) = (default, null);
        _moduleEventListers.Clear();
        _updated.Clear();
        _watchers.Clear();
        _battleWatchers.Clear();
    }

    /// <summary>Registers it before it starts, so that it finds itself.</summary>
    public void AddModule(IActorModule module, bool isReconnect)
    {
        _modules.Add(module);
        (_inOrder, _calcAtkModules) = (default, null);
        var interests = Interests.Of(module.GetType(), typeof(ActorModule<>));
        // A type that leaves both Update and OnUpdate to the generic base is not even asked; the
        // others are asked once, and a false lasts as long as the module stays added.
        if (interests.Frames && module.NeedsFrames(Actor))
        {
            _updated.Add(module);
            _frames.SetAwake(true);
        }
        if (module is IModuleEventLister listener)
        {
            _moduleEventListers.Add(listener);
            if (interests.AllActors)
            {
                _watchers.Add(listener);
                // Before the first watcher the listener may sit on Topic.None. RemoveModule does
                // not go back to that; with _watchers empty, ActorEvent then just has nothing to
                // walk.
                GameSystem.ActorEvent.ChangeTopic(ActorListener, Topic.All);
            }
            if (interests.Battle)
            {
                _battleWatchers.Add(listener);
                GameSystem.InGameEvent.ChangeTopic(BattleListener, Topic.All);
            }
        }
        module.Start(this, isReconnect);
    }

    /// <summary>
    /// Kill comes last, so a dying module no longer finds itself in GetModules, and the frame
    /// subscription sleeps once no updated module is left.
    /// </summary>
    public void RemoveModule(IActorModule module)
    {
        _modules.Remove(module);
        (_inOrder, _calcAtkModules) = (default, null);
        if (_updated.Remove(module))
            _frames.SetAwake(_updated.Count > 0);
        if (module is IModuleEventLister listener)
        {
            _moduleEventListers.Remove(listener);
            _watchers.Remove(listener);
            _battleWatchers.Remove(listener);
        }
        module.Kill();
    }

    /// <summary>As they are now: higher priorities first, else in the order of their coming.</summary>
    public ImmutableArray<IActorModule> GetAllModules()
    {
        // A default array means that something changed since the last call. Arrays already handed
        // out stay as they were, so callers can add or remove modules while they walk one.
        if (_inOrder.IsDefault)
            _inOrder = Order(_modules.ToArray());
        return _inOrder;
    }

    /// <summary>Every hit asks, so all get the same list: nobody may change it.</summary>
    public List<ICalcATKModule> GetCalcAtkModules() => _calcAtkModules ??= GetModules<ICalcATKModule>();

    /// <summary>In a new list, in the order of <see cref="GetAllModules"/>.</summary>
    public List<T> GetModules<T>() where T : class
    {
        var found = new List<T>();
        foreach (var module in GetAllModules())
        {
            if (module is T wanted)
                found.Add(wanted);
        }
        return found;
    }

    /// <summary>The first of <see cref="GetModules{T}"/>, if there is any.</summary>
    public T? FindModule<T>() where T : class
    {
        foreach (var module in GetAllModules())
        {
            if (module is T wanted)
                return wanted;
        }
        return null;
    }

    public void Pause(bool isPause)
    {
        if (_isPause == isPause)
            return;
        _isPause = isPause;
        // Walks a copy, since a module's Pause may add or remove modules; the check skips those
        // gone meanwhile.
        foreach (var module in _modules.ToArray())
        {
            if (_modules.Contains(module))
                module.Pause(isPause);
        }
    }

    public void Update()
    {
        foreach (var module in _updated)
        {
            if (_isPause) // a tick may kill its own actor
                return;
            module.Update();
        }
    }

    public void ActorEvent(ActorEventParam param, object[] args)
    {
        foreach (var module in _watchers)
            module.ActorEvent(param, args);
    }

    public void MyActorEvent(ActorEventParam param, object[] args)
    {
        if (param.ActorId == _actorId)
            Tell((param, args), static (module, it) => module.MyActorEvent(it.param, it.args));
    }

    public void InGameEvent(InGameEventType type, object[] args)
    {
        foreach (var module in _battleWatchers)
            module.InGameEvent(type, args);
    }

    public void TriggerEnter(GameObjectTriggerInfo triggerInfo) =>
        Tell(triggerInfo, static (module, it) => module.TriggerEnter(it));

    public void Die() => Tell(this, static (module, _) => module.Die());

    public void Reload() => Tell(this, static (module, _) => module.Reload());

    public void SetAnimationState(AnimationState animationState) =>
        Tell(animationState, static (module, it) => module.SetAnimationState(it));

    private static int TopicOf(Roster<IModuleEventLister> watchers) => watchers.Count > 0 ? Topic.All : Topic.None;

    /// <summary>Buffs bring and take modules all the time, and few have a priority: this makes nothing but the answer.</summary>
    private static ImmutableArray<IActorModule> Order(IActorModule[] ordered)
    {
        // Insertion sort, done in place. Only a strictly lower priority is moved back, so equals
        // keep their order: a, b, c, d with priorities 0, 5, 0, 5 become b, d, a, c.
        for (var i = 1; i < ordered.Length; i++)
        {
            var module = ordered[i];
            var place = i;
            for (; place > 0 && PriorityOf(ordered[place - 1]) < PriorityOf(module); place--)
                ordered[place] = ordered[place - 1];
            ordered[place] = module;
        }
        // Wraps the array itself without a copy, so it must not be written to afterwards.
        return ImmutableCollectionsMarshal.AsImmutableArray(ordered);

        // A negative priority therefore comes after modules without one.
        static int PriorityOf(IActorModule module) => module is IPriorityModule { Priority: var priority } ? priority : 0;
    }

    /// <summary>
    /// Takes the value as an argument, so the callers' lambdas can be static and need no closure
    /// for each event.
    /// </summary>
    private void Tell<T>(T what, Action<IModuleEventLister, T> tell)
    {
        foreach (var module in _moduleEventListers)
            tell(module, what);
    }
}
