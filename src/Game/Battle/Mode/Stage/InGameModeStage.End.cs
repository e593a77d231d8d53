using static InGame.StageSequenceComponent;

namespace Quarnel;

public abstract partial class InGameModeStage
{
    /// <summary>Still tells after the totals were emptied.</summary>
    public int KillCount => Currency.SkullItemAmount.CurrentValue;

    protected int[] TroopIds => [.. SubUnits.Select(static troop => troop.DataId)];

    /// <param name="isCheckRevival">false when the player gives up</param>
    public abstract Task OnGameOver(bool isCheckRevival);

    /// <summary>For the modes that can be won.</summary>
    public virtual Task OnGameClear() => Task.CompletedTask;

    public override async Task OnEndGame()
    {
        if (SceneExitToken.IsCancellationRequested)
            return;
        Announce(InGameEventType.GameEnd);
        await Sequence.OnSequence(SequenceState.GameEnd, SceneExitToken);
        if (!SceneExitToken.IsCancellationRequested)
            await LoadingScene.LeadToLobby();
    }

    /// <summary>Once the result is booked: nothing of this run is left to be resumed or paid again.</summary>
    public void ResultProcess()
    {
        Currency.ClearAllDropItems();
        var records = GameSystem.UserData;
        records.InventorySystem.InGame.AllDeleteItem();
        if (ModeType == ModeType.Defense)
            records.DefenseModeSetting.SaveModeState(ModeState.Finish);
        else
            records.RiftModeSetting.SaveModeState(ModeState.Finish);
    }

    protected virtual void HandleGameContinue(object[] args) => OnGameContinue().Forget();

    /// <summary>Begins the stage again from what was saved.</summary>
    protected abstract Task OnGameContinue();

    /// <summary>Brings everything to rest, whatever was going on.</summary>
    /// <returns>false when it has ended already: then nothing may be booked</returns>
    protected bool TryEnd(InGameModeState finalState)
    {
        if (SceneExitToken.IsCancellationRequested || !SetState(finalState))
            return false;
        GameSystem.Popup.AllClear();
        _rule?.RuleCancel();
        CTSOnBeforeClearStage.CancelSafe();
        TakeControlAway();
        LetTimeRun(PauseSeconds);
        SoundPlayerManger.Instance.Lock(SoundGroup);
        return true;
    }

    /// <summary>What was collected and outlasts the battle, by item id.</summary>
    protected Dictionary<int, float> GetLastingDrops() =>
        Currency.DropItems.Where(static drop => Table.Items.ItemMap[drop.Key].Type != ItemType.InGameItem).ToDictionary();

    protected async Task ShowResultAndLeave(Func<Task> showResult)
    {
        try
        {
            // Booking has filled this frame.
            if (!await Wait.NextFrame(SceneExitToken).Quietly())
                await showResult();
        }
        finally
        {
            await OnEndGame();
        }
    }

    protected SleepTroopView.Argument DescribeTroop(IActionActor troop, int oldExp)
    {
        var (settings, record) = (troop.GetTroopSettings()!, FindTroopRecord(troop));
        return new SleepTroopView.Argument(
            troop.DataId, CountMutations(troop), troop.Info.Level + 1, oldExp, record?.Exp ?? 0, record?.MaxExp ?? 0, settings.KillCount,
            settings.Name, new ClassIconView.Data(troop.Info.TroopType ?? TroopType.None, settings.SpawnIndex));
    }

    /// <summary>By troop, as the records have it now.</summary>
    protected List<int> GetSquadExp() => [.. SubUnits.Select(troop => FindTroopRecord(troop)?.Exp ?? 0)];

    private UserData.TroopData? FindTroopRecord(IActionActor troop) => GameSystem.UserData.Troops.GetTroopData(troop.DataId);

    private async Task Lose()
    {
        await OnGameOver(isCheckRevival: true);
        CTSOnClearStage.CancelSafe();
    }
}
