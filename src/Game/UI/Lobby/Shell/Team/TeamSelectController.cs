/*
 * Runs the choice of a squad between the saved preparation data, the maker of candidates and the
 * page. The constructor takes up the saved troops and candidates, and Show(troopCount, finished)
 * must follow to set the region's size and the callback. After that each click changes _troops or
 * the candidates, saves them and calls Show, which builds fresh data for the page. The choice ends
 * once, by FinishSelectCharacter with the squad or by CancelSelectCharacter with null; _isOver
 * then blocks further clicks.
 */
using UserData;
using RerollType = UserData.ReadyEnterInGameDataController.RerollType;

namespace View.Lobby;

/// <summary>The choice of a squad, one troop out of two at a time. Every step is saved, so leaving gives no new roll.</summary>
public sealed class TeamSelectController : GameSystemClass
{
    public const int CandidateCharacterCount = 2;

    private const int FullSquad = 3;

    private readonly ReadyEnterInGameDataController _readyEnterInGameDataController;
    private readonly CharacterMaker _characterMaker;
    private readonly TeamSelectPageView _view;
    private readonly ModeType _modeType;
    private readonly List<Troop> _troops;
    private List<Troop> _candidateTroops = [];
    private Troop? _focusCandidateTroop;
    /// <summary>
    /// Holds the full squad until Show sets the region's number, so the constructor prepares
    /// candidates whenever fewer than three troops are saved.
    /// </summary>
    private int _selectedCharacterCount = FullSquad;
    private Action<List<Troop>?>? _finishSelectCharacterCallback;
    private bool _isOver;

    public TeamSelectController(
        ModeType modeType, CharacterMaker maker, TeamSelectPageView view, ReadyEnterInGameDataController preparation)
    {
        (_modeType, _characterMaker, _view, _readyEnterInGameDataController) = (modeType, maker, view, preparation);
        _troops = preparation.Troops;
        if (!IsFinish)
            SetCandidates();
    }

    /// <summary>
    /// A squad larger than the region takes also counts as finished, so nobody can be added to it.
    /// </summary>
    public bool IsFinish => _troops.Count >= _selectedCharacterCount;

    private ReadyEnterInGameDataController Preparation => _readyEnterInGameDataController;

    /// <param name="finished">Gets the squad, or none when the player cancels.</param>
    public void Show(int troopCount, Action<List<Troop>?> finished)
    {
        (_selectedCharacterCount, _finishSelectCharacterCallback) = (troopCount, finished);
        Show().Forget();
        // He had set out already, and goes with all three whatever this region takes.
        if (_troops.Count >= FullSquad && IsFinish)
            FinishSelectCharacter().Forget();
    }

    public Task Show() => _view.Show(new TeamSelectPageView.Data(
        new SelectedTeamView.Data(GetSelectedCharacterDatas()),
        GetCandidateDatas(),
        RerollCandidateCharacters,
        () => SelectCandidateCharacter().Forget(),
        CancelSelectCharacter));

    public void FocusCandidateCharacter(int index)
    {
        if (_isOver)
            return;
        _focusCandidateTroop = _candidateTroops[index];
        Show().Forget();
    }

    /// <summary>
    /// One confirm click does one of three things: drops a surplus troop, picks the one in focus,
    /// or tells that somebody is missing. A squad that is already complete skips all three and sets
    /// out.
    /// </summary>
    public Task SelectCandidateCharacter()
    {
        if (_isOver || _view.IsClosing)
            return Task.CompletedTask;

        if (_troops.Count > _selectedCharacterCount)
            DropLastPick(); // picked for a larger region
        else if (!IsFinish && _focusCandidateTroop != null)
            Pick(_focusCandidateTroop);
        else if (!IsFinish)
            GameSystem.Toast.SetToastMessage(LocalizationManager.L("team_toofew"));
        // Checked after the change, so the click that makes the number fit also starts the battle.
        // With two troops and a region for one, a click drops the second and sets out at once.
        return _troops.Count == _selectedCharacterCount ? FinishSelectCharacter() : Task.CompletedTask;
    }

    public void RerollCandidateCharacters()
    {
        if (_isOver || _view.IsClosing)
            return;

        // The kind is read before the count goes up, because Reroll must book the roll under the
        // kind that was offered. The limit is tested first, so nobody pays or watches an ad for a
        // roll that isn't left, and PayReroll is not called for a free one.
        var kind = Preparation.GetCurrentRerollType();
        if (!Preparation.HasRemainRerollCount)
            GameSystem.Toast.SetToastMessage(LocalizationManager.L("toast_limit_troop_reroll"));
        else if (kind == RerollType.Ads)
            GameSystem.Ads.ShowRewardAds(AdsLimitType.TroopReroll, RerollIfWatched);
        else if (kind == RerollType.Free || Preparation.PayReroll())
            Reroll(kind);
    }

    public void Reroll(RerollType kind)
    {
        Preparation.IncreaseRerollCount(kind);
        // The saved pair has to go first: SetCandidates would take it up again instead of drawing
        // a new one.
        Preparation.RemoveCandidateInGameCharacter();
        SetCandidates();
        Show().Forget();
    }

    public void CancelSelectCharacter()
    {
        if (_isOver)
            return;
        _isOver = true;
        _finishSelectCharacterCallback?.Invoke(null);
        _view.Close().Forget();
    }

    public async Task FinishSelectCharacter()
    {
        // Set before the wait, so that clicks during the page's animation change nothing. The
        // callback gets the squad only when the animation has ended.
        _isOver = true;
        await _view.OnFinishSelectCharacter();
        _finishSelectCharacterCallback?.Invoke(_troops);
    }

    /// <summary>The candidate in focus stands in the first free slot on trial.</summary>
    public List<SelectedCharacterItemView.Data> GetSelectedCharacterDatas() =>
    [
        .. Enumerable.Range(0, _selectedCharacterCount).Select(slot => slot == _troops.Count && _focusCandidateTroop != null
            ? new SelectedCharacterItemView.Data(_focusCandidateTroop, IsFocus: true, slot)
            : new SelectedCharacterItemView.Data(_troops.ElementAtOrDefault(slot), IsFocus: false, slot)),
    ];

    /// <summary>
    /// The slot index is capped at the last slot, because a full squad has no free one: with two
    /// troops in a region for two it is 1, not 2.
    /// </summary>
    public List<CandidateCharacterItemView.Data> GetCandidateDatas() =>
    [
        .. _candidateTroops.Select((troop, i) => new CandidateCharacterItemView.Data(
            troop, i, Math.Min(_troops.Count, _selectedCharacterCount - 1), troop == _focusCandidateTroop, FocusCandidateCharacter)),
    ];

    /// <summary>
    /// Takes up the saved candidates if there are any and none has the DataId of a picked troop;
    /// otherwise draws and saves new ones. The first becomes the focus, or null if there are none.
    /// </summary>
    private void SetCandidates()
    {
        var picked = _troops.ConvertAll(static troop => troop.DataId);
        _candidateTroops = Preparation.CandidateTroops;

        // The pair that completed a smaller region's squad is still saved, and nobody may go twice.
        if (_candidateTroops.Count == 0 || _candidateTroops.Exists(troop => picked.Contains(troop.DataId)))
        {
            _candidateTroops = _characterMaker.MakeCandidateCharacters(_modeType, CandidateCharacterCount, picked);
            Preparation.SetCandidateInGameCharacter([.. _candidateTroops]);
        }
        _focusCandidateTroop = _candidateTroops.FirstOrDefault();
    }

    private void Pick(Troop troop)
    {
        using var waiting = GameSystem.Popup.Spawn<PopupWaitingScreen>()?.Wait();
        _troops.Add(troop);
        // Saves a copy, so later changes to _troops don't reach the stored list through it. The
        // squad is saved before the next pair is drawn.
        Preparation.SetSelectInGameCharacter([.. _troops]);
        if (!IsFinish)
        {
            Preparation.RemoveCandidateInGameCharacter();
            SetCandidates();
        }
        Show().Forget();
    }

    private void DropLastPick()
    {
        _troops.RemoveAt(_troops.Count - 1);
        Preparation.SetSelectInGameCharacter([.. _troops]);
    }

    private void RerollIfWatched(bool wasWatched)
    {
        // The answer comes after the ad, when the choice may be over already; a new roll would
        // then reopen the page.
        if (wasWatched && !_isOver)
            Reroll(RerollType.Ads);
    }
}
