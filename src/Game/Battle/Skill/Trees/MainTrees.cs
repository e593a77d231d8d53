namespace Quarnel;

/// <summary>What each kind of actor does when nothing more urgent is due. For that, see <see cref="MainBranches"/>.</summary>
internal static class MainTrees
{
    [Tree("troop")]
    private static Node Troop(TreeVariables mind) => mind.OfUnit(mind.Reload(), mind.Fight(SearchActorType.Playable), mind.Stand());

    [Tree("enemy")]
    private static Node Enemy(TreeVariables mind) =>
        mind.OfUnit(mind.Enter(), mind.Fight(SearchActorType.Default), mind.Advance(), mind.Stand());

    [Tree("attackdog")]
    private static Node Pet(TreeVariables mind) => mind.OfUnit(mind.Fight(SearchActorType.Supporter), mind.Patrol(), mind.Stand());

    [Tree("object")]
    private static Node FieldObject(TreeVariables mind) => mind.OfObject(mind.FightOnTheSpot());
}
