using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>The archive: the collection of all squad modules that the player's battles have brought to light.</summary>
[Template]
public class PopupArchive : LobbyMainPopupView
{
    private PageArchiveSquadModule _page = null!;

    protected override void Build()
    {
        Rect.Stretch();
        Layers(
            Hall("img_archive"),
            PageArchiveSquadModule.Make().As(out _page),
            TopMenuView.Make("archive", CurrencyMenuView.Usual))
            .Cover().With(new PopIn { From = 1f }).Named("Room").AddTo(Object);
    }

    protected override async Task OnBeforeShow()
    {
        await base.OnBeforeShow();
        GameSystem.UserData.RedDot.RemoveRedDot(RedDotType.Archive);
        await _page.Show();
    }
}
