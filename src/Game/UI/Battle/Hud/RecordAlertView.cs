/*
 * Shows a banner for a beaten record; the base class opens and closes it on the events given in
 * Make.
 */
using static Quarnel.Kit;

namespace View;

/// <summary>In the rift: from this wave on, nobody has held out so long.</summary>
public sealed class RecordAlertView : InGamePopupView
{
    private Label _text = null!;

    public static Piece Make()
    {
        var view = new RecordAlertView { _closeDelay = 5f };
        var banner = Layers(
            Picture("kit_glow").Color(Ink.Power.WithAlpha(0.45f)).Size(1100f, 320f).On(Pin.Middle),
            Row(Icon("ui_record", 64f).Color(Ink.Power), Banner().Color(Ink.Power).Outlined(4f).As(out view._text)).Gap(18f)
                .Gather(LayoutAlign.Middle).Cover()).Size(1100f, 92f);
        // Its middle stands 100 lower than the wave banner's, which keeps the default of 190, so
        // the two can be open together.
        return view.BuildBanner(banner, InGameEventType.RecordBeaten, InGameEventType.BeforeClearStage, 290f).Named(nameof(RecordAlertView));
    }

    protected override void OnOpen(object[] args)
    {
        // The event's arguments go into the text, which is set before the base opens the banner.
        _text.Text = LocalizationManager.L("rift_infiltration_redcord_newbest", args);
        base.OnOpen(args);
    }
}
