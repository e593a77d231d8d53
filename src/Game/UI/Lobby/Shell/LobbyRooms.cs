namespace View.Lobby;

/// <summary>Opens the rooms of the base, for the menu and for missions that lead there. One that is open stays as it is.</summary>
public static class LobbyRooms
{
    public static void OpenShop() => Spawn<View<ShopType>>("PopupShop")?.Show(ShopType.Package).Forget();

    public static void OpenLab() => Open("PopupLab");

    public static void OpenWorkshop() => Open("PopupWorkshop");

    public static void OpenBarracks() => Open("PopupTroopsBarracks");

    public static void OpenMatForge() => Open("PopupMatForge");

    public static void OpenDepot() => Open("PopupRcrDepot");

    public static void OpenArchive() => Open("PopupArchive");

    public static void OpenColony() => Open("PopupColony");

    private static void Open(string address) => Spawn<View>(address)?.Show().Forget();

    private static T? Spawn<T>(string address) where T : BaseView
    {
        var popups = GameSystem.Instance.Popup;
        return Templates.Exists(address) && !popups.Has<T>(open => open.ObjectKey == address) ? popups.Spawn<T>(address) : null;
    }
}
