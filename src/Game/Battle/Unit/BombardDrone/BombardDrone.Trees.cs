/*
 * Holds the drone's behaviour as two trees: Mind for the unit and Bomb for its attack skill. Bomb
 * lays a circle, and both the wind-up and the attack read that circle, so the bomb falls where the
 * warning was shown.
 */
namespace Quarnel;

internal static class BombardDroneTrees
{
    /// <summary>Of a bomb, from the height at which the drone cruises.</summary>
    private const float SecondsToFall = 0.5f;

    [Tree("bombarddrone")]
    private static Node Mind(TreeVariables mind) => mind.OfUnit(
        mind.Rise(BombardDrone.CruisingHeight), mind.Fight(SearchActorType.Default), FlyOn(), mind.Stand());

    [Tree(BombardDrone.AttackSkillId)]
    private static Node Bomb(TreeVariables skill) => new Sequence(
        skill.LayCircle(CastDirection.Center),
        skill.Announced(
            new UnitNode_WindUp(() => skill.Circle.Value) { AnimationState = AnimationState.Skill_1, Delay = SecondsToFall },
            new BombardDrone_Attack { ProjectileName = "projectile_bombarddrone", Circle = skill.Circle }));

    /// <summary>
    /// Flies by direction, not to a destination, so this step has no goal to reach;
    /// BombardDrone.OnUpdate ends the flight beyond the left edge.
    /// </summary>
    private static Sequence FlyOn() => new(
        new UnitNode_Move { UseDirection = true, Direction = Direction.Left, IsLookDestination = true, ForceRunAnimation = true },
        new UnitNode_ChangeState { StateType = ActorStateType.Move });
}
