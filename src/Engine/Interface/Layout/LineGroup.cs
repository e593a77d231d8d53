/*
 * Lays children in a single row or column; the base class holds the alignment and growth
 * arithmetic that both directions share. LayoutGroup asks MeasureSlots for the wanted size and
 * PlaceSlots for the final places, and both refill Slots before working on them through Line. A
 * row settles widths first, since a child's height can depend on its width, while a column
 * measures each child at the room's width and then shares out spare height.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Quarnel.Engine;

/// <summary>Children one after another: <see cref="HorizontalGroup"/> and <see cref="VerticalGroup"/>.</summary>
public abstract class LineGroup : LayoutGroup
{
    /// <summary>Where children stand across the line.</summary>
    public LayoutAlign Across { get; set => field = LayoutPass.Changed(this, value); } = LayoutAlign.Stretch;

    /// <summary>Where the children stand together when there is room left that none of them grows into.</summary>
    public LayoutAlign Along { get; set => field = LayoutPass.Changed(this, value); } = LayoutAlign.Start;

    /// <summary>
    /// A view into the list's own storage, so that ref loops change the slots themselves. Take it
    /// after CollectSlots, as refilling the list leaves an earlier span stale.
    /// </summary>
    private protected Span<Slot> Line => CollectionsMarshal.AsSpan(Slots);

    /// <summary>
    /// The lower bound keeps an empty line from counting as minus one gap.
    /// </summary>
    private protected float Gaps => Spacing * Math.Max(0, Slots.Count - 1);

    /// <summary>Start and length across the line, for a child that wants this much of the breadth.</summary>
    private protected (float Start, float Length) PlaceAcross(in Slot slot, float wanted, float breadth)
    {
        // The child's own Align wins; without a LayoutItem, or with Inherit, Across decides.
        var align = slot.Item is { Align: not LayoutAlign.Inherit } item ? item.Align : Across;
        return align switch
        {
            LayoutAlign.Stretch => (0f, breadth),
            LayoutAlign.Middle => ((breadth - wanted) / 2f, wanted),
            LayoutAlign.End => (breadth - wanted, wanted),
            _ => (0f, wanted),
        };
    }

    /// <summary>
    /// Takes the room left after all children and gaps. When they overflow it is negative, and the
    /// line then starts at its beginning whatever Along says.
    /// </summary>
    private protected float StartAlong(float left) => Along switch
    {
        LayoutAlign.Middle => Math.Max(0f, left / 2f),
        LayoutAlign.End => Math.Max(0f, left),
        _ => 0f,
    };

    private protected float SumOfGrow()
    {
        var sum = 0f;
        foreach (ref var slot in Line)
            sum += slot.Item?.Grow ?? 0f;
        return sum;
    }
}

/// <summary>Children from left to right.</summary>
public sealed class HorizontalGroup : LineGroup
{
    /// <summary>How much of its padding at each side it gives up before its children have to become narrower.</summary>
    public float SparePadding { get; set => field = LayoutPass.Changed(this, value); }

    public override float Narrowest
    {
        get
        {
            CollectSlots();
            var sum = Gaps + Padding.Sum.X - (2f * SparePadding);
            foreach (ref var slot in Line)
                sum += slot.Narrowest;
            return sum;
        }
    }

    private protected override Vector2 MeasureSlots(float width)
    {
        CollectSlots();
        // Without growing, so that the group reports what its children want and not all the width
        // on offer. Too little width still squeezes them, which can make the row higher.
        SetWidths(width - Padding.Sum.X, grows: false);
        var size = new Vector2(Gaps, 0f);
        foreach (ref var slot in Line)
            size = new Vector2(size.X + slot.Size.X, Math.Max(size.Y, slot.Size.Y));
        return size + Padding.Sum;
    }

    private protected override void PlaceSlots(Vector2 size)
    {
        CollectSlots();
        var room = size - Padding.Sum;
        // Half of the shortfall comes from each side: children wanting 320 in a room of 300 take
        // 10 per side, if SparePadding allows it. The rest is left to Squeeze.
        var spared = Math.Clamp((WantedWidth() - room.X) / 2f, 0f, SparePadding);
        var left = SetWidths(room.X + (2f * spared), grows: true);
        var x = Padding.Left - spared + StartAlong(left);
        foreach (ref var slot in Line)
        {
            var (start, length) = PlaceAcross(slot, slot.Size.Y, room.Y);
            slot.Corner = new Vector2(x, Padding.Top + start);
            slot.Size.Y = length;
            x += slot.Size.X + Spacing;
        }
    }

    private float WantedWidth()
    {
        // Nothing can be spared, so the extra measuring is skipped; 0 makes the clamp in
        // PlaceSlots yield 0.
        if (SparePadding <= 0f)
            return 0f;
        var wanted = Gaps;
        foreach (ref var slot in Line)
            wanted += slot.Measure(float.MaxValue).X;
        return wanted;
    }

    /// <summary>Gives every child its width and the height it then wants; returns the room that is left.</summary>
    private float SetWidths(float room, bool grows)
    {
        var taken = Gaps;
        foreach (ref var slot in Line)
        {
            slot.Size = slot.Measure(float.MaxValue);
            taken += slot.Size.X;
        }
        var left = room - taken;
        // The tolerance keeps rounding from squeezing a row that fits.
        if (left < -0.01f)
        {
            Squeeze(-left);
            return 0f;
        }
        if (!grows || left <= 0f || SumOfGrow() is not (> 0f and var sum))
            return left;
        foreach (ref var slot in Line)
        {
            // Left 60 with Grow 1 and 2 adds 20 and 40. Height is measured again because it may
            // change with the new width.
            if (slot.Item is { Grow: > 0f } item)
                slot.Size = new Vector2(slot.Size.X + (left * item.Grow / sum), slot.Measure(slot.Size.X + (left * item.Grow / sum)).Y);
        }
        return 0f;
    }

    /// <summary>Each child gives as much of what it can spare.</summary>
    private void Squeeze(float missing)
    {
        var spare = 0f;
        foreach (ref var slot in Line)
            spare += Math.Max(0f, slot.Size.X - slot.Narrowest);
        if (spare <= 0f)
            return;
        // All give the same fraction of what they can spare: with 30 and 10 to spare and 20
        // missing, they give 15 and 5. The cap at 1 stops each at its Narrowest, even if the row
        // then still overflows.
        var share = Math.Min(1f, missing / spare);
        foreach (ref var slot in Line)
        {
            var width = slot.Size.X - (Math.Max(0f, slot.Size.X - slot.Narrowest) * share);
            if (width < slot.Size.X)
                slot.Size = new Vector2(width, slot.Measure(width).Y);
        }
    }
}

/// <summary>Children from top to bottom.</summary>
public sealed class VerticalGroup : LineGroup
{
    public override float Narrowest
    {
        get
        {
            CollectSlots();
            var widest = 0f;
            foreach (ref var slot in Line)
                widest = Math.Max(widest, slot.Narrowest);
            return widest + Padding.Sum.X;
        }
    }

    private protected override Vector2 MeasureSlots(float width)
    {
        CollectSlots();
        var size = new Vector2(0f, Gaps);
        foreach (ref var slot in Line)
        {
            var wanted = slot.Measure(width - Padding.Sum.X);
            size = new Vector2(Math.Max(size.X, wanted.X), size.Y + wanted.Y);
        }
        return size + Padding.Sum;
    }

    private protected override void PlaceSlots(Vector2 size)
    {
        CollectSlots();
        var room = size - Padding.Sum;
        var left = room.Y - Gaps;
        // All heights must be known before any child is placed, as growth and StartAlong both
        // depend on the total left over.
        foreach (ref var slot in Line)
        {
            slot.Size = slot.Measure(room.X);
            left -= slot.Size.Y;
        }
        var sum = SumOfGrow();
        // Growing children use up the spare height, so Along only matters when none grows.
        var y = Padding.Top + (sum > 0f ? 0f : StartAlong(left));
        foreach (ref var slot in Line)
        {
            // Only spare height is shared; in a column that is too high, growing children keep
            // their measured height.
            if (left > 0f && slot.Item is { Grow: > 0f } item)
                slot.Size.Y += left * item.Grow / sum;
            // Capping the wanted width at the room keeps Middle and End from starting a wide child
            // left of the padding.
            var (start, length) = PlaceAcross(slot, Math.Min(slot.Size.X, room.X), room.X);
            slot.Corner = new Vector2(Padding.Left + start, y);
            slot.Size.X = length;
            y += slot.Size.Y + Spacing;
        }
    }
}
