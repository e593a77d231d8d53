/*
 * Translates one FigureLook at a time into triangles, pieces or beams in the batch it was given.
 * Draw is the way in: emblems paint themselves, and any other figure first gets its backing if it
 * has an edge and is then sent to its own method. Points are given as shares of the look's width
 * and height and placed by look.Point. Chance takes the place of random numbers, so the same seed
 * gives the same form in every frame. Nothing reaches the screen until the batch's owner draws it.
 */
using System.Numerics;
using Quarnel.Engine.World;

namespace Quarnel.Desktop.World;

/// <summary>Turns figures into triangles.</summary>
internal sealed partial class FigurePainter(EffectBatch batch)
{
    private const int BoltPieces = 7;
    private const int CrescentPieces = 18;

    // Rays of a flash: angle, length and width of the foot.
    private static readonly (float Degrees, float Length, float Foot)[] Rays =
        [(0f, 1f, 0.19f), (27f, 0.7f, 0.12f), (-27f, 0.7f, 0.12f), (62f, 0.5f, 0.11f), (-62f, 0.5f, 0.11f)];

    /// <summary>
    /// What is added later lies over what came before, so the backing goes in ahead of the figure.
    /// A figure without a case adds nothing of its own.
    /// </summary>
    public void Draw(in FigureLook look)
    {
        // Comes before the backing, because an emblem draws its own edge and would otherwise get
        // two.
        if (Emblem.Of(look.Figure) is { } emblem)
        {
            emblem.Draw(batch, look);
            return;
        }
        // Calls itself just once, as Backing returns a look whose Edge is 0.
        if (look.Edge > 0f)
            Draw(look.Backing());
        switch (look.Figure)
        {
            case Figure.Glow:
                AddPiece(look, Filling.Glow);
                break;
            case Figure.Disc:
                AddPiece(look, Filling.Disc);
                break;
            case Figure.Ring:
                AddPiece(look, Filling.Ring(look.Line, isHard: !look.IsLight));
                break;
            case Figure.Beam:
                // X and Y span the whole figure, while the batch is given half of each, measured
                // from the middle.
                batch.AddBeam(look.At, look.X / 2f, look.Y / 2f, look.Paint());
                break;
            case Figure.Bar:
                AddBox(look, -0.5f, -0.5f, 0.5f, 0.5f);
                break;
            case Figure.Needle:
                // Two triangles share the widest line at 0.25, so the tail is three times as long
                // as the point.
                batch.AddTriangle(look.Point(-0.5f, 0f), look.Point(0.25f, -0.5f), look.Point(0.25f, 0.5f), look.Paint());
                batch.AddTriangle(look.Point(0.25f, -0.5f), look.Point(0.5f, 0f), look.Point(0.25f, 0.5f), look.Paint());
                break;
            case Figure.Star:
                DrawStar(look);
                break;
            case Figure.Crescent:
                DrawCrescent(look);
                break;
            case Figure.Bolt:
                DrawBolt(look);
                break;
            case Figure.Hexagon:
                DrawHexagon(look);
                break;
            case Figure.Flame:
                DrawFlame(look);
                break;
            case Figure.Puddle or Figure.Scorch:
                DrawBlot(look);
                break;
            case Figure.Spiral:
                DrawSpiral(look);
                break;
            case Figure.Dome:
                Dome.Draw(batch, look);
                break;
            case Figure.Ball:
                DrawBall(look);
                break;
            case Figure.Shard:
                DrawShard(look);
                break;
            case Figure.Spike:
                // Stands on its middle and rises by the whole of Y. The two faces meet in a ridge
                // from (0.04, -0.06) to the tip, and the right one is darker to give it depth.
                batch.AddTriangle(look.Point(-0.14f, 0f), look.Point(0.04f, -0.06f), look.Point(0f, 1f), look.Paint());
                batch.AddTriangle(look.Point(0.04f, -0.06f), look.Point(0.14f, 0f), look.Point(0f, 1f), look.Paint(0.6f));
                break;
        }
    }

    private void AddPiece(in FigureLook look, Filling filling)
    {
        // The small slack lets a full turn that was rounded still count as whole. Equal angles,
        // such as 0 and 0, go to the sector branch.
        if (look.ArcTo - look.ArcFrom > 359.9f)
            batch.AddPiece(look.At, look.X / 2f, look.Y / 2f, look.Paint(), filling);
        else
            batch.AddSector(look.At, look.X / 2f, look.Y / 2f, look.Paint(), filling, look.ArcFrom, look.ArcTo);
    }

    private void AddBox(in FigureLook look, float left, float bottom, float right, float top)
        => AddQuad(look, (left, bottom), (right, bottom), (right, top), (left, top));

    /// <summary>
    /// Corners must follow one another around the shape, for it is split along the line from a to
    /// c.
    /// </summary>
    private void AddQuad(in FigureLook look, (float X, float Y) a, (float X, float Y) b, (float X, float Y) c, (float X, float Y) d)
    {
        var paint = look.Paint();
        var (from, to) = (look.Point(a.X, a.Y), look.Point(c.X, c.Y));
        batch.AddTriangle(from, look.Point(b.X, b.Y), to, paint);
        batch.AddTriangle(from, to, look.Point(d.X, d.Y), paint);
    }

    /// <summary>
    /// Rays spread from the middle towards X, up to 62 degrees to either side.
    /// </summary>
    private void DrawStar(in FigureLook look)
    {
        foreach (var (degrees, length, foot) in Rays)
        {
            var (sin, cos) = MathF.SinCos(Engine.Rotations.Radians(degrees));
            // Each ray asks with its own angle, so the two of a pair differ in length, between
            // 0.85 and 1.15 of what the table says.
            var reach = length * (0.85f + (0.3f * look.Chance((int)degrees)));
            batch.AddTriangle(look.Point(-sin * foot, cos * foot), look.Point(sin * foot, -cos * foot),
                look.Point(cos * reach, sin * reach), look.Paint());
        }
    }

    private void DrawCrescent(in FigureLook look)
    {
        var last = (Outer: look.At, Inner: look.At);
        for (var i = 0; i <= CrescentPieces; i++)
        {
            var share = i / (float)CrescentPieces;
            // Runs from -75 to 75 degrees, so the crescent bulges towards X.
            var (sin, cos) = MathF.SinCos(Engine.Rotations.Radians(-75f + (150f * share)));
            // The power of 0.62 moves the thickest place from the half to about a third of the
            // way. There a Line of 0.2 takes 0.4 off the radius, which is 0.2 of the whole width.
            var thickness = look.Line * 2f * MathF.Pow(MathF.Sin(MathF.PI * MathF.Pow(share, 0.62f)), 0.9f);
            var now = (Outer: look.Point(cos / 2f, sin / 2f), Inner: look.Point(cos * (1f - thickness) / 2f, sin * (1f - thickness) / 2f));
            if (i > 0)
            {
                batch.AddTriangle(last.Outer, now.Outer, now.Inner, look.Paint());
                batch.AddTriangle(last.Outer, now.Inner, last.Inner, look.Paint());
            }
            last = now;
        }
    }

    /// <summary>Keeps its thickness however long it is stretched.</summary>
    private void DrawBolt(in FigureLook look)
    {
        // Taken from Y alone, so a longer X does not thicken the bolt.
        var across = look.Y * look.Line;
        var last = look.Point(-0.5f, 0f);
        for (var i = 1; i <= BoltPieces; i++)
        {
            // The last point gets neither swing nor stagger, so the bolt ends exactly at its
            // target.
            var swing = i == BoltPieces ? 0f : look.Chance(i) - 0.5f;
            // At most a quarter of a piece either way, so neighbours stay at least half a piece
            // apart and the bolt never runs back. Adding 20 keeps these numbers clear of those for
            // the swing while there are no more than 20 pieces.
            var stagger = i == BoltPieces ? 0f : (look.Chance(i + 20) - 0.5f) * 0.5f;
            var next = look.Point(((i + stagger) / BoltPieces) - 0.5f, swing);
            batch.AddTriangle(last - across, next - across, next + across, look.Paint());
            batch.AddTriangle(last - across, next + across, last + across, look.Paint());
            last = next;
        }
    }

    private void DrawHexagon(in FigureLook look)
    {
        // Line is a share of the whole width, so it counts double on the radius: 0.1 leaves an
        // inner radius of 0.8, and 0.5 fills the hexagon.
        var inner = 1f - (look.Line * 2f);
        for (var i = 0; i < 6; i++)
        {
            // The half step puts the corners at 30, 90, 150 degrees and so on, with one at the
            // top.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 6f);
            var (nextSin, nextCos) = MathF.SinCos((i + 1.5f) * MathF.Tau / 6f);
            AddQuad(look, (cos / 2f, sin / 2f), (nextCos / 2f, nextSin / 2f), (nextCos * inner / 2f, nextSin * inner / 2f),
                (cos * inner / 2f, sin * inner / 2f));
        }
    }

    /// <summary>A rough solid of twenty facets, of which the front ones are drawn.</summary>
    private void DrawBall(in FigureLook look)
    {
        var toEye = Vector3.Normalize(Vector3.Cross(look.Y, look.X));
        // Depth is taken from the width, as a look has no third axis.
        var (middle, x, y, z) = (look.At, look.X / 2f, look.Y / 2f, toEye * look.X.Length() / 2f);
        // 40 and 41 lie beyond the numbers used for the corners and for the twenty facets, 12 to
        // 31, so the tilt is independent of both.
        var tilt = Quaternion.CreateFromYawPitchRoll(look.Chance(40) * MathF.Tau, look.Chance(41) * MathF.Tau, 0f);
        Span<Vector3> corners = stackalloc Vector3[Ball.Corners.Length];
        // Pushes each corner to between 0.92 and 1.12 of its distance, the same for all facets
        // that meet there, so the solid stays closed.
        for (var i = 0; i < corners.Length; i++)
            corners[i] = Vector3.Transform(Ball.Corners[i], tilt) * (0.92f + (0.2f * look.Chance(i)));
        for (var facet = 0; facet < Ball.Facets.Length; facet++)
        {
            var (a, b, c) = Ball.Facets[facet];
            var normal = Vector3.Cross(corners[b] - corners[a], corners[c] - corners[a]);
            // Here Z points to the eye, so such a facet faces away or is seen edge on. Skipping it
            // spares sorting, and a facet without area never reaches Normalize.
            if (normal.Z <= 0f)
                continue;
            normal = Vector3.Normalize(normal);
            // With shading, light falls from the upper left and brightness runs from 0.95 to 1.33.
            // Otherwise the colour deepens towards the rim and the underside, with a little chance
            // for each facet; facing the eye at a chance of 0.5, the depth is 0.04.
            var paint = look.IsShaded
                ? look.Paint(0.95f + (0.38f * Math.Clamp((normal.Y * 0.75f) - (normal.X * 0.45f) + (normal.Z * 0.25f), 0f, 1f)))
                : look.Deepened((0.3f * (1f - normal.Z)) - (0.16f * normal.Y) + (0.2f * look.Chance(facet + 12)) - 0.06f);
            batch.AddTriangle(Place(corners[a]), Place(corners[b]), Place(corners[c]), paint);
        }

        Vector3 Place(Vector3 corner) => middle + (x * corner.X) + (y * corner.Y) + (z * corner.Z);
    }

    private void DrawShard(in FigureLook look)
    {
        // The seed shifts the tip by up to 0.1 and the other end by up to 0.15 of the height, so
        // shards differ.
        var tip = look.Point(0.5f, 0.2f * (look.Chance(1) - 0.5f));
        var end = look.Point(-0.5f, 0.3f * (look.Chance(2) - 0.5f));
        batch.AddTriangle(end, look.Point(0.1f, 0.35f), tip, look.Paint());
        // Shares the line from end to tip with the upper half, which leaves no gap; the darker
        // paint makes that line look like a ridge.
        batch.AddTriangle(end, tip, look.Point(-0.1f, -0.35f), look.Paint(0.55f));
    }
}
