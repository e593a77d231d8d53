/*
 * Builds the plate of one currency as a button around an icon, a countdown and an amount, and
 * stores the parts in the fields that the show and update steps write to.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class CurrencyView
{
    private Image _imgIcon = null!;
    private Label _txtAmount = null!;
    private Label _timeUntilText = null!;
    private CustomButton _customButton = null!;
    private Hint _hint = null!;

    /// <summary>
    /// The hint's key given here lasts until the first show, which sets the name key of the
    /// currency.
    /// </summary>
    protected override void Build()
        => PlateButton(
            Well(
                Icon(36f).As(out _imgIcon),
                Number(18f).Color(Ink.Second).As(out _timeUntilText),
                Number().ToTheRight().As(out _txtAmount).Grow()).Padding(8f, 0f, 16f, 0f).Size(204f, 44f))
            .Size(216f, 56f).With(_hint = new Hint { Key = "crystal" }).As(out _customButton).AsRoot(Object);
}
