namespace InGame.System;

/// <summary>What the lobby knows of the rift's tickets.</summary>
public class RiftInfiltrationSystem : BaseSystem
{
    public int RiftInfiltrationMaxCount => Table.Config.GetIntData("RiftInfiltrationCount");

    public bool IsEnterRiftInfiltration =>
        UserData.InventorySystem.Currency.GetItemCount(Currency.RiftInfiltration) >= RiftInfiltrationMaxCount;

    /// <summary>Pays a ticket and has the rift's popup ready, without showing it.</summary>
    public void OnRequestSupply()
    {
        if (UserData.PayItem(Currency.RiftInfiltration, 1))
            GameSystem.Popup.GetOrSpawn<View.Lobby.PopupRiftInfiltration>();
    }
}
