namespace Quarnel.Desktop.Sprites;

/// <summary>Distances from the four edges of a box, in canvas units.</summary>
public readonly record struct Insets(float Left, float Top, float Right, float Bottom)
{
    public Insets(float all)
        : this(all, all, all, all)
    {
    }
}
