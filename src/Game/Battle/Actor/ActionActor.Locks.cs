/*
 * Decides whether an actor can act, be hurt or be targeted, and stops or pushes it. Four locks
 * hold the answers; each is closed and opened under a key, so one holder can't undo what another
 * still needs. Initialize and Destroy reset them all. CanAct and CanBeTarget also turn false with
 * death, without any lock.
 */
namespace Quarnel;

/// <summary>What an actor may do and suffer. Each lock is held by whoever closed it, and opens when nobody is left.</summary>
public abstract partial class ActionActor<TActorInfo, TActorSystems>
{
    /// <summary>
    /// KnockIn uses it twice, as the force and as the distance to the point that it pulls towards.
    /// </summary>
    private const float OwnPushForce = 3f;

    public ObjectLock LockCanNotAct { get; } = new();

    public ObjectLock LockPauseMainBt { get; } = new();

    public ObjectLock LockInvincible { get; } = new();

    public ObjectLock LockCanNotBeTarget { get; } = new();

    public bool CanAct => !LockCanNotAct.IsLock && !IsDie;

    public bool IsLockMainBt => LockPauseMainBt.IsLock;

    public bool IsInvincible => LockInvincible.IsLock;

    public bool CanBeTarget => !LockCanNotBeTarget.IsLock && !IsDie;

    public bool IsKnockBackState => ActorSystems.BuffSystem.HasBuff(ActorHelper.Behaviour.KnockBackKey);

    public virtual void SetCanAct(bool isCanAct, object key, bool immediateCancelBt)
    {
        // Kept to tell a real change from another holder. With keys A and B, locking A sends an
        // event and locking B none; unlocking A sends none, and unlocking B sends one. For the
        // dead CanAct is false before and after, so nothing is sent.
        var could = CanAct;
        if (isCanAct)
        {
            LockCanNotAct.Unlock(key);
        }
        else
        {
            // Only the first holder interrupts: at once by switching off the skill trees, or by a
            // reserved command that cancels the trees later.
            if (could && immediateCancelBt)
                CancelSkills();
            else if (could)
                RequestCancelBt();
            LockCanNotAct.Lock(key);
        }
        if (CanAct != could)
            GameSystem.ActorEvent.DispatchEvent(new ActorEventSetCanAct(Id, CanAct));
    }

    /// <summary>Whoever becomes invincible loses his debuffs.</summary>
    public void SetInvincible(bool isInvincible, object key)
    {
        LockInvincible.SetLock(key, isInvincible);
        if (isInvincible)
            ActorSystems.BuffSystem.RemoveDebuff();
    }

    /// <summary>
    /// The lock says the opposite of the argument: true opens it for this key, false closes it.
    /// </summary>
    public void SetCanBeTarget(bool isCanBeTarget, object key) => LockCanNotBeTarget.SetLock(key, !isCanBeTarget);

    public void SetPauseMainBt(bool isPause, object key)
    {
        if (isPause && IsLockMainBt)
            CancelSkills();
        LockPauseMainBt.SetLock(key, isPause);
    }

    /// <summary>Only units can be stopped.</summary>
    public void RequestCancelBt()
    {
        if ((object)this is not Unit unit)
            return;
        unit.ActorSystems.PhysicsSystem.Stop();
        ActorSystems.CommandSystem.ReserveCommand(new CancelAllBts());
    }

    public void CancelSkills()
    {
        if ((object)this is Unit unit)
            unit.ActorSystems.PhysicsSystem.Stop();
        var skills = ActorSystems.SkillSystem.GetSkillStatusList();
        for (var i = 0; i < skills.Count; i++)
        {
            // Skills with the Die condition are spared, so that ForceKill, which calls this,
            // doesn't switch off what is meant for death.
            if (skills[i] is { BehaviorTree: { } tree, Data.SkillCondition: not SkillCondition.Die })
                tree.Enabled = false;
        }
    }

    /// <summary>Throws a unit to the left or to the right.</summary>
    public void KnockBack(bool isLeft)
    {
        // The point is where the push comes from: to throw a unit at x 5 to the left, it lies at x
        // 6.
        if ((object)this is Unit unit)
            ActorHelper.Behaviour.KnockBack(unit, Position + (isLeft ? Vector3.UnitX : -Vector3.UnitX), OwnPushForce, Id);
    }

    /// <summary>Pulls a unit to the right.</summary>
    public void KnockIn()
    {
        if ((object)this is Unit unit)
            ActorHelper.Behaviour.KnockIn(unit, Position + (Vector3.UnitX * OwnPushForce), OwnPushForce, Id);
    }
}
