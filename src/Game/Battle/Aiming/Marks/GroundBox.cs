/*
 * Draws a flat rectangle from one stretched filling sprite and four thin bars, each on its own
 * child object. AddTo only builds the parts; SetSize lays them out and can be called again
 * whenever the area changes.
 */
namespace InGame;

/// <summary>A rectangle marked on the ground, about its object's place.</summary>
public sealed class GroundBox : Component
{
    private static readonly Vector2[] Sides = [Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY];

    private SpriteView _filling = null!;
    private SpriteView[] _edges = [];
    private float _edgeWidth;

    public static GroundBox AddTo(GameObject parent, AimLook look)
    {
        var box = new GameObject("Box", parent).Add(new GroundBox { _edgeWidth = look.EdgeWidth });
        box._filling = look.AddFilling(box.Object, Figure.Bar);
        box._edges = [.. Sides.Select(_ => look.AddEdge(new GameObject("Edge", box.Object), Figure.Bar))];
        return box;
    }

    /// <summary>Along x and z.</summary>
    public void SetSize(Vector2 size)
    {
        _filling.Size = size;
        for (var i = 0; i < Sides.Length; i++)
        {
            _edges[i].Transform.LocalPosition = (Sides[i] * size / 2f).XOY();
            // The axis that the side faces drops out: size (4, 2) and side (1, 0) give a bar of
            // (0, 2), plus the edge width both ways, which also closes the corners.
            _edges[i].Size = (size * (Vector2.One - Vector2.Abs(Sides[i]))) + new Vector2(_edgeWidth);
        }
    }
}
