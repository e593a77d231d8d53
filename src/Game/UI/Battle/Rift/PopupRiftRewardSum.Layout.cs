using Quarnel.Engine.Animation;
using static Quarnel.Kit;

namespace View;

[Template]
public partial class PopupRiftRewardSum
{
    private const string CueClip = "Reveal";
    private const int Columns = 8;
    private const float SlotSize = 120f;

    private static readonly Vector2 Place = new(176f, 200f);

    private GameObject _baseContentRoot = null!;
    private GameObject _contentRoot = null!;
    private GameObject _continueHint = null!;
    private Animator _cues = null!;

    protected override void Build()
    {
        Rect.Stretch();
        _isPauseGame = false;
        Layers(
            Dim(0.88f),
            Picture("kit_glow").Color(Ink.Rift.WithAlpha(0.25f)).Size(1600f, 1200f).On(Pin.Middle),
            Column(
                TagBanner(Title("reward"), isGood: true).Width(1600f),
                Area("ui_wave", "rift_reward_base", Ink.Gain, Slots(out _baseContentRoot)),
                Area("ui_rift", "excavation", Ink.Rift, Slots(out _contentRoot)))
                .Gap(24f).Across(LayoutAlign.Middle).On(Pin.Middle, 0f, 30f).With(new PopIn()),
            ContinueHint(44f).As(out _continueHint))
            .Named("Screen").Cover().OnClick(OnClickBackGround).AddTo(Object);

        var cues = Empty().With(new AnimationEventHandler { OnCallbackString = OnCue }).With(new Animator { IsRealTime = true });
        cues.As(out _cues).AddTo(Object);
        _cues.Add(CueClip, 1.3f, static _ => { }, isLoop: false, Cue(0f, BaseCue), Cue(1.2f, ExcavationCue));
        _animator = OpenAndClose(Object);
    }

    private static ClipEvent Cue(float at, string text) => new(at, "OnAnimationEventString", text);

    private static Piece Area(string icon, string key, Color light, Piece slots) =>
        Plate(Row(Icon(icon, 36f).Color(light), Headline(key)), slots).Gap(0f).Padding(24f, 16f, 24f, 8f).Light(light);

    private static Piece Slots(out GameObject root)
    {
        var grid = Grid(Place.X, Place.Y).Gap(0f).Width(Columns * Place.X).As(out root);
        (root.Get<GridGroup>()!.Columns, root.Get<GridGroup>()!.IsCentred) = (Columns, true);
        return grid;
    }

    /// <summary>Its place is taken at once, so that nothing moves when it appears.</summary>
    private static ItemInventoryView AddSlot(GameObject parent)
    {
        var slot = ItemInventoryView.Make(SlotSize).Springing(from: 0.4f).On(Pin.Top, 0f, -14f - (SlotSize / 2f)).Hidden();
        Layers(slot).AddTo(parent);
        return slot.Object.Get<ItemInventoryView>()!;
    }
}
