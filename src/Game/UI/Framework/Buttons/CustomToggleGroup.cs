namespace View;

/// <summary>
/// Shows the toggle that changed last as the only one that is on, as tabs are. It knows those that are there when it wakes.
/// </summary>
[Element]
public sealed class CustomToggleGroup : GameSystemUIComponent
{
    private readonly List<CustomToggle> _toggles = [];

    private CustomToggle? _selectedToggle;

    /// <summary>A click can only turn them off.</summary>
    public bool IsAllSwitchOff { get; init; }

    public CustomToggle? SelectedToggle => _selectedToggle;

    protected override void OnCreate()
    {
        Object.CollectInChildren(_toggles);
        foreach (var toggle in _toggles)
        {
            toggle.IsNotSwitchOff = IsAllSwitchOff;
            toggle.SetClickEvent(_ => Select(toggle));
        }
    }

    private void Select(CustomToggle selected)
    {
        _selectedToggle = selected;
        selected.IsNotSwitchOff = IsAllSwitchOff;
        foreach (var toggle in _toggles)
            toggle.SetOnSprite(toggle == selected);
    }
}
