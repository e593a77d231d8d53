using static Quarnel.LocalizationManager;

namespace View.Lobby;

public static class ScreenExtensions
{
    /// <summary>Grey while it can't succeed. A click still asks for it, and the refusal tells the player why.</summary>
    public static void Offer(this CustomButton button, bool isReady, Action action)
    {
        button.Interactable = isReady;
        button.SetClickEvent(_ => action());
    }

    /// <summary>Without an action it is only to be looked at.</summary>
    public static void SetClickOrRest(this CustomButton button, Action? action)
    {
        button.Enabled = action != null;
        button.Object.Get<PressLook>()?.Enabled = action != null;
        button.SetClickEvent(() => action?.Invoke());
    }

    /// <summary>Where there is nothing to pay the frame goes too. Answers whether the player can afford it.</summary>
    public static bool Ask(this CommonFramePriceView price, Currency currency, int cost, Currency currency2 = default, int cost2 = 0)
    {
        price.SetCost(currency, cost, currency2, cost2).Object.SetActive(cost > 0 || cost2 > 0);
        var purse = GameSystem.Instance.UserData.InventorySystem.Currency;
        return purse.GetItemCount(currency) >= cost && purse.GetItemCount(currency2) >= cost2;
    }

    public static void Tell(this ToastMessageSystem toasts, string key, params object[] arguments) =>
        toasts.SetToastMessage(L(key, arguments));
}
