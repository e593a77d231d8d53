/*
 * Builds the reward screen with its two slot grids, and fits them to the number of items. A
 * separate Animator plays a clip with two cues, which reach OnCue as texts and start the two
 * lists. The grids are made in the large look, and MakeRoomFor may change both to the small one
 * before each showing. AddSlot reads the look chosen there, so MakeRoomFor has to come first.
 */
using Quarnel.Engine.Animation;
using static Quarnel.Kit;

namespace View;

[Template]
public partial class PopupRiftRewardSum
{
    private const string CueClip = "Reveal";

    /// <summary>Of large slots, in both lists together.</summary>
    private const int MostRows = 3;

    private static readonly SlotLook Large = new(Columns: 8, Size: 120f, NameWidth: 161f, Place: new Vector2(176f, 200f));
    private static readonly SlotLook Small = new(Columns: 10, Size: 96f, NameWidth: 146f, Place: new Vector2(154f, 176f));

    private SlotLook _look = Large;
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

        // This Animator is apart from the one that opens and closes the popup, and runs in real
        // time, as the waits between the slots do.
        var cues = Empty().With(new AnimationEventHandler { OnCallbackString = OnCue }).With(new Animator { IsRealTime = true });
        cues.As(out _cues).AddTo(Object);
        // The clip moves nothing itself; its events do the work. It lasts 1.3 seconds, so the cue
        // at 1.2 still lies within it.
        _cues.Add(CueClip, 1.3f, static _ => { }, isLoop: false, Cue(0f, BaseCue), Cue(1.2f, ExcavationCue));
        _animator = OpenAndClose(Object);
    }

    private static ClipEvent Cue(float at, string text) => new(at, "OnAnimationEventString", text);

    private static Piece Area(string icon, string key, Color light, Piece slots) =>
        Plate(Row(Icon(icon, 36f).Color(light), Headline(key)), slots).Gap(0f).Padding(24f, 16f, 24f, 8f).Light(light);

    private static Piece Slots(out GameObject root)
    {
        var grid = Grid(Large.Place.X, Large.Place.Y).Gap(0f).As(out root);
        root.Get<GridGroup>()!.IsCentred = true;
        return grid;
    }

    /// <summary>After a long run large slots would reach over the edges of the window.</summary>
    private void MakeRoomFor(int paid, int excavated)
    {
        // Rows are always counted in the large look, whichever is in use. 9 paid and 8 excavated
        // items need 2 + 1 = 3 rows and stay large; 17 and 1 need 3 + 1 = 4 and turn both grids
        // small.
        _look = CountRows(paid) + CountRows(excavated) > MostRows ? Small : Large;
        foreach (var root in new[] { _baseContentRoot, _contentRoot })
        {
            var grid = root.Get<GridGroup>()!;
            (grid.Columns, grid.CellSize) = (_look.Columns, _look.Place);
            // The width follows the columns, or the grid would keep the room of the former look: 8
            // * 176 = 1408 large, 10 * 154 = 1540 small.
            new Piece(root).Width(_look.Columns * _look.Place.X);
        }

        // Rounds up: 0 slots take no row, 8 take one, 9 take two.
        static int CountRows(int slots) => (slots + Large.Columns - 1) / Large.Columns;
    }

    /// <summary>Its place is taken at once, so that nothing moves when it appears.</summary>
    private ItemInventoryView AddSlot(GameObject parent)
    {
        var slot = ItemInventoryView.Make(_look.Size, _look.NameWidth).Springing(from: 0.4f)
            .On(Pin.Top, 0f, -14f - (_look.Size / 2f)).Hidden();
        // The grid lays out this wrapper, which stays active while the slot inside it is hidden.
        Layers(slot).AddTo(parent);
        return slot.Object.Get<ItemInventoryView>()!;
    }

    /// <param name="Place">The room that each takes with its name.</param>
    private readonly record struct SlotLook(int Columns, float Size, float NameWidth, Vector2 Place);
}
