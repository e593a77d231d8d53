using Quarnel.Engine;
using static Quarnel.Kit;

namespace View;

[Template]
public partial class CommonButtonFillView
{
    private CustomButton _customButton = null!;
    private Image _fillImage = null!;

    protected override void Build()
    {
        Object.Add(new LayerGroup());
        Object.Add(new FitToContent());
        PlateButton().As(out _customButton).AddTo(Object).Object.Rect.Stretch();
        Picture("kit_gauge_green").As(out _fillImage).Cover(6f).AddTo(Object);
    }
}
