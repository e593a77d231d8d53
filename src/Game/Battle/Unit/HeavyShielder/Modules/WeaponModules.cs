/*
 * Gives the weapon modules their behaviour. The plain ones hand a single stat to
 * ExternalStatWeaponModule. Others answer events of the actor, a hit or the end of a shield, by
 * moving a skill or his move cool time on, and two check the clock on each update and keep their
 * next time themselves.
 */
namespace InGame;

[ModuleFor(WeaponModuleType.HeavyPistolShieldReloadSpeedUp)]
public sealed class HeavyPistolShieldReloadSpeedUp(WeaponModuleInfo info) : ExternalStatWeaponModule(info, ExternalStatType.FastReloadTime);

[ModuleFor(WeaponModuleType.HeavyPistolShieldShieldDurationUp)]
public sealed class HeavyPistolShieldShieldDurationUp(WeaponModuleInfo info)
    : ExternalStatWeaponModule(info, ExternalStatType.ShieldDurationUp);

[ModuleFor(WeaponModuleType.ShieldThrusterBLKChanceUp)]
public sealed class ShieldThrusterBLKChanceUp(WeaponModuleInfo info) : ExternalStatWeaponModule(info, ExternalStatType.BLKChance);

/// <summary>A block fills the gauge, if it is the first hit after the rest: any hit begins that.</summary>
[ModuleFor(WeaponModuleType.ShieldThrusterGearGaugeUp)]
public sealed class ShieldThrusterGearGaugeUp(WeaponModuleInfo info) : BaseWeaponModuleWithCoolTime(info)
{
    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        // The tests run from left to right and stop at the first that is true. Other events
        // therefore never reach TryUse, and with the last two swapped only blocks would begin the
        // rest.
        if (param is not ActorEventBeHit hit || !TryUse() || hit.Info.DamageBlockType != DamageBlockType.Block)
            return;

        foreach (var skill in Actor.ActorSystems.SkillSystem.GetSkillStatusList<AutoSkillStatus>())
            skill.AddGearGauge(1f);
    }
}

/// <summary>Each hit on him brings the energy shield nearer.</summary>
[ModuleFor(WeaponModuleType.PortableEnergyShieldCoolDown)]
public sealed class PortableEnergyShieldCoolDown(WeaponModuleInfo info) : BaseWeaponModule(info)
{
    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        // Moves the elapsed time on and leaves the cool time alone: at 0.5, ten hits are worth 5.
        // Without that skill nothing happens.
        if (param is ActorEventBeHit && Actor.FindSkill(HeavyShielder.PortableEnergyShieldSkillId) is { } skill)
            skill.ElapsedTimeFromUseSkill += EffectValues[0];
    }
}

/// <summary>When his shield ends he can be moved at once.</summary>
[ModuleFor(WeaponModuleType.PortableEnergyShieldResetMoveCD)]
public sealed class PortableEnergyShieldResetMoveCD(WeaponModuleInfo info) : BaseWeaponModule(info)
{
    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        // The move cool time counts upwards, so setting it to its maximum means it has run out.
        if (param is ActorEventRemoveBuffType { BuffTypeName: GlobalNames.BuffTypeNames.Shield })
            Actor.Info.MoveCoolTime = Actor.Info.MaxMoveCoolTime;
    }
}

/// <summary>His shield shocks the enemies around it at even intervals.</summary>
[ModuleFor(WeaponModuleType.PortableEnergyShieldAroundDamage)]
public sealed class PortableEnergyShieldAroundDamage(WeaponModuleInfo info) : BaseWeaponModule(info)
{
    private double _nextTime;

    private float Interval => EffectValues[0];
    private float Radius => EffectValues[1] / 2f;
    private float DMGPercent => EffectValues[2];

    protected override void OnStart() => _nextTime = Time.Now + Interval;

    protected override void OnUpdate()
    {
        if (Time.Now < _nextTime)
            return;

        // Set before the shield is looked at, so the beat goes on without one. With an interval of
        // 2 and a beat at 10, a shield raised at 10.5 first shocks at 12.
        _nextTime = Time.Now + Interval;
        if (!Actor.HasShield())
            return;

        var victims = Actor.FindEnemiesAround(Radius);
        foreach (var victim in victims)
            GameSystem.Instance.EffectService.Show("effect_hit_electric", victim.MiddlePosition);
        // One call deals with all victims; damage of 50 at 40 percent is 20 for each.
        ActorHelper.Behaviour.DoDamage(Actor.Info.Damage * DMGPercent / 100f, Actor.Self, Actor.Info.Team, null, victims);
    }
}

/// <summary>A plate of armour whenever his injury gets worse.</summary>
[ModuleFor(WeaponModuleType.FlyingExplosiveSpawnOnGetInjury)]
public sealed class FlyingExplosiveSpawnOnGetInjury(WeaponModuleInfo info) : BaseWeaponModule(info)
{
    private double _nextActiveTime;
    private InjuryStepType _currentInjuryStep;

    private float CoolTime => EffectValues[0];

    protected override void OnStart() => _currentInjuryStep = Actor.InjuryStep;

    protected override void OnUpdate()
    {
        var before = _currentInjuryStep;
        // Stored before the tests, so an injury that gets worse during the cool time is passed
        // over and not made up for later. Two steps at once give one plate, and after healing the
        // same step can count again.
        _currentInjuryStep = Actor.InjuryStep;
        if (_currentInjuryStep <= before || Time.Now <= _nextActiveTime || Actor is not HeavyShielder shielder)
            return;

        _nextActiveTime = Time.Now + CoolTime;
        shielder.AddFlyingArmor();
    }
}
