/*
 * Shows one step of the workshop in a cell that the scrolling list fills through
 * PopupWorkshop.ShowStep. Initialize takes a table row and the player's record, and overwrites
 * texts, sprites, visibility and click handlers, because a cell may have shown another step
 * before. GetViewState derives the state from the record alone, and RefreshView turns that state
 * into which objects are active. A click on a technology comes back through ShowTechInfoPopup,
 * which opens PopupTechInfo with the same record.
 */
using UserData;

namespace View.Lobby;

/// <summary>One step of the workshop: its technologies, its reward, and what is still missing to open it.</summary>
[Element]
public partial class CellWorkshop : GameSystemComponent
{
    /// <summary>From here on steps are only announced.</summary>
    private const int FirstClosedStep = 16;

    private ViewState _currentViewState;

    public enum ViewState
    {
        Lock,
        Unlock,

        /// <summary>All is learned; the reward waits.</summary>
        AllTech,
        RewardReceived,
    }

    /// <param name="WorkshopData">Null while the step is locked.</param>
    public sealed record Argument(Table.Workshop WorkshopTable, WorkshopData? WorkshopData, PopupWorkshop PopupWorkshop);

    /// <summary>Null until the list has given it a step.</summary>
    public Argument? Arg { get; private set; }

    /// <summary>
    /// Null before Initialize and for a step without technologies, so that
    /// PopupWorkshop.GetCellButton can pass the null on instead of handing out a hidden cell.
    /// </summary>
    public CellTech? FirstCellTech => Arg is { WorkshopTable.TechList.Count: > 0 } ? _cellTechList[0] : null;

    private WorkshopDataController Workshop => GameSystem.UserData.Workshop;

    /// <summary>The word by which the sprites of a grade go.</summary>
    public static string GradeToColor(GradeType grade) => grade switch
    {
        GradeType.Common => "green",
        GradeType.Advanced => "yellow",
        GradeType.Superior => "red",
        _ => "",
    };

    /// <summary>
    /// The order of the arms decides: a record with both flags set is RewardReceived, not AllTech.
    /// A missing Arg counts as Lock, just like a missing record.
    /// </summary>
    public ViewState GetViewState() => Arg?.WorkshopData switch
    {
        null => ViewState.Lock,
        { IsRewardReceived: true } => ViewState.RewardReceived,
        { IsAllLearnTech: true } => ViewState.AllTech,
        _ => ViewState.Unlock,
    };

    public void Initialize(Argument arg)
    {
        // Must come first, since GetViewState and RefreshView read Arg and not the parameter.
        Arg = arg;
        _currentViewState = GetViewState();
        var row = arg.WorkshopTable;
        var reward = Table.Items.ItemMap[row.RewardItemId];
        _stepText.Text = LocalizationManager.L("step_format", row.Step);
        _rewardIconImage.SetSprite(reward.IconNameBig);
        _rewardNameText.Text = reward.GetName();
        _rewardCountText.Text = "x" + Utility.ToMoneyNum(row.RewardItemCount);
        ShowTechnologies(arg);
        RefreshView(_currentViewState);
        ShowUnlockRule(row);
        // The first technology's grade colours the whole step.
        ShowGrade(Table.WorkshopTechnologies.ItemMap[row.TechList[0]].Grade);
        // Only a record whose reward hasn't been received gets a handler; a locked step has no
        // record and passes null, as does a finished one.
        _rewardButton.SetClickOrRest(arg.WorkshopData is { IsRewardReceived: false } ? () => Workshop.ReceiveReward(row.Step) : null);
        _lockButton.SetClickEvent(() => GameSystem.Toast.SetToastMessage(LocalizationManager.L("lockworkshopbuttontouch")));
    }

    public void RefreshView(ViewState state)
    {
        // Steps from 16 up look locked whatever the record says: step 16 does, step 15 keeps the
        // given state. Without an Arg the comparison with null is false and the state stands.
        if (Arg?.WorkshopTable.Step >= FirstClosedStep)
            state = ViewState.Lock;

        _lockGo.SetActive(state == ViewState.Lock);
        _learnedMarks.Object.SetActive(state != ViewState.Lock);
        _railLight.SetActive(state != ViewState.Lock);
        _topImage.Object.SetActive(state == ViewState.Unlock);
        // The exact opposite of _topImage, so Lock, AllTech and RewardReceived all show the line.
        _lineImage.Object.SetActive(state != ViewState.Unlock);
        _allCoverImage.Object.SetActive(state == ViewState.AllTech);
        _coverRewardGo.SetActive(state == ViewState.AllTech);
        _rewardGo.SetActive(state != ViewState.RewardReceived);
        _rewardReceivedGo.SetActive(state == ViewState.RewardReceived);
        _stepRewardText.Text = LocalizationManager.L(state == ViewState.AllTech ? "obtainable_rewards" : "step_rewards");
        _stepRewardText.Color = state == ViewState.AllTech ? Ink.Gain : Ink.Second;
    }

    public void ShowTechInfoPopup(Technology technology)
    {
        // A locked step has no record to learn into, so a click on its technologies does nothing.
        if (Arg?.WorkshopData is { } record)
            GameSystem.Popup.GetOrSpawn<PopupTechInfo>()?.Show(new PopupTechInfo.Argument(record, technology)).Forget();
    }

    private void ShowTechnologies(Argument arg)
    {
        var (row, record, popup) = arg;
        _learnedMarks.Value = record?.TechLearnCount ?? 0;
        // Runs over the cells, not the technologies, so that leftovers of a longer step are
        // hidden. With three technologies, indexes 0 to 2 are filled and from 3 on both the cell
        // and its mark go dark. The marks need a child for each cell.
        foreach (var (index, cell) in _cellTechList.Index())
        {
            var exists = index < row.TechList.Count;
            cell.Object.SetActive(exists);
            _learnedMarks.Object.Children[index].SetActive(exists);
            if (!exists)
                continue;

            var technology = row.TechList[index];
            // Without a record the comparison is null == true, which is false: nothing counts as
            // learned.
            var isLearned = record?.IsLearnTech(technology) == true;
            cell.Initialize(new CellTech.Argument(technology, isLearned, ShowTechInfoPopup));
            if (isLearned && popup.AnimTechnology == technology) // a later step may offer the same once more
            {
                cell.PlayOpenAnim();
                // Clearing it also keeps the animation from playing again when the list fills a
                // cell with this step anew.
                popup.AnimTechnology = null;
            }
        }
    }

    /// <summary>
    /// The first arm must stay first: a closed step shows no progress, whatever its unlock type.
    /// For the rest, UnlockType picks the counter: with an UnlockCount of 5, being at step 3 reads
    /// "3/5", while the last arm counts learned technologies over all steps.
    /// </summary>
    private void ShowUnlockRule(Table.Workshop row)
        => (_learnTechCountText.Text, _learnTechNameText.Text) = row switch
        {
            { Step: >= FirstClosedStep } or { UnlockType: WorkshopUnlockType.None } => ("", ""),
            { UnlockType: WorkshopUnlockType.Step }
                => ($"{Workshop.CurrentStep}/{row.UnlockCount}", LocalizationManager.L("stepacquisition")),
            _ => ($"{Workshop.AllLearnTechCount}/{row.UnlockCount}", LocalizationManager.L("techacquisition_2")),
        };

    /// <summary>
    /// Two naming schemes meet here: the button sprites go by the grade's key, the panel sprites by
    /// its colour word, so Advanced gives "panel_line_yellow". A new grade needs sprites for both
    /// and an arm in GradeToColor.
    /// </summary>
    private void ShowGrade(GradeType grade)
    {
        var (line, gradient) = ($"btn_tap_{grade.Key()}_line", $"btn_tap_{grade.Key()}_gradient");
        _frameImage.SetSprite(line);
        _rewardFrameImage.SetSprite(line);
        _topImage.SetSprite(gradient);
        _rewardCoverImage.SetSprite(gradient);
        _allCoverImage.SetSprite("panel_fill_big_" + GradeToColor(grade));
        _lineImage.SetSprite("panel_line_" + GradeToColor(grade));
    }
}
