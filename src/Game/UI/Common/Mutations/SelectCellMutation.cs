/*
 * Shows a researched mutation as a list cell with icon, name, cooldown and up to three lines of
 * description. Build makes the pieces, and Initialize fills them from the table row and the
 * player's level. Build also sets _selectButton, which CellBase ties to the click callback in
 * OnCreate.
 */
using static Quarnel.Kit;

namespace View;

/// <summary>A researched mutation as a cell of a list.</summary>
[Template]
public class SelectCellMutation : CellBase
{
    private Image _iconImage = null!;
    private Image _iconFrameImage = null!;
    private Label _nameText = null!;
    private Label _coolTimeText = null!;
    private Label[] _statsText = [];

    public void Initialize(UserData.Mutation mutation)
    {
        var row = Table.Mutation.ItemMap[mutation.Type];
        // A missing icon is replaced by the general module icon.
        _iconImage.SetSprite(SpriteNames.Exists(row.IconName) ? row.IconName : "icon_squadmodule");
        _iconFrameImage.SetSprite(row.IconFrameName);
        (_nameText.Text, _nameText.Color) = (row.Name, row.TypeColor);
        _coolTimeText.Text = $"{row.CoolTime}";
        // The stored level goes in as it is, since GetDesc counts from 0.
        _statsText.SetLines(row.GetDesc(mutation.Level, showUpgrade: false, row.TypeColor));
    }

    protected override void Build()
    {
        var cell = Cell(
            Row(
                Layers(Icon(72f).As(out _iconFrameImage).Named("IconFrame"), Icon(46f).As(out _iconImage).Named("Icon").On(Pin.Middle))
                    .Size(72f),
                Heading().As(out _nameText).Named("Name").Grow(),
                Icon("ui_clock", 24f),
                Number().As(out _coolTimeText).Named("CoolTime")));
        // Added to the cell itself, and so outside the row with the icon and name.
        _statsText = [.. Enumerable.Range(1, 3).Select(line => Paragraph().Named($"Stat_{line}").AddTo(cell.Object).Object.Get<Label>()!)];
        Rising(cell, "kit_focus_20", rise: 4f).Width(520f).As(out _selectButton).AsRoot(Object);
    }
}
