/*
 * Shows a group of mutations as a row of steps and the chosen one in detail. OnBeforeShow resets
 * the choice and calls Refresh, which reads the group's rows, fills the steps and then the
 * details. A click on a step changes _indexSelected and redraws only the details, whose own clicks
 * open the popups for raising, evolving and speeding up. _indexSelected counts in both the row
 * list and the step views, so the two must keep the same order. Refresh keeps the choice, so it
 * can be called again after the data has changed.
 */
using UserData;
using State = View.InfoMutationView.State;

namespace View.Lobby;

/// <summary>The tree of one group of mutations. The chosen step stands beside it at length, and is raised and evolved there.</summary>
public partial class PopupLabEvolution : CommonPopupView<LabData>
{
    /// <summary>
    /// Grows to the longest tree shown so far and is not cut back. Views beyond the current rows
    /// are hidden and used again later.
    /// </summary>
    private readonly List<LabNodeStepView> _labNodeStepViewList = [];
    private List<Table.Mutation> _mutationTableList = [];
    private LabData _group = null!;
    private int _indexSelected;
    /// <summary>
    /// Serves one closing only: OnBeforeClose calls it and then forgets it.
    /// </summary>
    private Action? _onCloseCallback;

    private LabUserDataController Lab => GameSystem.UserData.Lab;

    /// <summary>
    /// Needs at least one row. Refresh returns before its use when the list is empty.
    /// </summary>
    private Table.Mutation Selected => _mutationTableList[_indexSelected];

    public void OnCloseCallback(Action action) => _onCloseCallback = action;

    public async Task Refresh(LabData group)
    {
        _group = group;
        ShowGroup();
        // ShowSteps makes the missing views before its first await, so OnLateUpdate finds a view
        // for the chosen index even while the rest is still loading.
        _mutationTableList =
        [
            .. Table.Mutation.Items
                .Where(row => row.Type == group.MutationGroupType && row.HasTree)
                .OrderBy(static row => row.Level),
        ];
        await ShowSteps();
        _selectedGo.SetActive(_mutationTableList.Count > 0);
        _details.SetActive(_mutationTableList.Count > 0);
        if (_mutationTableList.Count == 0)
            return;

        await RefreshLeftView();
        // An upgrade popup that is still open holds the old level and cost, so it is shown again
        // with fresh ones.
        if (GameSystem.Popup.Get<PopupMutationUpgrade>() is { IsClosing: false } upgrade)
            ShowPopupMutationUpgrade(upgrade.Data.MutationTable.ID);
    }

    public async Task RefreshLeftView()
    {
        var row = Selected;
        var mutation = _group.Get(row.ID);
        var total = mutation?.MutationNodeList.Count ?? 0;
        // Stored levels count from 0 and shown ones from 1. A mutation that is not owned gives -1
        // + 1 = 0, and one at stored level 4 is shown as 5.
        await infoMutationViewMain.Show(InfoMainMutationView.Describe(row, (mutation?.Level ?? -1) + 1) with
        {
            State = mutation == null ? State.NodeLock : State.Active,
        });
        Action raise = mutation == null
            ? () => GameSystem.Toast.Tell("toast_mutation_notconnectied")
            : () => ShowPopupMutationUpgrade(row.ID);
        infoMutationViewMain.SetClickAction(raise);
        // Without a mutation the comparison with null is false, so a locked one does not count as
        // being at its maximum.
        var isMax = mutation?.Level >= Table.LabActiveNode.MaxLevel;
        _maxLevelGo.SetActive(isMax);
        // An action is handed over even when nothing is on offer: raise holds the toast for a
        // mutation that is not connected, and the maximum level has a toast of its own.
        _levelUpButton.Offer(mutation != null && !isMax, isMax ? () => GameSystem.Toast.Tell("toast_maximum_level") : raise);

        // Both side branches are shown with a node maximum of 1, the ultimate one below with 2.
        foreach (var (view, sub) in new[] { (infoMutationViewSub1, row.SubType), (infoMutationViewSub2, row.SubType2) })
            await ShowNodeMutationView(view, row, mutation, sub, MutationNodeStates.OfSub(mutation, sub), total, 1, isUltimate: false);
        await ShowNodeMutationView(
            iconMutationViewUltimit, row, mutation, row.SubType3, MutationNodeStates.OfUltimate(mutation, row), total, 2, isUltimate: true);

        // Looking at a step counts as having seen it. The dot has to go before the steps are asked
        // to draw theirs again.
        GameSystem.UserData.RedDot.RemoveRedDot(RedDotType.Lab, (int)row.Type, (int)row.ID);
        RefreshRedDot();
    }

    public void RefreshRedDot()
    {
        // Take leaves out the hidden views that remain from a longer tree.
        foreach (var step in _labNodeStepViewList.Take(_mutationTableList.Count))
            step.RefreshRedDot();
    }

    /// <param name="nodeCount">Grown and growing.</param>
    public async Task ShowNodeMutationView(
        InfoMutationView view,
        Table.Mutation row,
        MutationData? mutation,
        MutationSubType subType,
        State state,
        int nodeCount,
        int nodeMaxCount,
        bool isUltimate)
    {
        // The table holds minutes. A row with 30 gives 1800 seconds, and a count without a row
        // gives 0.
        var seconds = 60.0 * (Table.LabActiveNode.GetLabActiveNode_Node(nodeCount)?.LabTimeM ?? 0);
        var node = mutation?.Get(subType);
        // EvolutionTime is the start, reckoned back from the end: a node that ends at 5000 and
        // takes 1800 began at 3200. NodeMaxLevel is the level in the row for one node more, or the
        // overall maximum when there is no such row.
        await view.Show(new InfoMutationView.Argument
        {
            State = state,
            IsUltimate = isUltimate,
            NodeCount = mutation?.MutationSubCount ?? 0,
            NodeMaxCount = nodeMaxCount,
            NodeLevel = mutation?.Level ?? -1,
            NodeMaxLevel = Table.LabActiveNode.GetLabActiveNode_Node(nodeCount + 1)?.Level ?? Table.LabActiveNode.MaxLevel,
            EvolutionTimeUntil = node?.EvolutionTimeUntil ?? 0,
            EvolutionTime = (node?.EvolutionTimeUntil ?? 0) - seconds,
            MutationGroupType = row.Type,
            MutationSubType = subType,
            MutationTable = row,
        });
        // The order of the cases matters. Both locks are tested before the node, so a locked
        // branch only tells why; after them a missing node can be begun, an unfinished one sped
        // up, and a finished one gives a toast.
        view.SetClickAction((state, node) switch
        {
            (State.LevelLock, _) => () => GameSystem.Toast.Tell("toast_mutation_notenoughlevel"),
            (State.NodeLock, _) => () => GameSystem.Toast.Tell("toast_mutation_notconnectied"),
            (_, null) => () => ShowPopupMutationEvolution(row.ID, subType, isUltimate),
            (_, { IsActive: false }) => () => ShowPopupAccel(seconds, node),
            _ => () => GameSystem.Toast.Tell("Already Unlocked"),
        });
    }

    public void ShowPopupMutationUpgrade(MutationType type)
    {
        // The group must own the mutation, since its costs and level are read without a test for
        // null. RefreshLeftView offers this only when it does.
        var mutation = _group.Get(type)!;
        // Both levels are moved to counting from 1, so stored level 4 with a maximum of 9 asks for
        // 5 of 10.
        GameSystem.Popup.GetOrSpawn<PopupMutationUpgrade>()?.Show(new PopupMutationUpgrade.Argument(
            Selected,
            Currency.VoidFactor,
            Lab.GetVoidFactorCost(mutation),
            _group.CostSampleType,
            mutation.LevelUpSampleCost,
            mutation.Level + 1,
            Table.LabActiveNode.MaxLevel + 1)).Forget();
    }

    public void ShowPopupMutationEvolution(MutationType type, MutationSubType subType, bool isUltimate)
    {
        var mutation = _group.Get(type)!;
        GameSystem.Popup.GetOrSpawn<PopupMutationEvolution>()?.Show(new PopupMutationEvolution.Argument(
            Selected, subType, _group.CostSampleType, mutation.NodeSampleCost, mutation.LabTimeM, mutation.Level + 1, isUltimate)).Forget();
    }

    /// <param name="seconds">The evolution's whole length.</param>
    public void ShowPopupAccel(double seconds, MutationNode node)
    {
        if (GameSystem.Popup.GetOrSpawn<PopupAccel>() is not { } popup)
            return;

        popup.Show().Forget();
        popup.Refresh(seconds, node);
        // A node that is already active skips the call to AccelMutationNode and the popup just
        // closes. If that call fails, the popup stays open for another try.
        popup.SetClickEvent((isAds, minutes) =>
        {
            // The node may have finished by itself while a broadcast ran.
            if ((node.IsActive || Lab.AccelMutationNode(node.MutationSubType, isAds, minutes)) && popup.IsShown)
                popup.OnClose();
        });
    }

    protected override async Task OnBeforeShow(LabData arg)
    {
        await base.OnBeforeShow(arg);
        // Must come before Refresh, which reads Selected. An index kept from a longer tree could
        // lie beyond the end of this one.
        _indexSelected = 0;
        await Refresh(arg);

        // A mutation without branches has no step to look at, so its dot would stay for ever.
        foreach (var mutation in arg.MutationDataList.Where(owned => !_mutationTableList.Exists(row => row.ID == owned.MutationType)))
            GameSystem.UserData.RedDot.RemoveRedDot(RedDotType.Lab, arg.Type, mutation.Type);
    }

    protected override Task OnBeforeClose()
    {
        _onCloseCallback?.Invoke();
        // Cleared so that the next opening does not call back somebody who asked about this one.
        _onCloseCallback = null;
        return base.OnBeforeClose();
    }

    protected override void OnLateUpdate()
    {
        // Copied each frame, because the step moves with its row while the layout settles. An
        // empty tree has no step to follow.
        if (_mutationTableList.Count > 0)
            _selectedGo.Rect.Position = _labNodeStepViewList[_indexSelected].Rect.Position;
    }

    private void ShowGroup()
    {
        var type = _group.MutationGroupType;
        var color = Config.ConfigAsset.Instance.MutationTypeColor[type];
        (_groupNameText.Text, _groupNameText.Color) = (LocalizationManager.L(type.Key()), color);
        _groupFrameImage.SetSprite(Table.Mutation.GetSpriteIconFrameName(type));
        _totalLevelText.Text = $"{_group.TotalLevel + 1}";
        _group.ShowBuff(_buffNameText, _buffValueText, _nextBuffText);
        _group.ShowSamples(_sampleImage, _sampleCountText);
        _selectedLight.Tint(color);
    }

    private async Task ShowSteps()
    {
        // The count before the addition decides both height and name: the first step is high and
        // called Step_1, the second is low and called Step_2.
        while (_labNodeStepViewList.Count < _mutationTableList.Count)
        {
            var step = LabNodeStepView.Make(isHigh: _labNodeStepViewList.Count % 2 == 0).Named($"Step_{_labNodeStepViewList.Count + 1}");
            _labNodeStepViewList.Add(step.AddTo(_labNodeStepRoot).Object.Get<LabNodeStepView>()!);
        }

        foreach (var (index, step) in _labNodeStepViewList.Index())
        {
            if (_mutationTableList.ElementAtOrDefault(index) is not { } row)
            {
                await step.Hide();
                continue;
            }

            var (mutation, next) = (_group.Get(row.ID), _mutationTableList.ElementAtOrDefault(index + 1));
            // The way to the next step counts as open only if both its ends are owned.
            var leadsOn = mutation != null && next != null && _group.Has(next.ID);
            await step.Show(new LabNodeStepView.Argument(row, index + 1, mutation != null, next != null, leadsOn, mutation));
            // index belongs to this turn of the loop, so each step keeps its own number. Setting
            // it is enough to move the marker, which OnLateUpdate places.
            step.SetClickEvent(() =>
            {
                _indexSelected = index;
                RefreshLeftView().Forget();
            });
        }
    }
}
