/*
 * Adds a shield buff to the bearer on each reload, sized by the module's first value as it stands
 * then.
 */
namespace InGame;

/// <summary>A shield with each reload.</summary>
[ModuleFor(SquadModuleType.ShieldBatteryMac)]
public sealed class ShieldBatteryMacRunner(SquadModuleInfo info) : BaseSquadModuleRunner(info)
{
    private float ShieldRatio => EffectValues[0];

    protected override void OnReload() => Actor.ActorSystems.BuffSystem.AddBuff(Actor.Id, BuffInfoFactory.Shield(ShieldRatio));
}
