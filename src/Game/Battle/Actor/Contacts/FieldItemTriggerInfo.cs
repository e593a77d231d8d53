using InGame.Actor.FieldItem;

namespace Quarnel;

/// <summary>An item inside an actor's body collider.</summary>
public class FieldItemTriggerInfo(FieldItem fieldItem) : GameObjectTriggerInfo(fieldItem.Object)
{
    public FieldItem FieldItem { get; } = fieldItem;

    public override Type GameObjectType => Type.FieldItem;
}
