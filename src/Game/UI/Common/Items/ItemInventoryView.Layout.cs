/*
 * Builds an item slot from layers and stores its parts in the fields that the setters write to.
 * Make adds the component to an empty piece and builds it at a given size, while the template uses
 * 104. One layer holds the item or the empty picture, a second one with the lock sign takes its
 * place while the slot is locked, and the selection line, red dot and texts are added after them.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class ItemInventoryView
{
    private GameObject? _selectLineImage;
    private GameObject? _lockedGo;
    private GameObject? _unlockedGo;
    private GameObject? _emptyGo;
    private GameObject? _slotGo;
    private Image? _iconImage;
    private Image? _iconBastImage;
    private Label? _titleText;
    private Label? _descText;
    private Label? _levelText;
    private Label? _countText;
    private Label? _lockText;
    private GameObject? _redDotGo;
    private Image? _cyberWareImage;
    private CustomButton? _customButton;
    private CustomButton? _itemLockButton;
    private GameObject? _itemUnlockedGo;
    private GameObject? _itemLockedGo;
    private GameObject? _jackpotGo;
    private CommonFrameGradeView? _frameGradeView;

    /// <summary>A slot of any size for another layout. Title and description hang below it and take no room.</summary>
    public static Piece Make(float size) => Make(size, nameWidth: size * 1.34f);

    public static Piece Make(float size, float nameWidth) => Empty().Object.Add<ItemInventoryView>().Build(size, nameWidth);

    /// <summary>Its side icon is a frame for the icon.</summary>
    public static Piece MakeFramed(float size)
    {
        var slot = Make(size);
        var frame = slot.Object.Get<ItemInventoryView>()!._cyberWareImage!.Object;
        frame.Rect.Stretch();
        // Index 1 comes right after the grade frame and before both icons, so the side icon is
        // drawn behind them.
        frame.SiblingIndex = 1;
        return slot;
    }

    protected override void Build() => Build(104f, nameWidth: 139f);

    private Piece Build(float size, float nameWidth)
    {
        // Sizes are rounded to whole units: at 104 the mark is 27 and the icon 60.
        var mark = MathF.Round(size * 0.26f);
        // Later layers cover earlier ones, so the turned copy of the icon must stand before the
        // icon itself. The lock button starts disabled and is enabled when SetLockClickEvent gets
        // an action; its clear image gives it an area to click without drawing anything.
        var item = Layers(
            Picture("kit_slot_grade_2").As(out Image frame),
            Icon(MathF.Round(size * 0.58f)).As(out _iconBastImage).Turned(45f).On(Pin.Middle, 0f, size * 0.04f).Hidden(),
            Icon(MathF.Round(size * 0.58f)).As(out _iconImage).On(Pin.Middle, 0f, size * 0.04f),
            Icon(mark).As(out _cyberWareImage).At(Pin.Left, 0f, size * 0.04f).Hidden(),
            Level(slot: size).As(out _levelText).Hidden(),
            Count(slot: size).As(out _countText).Hidden(),
            Layers(
                Icon("ui_unlock", mark).Color(Ink.Disabled.WithAlpha(0f)).As(out _itemUnlockedGo).Hidden(),
                Icon("ui_lock", mark).Color(Ink.Caution).As(out _itemLockedGo).Hidden())
                .With(new Image { Color = Color.Clear }).With(new CustomButton { Enabled = false })
                .As(out _itemLockButton).Size(mark).At(Pin.Right, -6f),
            Stamp("reward_jackpot").As(out _jackpotGo).On(Pin.Top, 0f, 2f).Hidden());

        Layers(Picture("kit_slot_empty").As(out _emptyGo).Hidden(), item.As(out _slotGo)).As(out _unlockedGo).Cover().AddTo(Object);
        Layers(
            Picture("kit_slot_empty"),
            Column(LockSign(size * 0.36f).Align(LayoutAlign.Middle), Small().Centred().As(out _lockText).Hidden())
                .Gap(2f).Gather(LayoutAlign.Middle)).As(out _lockedGo).Cover().Hidden().AddTo(Object);
        SelectedLine().As(out _selectLineImage).AddTo(Object);
        RedDot().As(out _redDotGo).On(Pin.TopRight, -4f, -4f).Hidden().AddTo(Object);
        // The negative insets let the text reach past the slot on both sides: with size 104 and
        // width 139 each is -17.5. The top inset starts the text 10 below the slot.
        Column(Small().Color(Ink.Bone).Centred().Wrapped().As(out _titleText), Note().Centred().Wrapped().As(out _descText).Hidden())
            .Gap(0f).Cover((size - nameWidth) / 2f, size + 10f, (size - nameWidth) / 2f, -size).AddTo(Object);

        // The frame is the one image that follows the grade, on the scale of six; no line images
        // are given.
        _frameGradeView = Object.Add(new CommonFrameGradeView(CommonFrameGradeView.FrameGradeType.Grade_2, [frame]));
        _customButton = Object.Add<CustomButton>();
        // Clear, so it only catches the pointer. It must be added before PressLook, which looks it
        // up as its face.
        Object.Add(new Image { Color = Color.Clear });
        Object.Add(new PressLook { Face = Object.Get<Image>()!, Ring = "kit_focus_slot" });
        // A slot starts without a click. This comes last because it switches off both the button
        // and PressLook, which must exist by then.
        return new Piece(SetClickEvent(null).Object).Size(size);
    }
}
