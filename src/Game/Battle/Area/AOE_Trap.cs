using Quarnel.Engine.Space;

namespace InGame.AOE;

/// <summary>An area that waits for enemies to walk into it. It sets its filter and switches its collider on by itself.</summary>
public abstract class AOE_Trap<TInfo> : AOE<TInfo>, IContactReceiver where TInfo : BaseAOEInfo
{
    protected readonly CapsuleCollider _collider = new() { Enabled = false };

    protected Physics2D.CastFilter _filter = null!;

    void IContactReceiver.OnContactEnter(Contact contact)
    {
        if (contact.FindActor() is { } actor && _filter.IsPass(actor))
            OnStepIn(actor);
    }

    void IContactReceiver.OnContactExit(Contact contact) { }

    protected override void OnCreate()
    {
        base.OnCreate();
        Object.Add(_collider);
    }

    protected abstract void OnStepIn(IActionActor actor);
}
