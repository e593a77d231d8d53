namespace InGame;

/// <summary>A tracker's weapon module whose first value is a stat of the dogs that come while he has it.</summary>
public abstract class DogStatWeaponModule(WeaponModuleInfo info, ExternalStatType stat) : BaseWeaponModule(info)
{
    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param.FindNewDog() is { } dog)
            dog.StatsFrom(this).SetValue(stat, EffectValues[0]);
    }

    protected override void OnKill() => ((FangTracker)Actor).Dogs.ForEach(dog => dog.StatsFrom(this).Reset());
}

[ModuleFor(WeaponModuleType.WhistleRifleDogATKSpeedUp)]
public sealed class WhistleRifleDogATKSpeedUp(WeaponModuleInfo info) : DogStatWeaponModule(info, ExternalStatType.PerATKSpeed);

[ModuleFor(WeaponModuleType.CyberneticsLeashMaxHpUp)]
public sealed class CyberneticsLeashMaxHpUp(WeaponModuleInfo info) : DogStatWeaponModule(info, ExternalStatType.PerMaxHp);
