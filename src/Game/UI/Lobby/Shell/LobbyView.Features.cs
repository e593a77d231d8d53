using Config;
using static Quarnel.Kit;

namespace View.Lobby;

// The column of buttons at the right edge.
public partial class LobbyView
{
    private RiftInfiltrationButtonView _riftInfiltrationButton = null!;

    /// <summary>Each as wide as the column.</summary>
    private Piece WideFeatures() => Column(
        Child<RiftInfiltrationButtonView>().As(out _riftInfiltrationButton).Hidden());

    /// <summary>Two in a row.</summary>
    private Piece SmallFeatures() => Grid(SmallFeatureWidth, SmallFeatureHeight,
        Community());

    private Task PrepareFeatures() => Task.CompletedTask;

    /// <summary>The checks at the lobby's door may have opened some.</summary>
    private void UpdateFeatures() => UpdateRiftInfiltrationButton();

    private void RefreshSpecialPack()
    {
    }

    private Piece Community()
    {
        var button = SmallFeature(Icon("ui_community", 44f), "settings_community").Named("Community").OnClick(OnClickCommunity);
        return LocalConfigAsset.Instance.CommunityLink.Length > 0 ? button : button.Hidden();
    }

    public void UpdateRiftInfiltrationButton()
    {
        var isOpen = GameSystem.UserData.InventorySystem.Unlock.IsUnlock(Unlock.Rift_Infiltration);
        (isOpen ? _riftInfiltrationButton.Show() : _riftInfiltrationButton.Hide()).Forget();
        RefreshRiftTickets();
    }

    private void RefreshRiftTickets() => _riftInfiltrationButton.Refresh();
}
