namespace InGame.Actor;

public partial class DroneUnit
{
    /// <summary>Hunts while there is anybody, else circles its pilot.</summary>
    [Tree("drone")]
    private static Node Live(TreeVariables mind) => mind.OfUnit(
        mind.Rise(Altitude),
        mind.Reload(),
        mind.Fight(SearchActorType.Default),
        new Sequence(
            new Always(NodeStatus.Success, new Drone_FollowParent()),
            new UnitNode_ChangeState { StateType = ActorStateType.Move },
            new UnitNode_Animation { AnimationState = AnimationState.Idle }));

    [Tree(DroneShotMode)]
    private static Node Shoot(TreeVariables skill) => new Sequence(
        FlyToTarget(skill),
        skill.Attack(AnimationState.Skill_1, new Drone_DroneShotMod(), new UnitNode_AddATKCount { AddATKCount = -1 }));

    /// <summary>The pilot's gauge is spent by now: if its victim falls on the way it takes another, and discharges in any case.</summary>
    [Tree(DroneShock)]
    private static Node Discharge(TreeVariables skill) => new Sequence(
        new Selector(FlyToTarget(skill), new Sequence(new UnitNode_Do<DroneUnit>(PickAnotherVictim), FlyToTarget(skill)), Hover(skill)),
        skill.Attack(AnimationState.Skill_2, new Drone_ElectricAttack()));

    /// <summary>Only a pose: a module fires the beams, while the shots go on.</summary>
    [Tree(InterceptionLaser)]
    private static Node OpenLenses(TreeVariables skill) => skill.Perform(AnimationState.Skill_3);

    /// <summary>An order may name somebody far away. Fails when he is lost.</summary>
    private static Sequence FlyToTarget(TreeVariables skill) => new(
        new UnitDecorator_IsTargetOutOfAttackRange
        {
            CurrentSkillId = skill.CurrentSkillId,
            Child = new Sequence(new UnitNode_FollowTarget(), new UnitNode_Animation { AnimationState = AnimationState.Run }),
        },
        Hover(skill));

    /// <summary>The marks of the clip count from here.</summary>
    private static Sequence Hover(TreeVariables skill) =>
        new(new UnitNode_Stop(), new UnitNode_SetCurrentTimeStamp { TimeStampKey = skill.CurrentSkillId });

    private static void PickAnotherVictim(DroneUnit drone) =>
        drone.Target = ActorHelper.SkillTargetSearch.SearchTarget(drone.FindSkill(DroneShock)!, -1f, drone, drone.Position)?.Self
            ?? Target.Empty;
}
