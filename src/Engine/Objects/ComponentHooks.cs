/*
 * Sorts components into one list per frame hook, so that a frame calls only those whose class
 * overrides it. A class is examined by reflection once and the result is kept as flags. Component
 * calls Add when it is created, OnSwitched when it goes on or off and Remove when it is destroyed;
 * Change passes each of these to the lists its flags name, with the creation number as the key.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Quarnel.Engine;

/// <summary>Knows which components override which frame hook and calls them in the order of their creation.</summary>
public sealed class ComponentHooks
{
    private static readonly ConcurrentDictionary<Type, Hooks> KnownTypes = new();

    private readonly TurnList<Component> _starts = new();
    private readonly TurnList<Component> _fixedUpdates = new();
    private readonly TurnList<Component> _updates = new();
    private readonly TurnList<Component> _lateUpdates = new();
    private readonly TurnList<Component> _pauses = new();
    /// <summary>
    /// Pairs each flag with its list. A new hook needs an entry here, a flag, a check in FindHooks
    /// and a method that runs the list.
    /// </summary>
    private readonly (Hooks Hook, TurnList<Component> List)[] _lists;
    private readonly Action<Component> _start;

    internal ComponentHooks()
    {
        _start = Start;
        _lists =
        [
            (Hooks.Start, _starts),
            (Hooks.FixedUpdate, _fixedUpdates),
            (Hooks.Update, _updates),
            (Hooks.LateUpdate, _lateUpdates),
            (Hooks.Pause, _pauses),
        ];
    }

    [Flags]
    internal enum Hooks : byte
    {
        None = 0,
        Start = 1,
        FixedUpdate = 2,
        Update = 4,
        LateUpdate = 8,
        Pause = 16,
    }

    /// <summary>Looks at a class of components ahead, on any thread: otherwise the first of them has to.</summary>
    public static void Prepare(Type type) => KnownTypes.GetOrAdd(type, FindHooks);

    internal void Add(Component component)
    {
        component.Hooks = KnownTypes.GetOrAdd(component.GetType(), FindHooks);
        // The creation number must be set by now. IsOn is still false, as a component goes on only
        // after its creation; OnSwitched wakes the entry later.
        Change(component, static (list, it) => list.Add(it.CreationNumber, it, it.IsOn));
    }

    internal void OnSwitched(Component component) => Change(component, static (list, it) => list.SetAwake(it.CreationNumber, it.IsOn));

    internal void Remove(Component component) => Change(component, static (list, it) => list.Remove(it.CreationNumber));

    internal void RunStarts() => _starts.Run(_start);

    internal void RunFixedUpdates() => _fixedUpdates.Run(static it => it.FixedUpdate());

    internal void RunUpdates() => _updates.Run(static it => it.Update());

    internal void RunLateUpdates() => _lateUpdates.Run(static it => it.LateUpdate());

    internal void RunPauses(bool isPaused) => _pauses.Run(isPaused ? static it => it.OnPause(true) : static it => it.OnPause(false));

    private void Start(Component component)
    {
        // Taken out first, so a start that throws isn't tried again. If an update has already
        // started the component, this only clears the entry, since Component.Start does nothing
        // the second time.
        _starts.Remove(component.CreationNumber);
        component.Start();
    }

    private void Change(Component component, Action<TurnList<Component>, Component> change)
    {
        foreach (var (hook, list) in _lists)
        {
            if (component.Hooks.HasFlag(hook))
                change(list, component);
        }
    }

    /// <summary>
    /// A class that overrides OnStart and OnUpdate gets 1 + 4 = 5 and so stands in two lists.
    /// </summary>
    private static Hooks FindHooks(Type type)
        => (IsOverridden(type, "OnStart") ? Hooks.Start : 0)
            | (IsOverridden(type, "OnFixedUpdate") ? Hooks.FixedUpdate : 0)
            | (IsOverridden(type, "OnUpdate") ? Hooks.Update : 0)
            | (IsOverridden(type, "OnLateUpdate") ? Hooks.LateUpdate : 0)
            | (IsOverridden(type, "OnPause", typeof(bool)) ? Hooks.Pause : 0);

    /// <summary>
    /// An override in a class between this one and Component counts too. Hooks are looked up by
    /// name and parameters, so renaming one in Component must be followed in FindHooks, or the
    /// lookup gives null and this throws.
    /// </summary>
    private static bool IsOverridden(Type type, string hook, params Type[] parameters)
        => type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic, parameters)!.DeclaringType != typeof(Component);
}
