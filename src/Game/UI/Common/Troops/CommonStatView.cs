using static Quarnel.Kit;

namespace View;

/// <summary>A value and its name, as one line of a list.</summary>
[Template]
public class CommonStatView : View<CommonStatView.Argument>
{
    private Label _nameText = null!;
    private Label _valueText = null!;
    private GameObject _line = null!;

    public readonly record struct Argument(string Name, string Value, bool HideLine = false);

    protected override void Build()
        => Column(Row(Body().As(out _nameText).Grow(), Number().As(out _valueText)).Padding(8f, 0f).Height(46f), Divider().As(out _line))
            .Gap(0f).AtLeast(360f).AsRoot(Object);

    protected override Task OnBeforeShow(Argument arg)
    {
        (_nameText.Text, _valueText.Text) = (arg.Name, arg.Value);
        _line.SetActive(!arg.HideLine);
        return base.OnBeforeShow(arg);
    }
}
