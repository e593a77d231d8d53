using static Quarnel.Kit;

namespace View;

[Template]
public partial class CommonFramePriceView
{
    private Image _costImage_1 = null!;
    private Label _costText_1 = null!;
    private Image _costImage_2 = null!;
    private Label _costText_2 = null!;

    protected override void Build()
        => Well(Icon(32f).As(out _costImage_1), Number().As(out _costText_1), Icon(32f).As(out _costImage_2), Number().As(out _costText_2))
            .Gap(10f).Gather(LayoutAlign.Middle).Height(44f).AsRoot(Object);
}
