namespace InGame;

/// <summary>A shield for whoever is badly hurt, and another for as long as he stays so.</summary>
[ModuleFor(SquadModuleType.EnergyDisperser)]
public sealed class EnergyDisperserRunner(SquadModuleInfo info) : BaseSquadModuleRunner(info)
{
    private double _nextActionTime;

    private float ShieldRatio => EffectValues[0];

    private float CoolTime => EffectValues[1];

    protected override void OnUpdate()
    {
        if (Time.Now < _nextActionTime || Actor.InjuryStep < InjuryStepType.SeriousInjury)
            return;
        Actor.ActorSystems.BuffSystem.AddBuff(Actor.Id, BuffInfoFactory.Shield(ShieldRatio));
        _nextActionTime = Time.Now + CoolTime;
    }
}
