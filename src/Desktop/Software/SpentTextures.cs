namespace Quarnel.Desktop;

/// <summary>Textures that nobody wants any more. The screen may still show the last frame's interface, so they stay for one more.</summary>
internal static class SpentTextures
{
    private static List<Action> _spent = [];
    private static List<Action> _lastSpent = [];

    public static void Add(Action unload) => _spent.Add(unload);

    /// <summary>Once a frame.</summary>
    public static void Unload()
    {
        foreach (var unload in _lastSpent)
            unload();
        _lastSpent.Clear();
        (_spent, _lastSpent) = (_lastSpent, _spent);
    }
}
