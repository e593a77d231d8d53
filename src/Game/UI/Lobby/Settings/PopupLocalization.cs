/*
 * Offers one button per supported language and marks the one in use. Build creates the buttons in
 * the order of Languages, and OnBeforeShow pairs both lists by position, so each show tells every
 * button its language and whether it is the current one.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public class PopupLocalization : CommonPopupView
{
    /// <summary>
    /// The order here is the order on screen. A new entry needs no other change in this class.
    /// </summary>
    private static readonly LocalizationType[] Languages =
    [
        LocalizationType.English, LocalizationType.Korean, LocalizationType.ChineseTraditional,
        LocalizationType.Spanish, LocalizationType.Japanese, LocalizationType.Thai,
    ];

    private readonly List<ButtonLanguageView> _buttonLanguageViews = [];

    protected override void Build()
    {
        Rect.Stretch();
        Dim().OnClick(OnClickBackGround).AddTo(Object);
        var list = Column().Gap(8f);
        foreach (var language in Languages)
            _buttonLanguageViews.Add(Child<ButtonLanguageView>().Named($"{language}").AddTo(list.Object).Object.Get<ButtonLanguageView>()!);
        Popup("settings_language", 520f, list)
            .Closable(OnClickCloseButton).AddTo(Object);
    }

    protected override async Task OnBeforeShow()
    {
        await base.OnBeforeShow();
        var current = GameSettingsDataController.GetOrDefaultLanguage();
        foreach (var (button, language) in _buttonLanguageViews.Zip(Languages))
            await button.Show(new ButtonLanguageView.Arg(language, language == current));
    }
}
