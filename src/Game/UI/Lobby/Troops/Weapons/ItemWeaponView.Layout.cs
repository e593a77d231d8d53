/*
 * Builds the weapon card as one button: on the left the picture with its lock cover and burst, on
 * the right name, type, lock note and copies. Build binds the fields that OnBeforeShow writes on
 * every show, so it has to run first.
 */
using Quarnel.Engine.Animation;
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class ItemWeaponView
{
    private CustomButton _button = null!;
    private Animator _animator = null!;
    private CommonFrameGradeView _gradeFrame = null!;
    private Image _iconImage = null!;
    private GameObject _lockGo = null!;
    private Label _nameText = null!;
    private Label _typeText = null!;
    private Label _lockText = null!;
    private CopiesView _copies = null!;

    protected override void Build()
    {
        // The burst is given UpgradeSeconds, the same time that PlayUpgradeAnim waits.
        var picture = Layers(
            Picture("kit_slot_grade_2").As(out Image frame),
            Icon(100f).As(out _iconImage).On(Pin.Middle),
            LockedSlotCover().As(out _lockGo)).Size(144f).Bursting(out _animator, "Upgrade", UpgradeSeconds, Ink.Gain, 300f);
        var facts = Column(
            Heading().Wrapped().As(out _nameText),
            Small().As(out _typeText),
            Filler(),
            Note().Color(Ink.Caution).Wrapped().As(out _lockText),
            CopiesView.Make(out _copies)).Gap(0f).Width(264f).Height(172f);
        Rising(Cell(Row(picture, facts).Gap(16f)), "kit_focus_20", rise: 4f).Size(458f, 202f).As(out _button).AsRoot(Object);
        // The frame is handed over here and kept in no field; later changes of grade go through
        // _gradeFrame.Initialize.
        _gradeFrame = Object.Add(new CommonFrameGradeView(CommonFrameGradeView.FrameGradeType.Grade_2, [frame]));
    }
}
