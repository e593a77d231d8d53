/*
 * Keeps a list of the playable troops inside the kit's trigger and gives the kit to the first of
 * them that is alive and below full health. Contacts fill and empty the list, and the choice is
 * made on entry and again in each late update, so a troop hurt while standing there gets it too.
 * Taking it switches the collider off, and the next start from the pool switches it on again.
 */
using Quarnel.Engine.Space;

namespace InGame.Actor.FieldItem;

/// <summary>Goes to the first troop that stands on it and is hurt.</summary>
[Template("field_item_healingkit")]
public class FieldItemHealkit : FieldItem
{
    /// <summary>Those who stand on it.</summary>
    private readonly List<Unit> _triggerTargetActor = [];

    public override bool IsAcquireItem => true;

    /// <summary>
    /// The base call waits for the end of the dissolve, so the kit fades before it counts as
    /// acquired.
    /// </summary>
    public override void OnAcquireItemInField(IActionActor? targetActor) =>
        Dissolve(1f).OnComplete(() => base.OnAcquireItemInField(targetActor));

    protected override void Build() => BuildItem("healingkit", reach: 0.45f, scale: 1.25f, tumbles: false, isToBeFetched: true);

    protected override void OnInitializeInPool()
    {
        base.OnInitializeInPool();
        Rigidbody.SetActiveCollider(true);
        DissolveAmount = 1f;
        Dissolve(0f);
    }

    protected override void OnReleaseInPool()
    {
        base.OnReleaseInPool();
        _triggerTargetActor.Clear();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.BodyObject.Get<Unit>() is not { IsInit: true, Info.IsPlayable: true } troop || _triggerTargetActor.Contains(troop))
            return;
        _triggerTargetActor.Add(troop);
        GoToFirstHurt();
    }

    protected override void OnTriggerExit(Collider other)
    {
        // Asks less than entry does, so a troop that is no longer playable still leaves the list.
        if (other.BodyObject.Get<Unit>() is { } unit)
            _triggerTargetActor.Remove(unit);
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        GoToFirstHurt();
    }

    private void GoToFirstHurt()
    {
        // In order of entry: 80 of 100 Hp qualifies, 100 of 100 stays in the list and waits.
        if (_triggerTargetActor.Find(static troop => !troop.IsDie && troop.Info.Hp < troop.Info.MaxHp) is not { } hurt)
            return;
        _triggerTargetActor.Clear(); // a kit is used once, however many stand on it
        Rigidbody.SetActiveCollider(false);
        BattleSound.Play("healkit_get");
        OnAcquireItemInField(hurt);
    }
}
