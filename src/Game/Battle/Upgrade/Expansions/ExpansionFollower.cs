using static InGame.ExpansionEvent;

namespace InGame;

/// <summary>Keeps a runner for each of a player's expansions that it knows one for: those held already, and all that follow.</summary>
public abstract class ExpansionFollower : GameSystemClass
{
    private ExpansionSystem? _expansionSystem;

    protected void Follow(ExpansionSystem expansionSystem)
    {
        _expansionSystem = expansionSystem;
        foreach (var info in expansionSystem.EquippedExpansions.Values)
            Tell(info, ExpansionState.Equip);
        GameSystem.InGameEvent.AddListener(OnInGameEvent);
    }

    public virtual void Release()
    {
        if (GameSystem.IsCreated)
            GameSystem.InGameEvent.RemoveListener(OnInGameEvent);
    }

    /// <returns>whether it has a runner for it; so do the next two</returns>
    protected abstract bool Equip(ExpansionInfo info);

    protected abstract bool Remove(ExpansionInfo info);

    protected abstract bool ChangeLevel(ExpansionInfo info);

    private void OnInGameEvent(InGameEventType type, object[] args)
    {
        if (type == InGameEventType.Expansion && args is [ExpansionEvent change, ..]
            && change.OwnerPlayerId == _expansionSystem!.OwnerPlayerId)
            Tell(change.Info, change.State);
    }

    private void Tell(ExpansionInfo info, ExpansionState state)
    {
        var isMine = state switch
        {
            ExpansionState.Equip => Equip(info),
            ExpansionState.Remove => Remove(info),
            ExpansionState.ChangeLevel => ChangeLevel(info),
            _ => throw new ArgumentOutOfRangeException(nameof(state), state, null),
        };
        if (isMine)
            Log.Info($"{state}: {info.Id}");
    }
}
