using UserData;
using RerollType = UserData.ReadyEnterInGameDataController.RerollType;

namespace View.Lobby;

/// <summary>The screen of <see cref="TeamSelectController"/>: the squad so far, and who may join it.</summary>
public partial class TeamSelectPageView : LobbyMainPopupView<TeamSelectPageView.Data>
{
    private const float DeafSeconds = 0.4f;

    private bool _isFinishSelectCharacter;

    /// <summary>The first of the pair that is shown.</summary>
    private Troop? _candidate;

    public sealed record Data(
        SelectedTeamView.Data SelectedTeamViewData,
        List<CandidateCharacterItemView.Data> CandidateTeamSelectViewData,
        Action OnClickReroll,
        Action OnClickSelectCharacter,
        Action OnClickClose);

    /// <summary>The squad sets out. From here on the page takes no clicks and can't be closed.</summary>
    public async Task OnFinishSelectCharacter()
    {
        SetFinishing(true);
        SoundPlayerManger.Instance.PlayOneShotSFX("swish");
        await Wait.Seconds(_animation.Length, UseToken);
    }

    /// <summary>Lets the player out when the squad couldn't set out after all.</summary>
    public Task Abandon()
    {
        SetFinishing(false);
        return Close();
    }

    public void SetAllSelectedDescGo(bool isShown) => _allSelectedDesc.Object.Parent!.SetActive(isShown);

    public override Task Close() => _isFinishSelectCharacter ? Task.CompletedTask : base.Close();

    protected override async Task OnBeforeShow(Data arg)
    {
        await base.OnBeforeShow(arg);
        var candidate = arg.CandidateTeamSelectViewData.FirstOrDefault()?.Troop;
        if (!IsShown || (candidate != _candidate && !KeyboardFocus.IsOnButton)) // who goes by keys would lose his place
            IgnoreFirstClicks().Forget();
        _candidate = candidate;
        var (slots, records) = (arg.SelectedTeamViewData.SelectedCharacterDatas, GameSystem.UserData);
        var region = records.DefenseWorld.GetIndexToInGameInfo(records.ReadyEnterInGame.Index);
        var isComplete = slots.TrueForAll(static slot => slot.Troop != null);
        _background.SetSprite(records.DefenseWorld.DefenseWorldTable!.WorldBGImageName);
        _destination.Text = region.Name;
        _backButton.SetClickEvent(arg.OnClickClose);
        _rerollButton.SetClickEvent(arg.OnClickReroll);
        _confirmButton.SetClickEvent(arg.OnClickSelectCharacter);
        _confirmText.Text = LocalizationManager.L(isComplete ? "start" : "confirm_troop");
        _checkGroup.SetActive(!isComplete);
        _cost.Object.SetActive(isComplete);
        _cost.Show(Table.Items.GetItem(region.CostType)!, region.TotalCostCount);
        ShowReroll();
        await _selectedTeamView.Show(arg.SelectedTeamViewData);

        var isChoosing = slots.Exists(static slot => slot.IsFocus);
        _rerollButton.Object.SetActive(isChoosing);
        _allSelectedDesc.Text = LocalizationManager.L(isComplete ? "team_complete" : "team_toofew");
        SetAllSelectedDescGo(!isChoosing);
        await (isChoosing ? _candidateTeamSelectView.Show(arg.CandidateTeamSelectViewData) : _candidateTeamSelectView.Hide());
    }

    /// <summary>
    /// The confirm button appears where the region's was, and a new pair under the pointer that has just confirmed the last: a
    /// double click must not choose for the player.
    /// </summary>
    private async Task IgnoreFirstClicks()
    {
        _curtain.Object.SetActive(true);
        if (!await Wait.RealSeconds(DeafSeconds, UseToken).Quietly())
            _curtain.Object.SetActive(_isFinishSelectCharacter);
    }

    private void ShowReroll()
    {
        var rolls = GameSystem.UserData.ReadyEnterInGame;
        var kind = rolls.GetCurrentRerollType();
        _rerollCount.Text = LocalizationManager.L("troop_reroll", rolls.TotalRerollCount - rolls.RerollCount, rolls.TotalRerollCount);
        var (freeRolls, freeLeft) = (rolls.FreeRerollCountPerDay, rolls.FreeRerollCountPerDay - rolls.TotalUsingFreeRerollCount);
        _freeReroll.SetTextOrHide(kind == RerollType.Free ? $"{LocalizationManager.L("free")}({freeLeft}/{freeRolls})" : null);
        _adsReroll.SetActive(kind == RerollType.Ads);
        _rerollCost.Object.SetActive(kind == RerollType.Pay);
        _rerollCost.Show(Table.Items.ItemMap[rolls.RerollCostItemId], rolls.RerollCostCount);
    }

    private void SetFinishing(bool isFinishing)
    {
        _isFinishSelectCharacter = isFinishing;
        _rerollButton.Interactable = _confirmButton.Interactable = !isFinishing;
        _curtain.Object.SetActive(isFinishing);
        _animation.Play(isFinishing ? "Finish" : "Choosing");
    }
}
