namespace InGame;

/// <summary>Calls creatures that fight on the troop's side, until it falls or the stage ends.</summary>
[ModuleFor(MutationType.AThingOfVoid)]
public sealed class MutationAThingOfVoid(MutationModuleInfo info) : RevelationMutation(info)
{
    private readonly List<int> _spawnUnitIds = [];

    private int ThingDataId => (int)EffectValues[0];

    private float Diameter => EffectValues[1];

    /// <summary>An enemy's body, but pale and with the squad's light in its eyes: in a melee one must know it from the others.</summary>
    [Template("VoidThing")]
    private static void Build(GameObject thing)
    {
        var unit = thing.Add(new Drifter());
        unit.BuildBody("drifterbrute", ModelLight.Squad);
        var look = unit.View.Model!;
        (look.Tint, look.Lamps) = (new Color(1.7f, 2.5f, 1.6f), new Color(0.35f, 0.4f, 0.07f)); // the tint makes them lime
    }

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
