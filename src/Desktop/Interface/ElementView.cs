using System.Numerics;
using Quarnel.Engine;

namespace Quarnel.Desktop.Interface;

/// <summary>From an element's own units to pixels of the picture, y up.</summary>
internal readonly record struct Place(Vector2 AxisX, Vector2 AxisY, Vector2 Origin)
{
    /// <summary>Neither turned nor mirrored: it can stand on whole pixels.</summary>
    public bool IsStraight => AxisX.Y == 0f && AxisY.X == 0f && AxisX.X > 0f && AxisY.Y > 0f;

    /// <summary>Paintings have one scale: what is squashed can't be shown pixel by pixel.</summary>
    public bool IsSquashed => MathF.Abs(AxisX.X - AxisY.Y) > 0.001f * AxisX.X;

    public float Scale => MathF.Sqrt(MathF.Abs((AxisX.X * AxisY.Y) - (AxisX.Y * AxisY.X)));

    public static Place Of(ElementRect rect, Vector2 pixelsPerUnit)
    {
        var matrix = rect.Matrix;
        var scale = pixelsPerUnit / Canvas.WorldUnits;
        return new Place(
            new Vector2(matrix.M11, matrix.M12) * scale,
            new Vector2(matrix.M21, matrix.M22) * scale,
            (new Vector2(matrix.M41, matrix.M42) * scale) + (ScreenSpace.Size * pixelsPerUnit / 2f));
    }

    public Vector2 At(Vector2 local) => Origin + (AxisX * local.X) + (AxisY * local.Y);
}

/// <summary>
/// What the painter remembers of an element. Things that stand still are painted for exactly their pixels and lie on whole
/// ones; while they move or swell, the last painting is moved and stretched.
/// </summary>
internal sealed class ElementView
{
    private Place _lastPlace;
    private Vector2 _lastSize;
    private float _paintedScale;
    private Vector2 _paintedSize;
    private (float Scale, Vector2 Size) _lastPainted;

    public Place Place { get; private set; }

    public Vector2 Size { get; private set; }

    /// <summary>Pixels per unit for which paintings are made.</summary>
    public float PaintScale => _paintedScale;

    /// <summary>The size for which paintings are made.</summary>
    public Vector2 PaintSize => _paintedSize;

    public bool HasNewPaintSize => _lastPainted != (_paintedScale, _paintedSize);

    /// <summary>What it has shown last.</summary>
    public Sprite? Sprite { get; set; }

    public bool IsNew => _paintedScale == 0f;

    /// <summary>Its first painting may be late, also beyond the end of the fade: on a slow machine that has only a few frames.</summary>
    public bool FadesIn { get; set; }

    /// <summary>A label has been seen with all its glyphs, and must not lose one.</summary>
    public bool WasWhole { get; set; }

    public bool IsStill { get; private set; }

    public void KeepLastPaintSize() => ((_paintedScale, _paintedSize), IsStill) = (_lastPainted, false);

    /// <summary>Takes over the present place; returns whether it is still moving and must be looked at again.</summary>
    /// <param name="isLate">what has just come to rest goes on with its last painting</param>
    public bool Follow(ElementRect rect, Vector2 pixelsPerUnit, bool isLate)
    {
        _lastPainted = (_paintedScale, _paintedSize);
        Place = Place.Of(rect, pixelsPerUnit);
        Size = rect.Size;
        var isNew = IsNew;
        IsStill = isNew || (Place == _lastPlace && Size == _lastSize && (IsStill || !isLate));
        (_lastPlace, _lastSize) = (Place, Size);
        if (IsStill)
        {
            // What appears nearly at its full size is about to reach it: painting it twice would be a waste.
            var scale = Place.Scale;
            _paintedScale = isNew && MathF.Abs((scale / pixelsPerUnit.Y) - 1f) < 0.2f ? pixelsPerUnit.Y : scale;
            _paintedSize = Size;

            // It may also stay as it is, so it is looked at again.
            IsStill = MathF.Abs(_paintedScale - scale) < 0.001f;
        }
        else if (_paintedScale < pixelsPerUnit.Y && Place.Scale > _paintedScale * 1.25f)
        {
            _paintedScale = pixelsPerUnit.Y; // what grew from a speck and never comes to rest would stay blurred
        }
        return !IsStill;
    }
}
