namespace View;

/// <summary>Changes one thing about some objects, state by state.</summary>
[CopiedAlong]
public abstract class BaseStateGroupController<TState, TTorvicObject, TTorvicObjectValue> : IStateGroupController<TState>
{
    protected readonly List<StateGroup<TState, TTorvicObject, TTorvicObjectValue>> stateGroups = [];

    public virtual void ChangeState(params TState[] keys) => OnChangeState(keys);

    /// <summary>For layouts: what the objects become in a state.</summary>
    public BaseStateGroupController<TState, TTorvicObject, TTorvicObjectValue> Add(
        TState state, params ReadOnlySpan<(TTorvicObject Object, TTorvicObjectValue Value)> changes)
    {
        var group = new StateGroup<TState, TTorvicObject, TTorvicObjectValue>(state, []);
        foreach (var (changed, value) in changes)
            group.TorvicObjectAndValues.Add(new(changed, value));
        stateGroups.Add(group);
        return this;
    }

    protected abstract void OnChangeState(TState[] keys);

    /// <summary>All that the groups of these states hold, in their order: where two change the same, the later one wins.</summary>
    protected IEnumerable<TorvicObjectAndValues<TTorvicObject, TTorvicObjectValue>> ChangesOf(TState[] keys)
        => stateGroups.Where(group => keys.Contains(group.State)).SelectMany(static group => group.TorvicObjectAndValues);
}
