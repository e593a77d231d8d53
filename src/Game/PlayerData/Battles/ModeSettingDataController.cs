using View.Lobby;

namespace UserData;

/// <summary>Keeps the running battle of a mode, on this machine only, so that closing the game doesn't lose it.</summary>
public abstract class ModeSettingDataController<TModeSettings> : BaseUserDataController<TModeSettings>, IModeSettingsDataController
    where TModeSettings : ModeSettings, new()
{
    public override bool UseNet => false;

    public virtual bool IsPlaying => _data.State == ModeState.Playing;

    public virtual bool IsUnpaid => IsPlaying;

    public TModeSettings CopyData => GetCopy(_data);

    protected int MaxReconnectCount => Table.Config.GetIntData("MaxReconnectCount");

    protected abstract ModeType Mode { get; }

    protected int[] TroopIds => [.. _data.BaseMyPlayerState.Troops.Select(troop => troop.DataId)];

    /// <summary>What was picked up and is of use outside the battle.</summary>
    protected Dictionary<int, float> LastingDrops =>
        _data.BaseMyPlayerState.DropItem.Items.Where(drop => Table.Items.ItemMap[drop.Key].Type != ItemType.InGameItem).ToDictionary();

    /// <summary>A battle of another version may name things that are gone.</summary>
    public override async Task Initialize(
        GameSystem gameSystem, IUserDataHandler localUserDataHandler, IUserDataHandler? netUserDataHandler)
    {
        await base.Initialize(gameSystem, localUserDataHandler, netUserDataHandler);
        DeleteIfOfAnotherVersion("ModeSettingDataController");
    }

    /// <summary>The table may set an end to coming back into one stage: from then on the battle is never resumed.</summary>
    public virtual bool CanReconnect()
    {
        var isWithinLimit = _data.ReconnectCountByStage.Values.All(count => count < MaxReconnectCount);
        Log.Info($"CanReconnect: {IsPlaying} && {isWithinLimit}");
        return IsPlaying && isWithinLimit;
    }

    public abstract TModeSettings GetCopy(TModeSettings settings);

    /// <summary>Keeps a copy: the battle goes on changing its own.</summary>
    public void Save(TModeSettings settings) => Keep(GetCopy(settings));

    /// <summary>
    /// From here on the lobby offers to resume it, should the game be closed. Who takes a battle's price calls this in the same frame.
    /// </summary>
    public void Begin(TModeSettings settings)
    {
        settings.State = ModeState.Playing;
        Save(settings);
    }

    public virtual void SaveModeState(ModeState state) => Change(settings => settings.State = state);

    public async Task Reconnect()
    {
        var (isAnswered, isResumed) = CanReconnect() ? await Ask() : (true, false);
        if (isResumed)
            Resume();
        else if (isAnswered) // or the next lobby asks again
            await GiveUp();
    }

    /// <summary>Goes back into the battle, and counts that.</summary>
    public void Resume()
    {
        _data.IsReconnect = true;
        _data.ReconnectCountByStage[_data.Stage] = _data.ReconnectCountByStage.GetValueOrDefault(_data.Stage) + 1;
        Save();
        EnterBattle().Forget();
    }

    /// <summary>Books the battle as lost and shows its pay. One that is over has been paid already.</summary>
    public Task GiveUp()
    {
        if (!IsUnpaid)
            return Task.CompletedTask;
        try
        {
            return PayLostBattle();
        }
        finally
        {
            SaveModeState(ModeState.Finish); // whatever fails in it, or it would fail at every start
        }
    }

    protected abstract Task EnterBattle();

    protected abstract Task PayLostBattle();

    /// <summary>Changes a copy, for the record itself may be in a battle's hands.</summary>
    protected void Change(Action<TModeSettings> change)
    {
        var settings = CopyData;
        change(settings);
        Keep(settings);
    }

    private void Keep(TModeSettings settings) => SaveToLocal(settings, addLocalDataChanged: true).Forget();

    private Task<(bool IsAnswered, bool IsResumed)> Ask() =>
        GameSystem.Popup.Spawn<PopupReconnect>()!.Show(new PopupReconnect.Arg(UserData, Mode));
}
