/*
 * Shows the state of one mutation group and counts down its running evolution. Initialize takes
 * over the group's data, fills the texts and remembers the evolving node with its full duration;
 * OnLateUpdate derives time left and progress from these. It can be called again with other data,
 * which replaces everything remembered.
 */
using UserData;

namespace View.Lobby;

/// <summary>The tank of one group of mutations. It shows the latest of them, and boils while a node evolves.</summary>
[Element]
public partial class CellLabView : GameSystemComponent
{
    private LabData? _data;
    private MutationNode? _evolving;
    private double _evolutionSeconds;
    /// <summary>
    /// Last minute written, so the text is built only when it changes; -1 forces the first write.
    /// </summary>
    private int _shownMinutes;

    public void Initialize(LabData data)
    {
        _data = data;
        RefreshRedDot();
        var group = data.MutationGroupType;
        _mutationFrameIconImage.SetSprite(Table.Mutation.GetSpriteIconFrameName(group));
        _totalLevelText.Text = $"{data.TotalLevel + 1}";
        _serialText.Text = Table.StringMutation.GetName(group);
        data.ShowBuff(_evolutionNameText, _serialEffectText, _nextEffectText);
        data.ShowSamples(_sampleIconImage, _sampleCountText);

        var growing = data.EvolutionMutation;
        (_evolving, _shownMinutes) = (growing?.EvolutionNode, -1);
        // The number of nodes the mutation has picks the row with the duration, which is turned
        // from minutes into seconds.
        _evolutionSeconds = 60.0 * (Table.LabActiveNode.GetLabActiveNode_Node(growing?.MutationNodeList.Count ?? 0)?.LabTimeM ?? 0);
        _researchingOnGo.SetActive(growing != null);
        // Without an evolution the mutation with the highest table level is shown; an empty list
        // gives null, and the tank is filled with no mutation.
        var specimen = growing ?? data.MutationDataList.MaxBy(static mutation => Table.Mutation.ItemMap[mutation.MutationType].Level);
        _tank.Fill(group, specimen?.MutationType, isBoiling: growing != null);
    }

    public void RefreshRedDot()
        => _redDotGo.SetActive(_data != null && GameSystem.UserData.RedDot.IsRedDot(RedDotType.Lab, _data.Type, -1));

    public void SetClickAction(Action action) => _mutationBtn.SetClickEvent(action);

    protected override void OnLateUpdate()
    {
        _tank.IsWatched = _mutationBtn.Object.Get<PressLook>()!.IsPointed;
        // Leaves both when nothing evolves and when the node has become active.
        if (_evolving is not { IsActive: false })
            return;

        var left = _evolving.EvolutionTimeUntil - Utility.GetTime();
        // Counts the minute that has begun: 59 seconds left show 1, 125 seconds show 3.
        var minutes = (int)(left / 60) + 1;
        if (minutes != _shownMinutes)
            (_shownMinutes, _researchingTimeLeftText.Text) = (minutes, LocalizationManager.L("timeleft_m", minutes));
        _researchingFillImage.Set((float)(1 - (left / _evolutionSeconds)));
    }
}
