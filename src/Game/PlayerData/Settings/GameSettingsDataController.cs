namespace UserData;

/// <summary>Keeps the player's choices and puts them into effect.</summary>
public sealed class GameSettingsDataController : BaseUserDataController<GameSettings>
{
    public const int FullVolumeStep = 3;
    public const int AllVolumeStateCount = 4;
    public const float StepPerVolume = 0.33333334f;

    /// <summary>The effects' volume once more, for the sounds that play before the records are loaded.</summary>
    public const string LocalSFXVolumeKey = "SFXVolume";

    public GameSettings Data => _data;

    public int FastForwardStep => _data.FastForwardStep;

    /// <summary>Holds for this run in place of the player's choice, until he chooses anew. It is never saved.</summary>
    public static LocalizationType? LanguageOfRun { get; set; }

    private static LocalizationType SystemLanguage => LocalizationManager.GetLocalizationType(Application.SystemLanguage);

    /// <summary>The language that the player chose, or else the system's.</summary>
    public static LocalizationType GetOrDefaultLanguage()
        => LanguageOfRun
            ?? (GameSystem.IsCreated ? GameSystem.Instance.UserData.GameSettings.Data.SelectedLanguage : null)
            ?? SystemLanguage;

    public static void ChangeVolumeStep(SoundType type, int step)
    {
        SoundPlayerManger.Instance.SetVolume(type, step * StepPerVolume);
        SoundPlayerManger.Instance.SetMute(type, step == 0);
    }

    public static void ApplyLocalSFXVolume()
        => ChangeVolumeStep(SoundType.SFX, PlayerServices.Preferences.GetInt(LocalSFXVolumeKey, FullVolumeStep));

    public override async Task RefreshData()
    {
        await base.RefreshData();
        _data.SelectedLanguage ??= SystemLanguage;
        PlayerServices.Preferences.SetInt(LocalSFXVolumeKey, _data.SfxVolumeStep); // they may have come from another machine
        ChangeVolumeStep(SoundType.SFX, _data.SfxVolumeStep);
        ChangeVolumeStep(SoundType.BGM, _data.BgmVolumeStep);
    }

    public void SetFastForwardStep(int step)
    {
        if (!IsInit)
            return;
        _data.FastForwardStep = step;
        Save();
    }

    public void SetVolumeStep(SoundType type, int step)
    {
        if (type == SoundType.BGM)
        {
            _data.BgmVolumeStep = step;
        }
        else
        {
            _data.SfxVolumeStep = step;
            PlayerServices.Preferences.SetInt(LocalSFXVolumeKey, step);
        }
        Save();
        ChangeVolumeStep(type, step);
    }

    public void SetAutoSave(bool isAutoSave)
    {
        if (_data.IsAutoSaveOn == isAutoSave)
            return;
        _data.IsAutoSaveOn = isAutoSave;
        Save();
    }

    public void SetLanguage(LocalizationType type)
    {
        LanguageOfRun = null;
        _data.SelectedLanguage = type;
        Save();
    }
}
