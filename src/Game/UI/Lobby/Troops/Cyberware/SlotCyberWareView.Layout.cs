/*
 * Builds the square slot of a part from layers: one root for the unlocked state with frame, level
 * and sockets, one for the locked state with the lock, the troop's name and the level needed. Both
 * roots are built at once, and OnBeforeShow switches between them. The socket signs come later,
 * from AddSocket, once a part tells how many it has.
 */
using Quarnel.Engine.Animation;
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class SlotCyberWareView
{
    private readonly List<Image> _sockets = [];
    private CustomButton _button = null!;
    private Animator _animator = null!;
    private CommonFrameGradeView _gradeFrame = null!;
    private GameObject _unlockRoot = null!;
    private GameObject _lockRoot = null!;
    private GameObject _chipRoot = null!;
    private Label _typeText = null!;
    private Image _typeImage = null!;
    private Label _levelText = null!;
    private Label _troopNameText = null!;
    private Label _unlockLevelText = null!;

    protected override void Build()
    {
        // The part's icon and name lie outside both roots, because the two states share them.
        EmptySlot(
            Layers(
                Picture("kit_slot_grade_1").As(out Image frame),
                Number(24f).Outlined(3f).As(out _levelText).At(Pin.TopRight, -26f, -6f),
                Row().Gap(4f).As(out _chipRoot).At(Pin.Bottom, 0f, 10f)).As(out _unlockRoot),
            Icon(72f).As(out _typeImage).On(Pin.Middle, 0f, 18f),
            Small().Color(Ink.Bone).Centred().Outlined(3f).As(out _typeText).Cover(8f, 104f, 8f, 44f),
            Layers(
                LockSign(40f).On(Pin.Middle, 0f, 12f),
                Small().Centred().Wrapped().As(out _troopNameText).Cover(8f, 4f, 16f, 122f),
                Number(24f).Color(Ink.Caution).As(out _unlockLevelText).At(Pin.Bottom, 0f, 10f)).As(out _lockRoot))
            .Size(176f).As(out _button).Bursting(out _animator, "OnEquip", 0.7f, Ink.Gain, 240f).AsRoot(Object);
        _gradeFrame = Object.Add(new CommonFrameGradeView(CommonFrameGradeView.FrameGradeType.Grade_2, [frame]));
    }

    private Image AddSocket()
    {
        // The sign is returned, but its parent, the well, is what joins the row. ShowSockets hides
        // a socket through that parent, so the sign must stay a direct child of it.
        Layers(Picture("kit_well_4"), Icon(24f).As(out Image sign).On(Pin.Middle)).Size(32f).AddTo(_chipRoot);
        return sign;
    }
}
