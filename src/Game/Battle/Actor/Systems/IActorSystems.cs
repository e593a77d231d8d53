namespace InGame.Actor.System;

/// <summary>Everything that an actor carries with it: one object each, used again in every life.</summary>
public interface IActorSystems
{
    UpgradeChipSystem UpgradeChipSystem { get; }

    WeaponSystem WeaponSystem { get; }

    SkillSystem SkillSystem { get; }

    MutationSystem MutationSystem { get; }

    BuffSystem BuffSystem { get; }

    FamilySystem FamilySystem { get; }

    PetSystem PetSystem { get; }

    StaminaSystem StaminaSystem { get; }

    ModuleSystem ModuleSystem { get; }

    CommandSystem CommandSystem { get; }

    ISquadModuleRunner SquadModuleRunnerSystem { get; }

    /// <summary>At every spawn.</summary>
    void Initialize(IActionActor actor, ActorSpawnInfo info);

    /// <summary>At every destruction.</summary>
    void Release();

    /// <summary>Between two stages.</summary>
    void Reset();
}
