namespace View;

public partial class PopupReward : CommonPopupView<PopupReward.Argument, bool>
{
    public readonly record struct Argument(
        IReadOnlyList<UserData.InventoryItem> InventoryItems, string? Title, int Index = 0, Action? CallbackClose = null);
}
