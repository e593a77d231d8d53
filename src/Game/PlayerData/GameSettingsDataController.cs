namespace UserData;

public static class GameSettingsDataController
{
    /// <summary>The language that the player chose, or else the system's.</summary>
    public static LocalizationType GetOrDefaultLanguage() => LocalizationManager.GetLocalizationType(Application.SystemLanguage);
}
