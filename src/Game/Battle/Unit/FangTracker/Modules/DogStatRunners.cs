namespace InGame;

/// <summary>A tracker's squad module that changes the stats of all his dogs, those that he has and those that come.</summary>
public abstract class DogStatRunner(SquadModuleInfo info) : BaseSquadModuleRunner(info)
{
    protected FangTracker Tracker => (FangTracker)Actor;

    protected abstract void SetStats(StatContainer<ExternalStatType> stats);

    protected override void OnStart() => SetAll();

    protected override void OnChangeLevel(int level) => SetAll();

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param.FindNewDog() is { } dog)
            SetStats(dog.StatsFrom(this));
    }

    protected override void OnKill() => Tracker.Dogs.ForEach(dog => dog.StatsFrom(this).Reset());

    private void SetAll() => Tracker.Dogs.ForEach(dog => SetStats(dog.StatsFrom(this)));
}

[ModuleFor(SquadModuleType.ProtectDog)]
public sealed class ProtectDogRunner(SquadModuleInfo info) : DogStatRunner(info)
{
    protected override void SetStats(StatContainer<ExternalStatType> stats) => stats.SetValue(ExternalStatType.BLKChance, EffectValues[0]);
}

/// <summary>A new dog is whole also under the larger maximum: HP rise along with it.</summary>
[ModuleFor(SquadModuleType.DogExoUpgrade)]
public sealed class DogExoUpgradeRunner(SquadModuleInfo info) : DogStatRunner(info)
{
    protected override void SetStats(StatContainer<ExternalStatType> stats)
    {
        stats.SetValue(ExternalStatType.PerATKDamage, EffectValues[0]);
        stats.SetValue(ExternalStatType.PerMaxHp, EffectValues[1]);
    }
}

/// <summary>One more dog, and all of them frailer.</summary>
[ModuleFor(SquadModuleType.ThreeMusketeers)]
public sealed class ThreeMusketeersRunner(SquadModuleInfo info) : DogStatRunner(info)
{
    private float MaxHpDecreasePercent => EffectValues[0];

    protected override void SetStats(StatContainer<ExternalStatType> stats) =>
        stats.SetValue(ExternalStatType.FinalPerMaxHp, -MaxHpDecreasePercent);

    protected override void OnStart()
    {
        Tracker.ActorSystems.PetSystem.AddPet(FangTracker.DogId);
        base.OnStart();
    }

    protected override void OnKill()
    {
        Tracker.ActorSystems.PetSystem.RemovePet(FangTracker.DogId);
        base.OnKill();
    }
}
