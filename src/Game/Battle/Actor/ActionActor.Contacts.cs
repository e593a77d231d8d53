using InGame.Actor.FieldItem;
using Quarnel.Engine.Space;

namespace Quarnel;

/// <summary>What stands within an actor's body.</summary>
public abstract partial class ActionActor<TActorInfo, TActorSystems>
{
    private readonly Dictionary<GameObject, GameObjectTriggerInfo> _triggerMap = [];

    public IReadOnlyDictionary<GameObject, GameObjectTriggerInfo> TriggerMap => _triggerMap;

    /// <summary>The same, to be walked in every frame without garbage.</summary>
    public Dictionary<GameObject, GameObjectTriggerInfo>.ValueCollection Contacts => _triggerMap.Values;

    public bool Touches(IActionActor other) => _triggerMap.ContainsKey(other.Object);

    /// <summary>An object with several colliders is still one contact.</summary>
    public virtual void OnContactEnter(Contact contact)
    {
        var other = contact.Other.Object;
        if (!IsInit || _triggerMap.ContainsKey(other))
            return;
        GameObjectTriggerInfo info = contact.OtherObject switch
        {
            var body when body.Get<IActionActor>() is { } actor => new ActionActorTriggerInfo(actor),
            var body when body.Get<FieldItem>() is { } item => new FieldItemTriggerInfo(item),
            _ => new GameObjectTriggerInfo(other),
        };
        _triggerMap.Add(other, info);
        ActorSystems.ModuleSystem.TriggerEnter(info);
    }

    /// <summary>Also when the other one was switched off or destroyed.</summary>
    public void OnContactExit(Contact contact)
    {
        if (_triggerMap.Remove(contact.Other.Object, out var info))
            info.End();
    }

    private void EndAllContacts()
    {
        if (_triggerMap.Count == 0)
            return;
        var ended = _triggerMap.Values.ToArray();
        _triggerMap.Clear();
        foreach (var info in ended)
            info.End();
    }
}
