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

    protected override void Build()
    {
        var slot = Slot(
            2,
            Icon(58f).As(out _imgIcon).On(Pin.Middle),
            SelectedLine().As(out _goFocus),
            Icon("ui_check", 40f).Color(Ink.Gain).As(out _goIconCheck).On(Pin.Middle),
            Icon("ui_gift", 40f).Color(Ink.Caution).As(out _goCanRegister).On(Pin.Middle)).As(out _button);
        _frame = Object.Add(new CommonFrameGradeView(CommonFrameGradeView.FrameGradeType.Grade_2, [slot.Object.Get<PressLook>()!.Face]));
        Row(
            slot,
            Column(Small().As(out _txtGrade), Plain("", 20f, TextFace.Bold).Wrapped().As(out _txtName),
                Number(20f).Color(Ink.Gain).As(out _txtLevel))
                .Gap(0f).Grow().Shrinking()).Width(300f).AsRoot(Object);
    }
}
