using Quarnel.Engine;

namespace Quarnel;

/// <summary>Something inside an actor's body collider.</summary>
public class GameObjectTriggerInfo(GameObject gameObject, CancellationTokenSource endTriggerTokenSource)
{
    public enum Type { None, ActionActor, FieldItem }

    public GameObject GameObject { get; } = gameObject;

    /// <summary>Ends with the contact.</summary>
    public CancellationTokenSource EndTriggerTokenSource { get; set; } = endTriggerTokenSource;

    public virtual Type GameObjectType => Type.None;
}
