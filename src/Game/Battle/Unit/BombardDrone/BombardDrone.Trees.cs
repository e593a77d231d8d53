namespace Quarnel;

internal static class BombardDroneTrees
{
    private const float SecondsToRise = 0.8f;

    /// <summary>Of a bomb, from the height at which the drone cruises.</summary>
    private const float SecondsToFall = 0.5f;

    private static readonly Curve Rising = new((0f, 0f), (0.5f, 0.7f * BombardDrone.CruisingHeight), (1f, BombardDrone.CruisingHeight));

    [Tree("bombarddrone")]
    private static Node Mind(TreeVariables mind) => mind.OfUnit(Rise(), mind.Fight(SearchActorType.Default), FlyOn(), mind.Stand());

    [Tree(BombardDrone.AttackSkillId)]
    private static Node Bomb(TreeVariables skill) => new Sequence(
        skill.LayCircle(CastDirection.Center),
        skill.Announced(
            new UnitNode_WindUp(() => skill.Circle.Value) { AnimationState = AnimationState.Skill_1, Delay = SecondsToFall },
            new BombardDrone_Attack { ProjectileName = "projectile_bombarddrone", Circle = skill.Circle }));

    /// <summary>After a stun or a push has brought it down.</summary>
    private static Sequence Rise() => new(
        new UnitNode_Is<BombardDrone>(static drone => drone.View.Altitude < BombardDrone.CruisingHeight / 2f),
        new UnitNode_SetLayer { TargetLayer = Layer.Air },
        new UnitNode_Animation { AnimationState = AnimationState.Depart },
        new UnitNode_Fly { HeightCurve = Rising, Duration = SecondsToRise, OnlyUseHeight = true });

    private static Sequence FlyOn() => new(
        new UnitNode_Move { UseDirection = true, Direction = Direction.Left, IsLookDestination = true, ForceRunAnimation = true },
        new UnitNode_ChangeState { StateType = ActorStateType.Move });
}
