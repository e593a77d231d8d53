/*
 * Lays out the module icon in two shapes: Build makes a row with a small slot and the texts beside
 * it, MakeLarge a column with the texts above a big slot. Both get the slot from BuildSlot and
 * fill the same fields, so the code that shows a module needn't know which shape it has.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class SquadModuleIconView
{
    private Image _imgIcon = null!;
    private Label _txtName = null!;
    private Label _txtLevel = null!;
    private Label _txtGrade = null!;
    private CustomButton _button = null!;
    private GameObject _goFocus = null!;
    private GameObject _goCanRegister = null!;
    private GameObject _goIconCheck = null!;
    private CommonFrameGradeView _frame = null!;

    /// <summary>As an exhibit, with its name above it.</summary>
    public static Piece MakeLarge()
    {
        var view = Empty().Object.Add<SquadModuleIconView>();
        Column(
            Title().Centred().Outlined(3f).As(out view._txtName),
            Row(Heading().As(out view._txtGrade), Number().Color(Ink.Gain).As(out view._txtLevel)).Gap(24f).Gather(LayoutAlign.Middle),
            Empty().Height(32f),
            view.BuildSlot(280f).Align(LayoutAlign.Middle)).Gap(8f).Width(700f).AsRoot(view.Object);
        return view.Object;
    }

    protected override void Build()
        => Row(
            BuildSlot(92f),
            Column(Small().As(out _txtGrade), Plain("", 20f, TextFace.Bold).Wrapped().As(out _txtName),
                Number(20f).Color(Ink.Gain).As(out _txtLevel))
                .Gap(0f).Grow().Shrinking()).Width(300f).AsRoot(Object);

    /// <summary>
    /// The focus check and the gift share the middle of the slot; SetIconCheck keeps the check off
    /// while the gift is on.
    /// </summary>
    private Piece BuildSlot(float size)
    {
        // The icon takes 63 percent of the slot, in whole units: 92 gives 58 and 280 gives 176.
        var slot = Slot(
            2,
            Icon(MathF.Round(size * 0.63f)).As(out _imgIcon).On(Pin.Middle),
            SelectedLine().As(out _goFocus),
            Icon("ui_check", 40f).Color(Ink.Gain).As(out _goIconCheck).On(Pin.Middle),
            Icon("ui_gift", 40f).Color(Ink.Caution).As(out _goCanRegister).On(Pin.Middle)).Size(size).As(out _button);
        // The slot's face is the only image handed over, so the grade shows on the slot itself.
        _frame = Object.Add(new CommonFrameGradeView(CommonFrameGradeView.FrameGradeType.Grade_2, [slot.Object.Get<PressLook>()!.Face]));
        return slot;
    }
}
