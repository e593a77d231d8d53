namespace UserData;

/// <summary>The player's choices that outlive a run.</summary>
public sealed class GameSettings : BaseUserData
{
    public int SfxVolumeStep { get; set; } = GameSettingsDataController.FullVolumeStep;

    public int BgmVolumeStep { get; set; } = GameSettingsDataController.FullVolumeStep;

    /// <summary>Records go to the cloud after each battle.</summary>
    public bool IsAutoSaveOn { get; set; }

    /// <summary>The battle speed last chosen; 0 is the normal one.</summary>
    public int FastForwardStep { get; set; }

    public LocalizationType? SelectedLanguage { get; set; }
}
