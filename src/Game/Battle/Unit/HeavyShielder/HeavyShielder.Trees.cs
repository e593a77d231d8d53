/*
 * Ties each skill id to a small node tree: an animation state, and the node that does the skill's
 * work while it plays. The pistol, the bash and the flying armour go through Attack, the kit and
 * the energy shield through Perform.
 */
namespace InGame.Actor;

/// <summary>His skills. When to use which is for the main tree that all troops share.</summary>
public partial class HeavyShielder
{
    [Tree(PistolShotSkillId)]
    private static Node Shoot(TreeVariables skill) =>
        skill.Attack(AnimationState.Skill_1, new HeavyShielder_PistolShot(), new UnitNode_AddATKCount { AddATKCount = -1 });

    [Tree(ShieldBashSkillId)]
    private static Node Bash(TreeVariables skill) => skill.Attack(AnimationState.Skill_2, new HeavyShielder_ShieldAttack());

    [Tree(DrugDustingKitSkillId)]
    private static Node Dust(TreeVariables skill) => skill.Perform(AnimationState.Skill_3, new HeavyShielder_SpawnDrugDustingKit());

    [Tree(PortableEnergyShieldSkillId)]
    private static Node RaiseShield(TreeVariables skill) => skill.Perform(AnimationState.Skill_4, new HeavyShielder_ShieldUp());

    /// <summary>
    /// The node is handed the order itself, as the target comes with the command and not from his
    /// own search.
    /// </summary>
    [Tree(FlyingexplosivearmorSkillId)]
    private static Node SendArmour(TreeVariables skill) =>
        skill.Attack(AnimationState.Skill_5, new HeavyShielder_SpawnFlyingExplosiveArmor { SkillCommandData = skill.Order });
}
