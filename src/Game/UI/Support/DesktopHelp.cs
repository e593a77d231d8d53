using UserData;

namespace Quarnel;

/// <summary>
/// What every scene has and no screen needs to think of: letters of the player's language, hints under the pointer, and
/// buttons that can be reached by keyboard.
/// </summary>
public sealed class DesktopHelp : Component
{
    public static void Start()
    {
        var help = new GameObject(nameof(DesktopHelp), isElement: true);
        help.KeepAcrossScenes();
        help.Add<DesktopHelp>();
        help.Add<KeyboardFocus>();
        help.Add<HoverHints>();
    }

    protected override void OnCreate() => FollowLanguage();

    protected override void OnUpdate() => FollowLanguage();

    /// <summary>Chinese, Korean and Japanese have one character code for letters that they write differently.</summary>
    private static void FollowLanguage()
    {
        var language = GameSettingsDataController.GetOrDefaultLanguage() switch
        {
            LocalizationType.Korean => TextLanguage.Korean,
            LocalizationType.ChineseTraditional => TextLanguage.ChineseTraditional,
            LocalizationType.Thai => TextLanguage.Thai,
            LocalizationType.Spanish => TextLanguage.Spanish,
            LocalizationType.Japanese => TextLanguage.Japanese,
            _ => TextLanguage.English,
        };
        if (TextMeasure.Language != language)
            TextMeasure.Language = language;
    }
}
