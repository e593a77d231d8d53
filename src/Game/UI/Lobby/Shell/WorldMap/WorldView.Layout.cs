/*
 * Builds the fixed parts of the map view: shades, one button per slot, the title and the button
 * that replaces conflict zones. The plan is loaded first, since Refresh places the buttons by it
 * and OnEnable builds the scenery from it.
 */
using static Quarnel.Kit;

namespace View.Lobby;

[Template("WorldView_1")]
[Template("WorldView_2")]
[Template("WorldView_3")]
public partial class WorldView
{
    private const float ShadeHeight = 200f;

    /// <summary>
    /// One more than the hot spots, for the main region, so Refresh needs a list of at least this
    /// many slots.
    /// </summary>
    private readonly EnterRegionButton[] _enterRegionButtons = new EnterRegionButton[Table.DefenseWorlds.HotSpotCount + 1];
    private WorldMapPlan _plan = null!;
    private Label _title = null!;

    protected override void Build()
    {
        // The object's name chooses the map: WorldView_2 reads the plan worldview_2, and a missing
        // one throws here.
        _plan = WorldMapPlan.Load(Object.Name.ToLowerInvariant());
        Rect.Stretch();
        Shade().Turned(180f).On(Pin.Top, 0f, -ShadeHeight / 2f).AddTo(Object);
        Shade().At(Pin.Bottom).AddTo(Object);
        for (var i = 0; i < _enterRegionButtons.Length; i++)
        {
            EnterRegionButton.Make(out _enterRegionButtons[i], isLarge: i == Table.DefenseWorlds.MainWorldIndex, isOnMap: true)
                .Named($"Region_{i}").On(Pin.BottomLeft).AddTo(Object);
            // A button redraws only itself when its rest ends; this brings the land below into
            // line.
            _enterRegionButtons[i].Opened += ShowSites;
        }
        _title = TitleTag().Fit(height: false, maxWidth: 520f).At(Pin.Top, -160f, -28f).Named("Title").AddTo(Object)
            .Object.GetInChildren<Label>(includeInactive: true)!;
        SteelButton(Icon("class_fighter", 34f).Color(Ink.Loss), Heading("conflictzone_replace"))
            .Size(376f, 62f).At(Pin.BottomRight, -28f, 166f)
            .Named("ConflictZone").Hint("conflictzone_desc").OnClick(OnClickConflictZone).AddTo(Object);
    }

    /// <summary>Calms the land behind the lobby's bars.</summary>
    private static Piece Shade() => Picture("kit_dusk").Color(Color.White.WithAlpha(0.75f)).Size(ScreenSpace.Width, ShadeHeight);
}
