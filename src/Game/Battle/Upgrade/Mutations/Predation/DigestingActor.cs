/*
 * Takes one prey through being swallowed and then either digested or vomited up. TrySwallow comes
 * first and must return true: it holds the unit still for a moment and then kills it. Afterwards
 * the owner polls IsFinish and calls Digest, or calls Vomit to revive the prey. The unit is looked
 * up anew through its Target each time, and when it is gone both calls do nothing.
 */
namespace InGame;

/// <summary>An enemy in a stomach: dead and hidden, but not yet gone. The stage may clear it away at any time.</summary>
internal sealed class DigestingActor(Unit victim, float digestTime)
{
    private const float StaggerSeconds = 0.3f;
    private const float VomitDistance = 2f;

    private readonly Target _victim = victim.Self;
    private readonly bool _isSelfDestroy = victim.IsSelfDestroy;
    private readonly float _originHp = victim.Info.Hp;
    /// <summary>
    /// Runs from construction, so the stagger counts towards the digestion.
    /// </summary>
    private readonly double _startDigestTime = Time.Now;

    public bool IsFinish => DigestedShare >= 1f;

    private float DigestedShare => (float)(Time.Now - _startDigestTime) / digestTime;

    private Unit? Victim => _victim.GetActor() as Unit;

    /// <returns>false when the eater or its prey didn't last until the jaws closed</returns>
    public async Task<bool> TrySwallow(CancellationToken interrupted)
    {
        var (prey, animation) = (Victim!, Victim!.View.ActorAnimationPlayer);
        prey.ActorSystems.PhysicsSystem.Stop();
        SetFree(prey, false);
        animation?.SetAnimationState(AnimationState.Stagger, 1f, forceRun: true);
        animation?.AnimStateLock.Lock(this);
        GameSystem.Instance.EffectService.SpawnWithHolder("effect_weakpredation", prey, ViewLocation.Middle);

        var isSpared = await Wait.Seconds(StaggerSeconds, interrupted).Quietly();
        // Unlocked before the checks, so that each way out below leaves the animation free.
        animation?.AnimStateLock.Unlock(this);
        if (Victim == null)
            return false;
        // Freed before the kill too, else a prey that Vomit revives would still be held by these
        // locks.
        SetFree(prey, true);
        if (isSpared || prey.IsDie)
            return false;
        (prey.IsSelfDestroy, prey.IsShowDestroyEffect) = (true, false);
        prey.ForceKill();
        return true;
    }

    public void Digest()
    {
        if (Victim is not { } prey)
            return;
        BattleMissions.CountBeaten(_victim);
        prey.Destroy();
    }

    /// <summary>Alive, with what is left of it.</summary>
    public void Vomit(Vector3 near)
    {
        if (Victim is not { } prey)
            return;
        (prey.IsSelfDestroy, prey.IsShowDestroyEffect) = (_isSelfDestroy, true);
        prey.Revive(1f);
        // Set after Revive, so that this value stays. A prey swallowed with 80 HP and a quarter
        // digested comes back with 60; the Min stops a late call from going below 0.
        prey.Info.Hp = _originHp * (1f - MathF.Min(1f, DigestedShare));
        prey.ActorSystems.PhysicsSystem.Warp(near + (Dice.InDisc().XOY() * VomitDistance));
    }

    private void SetFree(Unit prey, bool isFree)
    {
        prey.SetCanAct(isFree, this, immediateCancelBt: false);
        prey.SetInvincible(!isFree, this);
        prey.SetCanBeTarget(isFree, this);
    }
}
