using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>A chip with its name, what it does and the player's lock.</summary>
[Template]
[Element]
public class ChipCardView : Component
{
    private ItemInventoryView _slot = null!;
    private Label _titleText = null!;
    private Label _descText = null!;
    private CustomButton _lockButton = null!;
    private Image _lockImage = null!;

    public static Vector2 MiddleOf(ElementRect element) =>
        Canvas.ScreenAt(element.ToWorld(new Vector3((element.Min + element.Max) / 2f, 0f)));

    /// <summary>Below that point of the canvas, or as far above it where there is no room, and never beyond the sides.</summary>
    public static void Hang(ElementRect card, Vector2 point, Vector2 offset)
    {
        LayoutPass.Rebuild(card.Object);
        var isBelow = point.Y + offset.Y >= card.Height;
        card.AnchorMin = card.AnchorMax = Vector2.Zero;
        card.Pivot = new Vector2(0.5f, isBelow ? 1f : 0f);
        card.AnchoredPosition = new Vector2(
            Math.Clamp(point.X + offset.X, card.Width / 2f, ScreenSpace.Width - (card.Width / 2f)),
            point.Y + (isBelow ? offset.Y : -offset.Y));
    }

    /// <param name="desc">In place of the chip's own.</param>
    /// <param name="onLock">Learns whether the chip is unlocked now. Without it the lock isn't offered.</param>
    public void Show(InventoryItem chip, string? desc = null, Action<bool>? onLock = null)
    {
        var row = Table.ItemUpgradeChips.ItemMap[chip.Id];
        _slot.SetChip(chip);
        (_titleText.Text, _descText.Text) = (row.GetTitle(), desc ?? row.GetDesc(chip.SafeGachaIndexes));
        _lockButton.Object.SetActive(onLock != null);
        ShowLock(chip.IsLock);

        void ShowLock(bool isLock)
        {
            _lockImage.SetSprite(isLock ? "icon_ui_lock" : "icon_ui_unlock");
            _lockImage.Color = isLock ? Ink.Caution : Ink.Second;
            _lockButton.SetClickEvent(() =>
            {
                ShowLock(!isLock);
                onLock?.Invoke(isLock);
            });
        }
    }

    protected override void Build() =>
        Row(
            ItemInventoryView.Make(120f).As(out _slot),
            Column(Heading().Wrapped().As(out _titleText), Paragraph().As(out _descText)).Gap(4f).Grow().Shrinking(),
            SteelButton(Icon(32f).As(out _lockImage)).AtLeast(0f).Width(72f).Hint("chip_lock_hint").As(out _lockButton))
            .Gap(20f).AsRoot(Object);
}
