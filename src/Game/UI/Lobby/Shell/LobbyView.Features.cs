using Config;
using static Quarnel.Kit;

namespace View.Lobby;

// The column of buttons at the right edge.
public partial class LobbyView
{
    /// <summary>Each as wide as the column.</summary>
    private Piece WideFeatures() => Column(
        []);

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
    }

    private void RefreshRiftTickets()
    {
    }
}
