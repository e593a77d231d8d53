/*
 * Shows in the lobby how many flares the player has, with a red dot, and opens the supply request
 * popup. Make builds the button around a new view, and showing it runs Refresh and sets the click
 * handler. After that, red dot and currency events keep it current. FlareCount is static because
 * the popup writes the same text on its request button.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Counts the flares in the lobby, and leads to the supply request.</summary>
public sealed class SupplyRequestButtonView : CustomButton
{
    public static readonly Color FlareLight = Color.FromHex(0xFF8A5C);

    private GameObject _redDotGo = null!;
    private Label _supplyRequestCountText = null!;

    public override bool OnGameSystemEvent => true;

    /// <summary>Those that the player has, and those that a request takes.</summary>
    public static string FlareCount
        => $"{GameSystem.Instance.SupplyRequest.FlareCount}/{GameSystem.Instance.SupplyRequest.SupplyRequestCostCount}";

    public static Piece Make(out SupplyRequestButtonView view)
    {
        view = new SupplyRequestButtonView();
        var flares = Row(Icon("item_supplyflare", 24f), Number(21f).As(out view._supplyRequestCountText)).Gap(6f);
        var button = WideFeature(Picture("img_supply_pod").Size(65f, 78f), FlareLight, "supplyrequest", flares);
        // Relies on WideFeature to create a child named "RedDot"; Refresh uses it without a null
        // check.
        view._redDotGo = button.Object.Find("RedDot")!;
        return button.With(view).Named("supplyRequestButtonView");
    }

    public void Refresh()
    {
        _supplyRequestCountText.Text = FlareCount;
        _supplyRequestCountText.Color = GameSystem.SupplyRequest.IsSupplyRequest ? Ink.Gain : Ink.Second;
        _redDotGo.SetActive(GameSystem.UserData.RedDot.IsRedDot(RedDotType.SupplyRequest));
    }

    public override void HandleGameSystemEvent(GameSystemEventType type, object[] args)
    {
        // A red dot event of any type refreshes the view, but an inventory event only if its first
        // argument is the currency type.
        if (type == GameSystemEventType.RedDotUpdated
            || (type == GameSystemEventType.InventoryUserDataUpdated && args is [ItemType.Currency, ..]))
            Refresh();
    }

    protected override Task OnAfterShow()
    {
        Refresh();
        SetClickEvent(Open);
        return base.OnAfterShow();
    }

    /// <summary>It hears nothing while the lobby's bars are off.</summary>
    protected override void OnEnable()
    {
        base.OnEnable();
        // Shows the view again to catch up on events missed while it was disabled. Before the
        // first showing there is nothing to catch up on.
        if (IsShown)
            Show().Forget();
    }

    private void Open()
    {
        GameSystem.Popup.GetOrSpawn<PopupSupplyRequest>()?.Show().Forget();
        // Marks the dot as seen even if no popup could be had. The dot on the button itself
        // changes only with the next Refresh.
        GameSystem.UserData.RedDot.RemoveRedDot(RedDotType.SupplyRequest);
    }
}
