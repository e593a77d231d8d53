/*
 * Shows one node of a mutation according to the state in its Argument. OnBeforeShow clears the
 * button, switches frames, rows and tree lines for the state, and ends with RefreshInfo, which
 * writes name, description and icon. While an evolution runs, OnLateUpdate counts down the time
 * and, once it is over, shows the panel again as active. Since each showing removes the click
 * action, SetClickAction has to come after it.
 */
namespace View;

/// <summary>One node of a mutation: what it does, and whether it is grown, growing or locked. It changes no record.</summary>
public partial class InfoMutationView : View<InfoMutationView.Argument>
{
    /// <summary>
    /// The minutes now on the label, so that the text is made anew only when they change and not on
    /// each late update.
    /// </summary>
    private int _shownMinutes;

    public enum State
    {
        /// <summary>
        /// Being first, it is the default: the Argument made at the end of OnLateUpdate leaves
        /// State out and so means Active.
        /// </summary>
        Active,

        /// <summary>It can evolve, or does.</summary>
        Unlock,

        /// <summary>The node before it is missing.</summary>
        NodeLock,

        /// <summary>The mutation's level is too low for another node.</summary>
        LevelLock,
    }

    /// <param name="NodeLevel">From 0; -1 while the mutation is locked.</param>
    /// <param name="EvolutionTime">When the evolution began, in UTC seconds; 0 or less when none runs.</param>
    /// <param name="ViewLevel">From 1; 0 shows none.</param>
    /// <param name="ViewNextLevel">The highest level, for a look at the next one; 0 for none.</param>
    public readonly record struct Argument(
        State State,
        bool IsUltimate,
        int NodeCount,
        int NodeMaxCount,
        int NodeLevel,
        int NodeMaxLevel,
        double EvolutionTime,
        double EvolutionTimeUntil,
        MutationGroupType MutationGroupType,
        MutationSubType MutationSubType,
        Table.Mutation MutationTable,
        int ViewLevel,
        int ViewNextLevel);

    /// <summary>Until it is shown again.</summary>
    public void SetClickAction(Action action)
    {
        SetClickable(true);
        _customButton.SetClickEvent(action);
    }

    /// <summary>
    /// Works from CachedData and takes no argument, so it can also be called alone to redraw the
    /// texts and icon.
    /// </summary>
    public virtual Task RefreshInfo()
    {
        var (row, node) = (CachedData.MutationTable, CachedData.MutationSubType);
        _mutationNameText.Text = row.GetSubMutationName(node);
        _mutationNameText.Color = Config.ConfigAsset.Instance.MutationTypeColor[CachedData.MutationGroupType];
        _mutationStatText_1.Text = row.GetSubDesc(node);
        // Goes into the frame's sprite name: an ultimate node in NodeLock gets
        // "frame_lab_ultimit_locked". LevelLock takes the unlocked frame.
        var kind = CachedData.IsUltimate ? "ultimit" : "sub";
        var frame = CachedData.State == State.NodeLock ? $"frame_lab_{kind}_locked" : $"frame_lab_{kind}_unlocked";
        return _iconMutationView.Show(new IconMutationView.Argument(row.GetSubIconName(node), frame));
    }

    protected override async Task OnBeforeShow(Argument arg)
    {
        await base.OnBeforeShow(arg);
        // The action of an earlier showing must not fire for this node, so the panel can't be
        // clicked until SetClickAction.
        _customButton.RemoveAll();
        SetClickable(false);
        _frameImageOn.SetActive(arg.State == State.Active);
        _frameImageOff.SetActive(arg.State != State.Active);
        _coverImageOn.Object.SetActive(arg.State == State.Unlock);
        // Stays full for a node that can evolve but hasn't begun, since OnLateUpdate then leaves
        // early.
        _coverImageOn.FillAmount = 1f;
        _coverImageOff.SetActive(arg.State is State.NodeLock or State.LevelLock);
        foreach (var line in LineImages)
            line.SetSprite(arg.State == State.Active ? "line_lab_connected" : "line_lab_notconnected");

        var isLevelLock = arg.State == State.LevelLock;
        _evolutionUnable.Text = LocalizationManager.L(isLevelLock ? "mutationlevel" : "evolutionunable");
        // A level lock counts levels, shown from 1: NodeLevel -1 and NodeMaxLevel 4 give "0/5".
        // Otherwise nodes are counted, and without a NodeMaxCount the label is hidden.
        _nodeCountText.SetTextOrHide(
            isLevelLock ? $"{arg.NodeLevel + 1}/{arg.NodeMaxLevel + 1}"
            : arg.NodeMaxCount > 0 ? $"{arg.NodeCount}/{arg.NodeMaxCount}"
            : null);

        _timeRootGo.SetActive(arg is { State: State.Unlock, EvolutionTime: > 0 });
        _levelUpRootGo.SetActive(arg is { State: State.Unlock, EvolutionTime: <= 0 });
        _shownMinutes = -1;
        if (arg.EvolutionTime > 0)
            ShowMinutes((int)(arg.EvolutionTimeUntil - Utility.GetTime()) / 60);
        await RefreshInfo();
    }

    protected override void OnLateUpdate()
    {
        var arg = CachedData;
        if (arg.EvolutionTime <= 0)
            return;

        var left = arg.EvolutionTimeUntil - Utility.GetTime();
        if (left > 0)
        {
            // Whole minutes plus one: 90 seconds left read as 2 and the last 59 as 1, so 0 isn't
            // written here while time is left.
            ShowMinutes((int)(left / 60) + 1);
            // The share still to go: 150 of 600 seconds give 0.25.
            _coverImageOn.FillAmount = MathF.Round((float)(left / (arg.EvolutionTimeUntil - arg.EvolutionTime)), 3);
            return;
        }

        // EvolutionTime is left at 0, which ends the countdown for the new argument.
        Show(new Argument
        {
            IsUltimate = arg.IsUltimate,
            NodeCount = arg.NodeCount,
            NodeMaxCount = arg.NodeMaxCount,
            MutationGroupType = arg.MutationTable.Type,
            MutationSubType = arg.MutationSubType,
            MutationTable = arg.MutationTable,
        }).Forget();
    }

    private void ShowMinutes(int minutes)
    {
        if (minutes != _shownMinutes)
            (_shownMinutes, _timeLeftText.Text) = (minutes, LocalizationManager.L("timeleft_m", minutes));
    }

    /// <summary>
    /// The button and its PressLook go together, so a panel without an action doesn't look as if it
    /// could be pressed.
    /// </summary>
    private void SetClickable(bool isOn) => _customButton.Enabled = _customButton.Object.Get<PressLook>()!.Enabled = isOn;
}
