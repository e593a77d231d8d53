/*
 * Builds the card on the view's own object and keeps both labels for OnBeforeShow to fill.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class ToolTipView
{
    private Label _txtTitle = null!;
    private Label _txtDescription = null!;

    protected override void Build()
    {
        TooltipCard(Heading().As(out _txtTitle), Paragraph().As(out _txtDescription)).AsRoot(Object);
        // Comes after AsRoot, which makes that object the card.
        Object.Get<FitToContent>()!.MaxWidth = 460f;
        _txtDescription.Color = Ink.Dark;
    }
}
