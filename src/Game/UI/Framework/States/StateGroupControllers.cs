/*
 * Each controller here applies the changes that its base class collects for the named states, in
 * the order the groups were added. Only the one for activity first resets what it knows; the
 * others leave untouched what no named state mentions.
 */
namespace View;

/// <summary>Switches objects on in their states and off in all others.</summary>
public sealed class StateGroupActiveController<TState> : BaseStateGroupController<TState, GameObject, EmptyTorvicObjectValue>
{
    protected override void OnChangeState(TState[] keys)
    {
        // Off comes first, so that an object in groups A and B stays on when only A is named. With
        // no matching state, all of them end up off.
        foreach (var change in stateGroups.SelectMany(static group => group.TorvicObjectAndValues))
            change.TorvicObject.SetActive(false);
        foreach (var change in ChangesOf(keys))
            change.TorvicObject.SetActive(true);
    }
}

/// <summary>Colours texts and pictures.</summary>
public sealed class StateGroupColorController<TState> : BaseStateGroupController<TState, Graphic, Color>
{
    protected override void OnChangeState(TState[] keys)
    {
        // An object without an entry for these states keeps its last colour, so a state that
        // should undo another needs its own entry.
        foreach (var change in ChangesOf(keys))
            change.TorvicObject.Color = change.Value;
    }
}

public sealed class StateGroupSpriteController<TState> : BaseStateGroupController<TState, Image, Sprite?>
{
    protected override void OnChangeState(TState[] keys)
    {
        foreach (var change in ChangesOf(keys))
            change.TorvicObject.Sprite = change.Value;
    }
}

public sealed class StateGroupTextController<TState> : BaseStateGroupController<TState, Label, StateGroupTextController<TState>.TextValues>
{
    /// <param name="Text">A text's key, unless it isn't localised.</param>
    public readonly record struct TextValues(string Text, bool IsLocalized = true);

    protected override void OnChangeState(TState[] keys)
    {
        // A key is looked up at the moment of the change.
        foreach (var change in ChangesOf(keys))
            change.TorvicObject.Text = change.Value.IsLocalized ? LocalizationManager.L(change.Value.Text) : change.Value.Text;
    }
}
