namespace View;

/// <summary>Somebody met on the way talks, hears answers and offers supplies. Its result: whether the talk came to its end.</summary>
public partial class PopupDialogue : InGamePopup<PopupDialogue.Argument, bool>
{
    private const float HudFadeSeconds = 0.5f;

    private Action<Table.SupplyRewards>? _rewardCallback;
    private Routine? _dialogueCoroutine;
    private int _indexDialogue;
    private int _indexString;
    private bool _isGivingReward;

    /// <param name="ActorName">A text's key.</param>
    /// <param name="dialogueData">It begins with the first.</param>
    /// <param name="supplyRewards">What is offered, by the id of the row that offers it.</param>
    public readonly record struct Argument(
        string ActorName, string PortName, IReadOnlyList<Table.Dialogue> dialogueData,
        Dictionary<int, List<Table.SupplyRewards>> supplyRewards);

    public Table.Dialogue CurrentDialogueData => CachedData.dialogueData[_indexDialogue];

    public List<Table.SupplyRewards>? CurrentSupplyRewardsTable => CachedData.supplyRewards.GetValueOrDefault(CurrentDialogueData.Id);

    private InGameDefenseScene? InGameScene => GameSystem.InGameScene as InGameDefenseScene;

    /// <summary>Gives what the player picks, and then calls <see cref="SetReward"/>. To be set before every show.</summary>
    public void SetRewardCallback(Action<Table.SupplyRewards>? callback) => _rewardCallback = callback;

    /// <summary>The reward is given: the talk goes on, unless it is over by now.</summary>
    public void SetReward()
    {
        if (!_isGivingReward)
            return;

        _isGivingReward = false;
        if (CurrentDialogueData.NextId.Count == 0)
            Close(true).Forget();
        else
            ContinueAtRandom();
    }

    public void OnSkip() => _commonDialogView.SetSkip(true);

    public string GetStringDialogId(int line) => string.Format(CurrentDialogueData.DialogId, line);

    /// <summary>A key without a place for the number names one line, not endlessly many.</summary>
    public bool HasStringDialog(int line)
        => Table.StringDialog.ItemMap.ContainsKey(GetStringDialogId(line))
            && (line == 1 || GetStringDialogId(line) != GetStringDialogId(1));

    protected override async Task OnAfterShow(Argument arg)
    {
        await base.OnAfterShow(arg);
        InGameScene?.ShowMainUI(false, HudFadeSeconds);
        _nameText.Text = LocalizationManager.L(arg.ActorName);
        _portImage.SetSprite(arg.PortName);
        ShowRow(0);
    }

    protected override Task OnBeforeClose()
    {
        InGameScene?.ShowMainUI(true, HudFadeSeconds);
        _dialogueCoroutine?.Stop();
        (_rewardCallback, _isGivingReward) = (null, false);
        return base.OnBeforeClose();
    }

    private void ShowRow(int index)
    {
        (_indexDialogue, _indexString) = (index, 1);
        if (CurrentDialogueData.DialogId.Length == 0)
            EndLine();
        else
            StartLine();
    }

    private void StartLine()
    {
        HideControls();
        _nextButton.Object.SetActive(true);
        _dialogueCoroutine = StartRoutine(CoDialogue());
    }

    private IEnumerator<RoutineStep> CoDialogue()
    {
        // Only a row's last line tells what is on offer.
        object[] offers = HasStringDialog(_indexString + 1)
            ? []
            : [.. CurrentSupplyRewardsTable?.Select(static reward => LocalizationManager.L(reward.Desc)) ?? []];
        using var typing = _commonDialogView.CoShowDialog(LocalizationManager.L(GetStringDialogId(_indexString), offers));
        while (typing.MoveNext())
            yield return typing.Current;

        _indexString++;
        EndLine();
    }

    private void EndLine()
    {
        HideControls();
        var (row, rewards) = (CurrentDialogueData, CurrentSupplyRewardsTable ?? []);
        if (HasStringDialog(_indexString))
            OfferToContinue(StartLine);
        else if (rewards.Count >= 2)
            OfferChoices([.. rewards.Select(static reward => (reward.Name, reward.Desc))], OnClickRewardChoice);
        else if (row.NextId.Count == 0)
            OfferToContinue(Finish, isEnd: true);
        else if (row.SelectTextId.Count > 0)
            OfferChoices([.. row.SelectTextId.Select(static key => (key, ""))], OnClickDialogueChoice);
        else if (row.DialogId.Length == 0)
            ContinueAtRandom();
        else
            OfferToContinue(ContinueAtRandom);
    }

    private void Finish()
    {
        if (CurrentSupplyRewardsTable is [var only, ..])
            _rewardCallback?.Invoke(only);
        Close(true).Forget();
    }

    private void ContinueAtRandom() => OnClickDialogueChoice(Utility.GetRandomRange(0, CurrentDialogueData.NextId.Count));

    private void OnClickDialogueChoice(int index)
    {
        var nextIds = CurrentDialogueData.NextId;
        var next = index < nextIds.Count ? CachedData.dialogueData.ToList().FindIndex(row => row.Id == nextIds[index]) : -1;
        if (next >= 0)
        {
            ShowRow(next);
            return;
        }

        Log.Error(index < nextIds.Count ? $"ChoiceValue Error : {nextIds[index]}" : $"ChoiceValue Count Error : {nextIds.Count} / {index}");
        Close(false).Forget();
    }

    private void OnClickRewardChoice(int index)
    {
        _isGivingReward = true;
        if (_rewardCallback == null)
            SetReward();
        else
            _rewardCallback(CurrentSupplyRewardsTable![index]);
    }

    private void OfferToContinue(Action next, bool isEnd = false)
    {
        _checkImag.SetActive(isEnd);
        _moreImag.SetActive(!isEnd);
        Offer(_finishButton, next);
    }

    /// <param name="texts">the keys of what it says and, for a gift, of what that does</param>
    private void OfferChoices(IReadOnlyList<(string Name, string Desc)> texts, Action<int> chosen)
    {
        foreach (var (index, button) in _selectButtons.Take(texts.Count).Index())
        {
            var (name, desc) = texts[index];
            button.Object.GetNamed<Label>("TextName").Text = LocalizationManager.L(name);
            button.Object.GetNamed<Label>("TextDesc").SetTextOrHide(desc.Length > 0 ? LocalizationManager.L(desc) : null);
            Offer(button, () =>
            {
                chosen(index);
                FirstLook.Renew(this); // a double click would skip what he hears to that
            });
        }
        FirstLook.Renew(this);
    }

    /// <summary>The first click takes all buttons away: nothing can be chosen twice.</summary>
    private void Offer(CustomButton button, Action clicked)
    {
        button.Object.SetActive(true);
        button.SetClickEvent(() =>
        {
            if (IsClosing || !button.Object.ActiveSelf)
                return;
            HideControls();
            clicked();
        });
    }

    private void HideControls()
    {
        _nextButton.Object.SetActive(false);
        _finishButton.Object.SetActive(false);
        foreach (var button in _selectButtons)
            button.Object.SetActive(false);
    }
}
