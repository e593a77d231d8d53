/*
 * Fills one squad cell from a unit: Build lays out the pictures and labels and hands them to the
 * fields, and Initialize then writes the unit's table row, level and spawn index into them. Build
 * has to run first, since the fields are null until then.
 */
using static Quarnel.Kit;

namespace View;

/// <summary>One unit of the squad as a cell.</summary>
[Template]
public class Cell_TroopMember : CellBase
{
    private Image Image_Character = null!;
    private Image Image_ClassIcon = null!;
    private Label Text_Name = null!;
    private Label Text_Level = null!;
    private Label Text_ClassIcon = null!;

    public void Initialize(Unit unit)
    {
        var row = unit.Info.TableData;
        (Text_Name.Text, Text_Level.Text, Text_ClassIcon.Text) = (row.Name, $"Lv.{unit.Info.Level}", $"{unit.GetSpawnIndex()}");
        // The row must have a troop type: Value throws on null, and the character picture below
        // would then not be set.
        Image_ClassIcon.SetSprite(Table.Actors.GetClassIconName(row.TroopType!.Value));
        Image_Character.SetSprite(row.IllustrationImage);
    }

    protected override void Build()
        => Rising(
            Cell(
                Layers(Picture("kit_backing"), Icon(172f).As(out Image_Character).At(Pin.Bottom)).Size(212f, 172f),
                Column(
                    Heading().As(out Text_Name),
                    Row(Icon(26f).As(out Image_ClassIcon), Number(22f).As(out Text_ClassIcon), Filler(), Number(22f).As(out Text_Level))
                        .Gap(4f))
                    .Gap(0f).Named("Group_Info")),
            "kit_focus_20").Width(240f).As(out _selectButton).AsRoot(Object);
}
