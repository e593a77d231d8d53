/*
 * Build lays out the line, and OnBeforeShow fills it from the MissionData it is given, so texts,
 * colour and check mark are set again whenever another mission is shown.
 */
using Helper.Mission;
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>One line of a list of missions: what is asked, and how much of it is done.</summary>
[Template]
public class CommonMissionView : View<MissionData>
{
    private Label _descText = null!;
    private Label _progressText = null!;
    /// <summary>
    /// The check mark in the box; it is either shown or hidden, not filled by progress.
    /// </summary>
    private Image _fillImage = null!;

    protected override void Build()
        => Well(
            Layers(Picture("kit_well_8"), Icon("ui_check", 26f).Color(Ink.Gain).As(out _fillImage).On(Pin.Middle)).Size(38f),
            Body().As(out _descText).Grow(),
            Heading().As(out _progressText)).Gap(14f).Padding(12f, 0f, 20f, 0f).AtLeast(420f).Height(56f).AsRoot(Object);

    protected override async Task OnBeforeShow(MissionData arg)
    {
        await base.OnBeforeShow(arg);
        _descText.Text = MissionHelper.GetMissionDesc(arg.MissionInfo) ?? "";
        _fillImage.Object.SetActive(arg.IsMissionSuccess);
        // A mission with 3 of 10 done reads "3/10"; a completed one shows the completion text
        // instead of its count.
        _progressText.Text = arg.IsMissionSuccess ? LocalizationManager.L("completion") : $"{arg.CurrentCount}/{arg.MissionInfo.Count}";
        _progressText.Color = arg.IsMissionSuccess ? Ink.Gain : Ink.Second;
    }
}
