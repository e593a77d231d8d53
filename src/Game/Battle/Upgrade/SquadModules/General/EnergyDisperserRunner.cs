namespace InGame;

/// <summary>A shield for whoever gets seriously injured.</summary>
[ModuleFor(SquadModuleType.EnergyDisperser)]
public sealed class EnergyDisperserRunner(SquadModuleInfo info) : BaseSquadModuleRunner(info)
{
    private double _nextActionTime;
    private InjuryStepType _injuryStep;

    private float ShieldRatio => EffectValues[0];

    private float CoolTime => EffectValues[1];

    protected override void OnStart() => _injuryStep = Actor.InjuryStep;

    protected override void OnUpdate()
    {
        // It doesn't look while it cools down, so an injury of that time is never answered.
        if (Time.Now < _nextActionTime)
            return;

        var before = _injuryStep;
        _injuryStep = Actor.InjuryStep;
        if (_injuryStep != InjuryStepType.SeriousInjury || _injuryStep == before)
            return;
        Actor.ActorSystems.BuffSystem.AddBuff(Actor.Id, BuffInfoFactory.Shield(ShieldRatio));
        _nextActionTime = Time.Now + CoolTime;
    }
}
