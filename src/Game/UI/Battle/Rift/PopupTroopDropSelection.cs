using UserData;
using View.Lobby;

namespace View;

/// <summary>Asks who is to be dropped to the squad. Only an answer closes it.</summary>
public partial class PopupTroopDropSelection : InGamePopup<PopupTroopDropSelection.Argument, Troop>
{
    private List<Troop> _candidates = [];
    private Troop _focusCandidateTroop = null!;

    /// <param name="CandidateTroopList">At least one.</param>
    /// <param name="SelectedUnitList">The squad, in the order of its posts.</param>
    /// <param name="OnReroll">After an advertisement; answers with <see cref="Refresh"/>.</param>
    public readonly record struct Argument(List<Troop> CandidateTroopList, List<Unit> SelectedUnitList, Action OnReroll);

    public void SelectedTroop(int index)
    {
        _focusCandidateTroop = _candidates[index];
        _model.Show(new UnitRenderTextureView.Data(_focusCandidateTroop.DataId)).Forget();
        foreach (var (i, card) in _candidateCharacterItemViews.Index())
        {
            if (i < _candidates.Count)
                card.Show(new CandidateCharacterItemView.Data(_candidates[i], i, CachedData.SelectedUnitList.Count, i == index,
                    SelectedTroop)).Forget();
            else
                card.Hide().Forget();
        }
    }

    public void Refresh(List<Troop> candidates)
    {
        _candidates = candidates;
        _adsButton.Object.SetActive(GameSystem.Ads.CanAds(AdsLimitType.TroopReroll));
        SelectedTroop(0);
        FirstLook.Renew(this);
    }

    /// <summary>Any troop does: the picture's memory is what takes long.</summary>
    public Task Rehearse() => _model.Rehearse(new UnitRenderTextureView.Data(GameSystem.UserData.Troops.TroopDataList[0].TroopId));

    public void OnClickSubmit() => Close(_focusCandidateTroop).Forget();

    protected override Task OnAfterShow(Argument arg)
    {
        var squad = arg.SelectedUnitList;
        _troopCountText.Text = $"{squad.Count + 1}/{_troopInfoViews.Length}";
        _inGameUpgradeInfoView.Refresh();
        foreach (var (i, place) in _troopInfoViews.Index())
            place.Show(new RiftTroopInfoView.Argument(i == squad.Count, i > squad.Count, squad.ElementAtOrDefault(i))).Forget();
        Refresh(arg.CandidateTroopList);
        return base.OnAfterShow(arg);
    }

    private void OnClickAds() => GameSystem.Ads.ShowRewardAds(AdsLimitType.TroopReroll, isWatched =>
    {
        if (isWatched && IsShown)
            CachedData.OnReroll();
    });
}
