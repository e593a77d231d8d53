using static Quarnel.Kit;

namespace View;

/// <summary>A value and its name, as one line of a list.</summary>
[Template]
public class CommonStatView : View<CommonStatView.Argument>
{
    private Label _nameText = null!;
    private Label _valueText = null!;
    private GameObject? _line;
    private Image? _icon;

    public readonly record struct Argument(string Name, string Value, bool HideLine = false, string? Icon = null);

    /// <summary>One of the few values that a screen is about: in a well of its own, with its sign.</summary>
    public static Piece MakeLarge()
    {
        var view = new CommonStatView();
        return Well(Icon(34f).As(out view._icon), Body().As(out view._nameText).Grow(), Number(28f).As(out view._valueText))
            .Gap(14f).Padding(18f, 0f, 24f, 0f).Height(64f).With(view);
    }

    /// <summary>Something to be done: its line is the tick.</summary>
    public static Piece MakeTask()
    {
        var view = new CommonStatView();
        var box = Layers(Picture("kit_backing_small"), Icon("ui_check", 26f).Color(Ink.Gain).As(out view._line).On(Pin.Middle)).Size(38f);
        return Well(box, Body().As(out view._nameText).Grow(), Number().As(out view._valueText))
            .Gap(14f).Padding(12f, 0f, 20f, 0f).Height(56f).With(view);
    }

    protected override void Build()
        => Column(Row(Body().As(out _nameText).Grow(), Number().As(out _valueText)).Padding(8f, 0f).Height(46f), Divider().As(out _line))
            .Gap(0f).AtLeast(360f).AsRoot(Object);

    protected override Task OnBeforeShow(Argument arg)
    {
        (_nameText.Text, _valueText.Text) = (arg.Name, arg.Value);
        _line?.SetActive(!arg.HideLine);
        _icon?.Object.SetActive(arg.Icon != null);
        if (arg.Icon != null)
            _icon?.SetSprite(arg.Icon);
        return base.OnBeforeShow(arg);
    }
}
