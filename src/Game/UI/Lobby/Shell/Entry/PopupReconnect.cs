/*
 * Asks the player about an unfinished battle and returns true when he resumes it. OnBeforeShow
 * picks the saved rift or defense settings by mode and fills the title and progress line that
 * Build created. Giving up leads through a second question before the popup closes.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Asks whether a battle that was broken off goes on. Any other answer gives it up, so it needs one.</summary>
[Template]
public class PopupReconnect : CommonPopupView<PopupReconnect.Arg, bool>
{
    private Label _title = null!;
    private Label _stageProgress = null!;

    public readonly record struct Arg(UserDataSystem UserDataSystem, ModeType Mode);

    /// <summary>"2nd", "12th"; only English has them.</summary>
    public static string ToOrdinal(int number) => number + (number < 1 ? "" : (number % 100, number % 10) switch
    {
        (11 or 12 or 13, _) => "th",
        (_, 1) => "st",
        (_, 2) => "nd",
        (_, 3) => "rd",
        _ => "th",
    });

    protected override void Build()
    {
        Rect.Stretch();
        _isPopupClose = false;
        // The dimmed background gets no click handler and the popup no close button, so a stray
        // click can't count as an answer.
        Dim().AddTo(Object);
        Popup(
            "resume",
            760f,
            Paragraph().As(out _title),
            Well(Icon("ui_route", 36f).Color(Ink.Caution), Heading().As(out _stageProgress).Grow()).Gap(14f).Height(68f),
            Buttons(
                RedButton("give_up").Named("GiveUp").OnClick(() => GiveUpQuestion.Ask(OnClose, "give_up_ask_resume")),
                // So wide that the question's "Cancel" comes to lie over "Give up": a double click there loses nothing.
                GreenButton("resume").Named("Ok").OnClick(() => Close(true).Forget()).AtLeast(260f).With(new EnterKey()))).AddTo(Object);
    }

    protected override Task OnBeforeShow(Arg arg)
    {
        // Every mode other than the rift is read as a defense battle.
        if (arg.Mode == ModeType.Rift)
            ShowRift(arg.UserDataSystem.RiftModeSetting.CopyData.Stage);
        else
            ShowDefense(arg.UserDataSystem.DefenseModeSetting.CopyData, arg.UserDataSystem.DefenseWorld);
        return base.OnBeforeShow(arg);
    }

    private void ShowRift(int stage)
    {
        // English reads the stage as an ordinal: 22 gives "22nd", while 112 gives "112th", because
        // 112 % 100 is 12. Other languages get the bare number.
        var isEnglish = GameSettingsDataController.GetOrDefaultLanguage() == LocalizationType.English;
        _title.Text = LocalizationManager.L("reconnect_msg_infiltration");
        _stageProgress.Text = LocalizationManager.L("reconnect_msg_infiltration_data", isEnglish ? ToOrdinal(stage) : $"{stage}");
    }

    private void ShowDefense(DefenseModeSettings saved, DefenseWorldUserDataController world)
    {
        _title.Text = LocalizationManager.L("reconnect_msg_exist_game");
        // An unknown table id and a region index out of range both end as null here, rather than
        // as an exception.
        var region = Table.DefenseWorlds.ItemMap.GetValueOrDefault(saved.ModeTableId)?.InGameInfo.ElementAtOrDefault(saved.RegionIndex);
        if (region == null)
        {
            // The popup still opens after this, with its title but without a new progress text, so
            // the player can answer all the same.
            Log.Error($"DefenseWorlds ItemMap[{saved.ModeTableId}] is not exist regionIndex[{saved.RegionIndex}]");
            return;
        }

        var (battle, trigger) = (ModeDataHelper.GetDefenseWorldData(region.WorldDataKey), world.GetTrigger(region));
        // The saved stage is first turned into the stage where the battle resumes, then into the
        // number shown to players. Both steps and the total below take the same trigger; mixing
        // triggers could put the number and the total on different counts.
        var shown = battle.GetStageViewNum(battle.GetResumedStage(saved.Stage, trigger), trigger);
        _stageProgress.Text = $"{region.Name} {shown}/{battle.TotalBattleStageCount(trigger)}";
    }
}
