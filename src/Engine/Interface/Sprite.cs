using System.Buffers.Binary;
using System.Globalization;
using System.Numerics;

namespace Quarnel.Engine;

/// <summary>A picture known by its name ("icon_ui_back"). How it looks is the window's business; here it has only a size.</summary>
public sealed class Sprite
{
    // Pictures are kept at twice their size on the canvas, for sharp large windows.
    private const float PixelsPerUnit = 2f;

    private static readonly Dictionary<string, Sprite> Known = new(StringComparer.OrdinalIgnoreCase);

    private Sprite(string name, Vector2 size) => (Name, Size) = (name, size);

    public string Name { get; }

    /// <summary>Its native size in canvas units.</summary>
    public Vector2 Size { get; }

    /// <summary>The sprite of that name, or null. The same name always gives the same sprite.</summary>
    public static Sprite? Find(string name)
    {
        // A miss isn't remembered: another folder of assets may have the picture.
        if (!Known.TryGetValue(name, out var sprite) && SpriteNames.Exists(name))
            Known[name] = sprite = new Sprite(name, SizeOf(name));
        return sprite;
    }

    /// <summary>For a layout that names a sprite that nobody has made: shows as something that can't be overlooked.</summary>
    public static Sprite StandIn(string name) => new(name, new Vector2(64f));

    public override string ToString() => Name;

    private static Vector2 SizeOf(string name)
    {
        if (SpriteNames.FindPicture(name) is { } file)
            return SizeOfPicture(file);
        var sides = (SpriteNames.FindRecipe(name)?.Text("size") ?? "64").Split('x');
        return new Vector2(float.Parse(sides[0], CultureInfo.InvariantCulture), float.Parse(sides[^1], CultureInfo.InvariantCulture));
    }

    /// <summary>A PNG file tells its size in its first bytes.</summary>
    private static Vector2 SizeOfPicture(string file)
    {
        Span<byte> head = stackalloc byte[24];
        using var stream = File.OpenRead(file);
        if (stream.ReadAtLeast(head, head.Length, throwOnEndOfStream: false) < head.Length || !head[1..].StartsWith("PNG"u8))
            return Vector2.One; // its painter tells of it
        var (width, height) = (BinaryPrimitives.ReadInt32BigEndian(head[16..]), BinaryPrimitives.ReadInt32BigEndian(head[20..]));
        return new Vector2(width, height) / PixelsPerUnit;
    }
}
