using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>The lobby's way to the rift, with the tickets that are left.</summary>
[Template]
public class RiftInfiltrationButtonView : View
{
    private const int FirstRift = 1;

    private GameObject _redDot = null!;
    private Label _countText = null!;
    private DateTime _checkedDay;

    /// <summary>Those that are held, of the most there can be.</summary>
    public static string GetTicketText(GameSystem game)
    {
        var held = game.UserData.InventorySystem.Currency.GetItemCount(Quarnel.Currency.RiftInfiltration);
        return $"{held}/{game.RiftInfiltration.RiftInfiltrationMaxCount}";
    }

    public void Refresh()
    {
        _countText.Text = GetTicketText(GameSystem);
        _redDot.SetActive(GameSystem.UserData.RedDot.IsRedDot(RedDotType.RiftInfiltration));
    }

    protected override void Build()
    {
        var tickets = Row(Icon("item_riftinfiltration", 26f), Number(22f).As(out _countText)).Gap(6f);
        var button = WideFeature(RiftPicture.Make(96f), Ink.Rift, "rift_infiltration", tickets).Named("Rift").OnClick(OnClick)
            .AsRoot(Object);
        _redDot = button.Object.Find("RedDot")!;
    }

    /// <summary>The day's tickets also come to whoever stays in the lobby over midnight.</summary>
    protected override void OnUpdate()
    {
        var today = Utility.GetDateTime().AddSeconds(-1).Date; // they are due within the first second
        if (today == _checkedDay)
            return;
        _checkedDay = today;
        GameSystem.CurrencyAutoCharge.CheckPowerAutoCharge(Quarnel.Currency.RiftInfiltration);
    }

    private void OnClick()
    {
        GameSystem.Popup.GetOrSpawn<PopupRiftInfiltration>()!.Show(FirstRift).Forget();
        GameSystem.UserData.RedDot.RemoveRedDot(RedDotType.RiftInfiltration);
        Refresh();
    }
}
