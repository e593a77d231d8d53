/*
 * Runs the offer of one mutation at a time and closes with the one shown last as its result.
 * OnBeforeShow resets the rerolls and fills the panels. A reroll hands the popup to the opener's
 * callback, which answers through RefreshMutation. While an ad runs, _isShowAds holds back the
 * select and reroll buttons.
 */
using Mutation = UserData.Mutation;

namespace View;

/// <summary>Offers one mutation for one troop. The player takes it, or asks for another.</summary>
public partial class PopupMutationSelection : InGamePopup<PopupMutationSelection.Argument, Mutation>
{
    private readonly List<MutationType> _ignoreMutationTypeList = [];
    /// <summary>
    /// What a click on select returns. Each refresh replaces it before its first wait, so a click
    /// during the refill takes the new mutation.
    /// </summary>
    private Mutation _shownMutation = null!;
    /// <summary>
    /// Free rerolls left in this show, set anew from the config each time.
    /// </summary>
    private int _reselectCount;
    private bool _isShowAds;

    /// <param name="ReselectCallback">Finds another mutation and calls <see cref="RefreshMutation"/>.</param>
    public readonly record struct Argument(
        string Name, string SuffixName, Unit TargetActor, Mutation Mutation, Action<PopupMutationSelection> ReselectCallback);

    public bool ActiveReselect => _reselectCount > 0;

    /// <summary>
    /// Ads come after the free rerolls: with two free ones, the first two clicks cost nothing, and
    /// only then may an ad be offered, if the limit allows.
    /// </summary>
    public bool ActiveAdsReselect => !ActiveReselect && GameSystem.UserData.AdsLimit.CanAds(AdsLimitType.RegionReselectMutation);

    /// <summary>All that were shown since it opened, in that order.</summary>
    public MutationType[] IgnoreMutationTypeArray => [.. _ignoreMutationTypeList];

    private bool IsChoosing => !IsClosing && !_isShowAds;

    public Task Rehearse(IActionActor troop) => _unitRenderTextureView.Rehearse(new UnitRenderTextureView.Data(troop.DataId));

    public void RefreshMutation(Mutation mutation) => RefreshLeftView(mutation).Forget();

    public async Task RefreshLeftView(Mutation mutation)
    {
        _ignoreMutationTypeList.Add(mutation.Type);
        _shownMutation = mutation;
        var row = Table.Mutation.ItemMap[mutation.Type];
        _panels.SetActive(false); // they spring up anew
        // The offer shows the level it would lead to: a stored level 0 is described as 1.
        await _infoMutationViewMain.Show(InfoMainMutationView.Describe(row, mutation.Level + 1));
        await ShowNode(_infoMutationViewSub1, row, row.SubType);
        await ShowNode(_infoMutationViewSub2, row, row.SubType2);
        await ShowNode(_iconMutationViewUltimit, row, row.SubType3);
        _panels.SetActive(true);
        if (!KeyboardFocus.IsOnButton) // who goes by keys would lose his place
            FirstLook.Renew(this);
    }

    public void RefreshReselectButton()
    {
        _reselectButton.Object.SetActive(ActiveReselect);
        _reselectAdsButton.Object.SetActive(ActiveAdsReselect);
        _reselectText.Text = LocalizationManager.L("reselect_count", _reselectCount);
    }

    protected override async Task OnBeforeShow(Argument arg)
    {
        (_reselectCount, _isShowAds) = (Table.Config.GetIntData("MutationReselectMaxCount"), false);
        _upgradeInfoView.Refresh();
        // Not awaited, unlike the name plate and panels, so a slow model doesn't hold up the
        // opening.
        _unitRenderTextureView.Show(new UnitRenderTextureView.Data(arg.TargetActor.DataId)).Forget();
        await _troopInfoBar.Show(TroopInfoBar.Data.Of(arg.TargetActor, arg.Name, arg.SuffixName));
        await RefreshLeftView(arg.Mutation);
        RefreshReselectButton();
        // The base comes after the filling: it waits for the battle to rest and then raises the
        // open flag, when the panels are already complete.
        await base.OnBeforeShow(arg);
        _upgradeInfoView.RefreshKillPoint(); // enemies fell while the battle came to rest
    }

    protected override Task OnAfterShow(Argument arg)
    {
        SoundPlayerManger.Instance.PlayOneShotSFX("swish");
        return base.OnAfterShow(arg);
    }

    protected override Task OnBeforeClose()
    {
        // The list belongs to one show. Left standing, it would carry old types into the next.
        _ignoreMutationTypeList.Clear();
        return base.OnBeforeClose();
    }

    /// <summary>
    /// A node of None hides its view. Otherwise it is Active if the shown mutation already has it,
    /// else NodeLock, so _shownMutation must be set before this is called.
    /// </summary>
    private Task ShowNode(InfoMutationView view, Table.Mutation row, MutationSubType node)
        => node == MutationSubType.None ? view.Hide() : view.Show(new InfoMutationView.Argument
        {
            State = _shownMutation.SubTypes.Contains(node) ? InfoMutationView.State.Active : InfoMutationView.State.NodeLock,
            IsUltimate = view == _iconMutationViewUltimit,
            MutationGroupType = row.Type,
            MutationSubType = node,
            MutationTable = row,
        });

    private void OnClickSelect()
    {
        if (IsChoosing)
            Close(_shownMutation).Forget();
    }

    private void OnClickReselect()
    {
        if (!IsChoosing || !ActiveReselect)
            return;

        // The callback runs before the count falls and still sees the old number. After the last
        // free reroll the count is 0, and the refresh below may swap in the ads button.
        CachedData.ReselectCallback(this);
        _reselectCount--;
        RefreshReselectButton();
    }

    private void OnClickAdsReselect()
    {
        if (!IsChoosing)
            return;

        // Set before the ad starts, so that no click can select or reroll until its answer is in.
        _isShowAds = true;
        var use = UseToken;
        GameSystem.Ads.ShowRewardAds(AdsLimitType.RegionReselectMutation, isWatched =>
        {
            // The token was taken before the ad. If that use of the popup has ended by now, or is
            // ending, the late answer is dropped.
            if (use.IsCancellationRequested || IsClosing)
                return;
            _isShowAds = false;
            // Refreshed even if the ad wasn't watched. Only a watched one brings a new mutation.
            RefreshReselectButton();
            if (isWatched)
                CachedData.ReselectCallback(this);
        });
    }
}
