/*
 * Draws one mission as a row: its number or a check, its text with the count so far, and a
 * progress bar. OnBeforeShow sets everything from the mission, while RefreshAni decides the glow
 * alone and can be called again without a new Show.
 */
using Helper.Mission;
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>A mission as the lobby's panel tells it. It glows while its reward waits.</summary>
[Template]
public class MissionDataView : View<MissionData>
{
    private GameObject _numberGo = null!;
    private GameObject _checkGo = null!;
    private GameObject _rewardGlow = null!;
    private Label _numberText = null!;
    private Label _descText = null!;
    private Gauge _progress = null!;

    /// <summary>
    /// Lit only between success and the taking of the reward; without data the pattern fails and
    /// the glow stays off.
    /// </summary>
    public void RefreshAni() => _rewardGlow.SetActive(CachedData is { IsMissionSuccess: true, IsRewardReceived: false });

    protected override void Build()
        => Row(
            Layers(
                Picture("kit_glow").Color(Ink.Gain).Size(72f).On(Pin.Middle).With(new Breathing()).As(out _rewardGlow),
                Layers(Picture("kit_well_8"), Number(19f).Centred().As(out _numberText)).As(out _numberGo),
                Icon("ui_check", 24f).Color(Ink.Gain).On(Pin.Middle).As(out _checkGo)).Size(30f),
            Column(Plain("", 19f).Wrapped().As(out _descText), Gauge("bone").Height(14f).As(out _progress)).Gap(2f).Grow())
            .Gap(10f).Width(FeatureWidth - 36f).AsRoot(Object);

    protected override async Task OnBeforeShow(MissionData arg)
    {
        await base.OnBeforeShow(arg);
        // Check and number share one square, so exactly one of them is shown.
        _checkGo.SetActive(arg.IsRewardReceived);
        _numberGo.SetActive(!arg.IsRewardReceived);
        _numberText.Text = $"{arg.Index + 1}";

        var (text, goal) = (MissionHelper.GetMissionDesc(arg.MissionInfo), arg.MissionInfo.Count);
        // While the reward is not taken, the count follows the text, as in "(3/5)"; afterwards
        // both count and bar are dropped.
        if (!arg.IsRewardReceived)
            text = $"{text} ({arg.CurrentCount}/{goal})";
        _descText.Text = $"<color={(arg.IsMissionSuccess ? "#96ff1e" : "#FFFFFF")}>{text}</color>";
        _progress.Object.SetActive(!arg.IsRewardReceived);
        _progress.Fill.SetSprite(arg.IsMissionSuccess ? "kit_gauge_green" : "kit_gauge_bone");
        _progress.Tip.SizeDelta = new Vector2(3f, 10f);
        // The cast keeps the fraction: 3 of 5 fills the bar to 0.6.
        _progress.Set((float)arg.CurrentCount / goal);
        // Comes after the base call because it reads CachedData and not the argument.
        RefreshAni();
    }
}
