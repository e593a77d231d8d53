namespace InGame;

/// <summary>A tracker's weapon module whose first value is a stat of each dog that comes from now on.</summary>
public abstract class DogStatWeaponModule(WeaponModuleInfo info, ExternalStatType stat) : BaseWeaponModule(info)
{
    protected override void OnMyActorEvent(ActorEventParam param, object[] args) =>
        param.FindNewDog()?.StatsFrom(this).SetValue(stat, EffectValues[0]);

    protected override void OnKill() => ((FangTracker)Actor).Dogs.ForEach(dog => dog.StatsFrom(this).Reset());
}

[ModuleFor(WeaponModuleType.WhistleRifleDogATKSpeedUp)]
public sealed class WhistleRifleDogATKSpeedUp(WeaponModuleInfo info) : DogStatWeaponModule(info, ExternalStatType.PerATKSpeed);

/// <summary>The leash may be taken up in the middle of a fight: it is for the dogs that are there, too.</summary>
[ModuleFor(WeaponModuleType.CyberneticsLeashMaxHpUp)]
public sealed class CyberneticsLeashMaxHpUp(WeaponModuleInfo info) : DogStatWeaponModule(info, ExternalStatType.PerMaxHp)
{
    protected override void OnStart() =>
        ((FangTracker)Actor).Dogs.ForEach(dog => dog.StatsFrom(this).SetValue(ExternalStatType.PerMaxHp, EffectValues[0]));
}
