/*
 * Sets a button's price, icon and click action through chainable calls, and gives back the loaded
 * icon's reference when replaced or destroyed.
 */
namespace View;

/// <summary>A button that tells its price.</summary>
[Element]
public partial class CostButtonView : Component
{
    private string? _costSprite;

    public CostButtonView SetCostImage(string address)
    {
        if (PoolService.Load<Sprite>(address) is { } sprite)
        {
            // Reached only once the new sprite has loaded, so a failed load keeps the old icon and
            // its reference.
            ReleaseSprite();
            (_costImage.Sprite, _costSprite) = (sprite, address);
        }
        return this;
    }

    public CostButtonView SetCost(int cost)
    {
        _costText.Text = Utility.ToMoneyNum(cost);
        return this;
    }

    public CostButtonView SetClickEvent(Action? clicked)
    {
        _button.SetClickEvent(() => clicked?.Invoke());
        return this;
    }

    protected override void OnDestroy() => ReleaseSprite();

    private void ReleaseSprite()
    {
        if (_costSprite != null)
            PoolService.DecreaseRefCnt(_costSprite);
        _costSprite = null;
    }
}
