/*
 * Builds the lobby's column of feature buttons and keeps it in step with the player's records.
 * WideFeatures and SmallFeatures create the buttons while the layout is built and store them in
 * the fields, so both must have run before another method here touches a button. PrepareFeatures
 * then fills them during loading, and UpdateFeatures looks again at the two that depend on
 * progress. Events reach single buttons through the Refresh and Update methods.
 */
using Config;
using static Quarnel.Kit;

namespace View.Lobby;

// The column of buttons at the right edge.
public partial class LobbyView
{
    private RiftInfiltrationButtonView _riftInfiltrationButton = null!;
    private ColonyButtonView _colonyButtonView = null!;
    private PowerEventButtonView _powerEventButtonView = null!;
    private SpecialPackButtonView _specialPackButtonView = null!;
    private SupplyRequestButtonView _supplyRequestButtonView = null!;

    public void UpdateColonyButton()
    {
        _colonyButtonView.SetClickEvent(OnClickColonyButton);
        (Records.Colony.OriginData.HaveBeenStarted ? _colonyButtonView.Show() : _colonyButtonView.Hide()).Forget();
    }

    public void OnClickColonyButton()
    {
        // The room is opened without waiting for it, so the red dot is refreshed right after the
        // request and not after the player's visit.
        LobbyRooms.OpenColony();
        _colonyButtonView.RefreshRedDot();
    }

    /// <summary>Each as wide as the column.</summary>
    private Piece WideFeatures() => Column(
        Child<RiftInfiltrationButtonView>().As(out _riftInfiltrationButton).Hidden(),
        SupplyRequestButtonView.Make(out _supplyRequestButtonView));

    /// <summary>Two in a row.</summary>
    private Piece SmallFeatures() => Grid(SmallFeatureWidth, SmallFeatureHeight,
        ColonyButtonView.Make(out _colonyButtonView),
        PowerEventButtonView.Make(out _powerEventButtonView),
        SpecialPackButtonView.Make(out _specialPackButtonView),
        Community());

    /// <summary>
    /// The rift button is left out here: it is built hidden and stays so until
    /// UpdateRiftInfiltrationButton runs, from UpdateFeatures or on an unlock event.
    /// </summary>
    private async Task PrepareFeatures()
    {
        await _powerEventButtonView.Show();
        await _specialPackButtonView.Show();
        await _supplyRequestButtonView.Show();
        UpdateColonyButton();
    }

    /// <summary>The checks at the lobby's door may have opened some.</summary>
    private void UpdateFeatures()
    {
        UpdateColonyButton();
        UpdateRiftInfiltrationButton();
    }

    private void RefreshSpecialPack() => _specialPackButtonView.RefreshTimeLeft();

    private Piece Community()
    {
        // The button is built in either case and merely hidden when the configured link is empty,
        // so the grid has four children every time.
        var button = SmallFeature(Icon("ui_community", 44f), "settings_community").Named("Community").OnClick(OnClickCommunity);
        return LocalConfigAsset.Instance.CommunityLink.Length > 0 ? button : button.Hidden();
    }

    public void UpdateRiftInfiltrationButton()
    {
        var isOpen = GameSystem.UserData.InventorySystem.Unlock.IsUnlock(Unlock.Rift_Infiltration);
        (isOpen ? _riftInfiltrationButton.Show() : _riftInfiltrationButton.Hide()).Forget();
        // Runs for a hidden button too, so the tickets don't depend on the lock.
        RefreshRiftTickets();
    }

    private void RefreshRiftTickets() => _riftInfiltrationButton.Refresh();
}
