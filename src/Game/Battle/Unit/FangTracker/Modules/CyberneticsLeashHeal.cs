/*
 * Heals on the dog's side, because the end of a shield is an event of the dog that wore it. The
 * module sits on the tracker and gives a Runner to the dogs he has at the start and to each that
 * joins; the Runner listens and heals, and OnKill takes it away again.
 */
namespace InGame;

/// <summary>A dog heals when its shield ends.</summary>
[ModuleFor(WeaponModuleType.CyberneticsLeashHeal)]
public sealed class CyberneticsLeashHeal(WeaponModuleInfo info) : BaseWeaponModule(info)
{
    private List<DogUnit> Dogs => ((FangTracker)Actor).Dogs;

    protected override void OnStart() => Dogs.ForEach(AddRunner);

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param.FindNewDog() is { } dog)
            AddRunner(dog);
    }

    protected override void OnKill()
    {
        // Dogs includes the fallen, so one that is revived later has no Runner left either.
        foreach (var modules in Dogs.Select(static dog => dog.ActorSystems.ModuleSystem))
            modules.GetModules<Runner>().ForEach(modules.RemoveModule);
    }

    private void AddRunner(DogUnit dog) => dog.ActorSystems.ModuleSystem.AddModule(new Runner(Info), isReconnect: false);

    public sealed class Runner(WeaponModuleInfo info) : BaseWeaponModule(info)
    {
        /// <summary>Death takes the shield too.</summary>
        protected override void OnMyActorEvent(ActorEventParam param, object[] args)
        {
            // The value is a percentage: 20 gives a ratio of 0.2.
            if (param is ActorEventRemoveBuffType { BuffTypeName: GlobalNames.BuffTypeNames.Shield } && !Actor.IsDie)
                Actor.HealRatio(EffectValues[0] / 100f);
        }
    }
}
