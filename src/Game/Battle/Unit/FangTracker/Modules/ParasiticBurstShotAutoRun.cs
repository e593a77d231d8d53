/*
 * Watches the burst skill from the tracker's update and spawns its bullets without an order, using
 * the same target choice and spawning as the tracker's other code. One flag allows a single volley
 * until an action skill runs.
 */
namespace InGame;

/// <summary>Halfway through each cool-down a few parasites fly on their own.</summary>
[ModuleFor(WeaponModuleType.ParasiticBurstShotAutoRun)]
public sealed class ParasiticBurstShotAutoRun(WeaponModuleInfo info) : BaseWeaponModule(info)
{
    private bool _isRun;

    private int TargetCount => (int)EffectValues[0];

    protected override void OnUpdate()
    {
        if (_isRun || Actor is not FangTracker tracker || tracker.FindSkill(FangTracker.ParasiticBurstShotSkillId) is not { } skill
            || skill.ElapsedTimeFromUseSkill < skill.MaxCoolTime / 2f)
            return;
        // Set before the search, so a volley that finds no targets is spent too.
        _isRun = true;
        foreach (var enemy in tracker.GetParasiticBurstShotTargets(TargetCount))
            tracker.SpawnParasiticBurstBullet(enemy);
    }

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param is ActorEventRunSkill { SkillType: SkillType.ActionSkill })
            _isRun = false;
    }
}
