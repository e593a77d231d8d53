/*
 * Lets the player take squad modules one after the other while the popup stays open. OnBeforeShow
 * fills the troops and calls Refresh, which sets the offer and a pending completion. OnAfterShow
 * lets the cards appear, and a click on one completes what WaitSelectAndGetResult awaits. The
 * opener then calls Refresh with the next offer or closes the popup. Rerolls take the same way
 * back, through OnClickReroll. Clicks count only while IsChoosing holds.
 */
namespace View;

/// <summary>Offers squad modules. A pick doesn't close it: its opener brings the next offer, or closes it.</summary>
public partial class PopupSquadmodSelection : InGamePopup<PopupSquadmodSelection.Argument>
{
    private const float SecondsPerCard = 0.3f;

    // Nobody rerolls before he has won this region of the first world.
    private const int RerollWorldId = 1;
    private const int RerollRegionIndex = 4;

    /// <summary>
    /// Shares its index with _cellSquadModule: the card at i shows the offer at i.
    /// </summary>
    private IReadOnlyList<SquadModuleCandidate> _offer = [];
    private List<Unit> _units = [];
    /// <summary>
    /// Made by Refresh, completed by a pick, cancelled when the popup closes or returns to the
    /// pool.
    /// </summary>
    private TaskCompletionSource<SquadModuleType>? _waitSelectCompletion;
    private Routine? _coAppearCellAnim;
    /// <summary>
    /// True from a pick until the next Refresh, and while an ad runs.
    /// </summary>
    private bool _isEndSelect;
    /// <summary>
    /// Picks made since it opened. Refresh leaves it alone, so it counts across offers.
    /// </summary>
    private int _taken;

    /// <param name="Units">The troops to show, each with the two texts of its name plate.</param>
    /// <param name="OnClickReroll">Refreshes the popup with another offer. Where it finds none, the old one stands.</param>
    /// <param name="Picks">How many the player may take, one after the other.</param>
    public readonly record struct Argument(
        ModeType Mode,
        IReadOnlyDictionary<Unit, (string First, string Second)> Units,
        IReadOnlyList<SquadModuleCandidate> SquadData,
        Action<PopupSquadmodSelection> OnClickReroll,
        int Picks = 1);

    public bool AllActiveReselect => GameSystem.UserData.DefenseWorld.IsClearHotSpot(RerollWorldId, RerollRegionIndex);

    public bool ActiveReselect => AllActiveReselect && FreeRerollsLeft > 0;

    public bool ActiveAdsReselect
        => AllActiveReselect && !ActiveReselect && GameSystem.UserData.AdsLimit.CanAds(AdsLimitType.RegionReselectSquadModule);

    private AdsSettings? Rerolls => GameSystem.InGameModeBase?.MyPlayerState.Ads;

    /// <summary>
    /// Learnt technology minus what is used up: 3 learnt and 1 used leave 2. Without a player state
    /// nothing counts as used.
    /// </summary>
    private int FreeRerollsLeft
        => GameSystem.UserData.Workshop.GetLearnTechCount(Technology.SquadmodRerollLimitUp) - (Rerolls?.SquadRerollCount ?? 0);

    /// <summary>
    /// Before the first appearance the routine is null, which counts as not choosing. After that,
    /// all cards must have come in.
    /// </summary>
    private bool IsChoosing => !_isEndSelect && !IsClosing && _coAppearCellAnim is { IsOver: true };

    /// <summary>The next pick, a frame after it. It ends as cancelled when the popup goes first.</summary>
    public async Task<SquadModuleType> WaitSelectAndGetResult()
    {
        // Before any Refresh there is nothing to wait for. Its exception is of the kind that a
        // cancelled wait throws, so a waiter can treat both alike.
        var picked = await (_waitSelectCompletion?.Task ?? throw new OperationCanceledException("There is no offer to pick from"));
        await Wait.NextFrame(DestroyToken);
        return picked;
    }

    /// <summary>Who waits for a pick goes on waiting, now for one of these.</summary>
    public void Refresh(IReadOnlyList<SquadModuleCandidate> squadData)
    {
        // A pending completion is kept, as a reroll must not leave its waiter hanging on a dropped
        // one. After a pick it is complete, and the next offer needs a new one.
        if (_waitSelectCompletion is not { Task.IsCompleted: false })
            _waitSelectCompletion = new TaskCompletionSource<SquadModuleType>();
        // Stopped before the offer changes, or it would go on switching cards for the old one.
        // Cards it left hidden are switched on again by ShowCards.
        _coAppearCellAnim?.Stop();
        (_offer, _isEndSelect) = ([.. squadData.Take(_cellSquadModule.Length)], false);

        // Shows the pick now due: with one of three taken it reads 2/3. A single pick needs no
        // count.
        _pickCountText.SetTextOrHide(CachedData.Picks > 1 ? $"{_taken + 1}/{CachedData.Picks}" : null);
        _upgradeInfoView.RefreshSquadModuleCount();
        _reselectButton.Object.SetActive(ActiveReselect);
        _reselectAdsButton.Object.SetActive(ActiveAdsReselect);
        _reselectText.SetTextOrHide(ActiveReselect ? LocalizationManager.L("reselect_count", FreeRerollsLeft) : null);
        ShowCards(CachedData.Mode);
    }

    /// <summary>Fills it without opening it.</summary>
    public async Task Rehearse(Argument arg)
    {
        // Sets _units too, so it must come before the models are paired with them below. Refresh
        // is left out: a rehearsal makes no completion for anybody to wait on.
        await ShowTroops(arg);
        foreach (var (model, unit) in _unitRenderTextureViews.Zip(_units))
            await model.Rehearse(new UnitRenderTextureView.Data(unit.DataId));
        _offer = arg.SquadData;
        ShowCards(arg.Mode);
    }

    public void PlayAppearCellAnim()
    {
        // Two runs at once would switch the same cards against each other.
        _coAppearCellAnim?.Stop();
        _coAppearCellAnim = StartRoutine(CoAppearCellAnim());
    }

    protected override async Task OnBeforeShow(Argument arg)
    {
        await ShowTroops(arg);
        // Before Refresh, which prints the count.
        _taken = 0;
        Refresh(arg.SquadData);
        await base.OnBeforeShow(arg);
        _upgradeInfoView.RefreshKillPoint(); // enemies fell while the battle came to rest
    }

    protected override Task OnAfterShow(Argument param)
    {
        PlayAppearCellAnim();
        return base.OnAfterShow(param);
    }

    protected override Task OnBeforeClose()
    {
        // Try, because a pick may have completed it already. Otherwise whoever still waits ends as
        // cancelled.
        _waitSelectCompletion?.TrySetCanceled();
        return base.OnBeforeClose();
    }

    protected override void OnReleaseInPool()
    {
        base.OnReleaseInPool();
        // Covers a popup that reaches the pool with a wait still pending. After a normal close
        // this does nothing.
        _waitSelectCompletion?.TrySetCanceled();
    }

    private async Task ShowTroops(Argument arg)
    {
        _upgradeInfoView.Refresh();
        _selectPromptText.Text = LocalizationManager.L("select_prompt", 1);
        _units = [.. arg.Units.Keys];
        for (var i = 0; i < _troopInfoBars.Length; i++)
        {
            // The loop runs over all places, not just the units, so that models and plates of a
            // larger squad shown before are hidden.
            if (_units.ElementAtOrDefault(i) is { } unit)
            {
                _unitRenderTextureViews[i].Show(new UnitRenderTextureView.Data(unit.DataId)).Forget();
                await _troopInfoBars[i].Show(TroopInfoBar.Data.Of(unit, arg.Units[unit].First, arg.Units[unit].Second));
            }
            else
            {
                await Task.WhenAll(_unitRenderTextureViews[i].Hide(), _troopInfoBars[i].Hide());
            }
        }
        // One tutorial candidate is enough to move the troops aside for the lesson.
        PlaceTroops(Math.Min(_units.Count, _troopInfoBars.Length), arg.SquadData.Any(static candidate => candidate.IsTutorial));
    }

    private void ShowCards(ModeType mode)
    {
        // Not only those who are shown: what a newcomer brings may be for the others.
        List<Unit> squad = [.. (GameSystem.InGameModeBase?.SubUnits.OfType<Unit>() ?? []).Union(_units)];
        for (var i = 0; i < _offer.Count; i++)
            _cellSquadModule[i].InitializeForInGame(mode, _offer[i].TableData, _offer[i].Level, squad, _offer[i].IsGuide);
        PlaceCards(_offer.Count);
        // A new offer begins with no card pointed at, so the shade from the last one is cleared.
        LightTroops(null);
    }

    private IEnumerator<RoutineStep> CoAppearCellAnim()
    {
        // All go first, then one comes back every 0.3 seconds. The wait follows the last card too,
        // so three cards take 0.9 seconds before a click counts.
        foreach (var card in _cellSquadModule)
            card.Object.SetActive(false);
        foreach (var card in _cellSquadModule.Take(_offer.Count))
        {
            card.Object.SetActive(true);
            FirstLook.Renew(this);
            SoundPlayerManger.Instance.PlayOneShotSFX("swish_overlap");
            yield return RoutineStep.RealSeconds(SecondsPerCard);
        }
    }

    private void OnClickCard(CellBase cell)
    {
        if (!IsChoosing)
            return;

        var at = Array.IndexOf(_cellSquadModule, cell);
        var picked = _offer[at];
        // Blocks a second pick from the same offer, until Refresh lifts it.
        _isEndSelect = true;
        _taken++;
        _cellSquadModule[at].View.SetSelected(true);
        SoundPlayerManger.Instance.PlayOneShotSFX("item_pop");
        ReportPick(picked);
        // Comes last, because completing it may run the waiter's code within this call. By now the
        // card is marked and the pick reported.
        _waitSelectCompletion?.TrySetResult(picked.Id);
    }

    /// <summary>
    /// Sends an event only if the offer held a guide module outside the tutorial. The name tells
    /// whether the player followed it, the numbers name the guide, region and stage, with -1 for
    /// the last two when no defense mode runs.
    /// </summary>
    private void ReportPick(SquadModuleCandidate picked)
    {
        if (_offer.FirstOrDefault(static it => it is { IsGuide: true, IsTutorial: false }) is not { } guide)
            return;

        var mode = GameSystem.GetInGameMode<InGameModeDefense>();
        var name = picked.IsGuide ? "guide_squadmod_select" : "guide_squadmod_no_select";
        EventLog.SendEvent($"{name}_{guide.GuidTableId}_{mode?.RegionIndex ?? -1}_{mode?.CurrentBattleStageNum ?? -1}");
    }

    private void OnClickReselect()
    {
        if (!IsChoosing)
            return;

        // Counted before the callback, so that the Refresh it leads to already shows the lower
        // number.
        Rerolls?.SquadRerollCount += 1;
        CachedData.OnClickReroll(this);
    }

    private void OnClickAdsReselect()
    {
        if (!IsChoosing)
            return;

        // Holds back picks and rerolls while the ad runs.
        _isEndSelect = true;
        var use = UseToken;
        GameSystem.Ads.ShowRewardAds(AdsLimitType.RegionReselectSquadModule, isWatched =>
        {
            // The token dates from before the ad: an answer for a use that has ended is dropped.
            if (use.IsCancellationRequested || IsClosing)
                return;
            // Lifted whether or not the ad was watched, else the old offer could no longer be
            // picked from.
            _isEndSelect = false;
            if (isWatched)
                CachedData.OnClickReroll(this);
        });
    }

    private void OnPointCard()
    {
        // After a pick the light stays as it was, wherever the pointer goes.
        if (!_isEndSelect)
            LightTroops(Array.Find(_cellSquadModule, static card => card.IsPointed)?.TableData);
    }

    /// <summary>Those whom the module doesn't help step into the shade.</summary>
    private void LightTroops(Table.SquadModules? module)
    {
        // No module, or one that names nobody, gives an empty set. Then all models stay white, but
        // no name plate is lit.
        var helped = module == null ? [] : SquadModuleTargetTags.GetActorIds(module.EffectedTargetType);
        for (var i = 0; i < Math.Min(_units.Count, _troopInfoBars.Length); i++)
        {
            var isHelped = helped.Contains(_units[i].DataId);
            _unitRenderTextureViews[i].Tint = isHelped || helped.Count == 0 ? Color.White : Shade;
            _troopInfoBars[i].SetLit(isHelped);
        }
    }
}
