namespace View;

/// <summary>The line on top of a screen of the lobby: back, home, its name and what the player owns.</summary>
[Element]
public partial class TopMenuView : GameSystemComponent
{
    private Currency[] _currencyTypes = [];

    public void OnBackButton() => GameSystem.Popup.Back();

    public void OnHomeButton() => GameSystem.Popup.AllClear();

    /// <param name="currencies">From right to left.</param>
    public void ShowCurrencies(params Currency[] currencies)
    {
        _currencyTypes = currencies;
        _currencyMenuView.Show(new CurrencyMenuView.Data(currencies)).Forget();
    }

    protected override void OnEnable() => ShowCurrencies(_currencyTypes);

    protected override void OnDisable() => _currencyMenuView.Hide().Forget();
}
