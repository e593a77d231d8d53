/*
 * Draws a shield-like half ball of cells into an EffectBatch. The cells are worked out once, on a
 * ball of radius 1: FindCells spreads points over the facets of Ball, and CellAround makes a cell
 * of each point that can be seen. Draw then only scales them to the figure, moves them there and
 * colours them by their angle to the camera and by time.
 */
using System.Numerics;
using Quarnel.Engine;
using Quarnel.Engine.World;

namespace Quarnel.Desktop.World;

/// <summary>Half a ball of cells: dense at its outline and clear in the middle, where people stand.</summary>
internal static class Dome
{
    /// <summary>Into how many pieces each edge of the twenty facets is cut. Each cut becomes a cell.</summary>
    private const int Cuts = 4;

    /// <summary>
    /// Shares of the way from a cell's middle to its corners: the line runs between them, and the
    /// last 5% stays empty as a gap to the next cell.
    /// </summary>
    private const float Outer = 0.95f;
    private const float Inner = 0.8f;

    /// <summary>Those that face a battle's camera.</summary>
    private static readonly (Vector3 Middle, Vector3[] Corners)[] Cells = FindCells();

    public static void Draw(EffectBatch batch, in FigureLook look)
    {
        var size = new Vector3(look.X.Length(), look.Y.Length(), look.X.Length()) / 2f;
        // Whole turns are dropped before the cast, so the sine runs on smoothly and a float stays
        // exact enough however long the game runs.
        var now = (float)(Time.Now * 1.5 % Math.Tau);
        for (var cell = 0; cell < Cells.Length; cell++)
        {
            var (middle, corners) = Cells[cell];
            // About 0 where the dome faces the camera and 1 at its outline.
            var aside = 1f + Vector3.Dot(middle, ScreenPlane.Forward);
            // Above 0 only while the sine exceeds 7/8, about a sixth of the time; the cell's
            // number shifts the moment, so that cells flash in turn.
            var glint = Math.Max(0f, (8f * MathF.Sin(now + (cell * 2.4f))) - 7f);
            var line = look.Paint() * Math.Min(1f, 0.2f + (1.3f * aside) + (0.5f * glint));
            var inside = look.Paint() * ((0.4f * aside * aside) + (0.3f * glint));
            var centre = look.At + (middle * size);
            // Starting from the last corner closes the ring.
            var last = (corners[^1] - middle) * size;
            foreach (var corner in corners)
            {
                var next = (corner - middle) * size;
                batch.AddStrip(centre + (last * Outer), centre + (next * Outer), line, centre + (last * Inner),
                    centre + (next * Inner), inside);
                if (inside.W > 0.04f)
                    batch.AddTriangle(centre, centre + (last * Inner), centre + (next * Inner), inside);
                last = next;
            }
        }
    }

    private static (Vector3, Vector3[])[] FindCells()
    {
        var points = new List<Vector3>();
        foreach (var (a, b, c) in Ball.Facets)
        {
            for (var i = 0; i <= Cuts; i++)
            {
                for (var j = 0; i + j <= Cuts; j++)
                {
                    var point = Vector3.Normalize((Ball.Corners[a] * i) + (Ball.Corners[b] * j) + (Ball.Corners[c] * (Cuts - i - j)));
                    // Neighbouring facets share the points on their edges, which would otherwise
                    // become cells twice.
                    if (!points.Exists(known => Vector3.Distance(known, point) < 0.01f))
                        points.Add(point);
                }
            }
        }
        var seen = points.Where(static point => point.Y > -0.01f && Vector3.Dot(point, ScreenPlane.Forward) < 0.05f);
        // Neighbours are sought among all points, or cells at the rim would lack corners.
        return [.. seen.Select(point => CellAround(point, points))];
    }

    /// <summary>Its corners lie between it and each two of its neighbours; the ground cuts the lowest cells in half.</summary>
    private static (Vector3, Vector3[]) CellAround(Vector3 middle, List<Vector3> points)
    {
        // Neighbours lie at most about 0.33 apart and the next points more than 0.4, so a limit of
        // 0.3875 takes just the ring around: six points, or five at a corner of Ball.
        var near = points.FindAll(point => Vector3.Distance(point, middle) is > 0.01f and < 1.55f / Cuts);
        var along = near[0] - middle;
        var across = Vector3.Cross(middle, along);
        // Sorted by angle around the middle, so that points next to each other in the list share a
        // corner.
        var around = near.OrderBy(point => MathF.Atan2(Vector3.Dot(point - middle, across), Vector3.Dot(point - middle, along))).ToArray();
        var corners = around.Select((point, i) => Vector3.Normalize(middle + point + around[(i + 1) % around.Length]));
        return (middle, [.. corners.Select(static corner => corner with { Y = Math.Max(0f, corner.Y) })]);
    }
}
