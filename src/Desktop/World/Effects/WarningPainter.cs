using System.Numerics;
using Quarnel.Engine.World;

namespace Quarnel.Desktop.World;

/// <summary>Turns warnings into triangles. Lines keep their width in the world, however large the shape is.</summary>
internal sealed class WarningPainter(EffectBatch batch)
{
    private const float Height = 0.012f;
    private const float RimWidth = 0.085f;
    private const float EdgeWidth = 0.04f;
    private const float FrontWidth = 0.05f;
    private const float HatchWidth = 0.09f;
    private const float HatchStep = 0.34f;

    private static readonly Vector2 AcrossHatching = Vector2.Normalize(new Vector2(1f, -1f));
    private static readonly Vector2 AlongHatching = Vector2.Normalize(Vector2.One);

    public void Draw(WarningView warning)
    {
        var outline = warning.Shape.Trace(stackalloc Vector2[WarningShape.MostCorners]);
        AddSurface(outline, Paint(warning.Edge, 0.2f));
        if (warning.Fill > 0.02f)
        {
            var filled = warning.Shape.Trace(stackalloc Vector2[WarningShape.MostCorners], warning.Fill);
            AddSurface(filled, Paint(warning.Color, warning.FillOpacity));
            AddBand(filled, -FrontWidth, 0f, Paint(Engine.Color.Lerp(warning.Color, Engine.Color.White, 0.45f), 1f));
        }
        // Red is as bright as the grounds are: who sees no colours needs the hatching darker, and the front paler.
        AddHatching(outline, Paint(Engine.Color.Lerp(warning.Color, warning.Edge, 0.55f), 0.55f));
        AddBand(outline, -RimWidth - (EdgeWidth / 2f), EdgeWidth, Paint(warning.Edge, 1f));
        AddBand(outline, -RimWidth, 0f, Paint(warning.Color, 1f));
    }

    private static Vector4 Paint(Engine.Color color, float opacity) => new Vector4(color.R, color.G, color.B, 1f) * opacity;

    private static Vector3 OnGround(Vector2 point) => new(point.X, Height, point.Y);

    /// <summary>How a corner moves when both its edges move outwards by one.</summary>
    private static Vector2 Mitre(ReadOnlySpan<Vector2> corners, int corner)
    {
        var before = WarningShape.Outwards(corners, (corner + corners.Length - 1) % corners.Length);
        var after = WarningShape.Outwards(corners, corner);
        return (before + after) / MathF.Max(1f + Vector2.Dot(before, after), 0.2f);
    }

    /// <summary>Where a line of the hatching enters and leaves the shape.</summary>
    private static (Vector3 From, Vector3 To) Cut(ReadOnlySpan<Vector2> corners, float offset)
    {
        var (from, to) = (float.MaxValue, float.MinValue);
        for (var i = 0; i < corners.Length; i++)
        {
            var (a, b) = (corners[i], corners[(i + 1) % corners.Length]);
            var (aSide, bSide) = (Vector2.Dot(a, AcrossHatching) - offset, Vector2.Dot(b, AcrossHatching) - offset);
            if (aSide * bSide > 0f || aSide == bSide)
                continue;
            var along = Vector2.Dot(Vector2.Lerp(a, b, aSide / (aSide - bSide)), AlongHatching);
            (from, to) = (MathF.Min(from, along), MathF.Max(to, along));
        }
        return (OnGround((AcrossHatching * offset) + (AlongHatching * from)), OnGround((AcrossHatching * offset) + (AlongHatching * to)));
    }

    private void AddSurface(ReadOnlySpan<Vector2> corners, Vector4 paint)
    {
        for (var i = 2; i < corners.Length; i++)
            batch.AddTriangle(OnGround(corners[0]), OnGround(corners[i - 1]), OnGround(corners[i]), paint);
    }

    /// <summary>Along the outline, between two distances from it; outside is positive.</summary>
    private void AddBand(ReadOnlySpan<Vector2> corners, float inner, float outer, Vector4 paint)
    {
        var (from, fromMitre) = (corners[^1], Mitre(corners, corners.Length - 1));
        for (var i = 0; i < corners.Length; i++)
        {
            var (to, toMitre) = (corners[i], Mitre(corners, i));
            batch.AddStrip(
                OnGround(from + (fromMitre * inner)), OnGround(from + (fromMitre * outer)), paint,
                OnGround(to + (toMitre * inner)), OnGround(to + (toMitre * outer)), paint);
            (from, fromMitre) = (to, toMitre);
        }
    }

    /// <summary>The lines belong to the ground, not to the shape: where warnings overlap they make one pattern.</summary>
    private void AddHatching(ReadOnlySpan<Vector2> corners, Vector4 paint)
    {
        var (first, last) = (float.MaxValue, float.MinValue);
        foreach (var corner in corners)
        {
            var across = Vector2.Dot(corner, AcrossHatching);
            (first, last) = (MathF.Min(first, across), MathF.Max(last, across));
        }
        for (var offset = MathF.Ceiling((first + 0.01f) / HatchStep) * HatchStep; offset + HatchWidth < last - 0.01f; offset += HatchStep)
        {
            var (near, far) = (Cut(corners, offset), Cut(corners, offset + HatchWidth));
            batch.AddStrip(near.From, near.To, paint, far.From, far.To, paint);
        }
    }
}
