/*
 * Keeps the outlined figures as fixed lists of corners and paints them as fans of triangles. Each
 * emblem is built once, when the constructor also works out how its corners move outwards for an
 * edge. The figure painter asks Of for an emblem and, if there is one, calls Draw, which lays down
 * the edge, the filling and then the holes, each over the one before. Emblems do not change after
 * they are built, so one instance serves any number of figures.
 */
using System.Numerics;
using Quarnel.Engine.World;

namespace Quarnel.Desktop.World;

/// <summary>A figure that is an outline, anticlockwise around a point from which all its corners are seen.</summary>
internal sealed class Emblem
{
    /// <summary>
    /// Corners are shares of the figure's width and height, measured from its middle, so about -0.5
    /// to 0.5. The six given here are the right half; Mirrored makes them twelve.
    /// </summary>
    private static readonly Emblem Plus = Mirrored(new(0f, 0f),
        [0.16f, -0.5f, 0.16f, -0.16f, 0.5f, -0.16f, 0.5f, 0.16f, 0.16f, 0.16f, 0.16f, 0.5f]);

    /// <summary>
    /// Points to the right, so its halves are not left and right, and all corners are written out.
    /// The notch reaches x 0.1, so the middle has to lie between there and the tip; (0, 0) would be
    /// outside the outline.
    /// </summary>
    private static readonly Emblem Chevron =
        new(new(0.3f, 0f), Points([-0.5f, -0.5f, -0.1f, -0.5f, 0.5f, 0f, -0.1f, 0.5f, -0.5f, 0.5f, 0.1f, 0f]));

    private static readonly Emblem Arrow = Mirrored(new(0f, 0.1f), [0.19f, -0.5f, 0.19f, 0f, 0.46f, 0f, 0f, 0.5f]);

    private static readonly Emblem Drop = Mirrored(new(0f, -0.15f), [0.13f, -0.5f, 0.29f, -0.36f, 0.33f, -0.16f, 0.24f, 0.07f, 0f, 0.5f]);

    private static readonly Emblem Spangle = Mirrored(new(0f, 0f),
        [0f, -0.24f, 0.3f, -0.42f, 0.23f, -0.08f, 0.5f, 0.16f, 0.14f, 0.2f, 0f, 0.52f]);

    /// <summary>
    /// Looks the same after half a turn, not in a mirror: the last three corners are the first
    /// three negated.
    /// </summary>
    private static readonly Emblem Lightning = new(
        new(0f, 0f), Points([-0.2f, -0.55f, 0.38f, 0.14f, 0.1f, 0.14f, 0.2f, 0.55f, -0.38f, -0.14f, -0.1f, -0.14f]));

    /// <summary>
    /// Mirrored copies only the outline, so holes on both sides are given in pairs.
    /// </summary>
    private static readonly Emblem Skull = Mirrored(
        new(0f, 0f),
        [0.24f, -0.48f, 0.26f, -0.22f, 0.45f, -0.1f, 0.47f, 0.2f, 0.36f, 0.4f, 0.15f, 0.5f],
        Points([0.07f, -0.06f, 0.3f, -0.06f, 0.35f, 0.2f, 0.09f, 0.13f]),
        Points([-0.07f, -0.06f, -0.3f, -0.06f, -0.35f, 0.2f, -0.09f, 0.13f]),
        Points([0.05f, -0.48f, 0.12f, -0.48f, 0.12f, -0.28f, 0.05f, -0.28f]),
        Points([-0.05f, -0.48f, -0.12f, -0.48f, -0.12f, -0.28f, -0.05f, -0.28f]));

    /// <summary>
    /// Has to stand above both shields: static fields are set in the order they are written, and
    /// below them it would still be null when they are built.
    /// </summary>
    private static readonly float[] HalfShield = [0f, -0.52f, 0.3f, -0.28f, 0.42f, 0.02f, 0.42f, 0.38f, 0f, 0.5f];

    private static readonly Emblem Shield = Mirrored(new(0f, 0f), HalfShield);

    /// <summary>
    /// The crack bends, and a hole is painted as a fan from its first corner, so it is split into
    /// simple pieces. Neighbouring pieces share two corners, which leaves no gap between them.
    /// </summary>
    private static readonly Emblem BrokenShield = Mirrored(
        new(0f, 0f),
        HalfShield,
        Points([-0.04f, 0.5f, -0.2f, 0.1f, -0.04f, 0.14f, 0.16f, 0.46f]),
        Points([-0.2f, 0.1f, 0.04f, -0.12f, 0.2f, -0.08f, -0.04f, 0.14f]),
        Points([0.04f, -0.12f, -0.02f, -0.5f, 0.2f, -0.08f]));

    private static readonly Emblem Ghost = Mirrored(
        new(0f, 0.1f),
        [0f, -0.5f, 0.17f, -0.33f, 0.42f, -0.5f, 0.38f, 0.18f, 0.29f, 0.4f, 0.11f, 0.5f],
        Box(-0.16f, 0.2f, 0.14f, 0.18f),
        Box(0.16f, 0.2f, 0.14f, 0.18f),
        Box(0f, -0.1f, 0.16f, 0.24f));

    /// <summary>
    /// The waist is only 0.16 wide at height 0, and the middle must sit there to see the corners of
    /// both bulbs.
    /// </summary>
    private static readonly Emblem Hourglass = Mirrored(
        new(0f, 0f),
        [0.38f, -0.5f, 0.36f, -0.34f, 0.08f, 0f, 0.36f, 0.34f, 0.38f, 0.5f],
        Points([-0.2f, 0.36f, 0f, 0.1f, 0.2f, 0.36f]));

    private static readonly Emblem Padlock = Mirrored(
        new(0f, -0.1f),
        [0.42f, -0.5f, 0.42f, 0.08f, 0.3f, 0.08f, 0.3f, 0.36f, 0.14f, 0.52f],
        Points([-0.16f, 0.08f, 0.16f, 0.08f, 0.16f, 0.3f, 0.08f, 0.38f, -0.08f, 0.38f, -0.16f, 0.3f]),
        Box(0f, -0.22f, 0.13f, 0.28f));

    private static readonly Emblem Sword = Mirrored(
        new(0f, -0.2f), [0.07f, -0.55f, 0.07f, -0.27f, 0.3f, -0.27f, 0.3f, -0.14f, 0.12f, -0.14f, 0.12f, 0.36f, 0f, 0.56f]);

    private static readonly Emblem BrokenHeart = Mirrored(
        new(0f, 0f),
        [0f, -0.48f, 0.44f, 0f, 0.5f, 0.24f, 0.36f, 0.44f, 0.16f, 0.44f, 0f, 0.28f],
        Points([-0.05f, 0.3f, -0.17f, 0.02f, -0.03f, 0.05f, 0.08f, 0.32f]),
        Points([-0.17f, 0.02f, 0.03f, -0.16f, 0.15f, -0.13f, -0.03f, 0.05f]),
        Points([0.03f, -0.16f, 0f, -0.46f, 0.15f, -0.13f]));

    /// <summary>
    /// The second hole is a slanting bar that reaches beyond the outline. That works because holes
    /// are painted on top and not cut out.
    /// </summary>
    private static readonly Emblem BlindEye = Mirrored(
        new(0f, 0f),
        [0.14f, -0.3f, 0.36f, -0.19f, 0.54f, 0f, 0.36f, 0.19f, 0.14f, 0.3f],
        Points([0.17f, 0f, 0.09f, 0.16f, -0.09f, 0.16f, -0.17f, 0f, -0.09f, -0.16f, 0.09f, -0.16f]),
        Points([-0.44f, -0.36f, -0.36f, -0.44f, 0.44f, 0.36f, 0.36f, 0.44f]));

    /// <summary>
    /// Four places along each side and two boxes for each pair give sixteen notches around the
    /// inner square. They reach to 0.47, just past the rim at 0.46, so they open to the outside.
    /// </summary>
    private static readonly Emblem Chip = Mirrored(
        new(0f, 0f),
        [0.46f, -0.46f, 0.46f, 0.46f],
        [
            Box(0f, 0f, 0.3f, 0.3f),
            .. from along in new[] { -0.4f, -0.13f, 0.13f, 0.4f }
               from side in new[] { -0.39f, 0.39f }
               from gap in new[] { Box(along, side, 0.13f, 0.16f), Box(side, along, 0.16f, 0.13f) }
               select gap,
        ]);

    /// <summary>
    /// Centre of the fan in Fill. If a corner could not be seen from here, triangles would spill
    /// over the outline.
    /// </summary>
    private readonly Vector2 _middle;
    private readonly Vector2[] _corners;
    private readonly Vector2[][] _holes;

    /// <summary>How each corner moves when the outline moves outwards by one.</summary>
    private readonly Vector2[] _mitres;

    /// <summary>
    /// For unit normals a and b of the two edges at a corner, (a + b) / (1 + a·b) moves both edges
    /// out by one: normals (1, 0) and (0, 1) give (1, 1). The floor of 0.35 keeps a sharp tip from
    /// shooting far out, to about 2.4 at most.
    /// </summary>
    private Emblem(Vector2 middle, Vector2[] corners, params Vector2[][] holes)
    {
        (_middle, _corners, _holes) = (middle, corners, holes);
        _mitres = new Vector2[corners.Length];
        for (var i = 0; i < corners.Length; i++)
        {
            // The edge that ends in this corner; the remainder wraps the first corner round to the
            // last edge.
            var before = WarningShape.Outwards(corners, (i + corners.Length - 1) % corners.Length);
            var after = WarningShape.Outwards(corners, i);
            _mitres[i] = (before + after) / MathF.Max(1f + Vector2.Dot(before, after), 0.35f);
        }
    }

    /// <summary>
    /// Null tells the figure painter to draw the figure by other means. A new emblem needs its line
    /// here to be found.
    /// </summary>
    public static Emblem? Of(Figure figure) => figure switch
    {
        Figure.Plus => Plus,
        Figure.Chevron => Chevron,
        Figure.Arrow => Arrow,
        Figure.Drop => Drop,
        Figure.Spangle => Spangle,
        Figure.Lightning => Lightning,
        Figure.Skull => Skull,
        Figure.BrokenShield => BrokenShield,
        Figure.Shield => Shield,
        Figure.Ghost => Ghost,
        Figure.Hourglass => Hourglass,
        Figure.Padlock => Padlock,
        Figure.Sword => Sword,
        Figure.BrokenHeart => BrokenHeart,
        Figure.BlindEye => BlindEye,
        Figure.Chip => Chip,
        _ => null,
    };

    public void Draw(EffectBatch batch, in FigureLook look)
    {
        var hasEdge = look.Edge > 0f;
        // The edge is a length in the world and corners are shares of the width, hence the
        // division: 0.02 on a width of 0.5 widens by 0.04. It goes first, so the filling leaves
        // only its rim in sight.
        if (hasEdge)
            Fill(batch, look, look.Edge / look.X.Length(), look.EdgePaint, look.EdgePaint);
        // An edged emblem gets a deeper right half, which makes it look raised.
        Fill(batch, look, 0f, look.Paint(), hasEdge ? look.Deepened(0.16f) : look.Paint());
        foreach (var hole in _holes)
        {
            // Four corners give the triangles 0-1-2 and 0-2-3, so the whole hole must be visible
            // from its first corner.
            for (var i = 2; i < hole.Length; i++)
                batch.AddTriangle(Place(look, hole[0]), Place(look, hole[i - 1]), Place(look, hole[i]), look.EdgePaint);
        }
    }

    private static Vector3 Place(in FigureLook look, Vector2 point) => look.Point(point.X, point.Y);

    /// <summary>
    /// Takes x and y in turn. An odd count leaves a lone number in the last chunk, and Vector2
    /// throws on it.
    /// </summary>
    private static Vector2[] Points(float[] pairs) => [.. pairs.Chunk(2).Select(static pair => new Vector2(pair))];

    /// <summary>
    /// x and y are the centre, and the corners run anticlockwise from the lower left.
    /// </summary>
    private static Vector2[] Box(float x, float y, float width, float height)
    {
        var (left, right, bottom, top) = (x - (width / 2f), x + (width / 2f), y - (height / 2f), y + (height / 2f));
        return Points([left, bottom, right, bottom, right, top, left, top]);
    }

    /// <param name="rightHalf">from the bottom to the top</param>
    private static Emblem Mirrored(Vector2 middle, float[] rightHalf, params Vector2[][] holes)
    {
        var right = Points(rightHalf);
        // Points on the axis are left out, or they would be doubled and make an edge without
        // length. Reversing leads down the left side, so the outline stays anticlockwise: Arrow's
        // four points become seven.
        var left = right.Where(static point => point.X > 0f).Reverse().Select(static point => point with { X = -point.X });
        return new Emblem(middle, [.. right, .. left], holes);
    }

    private void Fill(EffectBatch batch, in FigureLook look, float wider, Vector4 left, Vector4 right)
    {
        // Starting from the last corner closes the ring in the first round.
        var (middle, last) = (Place(look, _middle), _corners[^1] + (_mitres[^1] * wider));
        for (var i = 0; i < _corners.Length; i++)
        {
            var next = _corners[i] + (_mitres[i] * wider);
            // Twice the x of the edge's middle tells its side. An edge across the axis, such as
            // the foot of Plus from -0.16 to 0.16, sums to 0 and counts as left.
            batch.AddTriangle(middle, Place(look, last), Place(look, next), last.X + next.X > 0.01f ? right : left);
            last = next;
        }
    }
}
