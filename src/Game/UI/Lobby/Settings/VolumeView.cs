/*
 * Draws one row for a sound type and steps its volume on click. The step itself lives in the game
 * settings, not here: OnClick writes it there, and RefreshView reads it back to set icons and
 * marks.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>The volume of music or sounds. Every click makes it a step louder; after the loudest comes silence.</summary>
[Template]
public class VolumeView : View<SoundType>
{
    private GameObject _goMute = null!;
    private Image _goVolume = null!;
    private Label _name = null!;
    private StepMarks _goVolumeList = null!;

    private GameSettingsDataController Settings => GameSystem.UserData.GameSettings;

    /// <summary>
    /// Whatever isn't BGM reads the effects' step.
    /// </summary>
    public int GetStep() => CachedData == SoundType.BGM ? Settings.Data.BgmVolumeStep : Settings.Data.SfxVolumeStep;

    public void OnClick()
    {
        // With n states the steps run from 0 to n - 1, and the remainder turns n back into 0,
        // which is silence.
        Settings.SetVolumeStep(CachedData, (GetStep() + 1) % GameSettingsDataController.AllVolumeStateCount);
        RefreshView();
    }

    public void RefreshView()
    {
        var step = GetStep();
        // Step 0 shows the muted sign, a higher one the normal icon, never both.
        _goMute.SetActive(step == 0);
        _goVolume.Object.SetActive(step > 0);
        _goVolumeList.Value = step;
    }

    protected override void Build()
        => ListRow(
            Icon("ui_sound_off", 32f).Color(Ink.Loss).As(out _goMute),
            Icon(32f).As(out _goVolume),
            Body().As(out _name).Grow(),
            Marks(GameSettingsDataController.FullVolumeStep).As(out _goVolumeList))
            .AtLeast(300f).Height(60f).OnClick(OnClick).AsRoot(Object);

    protected override Task OnBeforeShow(SoundType arg)
    {
        _goVolume.SetSprite(arg == SoundType.BGM ? "icon_ui_music" : "icon_ui_sound");
        _name.Text = LocalizationManager.L(arg == SoundType.BGM ? "settings_music" : "settings_sounds");
        RefreshView();
        return base.OnBeforeShow(arg);
    }
}
