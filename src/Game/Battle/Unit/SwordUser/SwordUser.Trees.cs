namespace InGame.Actor;

/// <summary>His skills. When to use which is for the main tree that all troops share.</summary>
public partial class SwordUser
{
    /// <summary>From the clip's mark to its last stride.</summary>
    private const float DashSeconds = 0.32f;

    private static readonly Curve DashCurve = new((0f, 0f), (0.45f, 0.8f), (1f, 1f));

    [Tree(OriginNormalAttackId)]
    private static Node CutTwice(TreeVariables skill) => skill.Attack(
        AnimationState.Skill_1,
        new SwordUser_HHSwordTechniqueDamage(),
        new UnitNode_AddATKCount { AddATKCount = -1 },
        skill.WaitFor(AnimationState.Skill_1, SkillSteps.AttackKey, index: 1),
        new SwordUser_HHSwordTechniqueDamage(),
        new UnitNode_AddATKCount { AddATKCount = -1 });

    [Tree(HeavySwordNormalAttackId)]
    private static Node Cleave(TreeVariables skill) =>
        skill.Attack(AnimationState.Skill_1, new SwordUser_HHSTHeavySwordDamage(), new UnitNode_AddATKCount { AddATKCount = -1 });

    [Tree(CounterTechniqueId)]
    private static Node TakeStance(TreeVariables skill) =>
        skill.Attack(AnimationState.Skill_2, new SwordUser_CounterTechniqueBuff { EffectName = "effect_sworduser_stance" });

    /// <summary>He runs to where the order begins the dash; if he can't get there, it begins where he is.</summary>
    [Tree(RoadOfSlashId)]
    private static Node Dash(TreeVariables skill) => new Sequence(
        skill.ReadOrder(),
        new Always(NodeStatus.Success, new Sequence(
            new UnitNode_Is<SwordUser>(_ => skill.Order.Value.Destination != null),
            new UnitNode_Move
            {
                Position = skill.Destination,
                UsePosition = true,
                UseUpdateUtillArrive = true,
                UseToBeSmall = true,
                IsLookDestination = true,
                ForceRunAnimation = true,
            })),
        new UnitNode_Stop(),
        new UnitNode_ResetSkillElapsedTime(),
        skill.FaceAsOrdered(),
        skill.Perform(
            AnimationState.Skill_3,
            new SwordUserNode_RoadOfSlash { LookDirection = skill.LookDirection, PositionCurve = DashCurve, Duration = DashSeconds }));
}
