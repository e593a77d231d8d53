/*
 * Lays children of equal size in rows, filling each row from the left before starting the next.
 * LayoutGroup calls MeasureSlots for the wanted size and PlaceSlots when arranging; both refill
 * Slots first, because ColumnsIn works from their count and the given width. Children's own wanted
 * sizes play no part.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Quarnel.Engine;

/// <summary>Children of one size in rows from the top left.</summary>
public sealed class GridGroup : LayoutGroup
{
    public Vector2 CellSize { get; set => field = LayoutPass.Changed(this, value); } = new(92f);

    /// <summary>0: as many as fit.</summary>
    public int Columns { get; set => field = LayoutPass.Changed(this, value); }

    /// <summary>Puts the whole grid into the middle of its width, and rather two rows of six than one of eight and one of four.</summary>
    public bool IsCentred { get; set => field = LayoutPass.Changed(this, value); }

    public override float Narrowest => Extent(Math.Max(1, Columns), CellSize.X) + Padding.Sum.X;

    private protected override Vector2 MeasureSlots(float width)
    {
        CollectSlots();
        var columns = ColumnsIn(width);
        var rows = (Slots.Count + columns - 1) / columns;
        // Only filled columns count towards the width. With no children rows is 0 too, so just the
        // padding remains.
        columns = Math.Min(columns, Slots.Count);
        return new Vector2(Extent(columns, CellSize.X), Extent(rows, CellSize.Y)) + Padding.Sum;
    }

    private protected override void PlaceSlots(Vector2 size)
    {
        CollectSlots();
        var columns = ColumnsIn(size.X);
        var left = Padding.Left;
        if (IsCentred)
            left += (size.X - Padding.Sum.X - Extent(Math.Min(columns, Slots.Count), CellSize.X)) / 2f;
        var slots = CollectionsMarshal.AsSpan(Slots);
        for (var i = 0; i < slots.Length; i++)
        {
            slots[i].Size = CellSize;
            slots[i].Corner = new Vector2(left, Padding.Top) + (new Vector2(i % columns, i / columns) * (CellSize + new Vector2(Spacing)));
        }
    }

    private int ColumnsIn(float width)
    {
        // n cells need n - 1 gaps, so one Spacing is added before dividing; 0.01 keeps rounding
        // from losing a column that fits exactly. An unlimited width is capped at 1000 before the
        // cast.
        var fitting = (width - Padding.Sum.X + Spacing + 0.01f) / (CellSize.X + Spacing);
        var most = Columns > 0 ? Columns : Math.Clamp((int)Math.Min(fitting, 1000f), 1, Math.Max(1, Slots.Count));
        if (!IsCentred || Slots.Count == 0)
            return most;
        // Evens out the rows: 12 children at 8 columns need 2 rows, which gives 6 columns.
        var rows = (Slots.Count + most - 1) / most;
        return (Slots.Count + rows - 1) / rows;
    }

    private float Extent(int count, float cell) => Math.Max(0f, (count * (cell + Spacing)) - Spacing);
}
