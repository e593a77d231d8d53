namespace Quarnel;

/// <summary>Says in a few words what an element without a label is, when the pointer rests on it.</summary>
[Element]
public sealed class Hint : Component
{
    /// <summary>The key of a localised text.</summary>
    public string Key { get; set; } = "";

    /// <summary>In place of a key: words that code has put together.</summary>
    public string? Words { get; set; }

    public string Text => Words ?? LocalizationManager.L(Key);
}
