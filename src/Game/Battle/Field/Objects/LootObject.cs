namespace InGame.Actor;

/// <summary>Leaves something behind when it is broken.</summary>
public abstract class LootObject : FieldObject
{
    /// <summary>Asks the mode for what the drop table has under the actor's row. Outside a fight nothing comes.</summary>
    internal static void RequestDrop(IActionActor actor) =>
        GameSystem.Instance.InGameEvent.DispatchEvent(InGameEventType.RequestDropItem, new InGameEventRequestDropItem
        {
            ActorId = actor.Id,
            DataId = actor.DataId,
            SpawnPosition = actor.View.GetRoot(ViewLocation.Middle).Position,
        });

    protected override void OnDestroyActor()
    {
        base.OnDestroyActor();
        RequestDrop(this);
    }
}

[Template]
public class VoidStone : LootObject
{
    protected override void Build() => BuildBody("voidstone", ModelLight.Neutral);
}

[Template]
public class SupplyCrate : LootObject
{
    protected override void Build() => BuildBody("supplycrate", ModelLight.Squad);
}
