using System.Numerics;

namespace Quarnel.Engine;

/// <summary>A picture known by its name ("icon_ui_back"). How it looks is the window's business; here it has only a size.</summary>
public sealed class Sprite
{
    private static readonly Dictionary<string, Sprite?> Known = new(StringComparer.OrdinalIgnoreCase);

    private Sprite(string name, Vector2 size) => (Name, Size) = (name, size);

    /// <summary>Tells the native size of a name in canvas units, or null when there is no such sprite.</summary>
    public static Func<string, Vector2?> SizeOf { get; private set; } = static _ => new Vector2(64f);

    public string Name { get; }

    /// <summary>Its native size in canvas units.</summary>
    public Vector2 Size { get; }

    /// <summary>The sprite of that name, or null. The same name always gives the same sprite.</summary>
    public static Sprite? Find(string name)
    {
        if (!Known.TryGetValue(name, out var sprite))
            Known[name] = sprite = SizeOf(name) is { } size ? new Sprite(name, size) : null;
        return sprite;
    }

    public static void Use(Func<string, Vector2?> sizeOf)
    {
        SizeOf = sizeOf;
        Known.Clear();
    }

    public override string ToString() => Name;
}
