using Quarnel.Engine.Trees;

namespace InGame;

/// <summary>Calls creatures that fight on the troop's side, until it falls or the stage ends.</summary>
[ModuleFor(MutationType.AThingOfVoid)]
public sealed class MutationAThingOfVoid(MutationModuleInfo info) : RevelationMutation(info)
{
    private readonly List<int> _spawnUnitIds = [];

    private int ThingDataId => (int)EffectValues[0];

    private float Diameter => EffectValues[1];

    /// <summary>It has no rover to march on.</summary>
    [Tree("voidthing")]
    private static Node Thing(TreeVariables mind) => mind.OfUnit(mind.Fight(SearchActorType.Default), mind.Rally(), mind.Stand());

    protected override void OnUpdate()
    {
        if (CanAction)
            Action();
    }

    protected override Task OnAction(object[] args, CancellationToken interrupted)
    {
        var mode = GameSystem.Instance.InGameModeBase!;
        var place = NavigationHelper.GetClosestReachablePosition(Actor.Position.XOZ() + (Dice.InDisc().XOY() * Diameter / 2f));
        var thing = mode.SpawnActor(new ActorSpawnInfo(Actor.OwnerPlayerId, ThingDataId, Actor.Info.Level, Actor.Info.OriginTeam, null),
            place);
        _spawnUnitIds.Add(thing.Id);
        ActorHelper.Action.LookDirection(thing, ActorHelper.GetInfo.GetActorDirection(Actor, ActorDirection.Front));
        ShowOn(thing.Self, "effect_mutation_void_gate");
        Effects.SpawnWithHolder("effect_mutation_void_bond", thing, ViewLocation.Bottom, isAttachToUnit: true);
        return Task.CompletedTask;
    }

    protected override void AllClear()
    {
        foreach (var id in _spawnUnitIds)
        {
            if (ActionActorContainer.Get(id) is not { } thing)
                continue;
            if (!KillToken.IsCancellationRequested) // else the battle is being cleared away
                ShowOn(thing.Self, "effect_mutation_void_gate");
            thing.Destroy();
        }
        _spawnUnitIds.Clear();
    }
}
