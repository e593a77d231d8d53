using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Quarnel;

public static partial class Extension
{
    /// <summary>A place on the ground as a pair.</summary>
    public static Vector2 XZO(this Vector3 value) => new(value.X, value.Z);

    /// <summary>Dropped onto the ground.</summary>
    public static Vector3 XOZ(this Vector3 value) => new(value.X, 0f, value.Z);

    /// <summary>A pair on the ground, back in space.</summary>
    public static Vector3 XOY(this Vector2 value) => new(value.X, 0f, value.Y);

    public static Vector3 XYO(this Vector3 value) => new(value.X, value.Y, 0f);

    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? text) => string.IsNullOrEmpty(text);

    public static bool IsNullOrWhiteSpace([NotNullWhen(false)] this string? text) => string.IsNullOrWhiteSpace(text);

    public static bool IsNullOrEmptyOrWhiteSpace([NotNullWhen(false)] this string? text) => string.IsNullOrWhiteSpace(text);
}
