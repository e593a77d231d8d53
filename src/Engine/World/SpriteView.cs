using System.Numerics;

namespace Quarnel.Engine.World;

/// <summary>
/// A flat figure in the world: a ring on the ground, a ray stretched between two points, a blob of shadow. Its object's
/// scale stretches it; turned about z it points elsewhere on the screen.
/// </summary>
public sealed class SpriteView(Figure figure) : Component
{
    public Figure Figure { get; } = figure;

    /// <summary>Width and height at scale 1.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    public Color Color { get; set; } = Color.White;

    /// <summary>Added to the colour: black changes nothing.</summary>
    public Color Flash { get; set; } = Color.Black;

    /// <summary>Brightens what lies behind instead of covering it.</summary>
    public bool IsLight { get; set; }

    /// <summary>Lies on the ground, below all units.</summary>
    public bool IsFlat { get; set; }

    /// <summary>Drawn over those with a lower order.</summary>
    public int Order { get; set; }

    /// <summary>Width of the line of rings and hexagons, as a share of their size.</summary>
    public float Line { get; set; } = 0.1f;

    /// <inheritdoc cref="Emitter.Edge"/>
    public float Edge { get; set; }

    /// <summary>The part of a ring or disc that is shown, in degrees clockwise from the top.</summary>
    public float ArcFrom { get; set; }

    public float ArcTo { get; set; } = 360f;

    protected override void OnEnable() => VisibleWorld.Current.Sprites.Add(this);

    protected override void OnDisable() => VisibleWorld.Current.Sprites.RemoveSame(this);
}
