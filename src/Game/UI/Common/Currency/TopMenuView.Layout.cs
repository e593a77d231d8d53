/*
 * Builds the head of a screen around a TopMenuView that is created first, since the buttons and
 * the currency bar need that instance. The currencies are only stored here; OnEnable passes them
 * to the bar.
 */
using static Quarnel.Kit;

namespace View;

public partial class TopMenuView
{
    private CurrencyMenuView _currencyMenuView = null!;

    /// <param name="currencies">From right to left.</param>
    public static Piece Make(string titleKey, params Currency[] currencies)
    {
        var menu = new TopMenuView { _currencyTypes = currencies };
        return ScreenHead(
            PlateButton(Icon("ui_back")).Hint("info_close").Named("Back").OnClick(menu.OnBackButton),
            PlateButton(Icon("ui_home")).Hint("improvebaselevel").Named("Home").OnClick(menu.OnHomeButton),
            TitleTag(titleKey),
            Filler(),
            Child<CurrencyMenuView>().As(out menu._currencyMenuView)).With(menu).Named(nameof(TopMenuView));
    }
}
