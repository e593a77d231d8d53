namespace View.Lobby;

/// <summary>Opens the rooms of the base, for the menu and for missions that lead there. One that is open stays as it is.</summary>
public static class LobbyRooms
{
    private static PopupSystem Popups => GameSystem.Instance.Popup;

    public static void OpenShop() => Popups.SpawnOnce<PopupShop>()?.Show(ShopType.SupplyBox).Forget();

    public static void OpenLab() => Popups.SpawnOnce<PopupLab>()?.Show().Forget();

    public static void OpenWorkshop() => Popups.SpawnOnce<PopupWorkshop>()?.Show().Forget();

    public static void OpenBarracks() => Popups.SpawnOnce<PopupTroopsBarracks>()?.Show().Forget();

    public static void OpenMatForge() => Popups.SpawnOnce<PopupMatForge>()?.Show().Forget();

    public static void OpenDepot() => Popups.SpawnOnce<PopupRcrDepot>()?.Show().Forget();

    public static void OpenArchive() => Popups.SpawnOnce<PopupArchive>()?.Show().Forget();

    public static void OpenColony() => Popups.SpawnOnce<PopupColony>()?.Show().Forget();
}
