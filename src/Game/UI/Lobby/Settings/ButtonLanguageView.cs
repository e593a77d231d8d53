/*
 * Shows one language as a row to choose from; a click stores that language in the settings and
 * opens the lobby scene again.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>A language, named in its own words.</summary>
[Template]
public class ButtonLanguageView : View<ButtonLanguageView.Arg>
{
    private Label _text = null!;
    private SelectLook _look = null!;

    public sealed record Arg(LocalizationType LocalizationType, bool IsSelected);

    public void OnClick() => ChangeLanguage(CachedData.LocalizationType);

    /// <summary>Texts are written once, so the lobby is built anew.</summary>
    public void ChangeLanguage(LocalizationType language)
    {
        // Must come before the scene opens, so that the new lobby writes its texts in the chosen
        // language.
        GameSystem.UserData.GameSettings.SetLanguage(language);
        LobbyScene.Open().Forget();
    }

    protected override void Build()
        => ListRow(Heading().Centred().As(out _text).Grow()).As(out _look).AtLeast(300f).Height(60f).OnClick(OnClick).AsRoot(Object);

    protected override Task OnBeforeShow(Arg arg)
    {
        // Matched by name: a LocalizationType without a TextLanguage of the same name makes
        // Enum.Parse throw.
        _text.Language = Enum.Parse<TextLanguage>($"{arg.LocalizationType}");
        _text.Text = LocalizationManager.GetText(arg.LocalizationType, "language");
        _look.IsSelected = arg.IsSelected;
        return base.OnBeforeShow(arg);
    }
}
