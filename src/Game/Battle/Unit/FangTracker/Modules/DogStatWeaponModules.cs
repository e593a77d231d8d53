namespace InGame;

/// <summary>A tracker's weapon module whose first value is a stat of his dogs: those that he has and those that come.</summary>
public abstract class DogStatWeaponModule(WeaponModuleInfo info, ExternalStatType stat) : BaseWeaponModule(info)
{
    protected override void OnStart() => ((FangTracker)Actor).Dogs.ForEach(Strengthen);

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param.FindNewDog() is { } dog)
            Strengthen(dog);
    }

    protected override void OnKill() => ((FangTracker)Actor).Dogs.ForEach(dog => dog.StatsFrom(this).Reset());

    private void Strengthen(DogUnit dog) => dog.StatsFrom(this).SetValue(stat, EffectValues[0]);
}

[ModuleFor(WeaponModuleType.WhistleRifleDogATKSpeedUp)]
public sealed class WhistleRifleDogATKSpeedUp(WeaponModuleInfo info) : DogStatWeaponModule(info, ExternalStatType.PerATKSpeed);

[ModuleFor(WeaponModuleType.CyberneticsLeashMaxHpUp)]
public sealed class CyberneticsLeashMaxHpUp(WeaponModuleInfo info) : DogStatWeaponModule(info, ExternalStatType.PerMaxHp);
