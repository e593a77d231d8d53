using Quarnel.Engine;

namespace Quarnel;

/// <summary>Writes a localised text into the label beside it when it wakes. What changes later, code writes itself.</summary>
[Element]
public class Localization : Component
{
    public string LocalKey { get; init; } = "";

    public object[] Arguments { get; init; } = [];

    public void Refresh()
    {
        if (Object.Get<Label>() is { } label)
            label.Text = LocalizationManager.L(LocalKey, Arguments);
    }

    protected override void OnCreate() => Refresh();
}
