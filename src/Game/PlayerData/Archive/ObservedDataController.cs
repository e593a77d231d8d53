/*
 * Remembers the table ids of met actors: game events reach HandleGameSystemEvent, which passes
 * those of type ObservedActor on to AddActorTableId.
 */
namespace UserData;

public sealed class ObservedData : BaseUserData
{
    public List<int> ObservedActorTableIdList { get; set; } = [];
}

/// <summary>Every kind of actor that the player has ever met.</summary>
public sealed class ObservedDataController : BaseUserDataController<ObservedData>
{
    public override void Refresh()
    {
        base.Refresh();
        GameSystem.GameSystemEvent.AddListener(HandleGameSystemEvent);
    }

    public bool HasActorTableId(int actorTableId) => _data.ObservedActorTableIdList.Contains(actorTableId);

    public void AddActorTableId(int actorTableId)
    {
        if (HasActorTableId(actorTableId))
            return;
        // A repeated meeting returns above, so the list stays free of duplicates and only a new
        // kind costs a save.
        _data.ObservedActorTableIdList.Add(actorTableId);
        Save();
    }

    public void HandleGameSystemEvent(GameSystemEventType type, object[] args)
    {
        // The event's first argument must be a boxed int, or the cast throws.
        if (type == GameSystemEventType.ObservedActor)
            AddActorTableId((int)args[0]);
    }
}
