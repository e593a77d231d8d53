using Quarnel.Engine;
using static Quarnel.Kit;

namespace View;

[Template]
public partial class ToolTipView
{
    private Label _txtTitle = null!;
    private Label _txtDescription = null!;

    protected override void Build()
    {
        Object.Add(new LayerGroup());
        Object.Add(new FitToContent { MaxWidth = 460f });
        TooltipCard(Heading().As(out _txtTitle), Paragraph().As(out _txtDescription)).AddTo(Object).Object.Rect.Stretch();
        _txtDescription.Color = Ink.Dark;
    }
}
