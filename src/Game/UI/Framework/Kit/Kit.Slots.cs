namespace Quarnel;

public static partial class Kit
{
    /// <summary>
    /// A place for something the player owns: its frame shows the grade, 1 (semi-common) to 6 (superior). The pieces are
    /// pinned on it; the usual sizes are 60, 92, 104 and 176.
    /// </summary>
    public static Piece Slot(int grade = 1, params ReadOnlySpan<Piece> pieces)
        => Pressable($"kit_slot_grade_{grade}", "", "kit_focus_slot", pieces).Size(92f);

    /// <summary>What lies in a slot, six tenths of its size.</summary>
    public static Piece SlotIcon(string sprite, float slot = 92f) =>
        Icon(sprite, MathF.Round(slot * 0.58f)).On(Pin.Middle, 0f, slot * 0.04f);

    /// <summary>How many there are, at a slot's lower right corner.</summary>
    public static Piece Count(string text = "", float slot = 92f)
        => ToTheRight(Number(SlotText(slot), text)).Outlined(3f).At(Pin.BottomRight, -8f, 2f);

    /// <summary>A slot's level, at its lower left corner.</summary>
    public static Piece Level(string text = "", float slot = 92f)
        => Number(SlotText(slot), text).Outlined(3f).At(Pin.BottomLeft, 10f, 2f);

    /// <summary>A place where nothing is yet.</summary>
    public static Piece EmptySlot(params ReadOnlySpan<Piece> pieces) => Pressable("kit_slot_empty", "", "kit_focus_slot", pieces).Size(92f);

    /// <summary>The green line around the chosen slot. Starts hidden.</summary>
    public static Piece SelectedLine() => Picture("kit_selected_slot").Cover().Named("Selected").Hidden();

    /// <summary>Darkens a slot that can't be had yet.</summary>
    public static Piece LockedSlotCover()
        => Layers(Picture("kit_cover_slot"), LockSign(40f).On(Pin.Middle)).Cover().Named("Locked");

    /// <summary>Lays a badge or a cover on a finished piece.</summary>
    public static Piece Pinned(this Piece on, params ReadOnlySpan<Piece> pieces)
    {
        foreach (var piece in pieces)
            piece.AddTo(on.Object);
        return on;
    }

    private static float SlotText(float slot) => MathF.Round(20f + Math.Max(0f, (slot - 92f) / 12f));
}
