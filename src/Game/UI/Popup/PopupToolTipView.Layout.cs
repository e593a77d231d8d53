/*
 * Stretches a root without a dimmed background around the card that OnAfterShow fills.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class PopupToolTipView
{
    private ToolTipView _toolTipView = null!;

    protected override void Build()
    {
        Rect.Stretch();
        Child<ToolTipView>().As(out _toolTipView).AddTo(Object);
    }
}
