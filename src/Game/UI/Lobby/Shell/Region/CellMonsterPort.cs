/*
 * Builds a cell with a picture above a name, and fills it step by step. Make creates the cell
 * together with its piece; Init hides both parts, and each setter brings its own part back. Init
 * and the setters return the cell so that calls can be chained, with Init first.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>An enemy's face and name.</summary>
public sealed class CellMonsterPort : CellBase
{
    /// <summary>A sign stands in the middle and is smaller than a face.</summary>
    private const float SignScale = 0.45f;

    private Image _iconImage = null!;
    private Label _nameText = null!;

    public static Piece Make(out CellMonsterPort cell, float size)
    {
        // Must exist before the layout, which writes the picture and the label into its fields.
        cell = new CellMonsterPort();
        return Column(
            Layers(Picture("kit_backing"), Icon(size).As(out cell._iconImage).Named("IconImage").On(Pin.Middle))
                .Size(size).Align(LayoutAlign.Middle),
            Note().Centred().Wrapped().As(out cell._nameText).Named("NameText")).Gap(6f).With(cell);
    }

    public CellMonsterPort Init()
    {
        _iconImage.Object.SetActive(false);
        _nameText.Object.SetActive(false);
        return this;
    }

    public CellMonsterPort SetMonsterIcon(string sprite)
    {
        _iconImage.SetSprite(sprite);
        // Set on each call, so a cell that held a sign at 0.45 returns to full size for a face.
        _iconImage.Transform.LocalScale = new Vector3(sprite.StartsWith("icon_info_", StringComparison.Ordinal) ? SignScale : 1f);
        _iconImage.Object.SetActive(true);
        return this;
    }

    public CellMonsterPort SetMonsterName(string name)
    {
        _nameText.SetTextOrHide(name);
        return this;
    }
}
