/*
 * Draws one world's card from its table row. Build makes both state marks and keeps them in an
 * array, and OnBeforeShow switches on the one whose place in the array equals the state's number.
 */
using static Quarnel.Kit;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>A world's card: its land, its name, and whether it is won, or where the player is.</summary>
[Template]
public sealed class OccupiedTerritoryView : View<OccupiedTerritoryView.Param>
{
    private Image _imgBg = null!;
    private Label _txtWorldNumber = null!;
    private Label _txtWorldName = null!;
    private GameObject[] _goStateList = [];

    /// <summary>
    /// The numbers are indexes into _goStateList, so a new state needs its mark at the same place
    /// there. None is -1 and so matches no mark.
    /// </summary>
    public enum State { None = -1, Occupied, Running }

    public readonly record struct Param(State State, int WorldId);

    protected override void Build()
    {
        var occupied = Stamp("territory_occupied").Fit().On(Pin.BottomLeft, 100f, 22f);
        var running = Picture("kit_ready_20").Cover()
            .Pinned(Small("territory_running").Color(Ink.Gain).At(Pin.BottomRight, -16f, 10f));
        _goStateList = [occupied.Object, running.Object];
        Cell(Row(
                Icon().Size(176f, 99f).As(out _imgBg),
                Column(Note().As(out _txtWorldNumber), Heading().Wrapped().As(out _txtWorldName)).Gap(0f).Grow())
            .Gap(16f).Across(LayoutAlign.Start))
            .Pinned(occupied, running).Width(432f).AsRoot(Object);
    }

    protected override Task OnBeforeShow(Param arg)
    {
        var world = Table.DefenseWorlds.ItemMap[arg.WorldId];
        _imgBg.SetSprite(world.WorldBGImageName);
        (_txtWorldNumber.Text, _txtWorldName.Text) = (L("territory_format", world.Id), world.WorldName);
        // Running is 1: mark 0 goes off and mark 1 on.
        foreach (var (state, mark) in _goStateList.Index())
            mark.SetActive(state == (int)arg.State);
        return base.OnBeforeShow(arg);
    }
}

/// <summary>
/// Gives the closed container type a name, which the colony popup uses for its row of cards.
/// </summary>
public sealed class OccupiedTerritoryViewContainer : ViewContainer<OccupiedTerritoryView, OccupiedTerritoryView.Param>;
