namespace View;

/// <summary>Up to two costs, each beside what the player has of it, which is written smaller; red when that is too little.</summary>
[Element]
public partial class CommonFramePriceView : GameSystemUIComponent
{
    public CommonFramePriceView SetActiveCost(bool isActive)
    {
        foreach (var part in (ReadOnlySpan<Graphic>)[_costImage_1, _costText_1, _costImage_2, _costText_2])
            part.Object.SetActive(isActive);
        return this;
    }

    /// <summary>A cost of 0 isn't shown.</summary>
    public CommonFramePriceView SetCost(Currency currency, int cost, Currency currency2 = default, int cost2 = 0)
    {
        Fill(_costImage_1, _costText_1, currency, cost);
        Fill(_costImage_2, _costText_2, currency2, cost2);
        return this;
    }

    private void Fill(Image icon, Label text, Currency currency, int cost)
    {
        icon.Object.SetActive(cost > 0);
        text.Object.SetActive(cost > 0);
        if (cost <= 0)
            return;

        var (owned, item) = (GameSystem.UserData.InventorySystem.Currency.GetItemCount(currency), Table.Items.GetItem(currency)!);
        icon.SetSprite(item.Icon);
        icon.Explain(item.GetName());
        text.Explain(item.GetName());
        text.Text = $"<size=19>{$"{Utility.ToMoneyNum(owned)}/".WrapHTMLColor("B9BCAF")}</size>{Utility.ToMoneyNum(cost)}";
        text.Color = owned >= cost ? Color.White : Ink.Loss;
    }
}
