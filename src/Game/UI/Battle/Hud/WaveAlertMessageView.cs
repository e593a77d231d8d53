/*
 * Opens a banner with the wave's number on NextWave; the base class closes it after its delay or
 * at BeforeClearStage.
 */
using static Quarnel.Kit;

namespace View;

/// <summary>Announces a wave.</summary>
public sealed class WaveAlertMessageView : InGamePopupView
{
    private Label _titleText = null!;

    public static Piece Make()
    {
        var view = new WaveAlertMessageView { _sound = "wave_begins" };
        return view.BuildBanner(TagBanner(Title().As(out view._titleText)), InGameEventType.NextWave, InGameEventType.BeforeClearStage)
            .Named(nameof(WaveAlertMessageView));
    }

    protected override void OnOpen(object[] args)
    {
        // The event counts from 0: index 2 is wave 3, given as an ordinal in English and as a
        // plain 3 in other languages.
        var wave = (int)args[0] + 1;
        var isEnglish = UserData.GameSettingsDataController.GetOrDefaultLanguage() == LocalizationType.English;
        _titleText.Text = LocalizationManager.L("wave_start_title", isEnglish ? Utility.AddOrdinal(wave) : $"{wave}");
        base.OnOpen(args);
    }
}
