namespace Quarnel;

/// <summary>Something inside an actor's body collider.</summary>
public class GameObjectTriggerInfo(GameObject gameObject)
{
    private CancellationTokenSource? _endTriggerTokenSource;
    private bool _isOver;

    public enum Type { None, ActionActor, FieldItem }

    public GameObject GameObject { get; } = gameObject;

    /// <summary>Ends with the contact. Made when somebody asks for it: units touch all the time.</summary>
    public CancellationTokenSource EndTriggerTokenSource
    {
        get
        {
            _endTriggerTokenSource ??= new CancellationTokenSource();
            if (_isOver)
                _endTriggerTokenSource.CancelSafe();
            return _endTriggerTokenSource;
        }
    }

    public virtual Type GameObjectType => Type.None;

    internal void End()
    {
        _isOver = true;
        _endTriggerTokenSource.CancelSafe();
    }
}
