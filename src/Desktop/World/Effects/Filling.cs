using System.Numerics;

namespace Quarnel.Desktop.World;

/// <summary>
/// How a flat piece is filled: a band around its middle, as <c>effect.frag</c> draws it. Radii are shares of the piece's
/// own.
/// </summary>
internal readonly record struct Filling(float Middle, float HalfWidth, bool IsHard)
{
    /// <summary>Brightest in the middle, gone at the edge.</summary>
    public static readonly Filling Glow = new(0f, 1f, IsHard: false);

    public static readonly Filling Disc = new(0f, 1f, IsHard: true);

    /// <summary>Radius of the empty middle.</summary>
    public float Hole => Middle - HalfWidth;

    public static Filling Ring(float line, bool isHard) => new(1f - line, Math.Max(1e-3f, line), isHard);

    public Vector3 ToShader() => new(Middle, HalfWidth, IsHard ? 1f : 0f);
}
