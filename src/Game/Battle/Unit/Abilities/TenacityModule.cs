/*
 * Keeps crowd control off an actor that has tenacity and charges it to that tenacity instead.
 * CheckAddBuff refuses the buff, OnMyActorEvent takes its price, and knockbacks come in through
 * DecreaseTenacityByKnockBack. At zero DecreaseTenacity adds a stun and sets _needRecovery, and
 * OnUpdate then refills the tenacity over time.
 */
namespace InGame.Actor;

/// <summary>
/// Bosses don't care for stuns and pushes, but each of them wears them down. When their tenacity is used up they are stunned
/// themselves, and it comes back.
/// </summary>
public class TenacityModule : SpecialAbilityModule, IRemoveBuffType
{
    /// <summary>
    /// Marks the module's own stun, which has to pass the filter and cost nothing.
    /// </summary>
    private const string _tenacityStunId = "TenacityStun";
    private const float ShortestStun = 2f;
    private const float PerStagger = 3f;
    private const float SecondsPerPoint = 0.1f;
    private const float MiddlePush = 1.5f;

    private float _tenacityRecoveryTime;
    private float _recoveryElapsedTime;
    private bool _needRecovery;

    public override bool NeedsFrames(IActionActor actor) => actor.Info.ExistTenacity;

    public bool CheckAddBuff(BuffInfo buffInfo, int casterId, int targetId) =>
        !Actor.Info.ExistTenacity || buffInfo.ID == _tenacityStunId || !IsCrowdControl(buffInfo);

    public void DecreaseTenacityByKnockBack(float distance)
    {
        // A push of 2 costs 15, exactly 1.5 costs 10, anything shorter 5.
        if (distance > MiddlePush)
            DecreaseTenacity(15f);
        else
            DecreaseTenacity(distance == MiddlePush ? 10f : 5f);
    }

    protected override void OnStart()
    {
        // A maximum of 100 gives 3 seconds. The fixed 2 seconds also keep the divisor in OnUpdate
        // above zero when the maximum is 0.
        _tenacityRecoveryTime = GetStunTime();
        _recoveryElapsedTime = 0f;
        _needRecovery = false;
    }

    protected override void OnUpdate()
    {
        if (!_needRecovery)
            return;
        // Read before the time is added, so the first frame of recovery sets tenacity to 0, even
        // if it had dropped below.
        var share = Math.Clamp(_recoveryElapsedTime / _tenacityRecoveryTime, 0f, 1f);
        Actor.Info.Tenacity = Actor.Info.MaxTenacity * share;
        _recoveryElapsedTime += Time.Delta;
        if (share < 1f)
            return;
        _needRecovery = false;
        _recoveryElapsedTime = 0f;
    }

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param is not ActorEventTryGetBuff { Buff.Info: var info } || !Actor.Info.ExistTenacity
            || info.ID == _tenacityStunId || !IsCrowdControl(info))
            return;
        // A stagger costs a flat 3, other control goes by duration: 1.5 seconds cost 15.
        DecreaseTenacity(info.BuffTypeId == GlobalNames.BuffTypeNames.Stagger ? PerStagger : info.Duration / SecondsPerPoint);
    }

    private static bool IsCrowdControl(BuffInfo info) => info.BuffTypeTableData is { IsDebuff: true, IsCC: true };

    private float GetStunTime() => (Actor.Info.MaxTenacity / 100f) + ShortestStun;

    private void DecreaseTenacity(float amount)
    {
        // Nothing is taken during recovery, so a second stun can't start before tenacity is full
        // again.
        if (amount <= 0f || _needRecovery)
            return;
        Actor.Info.Tenacity -= amount;
        if (Actor.Info.Tenacity > 0f)
            return;
        _needRecovery = true;
        var stun = BuffInfoFactory.Stun(GetStunTime(), buffId: _tenacityStunId);
        Actor.ActorSystems.BuffSystem.AddBuff(Actor.Id, stun, 0);
    }
}
