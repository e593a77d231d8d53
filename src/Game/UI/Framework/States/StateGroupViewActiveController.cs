namespace View;

public interface IViewActiveController<TState>
{
    void ChangeActiveState(TState state);

    void ChangeActiveStates(params TState[] states);
}

/// <summary>Shows the objects of the named states only.</summary>
[CopiedAlong]
public class StateGroupViewActiveController<TState> : IViewActiveController<TState>
{
    private readonly List<StateGroup<TState>> _stateGroups = [];

    private TState[] _currentStates = [];

    /// <summary>The states of the last change.</summary>
    public IReadOnlyList<TState> CurrentStates => _currentStates;

    /// <summary>For layouts: what is on in a state.</summary>
    public StateGroupViewActiveController<TState> Add(TState state, params ReadOnlySpan<GameObject> viewList)
    {
        _stateGroups.Add(new StateGroup<TState>(state, [.. viewList]));
        return this;
    }

    public virtual void ChangeActiveState(TState state) => ChangeActiveStates(state);

    public virtual void ChangeActiveStates(params TState[] states)
    {
        _currentStates = states;
        Switch(_stateGroups, isOn: false);
        Switch(_stateGroups.Where(group => states.Contains(group.State)), isOn: true);
    }

    /// <summary>Objects that are gone are passed over.</summary>
    private static void Switch(IEnumerable<StateGroup<TState>> groups, bool isOn)
    {
        foreach (var shown in groups.SelectMany(static group => group.ViewList))
            shown.SetActive(isOn);
    }
}
