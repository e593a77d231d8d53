namespace View;

/// <summary>The line on top of a screen of the lobby: back, home, its name and what the player owns.</summary>
[Element]
public partial class TopMenuView : GameSystemComponent
{
    private Currency[] _currencyTypes = [];

    public void OnBackButton() => GameSystem.Popup.Back();

    public void OnHomeButton() => GameSystem.Popup.AllClear();

    protected override void OnEnable() => _currencyMenuView.Show(new CurrencyMenuView.Data(_currencyTypes)).Forget();

    protected override void OnDisable() => _currencyMenuView.Hide().Forget();
}
