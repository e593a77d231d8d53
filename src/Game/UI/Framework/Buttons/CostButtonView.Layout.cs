/*
 * Builds a steel button whose crystal icon and price label are later changed by SetCostImage and
 * SetCost.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class CostButtonView
{
    private Image _costImage = null!;
    private Label _costText = null!;
    private CustomButton _button = null!;

    protected override void Build()
    {
        SteelButton(
            Icon("item_crystal", 30f).As(out _costImage),
            Number(25f).As(out _costText)).As(out _button).AsRoot(Object);
    }
}
