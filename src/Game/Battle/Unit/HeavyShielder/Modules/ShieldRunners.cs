/*
 * Three modules that live off the bearer's shield, each by itself. AccelerationFieldRunner asks
 * for the shield on every update, while the other two wait for the event of a shield buff that
 * comes or goes. Where a value is a width, it is halved into a radius.
 */
using static Quarnel.GlobalNames;

namespace InGame;

/// <summary>With a shield he is quicker, of hand and of foot.</summary>
[ModuleFor(SquadModuleType.AccelerationField)]
public sealed class AccelerationFieldRunner(SquadModuleInfo info) : BaseSquadModuleRunner(info)
{
    private float ATKSpeedUp => EffectValues[0];
    private float MoveSpeedUp => EffectValues[1];

    protected override void OnUpdate()
    {
        var hasShield = Actor.HasShield();
        // Zero is written when there is no shield, so the bonus ends with the next update and
        // needs no event.
        OwnStats.SetValue(ExternalStatType.PerATKSpeed, hasShield ? ATKSpeedUp : 0f);
        OwnStats.SetValue(ExternalStatType.PerMoveSpeed, hasShield ? MoveSpeedUp : 0f);
    }

    protected override void OnKill() => OwnStats.Reset();
}

/// <summary>A shield that goes up makes the enemies around it stagger.</summary>
[ModuleFor(SquadModuleType.BarrierShocker)]
public sealed class BarrierShockerRunner(SquadModuleInfo info) : BaseSquadModuleRunner(info)
{
    private float SearchRadius => EffectValues[0] / 2f;
    private float StaggerChance => EffectValues[1];

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param is not ActorEventGetBuffType { BuffTypeName: BuffTypeNames.Shield })
            return;

        foreach (var enemy in Actor.FindEnemiesAround(SearchRadius))
        {
            // Each enemy has a roll of its own, so some may stagger while others beside them
            // don't.
            if (Utility.IsPassProbability(StaggerChance))
                enemy.AddBuff(Actor.Id, BuffInfoFactory.Stagger());
        }
        GameSystem.Instance.EffectService.SpawnWithHolder("effect_barriershocker", Actor, ViewLocation.Middle);
    }
}

/// <summary>A shield that ends flies apart among the enemies, and leaves him tougher for a while.</summary>
[ModuleFor(SquadModuleType.ShieldStorm)]
public sealed class ShieldStormRunner(SquadModuleInfo info) : BaseSquadModuleRunner(info)
{
    private float Duration => EffectValues[0];
    private float DmgReduction => EffectValues[1];
    private float MaxHpPercent => EffectValues[2];
    private float Radius => EffectValues[3] / 2f;

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        // Wear belongs to HeavyShielder, so the module does nothing on another kind of unit.
        if (param is not ActorEventRemoveBuffType { BuffTypeName: BuffTypeNames.Shield } || Actor is not HeavyShielder shielder)
            return;

        shielder.ActorSystems.BuffSystem.AddBuff(Actor.Id, BuffInfoFactory.DMGReduction(DmgReduction, Duration));
        shielder.Wear("effect_shieldstorm", ViewLocation.Middle, Radius);
        BattleSound.Play("heavyshielder_shieldstorm");
        // Counts from full health, not from what he has left: 1000 at 15 percent gives 150,
        // however hurt he is.
        var damage = shielder.Info.MaxHp * MaxHpPercent / 100f;
        shielder.Attack(damage, ActorHelper.EmptyDamageFrom.Nameless, shielder.FindEnemiesAround(Radius, Layer.Ground));
    }
}
