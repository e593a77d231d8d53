namespace Quarnel;

/// <summary>Writes a localised text into the label beside it when it wakes. What changes later, code writes itself.</summary>
[Element]
public class Localization : Component
{
    public string LocalKey { get; init; } = "";

    public string?[] FormatArgs { get; init; } = [];

    public static string GetLocalizationText(string key, params string?[] formatArgs) => LocalizationManager.L(key, formatArgs!);

    public void SetText(string text)
    {
        if (Object.Get<Label>() is { } label)
            label.Text = text;
    }

    public void Refresh() => SetText(GetLocalizationText(LocalKey, FormatArgs));

    protected override void OnCreate() => Refresh();
}
