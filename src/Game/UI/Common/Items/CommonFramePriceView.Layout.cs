/*
 * Lays out two pairs of icon and number in one well, a pair for each cost, and stores them in
 * separate fields so that SetCost can fill or hide each pair by itself.
 */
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
        => Well(
            Icon(36f).As(out _costImage_1), Number(28f).As(out _costText_1),
            Icon(36f).As(out _costImage_2), Number(28f).As(out _costText_2))
            .Gap(12f).Padding(16f, 0f, 20f, 0f).Gather(LayoutAlign.Middle).Height(54f).AsRoot(Object);
}
