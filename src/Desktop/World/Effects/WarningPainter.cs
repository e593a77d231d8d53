using System.Numerics;
using System.Runtime.InteropServices;
using Quarnel.Engine.World;

namespace Quarnel.Desktop.World;

/// <summary>
/// Turns warnings into triangles. Those that touch are one piece of ground with one shore, or nobody could tell where it is
/// safe. Lines keep their width in the world, however large the shape is. Red is as bright as the grounds are, and one man in
/// twelve sees it as their brown: so pale and dark lines lie side by side, and one of them shows on any ground.
/// </summary>
internal sealed class WarningPainter(EffectBatch batch)
{
    private const float Height = 0.012f;
    private const float RimWidth = 0.1f;
    private const float EdgeWidth = 0.04f;
    private const float CoreWidth = 0.032f;
    private const float FrontWidth = 0.05f;
    private const float LeastFill = 0.02f;
    private const float HatchWidth = 0.09f;
    private const float HatchStep = 0.34f;

    private static readonly Vector2 AcrossHatching = Vector2.Normalize(new Vector2(1f, -1f));
    private static readonly Vector2 AlongHatching = Vector2.Normalize(Vector2.One);

    private readonly List<Outline> _outlines = [];
    private readonly List<Vector2> _corners = [];
    private readonly List<Shore> _shores = [];
    private readonly List<(float From, float To)> _covered = [];
    private readonly List<(float From, float To)> _open = [];

    /// <param name="First">of its corners among all</param>
    /// <param name="Reach">from its middle to its furthest corner</param>
    private readonly record struct Outline(WarningView Warning, int First, int Count, Vector2 Middle, float Reach);

    /// <summary>A part of an outline's edge, the one that begins at that corner, beyond which it is safe.</summary>
    private readonly record struct Shore(int Outline, int Corner, float From, float To);

    public void Draw(List<WarningView> warnings, Camera camera)
    {
        Trace(warnings, camera);
        _shores.Clear();
        for (var i = 0; i < _outlines.Count; i++)
        {
            AddGround(i);
            FindShores(i);
        }
        for (var i = 0; i < _outlines.Count; i++)
            AddHatching(i, Paint(_outlines[i].Warning.Edge, 0.9f));
        foreach (var outline in _outlines)
            AddFront(outline.Warning);
        foreach (var shore in _shores)
            AddShore(shore, -RimWidth - (EdgeWidth / 2f), EdgeWidth, _outlines[shore.Outline].Warning.Edge);
        foreach (var shore in _shores)
            AddShore(shore, -RimWidth, 0f, _outlines[shore.Outline].Warning.Color);
        foreach (var shore in _shores)
            AddShore(shore, -(RimWidth + CoreWidth) / 2f, -(RimWidth - CoreWidth) / 2f, PaleOf(_outlines[shore.Outline].Warning));
    }

    private static Vector4 Paint(Engine.Color color, float opacity) => new Vector4(color.R, color.G, color.B, 1f) * opacity;

    private static Engine.Color PaleOf(WarningView warning) => Engine.Color.Lerp(warning.Color, Engine.Color.White, 0.75f);

    private static Vector3 OnGround(Vector2 point) => new(point.X, Height, point.Y);

    /// <summary>How a corner moves when both its edges move outwards by one.</summary>
    private static Vector2 Mitre(ReadOnlySpan<Vector2> corners, int corner)
    {
        var before = WarningShape.Outwards(corners, (corner + corners.Length - 1) % corners.Length);
        var after = WarningShape.Outwards(corners, corner);
        return (before + after) / MathF.Max(1f + Vector2.Dot(before, after), 0.2f);
    }

    /// <summary>Where a line of the hatching enters and leaves the shape.</summary>
    private static (Vector2 From, Vector2 To) Cut(ReadOnlySpan<Vector2> corners, float offset)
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
        return ((AcrossHatching * offset) + (AlongHatching * from), (AcrossHatching * offset) + (AlongHatching * to));
    }

    private void Trace(List<WarningView> warnings, Camera camera)
    {
        _outlines.Clear();
        _corners.Clear();
        Span<Vector2> room = stackalloc Vector2[WarningShape.MostCorners];
        foreach (var warning in warnings)
        {
            if (!camera.Shows(warning.Object))
                continue;
            var corners = warning.Shape.Trace(room);
            var (middle, reach) = (Vector2.Zero, 0f);
            foreach (var corner in corners)
                middle += corner / corners.Length;
            foreach (var corner in corners)
                reach = MathF.Max(reach, Vector2.Distance(middle, corner));
            _outlines.Add(new Outline(warning, _corners.Count, corners.Length, middle, reach));
            _corners.AddRange(corners);
        }
    }

    private ReadOnlySpan<Vector2> CornersOf(int number) =>
        CollectionsMarshal.AsSpan(_corners).Slice(_outlines[number].First, _outlines[number].Count);

    private void AddGround(int number)
    {
        var warning = _outlines[number].Warning;
        AddSurface(CornersOf(number), Paint(Engine.Color.Lerp(warning.Color, Engine.Color.White, 0.3f), 0.3f));
        if (warning.Fill <= LeastFill)
            return;
        var filled = warning.Shape.Trace(stackalloc Vector2[WarningShape.MostCorners], warning.Fill);
        AddSurface(filled, Paint(warning.Color, warning.FillOpacity));
    }

    /// <summary>None once it is full: there is the shore, or another warning's ground.</summary>
    private void AddFront(WarningView warning)
    {
        if (warning.Fill is <= LeastFill or >= 1f)
            return;
        var filled = warning.Shape.Trace(stackalloc Vector2[WarningShape.MostCorners], warning.Fill);
        AddBand(filled, -FrontWidth, 0f, Paint(PaleOf(warning), 1f));
    }

    private void AddSurface(ReadOnlySpan<Vector2> corners, Vector4 paint)
    {
        for (var i = 2; i < corners.Length; i++)
            batch.AddTriangle(OnGround(corners[0]), OnGround(corners[i - 1]), OnGround(corners[i]), paint);
    }

    /// <summary>Along the outline, between two distances from it; outside is positive.</summary>
    private void AddBand(ReadOnlySpan<Vector2> corners, float inner, float outer, Vector4 paint)
    {
        for (var i = 0; i < corners.Length; i++)
            AddBandPiece(corners, i, 0f, 1f, inner, outer, paint);
    }

    private void AddShore(in Shore shore, float inner, float outer, Engine.Color color) =>
        AddBandPiece(CornersOf(shore.Outline), shore.Corner, shore.From, shore.To, inner, outer, Paint(color, 1f));

    private void AddBandPiece(
        ReadOnlySpan<Vector2> corners, int corner, float fromShare, float toShare, float inner, float outer, Vector4 paint)
    {
        var next = (corner + 1) % corners.Length;
        var (start, end, startMitre, endMitre) = (corners[corner], corners[next], Mitre(corners, corner), Mitre(corners, next));
        var (from, fromMitre) = (Vector2.Lerp(start, end, fromShare), Vector2.Lerp(startMitre, endMitre, fromShare));
        var (to, toMitre) = (Vector2.Lerp(start, end, toShare), Vector2.Lerp(startMitre, endMitre, toShare));
        batch.AddStrip(
            OnGround(from + (fromMitre * inner)), OnGround(from + (fromMitre * outer)), paint,
            OnGround(to + (toMitre * inner)), OnGround(to + (toMitre * outer)), paint);
    }

    /// <summary>The lines belong to the ground, not to the shape: where warnings overlap they make one pattern.</summary>
    private void AddHatching(int number, Vector4 paint)
    {
        var corners = CornersOf(number);
        var (first, last) = (float.MaxValue, float.MinValue);
        foreach (var corner in corners)
        {
            var across = Vector2.Dot(corner, AcrossHatching);
            (first, last) = (MathF.Min(first, across), MathF.Max(last, across));
        }
        for (var offset = MathF.Ceiling((first + 0.01f) / HatchStep) * HatchStep; offset + HatchWidth < last - 0.01f; offset += HatchStep)
        {
            var (near, far) = (Cut(corners, offset), Cut(corners, offset + HatchWidth));
            FindOpen((near.From + far.From) / 2f, (near.To + far.To) / 2f, number, number);
            foreach (var (from, to) in _open)
            {
                batch.AddStrip(
                    OnGround(Vector2.Lerp(near.From, near.To, from)), OnGround(Vector2.Lerp(near.From, near.To, to)), paint,
                    OnGround(Vector2.Lerp(far.From, far.To, from)), OnGround(Vector2.Lerp(far.From, far.To, to)), paint);
            }
        }
    }

    private void FindShores(int number)
    {
        var corners = CornersOf(number);
        for (var i = 0; i < corners.Length; i++)
        {
            FindOpen(corners[i], corners[(i + 1) % corners.Length], number, _outlines.Count);
            foreach (var (from, to) in _open)
                _shores.Add(new Shore(number, i, from, to));
        }
    }

    /// <summary>Fills <see cref="_open"/> with the parts of a line of that outline which lie in none of the first others.</summary>
    private void FindOpen(Vector2 from, Vector2 to, int number, int others)
    {
        _covered.Clear();
        _open.Clear();
        for (var i = 0; i < others; i++)
        {
            if (i == number || Vector2.Distance(_outlines[i].Middle, _outlines[number].Middle) > _outlines[i].Reach + _outlines[number].Reach)
                continue;
            if (WarningShape.FindWithin(CornersOf(i), from, to) is var part && part.From < part.To)
                _covered.Add(part);
        }
        _covered.Sort();
        var at = 0f;
        foreach (var (enters, leaves) in _covered)
        {
            if (enters > at)
                _open.Add((at, enters));
            at = MathF.Max(at, leaves);
        }
        if (at < 1f)
            _open.Add((at, 1f));
    }
}
