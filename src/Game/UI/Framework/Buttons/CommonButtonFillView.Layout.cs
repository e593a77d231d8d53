/*
 * Builds the button as root and lays an inset gauge picture on it, which OnBeforeShow switches
 * with the lock.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class CommonButtonFillView
{
    private CustomButton _customButton = null!;
    private Image _fillImage = null!;

    protected override void Build()
    {
        PlateButton().As(out _customButton).AsRoot(Object);
        Picture("kit_gauge_green").As(out _fillImage).Cover(6f).AddTo(Object);
    }
}
