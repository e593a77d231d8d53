using System.Collections.Concurrent;
using System.Reflection;

namespace Quarnel.Engine;

/// <summary>Knows which components override which frame hook and calls them in the order of their creation.</summary>
public sealed class ComponentHooks
{
    private static readonly ConcurrentDictionary<Type, Hooks> KnownTypes = new();

    private readonly HookList _starts = new();
    private readonly HookList _fixedUpdates = new();
    private readonly HookList _updates = new();
    private readonly HookList _lateUpdates = new();
    private readonly HookList _pauses = new();

    [Flags]
    private enum Hooks
    {
        None = 0,
        Start = 1,
        FixedUpdate = 2,
        Update = 4,
        LateUpdate = 8,
        Pause = 16,
    }

    internal void Add(Component component)
    {
        var hooks = KnownTypes.GetOrAdd(component.GetType(), FindHooks);
        if (hooks.HasFlag(Hooks.Start))
            _starts.Add(component);
        if (hooks.HasFlag(Hooks.FixedUpdate))
            _fixedUpdates.Add(component);
        if (hooks.HasFlag(Hooks.Update))
            _updates.Add(component);
        if (hooks.HasFlag(Hooks.LateUpdate))
            _lateUpdates.Add(component);
        if (hooks.HasFlag(Hooks.Pause))
            _pauses.Add(component);
    }

    internal void Remove(Component component)
    {
        _starts.Remove(component);
        _fixedUpdates.Remove(component);
        _updates.Remove(component);
        _lateUpdates.Remove(component);
        _pauses.Remove(component);
    }

    internal void RunStarts()
    {
        _starts.Run(static it => it.Start());
        _starts.DropWhere(static it => it.HasStarted);
    }

    internal void RunFixedUpdates() => _fixedUpdates.Run(static it => it.FixedUpdate());

    internal void RunUpdates() => _updates.Run(static it => it.Update());

    internal void RunLateUpdates() => _lateUpdates.Run(static it => it.LateUpdate());

    internal void RunPauses(bool isPaused) => _pauses.Run(isPaused ? static it => it.OnPause(true) : static it => it.OnPause(false));

    private static Hooks FindHooks(Type type)
        => (IsOverridden(type, "OnStart") ? Hooks.Start : 0)
            | (IsOverridden(type, "OnFixedUpdate") ? Hooks.FixedUpdate : 0)
            | (IsOverridden(type, "OnUpdate") ? Hooks.Update : 0)
            | (IsOverridden(type, "OnLateUpdate") ? Hooks.LateUpdate : 0)
            | (IsOverridden(type, "OnPause", typeof(bool)) ? Hooks.Pause : 0);

    private static bool IsOverridden(Type type, string hook, params Type[] parameters)
        => type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic, parameters)!.DeclaringType != typeof(Component);

    /// <summary>Bears components that come and go while it is being walked.</summary>
    private sealed class HookList
    {
        private readonly List<Component?> _items = [];
        private int _gaps;
        private int _depth;

        public void Add(Component component) => _items.Add(component);

        public void Remove(Component component)
        {
            var at = _items.IndexOf(component);
            if (at < 0)
                return;
            _items[at] = null;
            _gaps++;
        }

        public void Run(Action<Component> call)
        {
            _depth++;
            var count = _items.Count; // those created meanwhile wait for the next frame
            for (var i = 0; i < count; i++)
            {
                if (_items[i] is { IsOn: true } component)
                    Guard.Run(component, call);
            }
            _depth--;
            Close();
        }

        public void DropWhere(Predicate<Component> isOver)
        {
            for (var i = 0; i < _items.Count; i++)
            {
                if (_items[i] is { } component && isOver(component))
                {
                    _items[i] = null;
                    _gaps++;
                }
            }
            Close();
        }

        private void Close()
        {
            if (_gaps == 0 || _depth > 0)
                return;
            _items.RemoveAll(static item => item == null);
            _gaps = 0;
        }
    }
}
