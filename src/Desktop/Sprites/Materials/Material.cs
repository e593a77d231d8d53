using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>A surface of the interface that is painted sharp at any size.</summary>
public abstract class Material
{
    /// <summary>How far lip, shadow and glow reach beyond the box.</summary>
    public virtual Insets Bleed => default;

    /// <summary>
    /// The edges that keep their size when a painting is stretched to another box. When top and bottom make up
    /// the whole height, the painting can only be widened.
    /// </summary>
    public virtual Insets Border(float height) => new(8f);

    public abstract void Paint(SKCanvas canvas, SKRect box);
}
