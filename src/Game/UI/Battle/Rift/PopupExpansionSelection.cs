/*
 * Fills the popup and deals its cards. OnAfterShow writes the header and hands over to UpdateView,
 * which sets up as many cells as there are expansions and waits until Reveal has shown them.
 * UpdateView can run again with a new Arg while the popup is open, so it first stops the running
 * reveal and hides the cells. A click on a card closes the popup with that card's id as its
 * answer.
 */
namespace View;

/// <summary>Offers expansions for the mining machine. The cards come one by one, and can be picked when all are there.</summary>
public partial class PopupExpansionSelection : InGamePopup<PopupExpansionSelection.Arg, Expansion>
{
    private Routine? _reveal;

    /// <param name="Infos">Each at the level that picking it gives.</param>
    /// <param name="OnClickReroll">Without it there is no such button.</param>
    public sealed record Arg(List<ExpansionInfo> Infos, Action<PopupExpansionSelection>? OnClickReroll);

    public Action<PopupExpansionSelection>? OnClickReroll { get; private set; }

    public async Task UpdateView(Arg arg)
    {
        OnClickReroll = arg.OnClickReroll;
        _reveal?.Stop();
        _btnReroll.Object.SetActive(false);
        _cells.ForEach(static cell => cell.Hide().Forget());
        var cards = _cells[..arg.Infos.Count];
        foreach (var (index, card) in cards.Index())
        {
            card.Initialize(arg.Infos[index].Id, arg.Infos[index].Level);
            Place(card, index, cards.Count);
        }

        // The local keeps this call's own routine, because a later call puts another one into the
        // field while this one still waits.
        var reveal = _reveal = StartRoutine(Reveal(cards));
        await Wait.Until(() => reveal.IsOver);
    }

    public void OnClickRerollButton() => OnClickReroll?.Invoke(this);

    protected override Task OnAfterShow(Arg arg)
    {
        _upgradeInfoView.Refresh();
        _txtDesc.Text = LocalizationManager.L("select_prompt", 1);
        if (GameSystem.InGameModeBase is InGameModeRiftInfiltration run)
        {
            // Levels count from zero, so an expansion at level 2 stands for three picks. Holding
            // one at level 0 and one at level 2 makes 4, and the label shows 5 for the pick now
            // being made.
            var picks = run.MyPlayerState.ExpansionSystem!.EquippedExpansions.Values.Sum(static held => held.Level + 1);
            _txtTroopCount.Text = $"{picks + 1}/{run.RiftInfiltrationTableData.MaxTroopCount}";
        }

        return UpdateView(arg);
    }

    private IEnumerator<RoutineStep> Reveal(List<CellExpansion> cards)
    {
        var (beats, elapsed) = (_animationEvent.EventKeyValueMap[OpenClip], 0f);
        foreach (var (index, card) in cards.Index())
        {
            // Beats are counted from the start, waits from the card before: 0.25, then 0.2, then
            // 0.2 seconds.
            yield return RoutineStep.RealSeconds(beats[index].Time - elapsed);
            elapsed = beats[index].Time;
            card.Show().Forget();
            FirstLook.Renew(this);
            BattleSound.Play("swish_overlap");
        }

        // With fewer cards than beats the rest of the clip is still waited out: two cards leave
        // 0.65 - 0.45 = 0.2 seconds, three leave none.
        yield return RoutineStep.RealSeconds(beats[^1].Time - elapsed);
        _btnReroll.Object.SetActive(OnClickReroll != null);
        cards.ForEach(card => card.SetClickEvent(id => Close(id).Forget()));
    }
}
