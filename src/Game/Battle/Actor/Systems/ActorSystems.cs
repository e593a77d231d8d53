/*
 * Takes an actor's systems through its life: Initialize hands the actor to each in turn at a
 * spawn, Release ends them, and Reset touches only skills, stamina and buffs. The squad module
 * runner is the one that Initialize chooses anew each time, either a working one or the shared
 * empty one, so callers never have to test for null.
 */
namespace InGame.Actor.System;

/// <summary>
/// The systems of any actor. The three orders, of making, starting and ending them, are counted on: modules tick before
/// buffs expire, and skills find everything else ready.
/// </summary>
public class ActorSystems<TActor> : IActorSystems where TActor : class, IActionActor
{
    public virtual UpgradeChipSystem UpgradeChipSystem { get; private set; } = new();

    public virtual WeaponSystem WeaponSystem { get; private set; } = new();

    public virtual SkillSystem SkillSystem { get; private set; } = new();

    public virtual MutationSystem MutationSystem { get; private set; } = new();

    public virtual BuffSystem BuffSystem { get; private set; } = new();

    public virtual FamilySystem FamilySystem { get; private set; } = new();

    public virtual PetSystem PetSystem { get; private set; } = new();

    public virtual StaminaSystem StaminaSystem { get; private set; } = new();

    public virtual ModuleSystem ModuleSystem { get; private set; } = new();

    public virtual CommandSystem CommandSystem { get; private set; } = new();

    public virtual ISquadModuleRunner SquadModuleRunnerSystem { get; private set; } = EmptySquadModuleRunner.Instance;

    /// <summary>Whoever has expansions puts in a runner of its own, and sees to its life.</summary>
    public IExpansionRunnerSystem ExpansionRunnerSystem { get; protected set; } = new EmptyExpansionRunnerSystem();

    /// <summary>
    /// Leads callers that know only the interface to the typed method, overrides included. An actor
    /// that isn't a TActor fails at the cast.
    /// </summary>
    void IActorSystems.Initialize(IActionActor actor, ActorSpawnInfo info) => Initialize((TActor)actor, info);

    public virtual void Initialize(TActor actor, ActorSpawnInfo info)
    {
        // The actor's Info has to be filled by now: StaminaSystem reads MaxStamina from it to
        // decide whether its frame step is needed at all.
        var row = Table.Actors.ItemMap[actor.DataId];
        var playerState = GameSystem.Instance.InGameModeBase!.GetPlayerState(actor.OwnerPlayerId);
        ModuleSystem.Initialize(actor);
        FamilySystem.Initialize(actor);
        StaminaSystem.Initialize(actor);
        CommandSystem.Initialize(actor);
        BuffSystem.Initialize(actor);
        PetSystem.Initialize(actor);
        SkillSystem.Initialize(actor, row);
        UpgradeChipSystem.Initialize(actor);
        MutationSystem.Initialize(actor);
        WeaponSystem.Initialize(actor, info.Weapons);

        var squadModules = playerState?.SquadModuleSystem;
        // The type test covers both machine types. An owner without a player state ends up here
        // too, since its squadModules is null; so only the empty runner, which ignores its
        // arguments, can be given null.
        SquadModuleRunnerSystem = squadModules == null || actor is MiningMachine or MiningMachineBarrier
            ? EmptySquadModuleRunner.Instance
            : new SquadModuleRunnerSystem();
        SquadModuleRunnerSystem.Initialize(actor, squadModules);
    }

    public virtual void Release()
    {
        UpgradeChipSystem.Release();
        WeaponSystem.Release();
        SkillSystem.Release();
        MutationSystem.Release();
        BuffSystem.StopUpdate();
        BuffSystem.Release();
        // Also takes the actor off its parent's list of children, so the parent stops counting it.
        FamilySystem.Release();
        StaminaSystem.Release();
        CommandSystem.Release();
        PetSystem.Release();
        ModuleSystem.Release();
        SquadModuleRunnerSystem.Release();
    }

    public virtual void Reset()
    {
        SkillSystem.Reset();
        StaminaSystem.Reset();
        // Buffs go without StopUpdate here, unlike in Release: the actor lives on, and its systems
        // aren't initialized again.
        BuffSystem.Release();
    }
}
