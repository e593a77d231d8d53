/*
 * Fills a cell either from a unit of the battle or from a bare table row. Both Initialize methods
 * go through Fill, which sets the callback, portrait and name; the one with a unit then writes its
 * HP as well.
 */
using static Quarnel.Kit;

namespace View;

/// <summary>A troop to be picked, with its HP.</summary>
[Template]
public class Cell_SubUnit : CellBase
{
    private Image _portrait = null!;
    private Label textName = null!;
    private Gauge imageHP_Filled = null!;
    private Label textHP_Value = null!;

    /// <summary>None for a troop that isn't in the battle.</summary>
    public IActionActor? Actor { get; private set; }

    public void Initialize(Unit unit, Action<CellBase> callback)
    {
        Fill(unit.Info.TableData, unit, callback);
        // Rounded up, so a troop with 0.3 HP left shows 1 and not 0.
        textHP_Value.Text = $"{MathF.Ceiling(unit.Info.Hp)}/{MathF.Ceiling(unit.Info.MaxHp)}";
        imageHP_Filled.Set(unit.Info.Hp / unit.Info.MaxHp);
    }

    public void Initialize(Table.Actors row, Action<CellBase> callback) => Fill(row, null, callback);

    protected override void Build() => PlateButton(
        Icon(128f).As(out _portrait),
        Plain("", 22f, TextFace.Bold).Centred().Width(180f).As(out textName),
        Gauge("green").Width(170f).As(out imageHP_Filled),
        Number(22f).As(out textHP_Value)).Size(204f, 268f).As<CustomButton>(out _selectButton).AsRoot(Object);

    private void Fill(Table.Actors row, Unit? unit, Action<CellBase> callback)
    {
        Actor = unit;
        InitCallback(callback);
        _portrait.SetSprite(row.PortraitName);
        textName.Text = row.Name;
        // Set both ways, so a cell filled again from a row hides the HP of the unit before it.
        imageHP_Filled.Object.SetActive(unit != null);
        textHP_Value.Object.SetActive(unit != null);
    }
}
