using static InGame.StageSequenceComponent;

namespace Quarnel;

public abstract partial class InGameModeStage
{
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

    private async Task Lose()
    {
        await OnGameOver(isCheckRevival: true);
        CTSOnClearStage.CancelSafe();
    }
}
