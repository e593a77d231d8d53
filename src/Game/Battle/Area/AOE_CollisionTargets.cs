/*
 * Turns collider contacts into enter and exit hooks for actors that pass the record's filter.
 * OnCreate attaches the collider once, Initialize switches it off for each use, and OnStartAction
 * switches it on when the start delay is over.
 */
using System.Diagnostics.CodeAnalysis;
using Quarnel.Engine.Space;

namespace InGame.AOE;

/// <summary>An area that hears who enters and leaves it, from its first action on.</summary>
public abstract class AOE_CollisionTargets<TInfo> : AOE<TInfo>, IContactReceiver where TInfo : BaseAOECollisionInfo
{
    public CapsuleCollider Collider { get; } = new() { Enabled = false };

    public override void Initialize(TInfo info)
    {
        base.Initialize(info);
        // A pooled area can come back with its collider still on from the last use, and would then
        // hear contacts during the start delay.
        Collider.Enabled = false;
    }

    void IContactReceiver.OnContactEnter(Contact contact)
    {
        if (CanPass(contact, out var actor))
            OnTriggerEnterAOE(actor);
    }

    void IContactReceiver.OnContactExit(Contact contact)
    {
        if (CanPass(contact, out var actor))
            OnTriggerExitAOE(actor);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Object.Add(Collider);
    }

    protected override void OnStartAction() => Collider.Enabled = true;

    protected virtual void OnTriggerEnterAOE(IActionActor actor) { }

    protected virtual void OnTriggerExitAOE(IActionActor actor) { }

    /// <summary>
    /// The null check comes first, so the filter is only asked about a real actor.
    /// </summary>
    private bool CanPass(Contact contact, [NotNullWhen(true)] out IActionActor? actor) =>
        (actor = contact.FindActor()) != null && _info.CastFilter.IsPass(actor);
}
