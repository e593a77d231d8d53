/*
 * Builds the tree of each of his skills, tied to the skill id by the attribute. Rifle, grenades
 * and shield go through Attack, with the action as a node; spree and gravity shell go through
 * Ordered, and use what comes with an order.
 */
namespace InGame.Actor;

/// <summary>His skills. When to use which is for the main tree that all troops share.</summary>
public partial class Rifleman
{
    /// <summary>
    /// The second node takes one off the attack count for the shot.
    /// </summary>
    [Tree(RifleShotSkillId)]
    private static Node Shoot(TreeVariables skill) =>
        skill.Attack(AnimationState.Skill_1, new Rifleman_RifleShot(), new UnitNode_AddATKCount { AddATKCount = -1 });

    [Tree(GrenadeSkillId)]
    private static Node ThrowGrenades(TreeVariables skill) => skill.Attack(AnimationState.Skill_2, new RifleMan_SpawnGrenades());

    [Tree(ShieldGeneratorSkillId)]
    private static Node RaiseShield(TreeVariables skill) => skill.Attack(AnimationState.Skill_3, new RifleMan_SpawnAreaShield());

    /// <summary>
    /// ReadSecondsLeft stands before the shooting node, which takes its length from SecondsLeft.
    /// </summary>
    [Tree(BulletSpreeSkillId)]
    private static Node EmptyRifle(TreeVariables skill) => skill.Ordered(
        AnimationState.Skill_4,
        skill.ReadSecondsLeft(),
        skill.CarryAimAlong(),
        new RifleMan_ShotAllBullets { Duraiton = skill.SecondsLeft, CastCenter = skill.TouchPosition, CastRadius = skill.AttackRange });

    [Tree(GravityGrenadeSkillId)]
    private static Node FireGravityShell(TreeVariables skill) =>
        skill.Ordered(AnimationState.Skill_5, new RifleMan_SpawnGravityGrenade { CommandData = skill.Order });
}
