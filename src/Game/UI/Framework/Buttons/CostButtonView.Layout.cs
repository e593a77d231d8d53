using Quarnel.Engine;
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
        var price = Price("item_crystal", out _costText);
        _costImage = price.Object.GetInChildren<Image>(includeInactive: true)!;
        SteelButton(price).As(out _button).AsRoot(Object);
    }
}
