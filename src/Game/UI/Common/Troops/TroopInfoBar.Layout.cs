/*
 * Builds the name plate: a class icon beside two stacked lines of text, on a strip with a lamp.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class TroopInfoBar
{
    private Label _firstText = null!;
    private Label _secondText = null!;
    private ClassIconView _classIconView = null!;
    private GameObject _light = null!;

    protected override void Build()
    {
        var names = Column(
            Plain("", 20f, TextFace.Bold).As(out _firstText),
            Plain("", 18f).Color(Ink.Second).As(out _secondText)).Gap(-6f).Grow().Shrinking();
        var bar = Strip(Child<ClassIconView>().As(out _classIconView), names).Gap(12f).Padding(12f, 0f, 16f, 0f).Height(58f)
            .Light(Ink.Gain);
        bar.AtLeast(240f).AsRoot(Object);
        // Found by name, so Light must have been called on the bar before; SetLit needs the field
        // and therefore comes last.
        _light = bar.Object.Find("Light")!;
        SetLit(false);
    }
}
