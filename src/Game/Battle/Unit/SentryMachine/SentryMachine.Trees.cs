/*
 * Builds the sentry's two skill trees: the shot hands one skill.Destination to both of its nodes,
 * so the aim is settled before the projectile leaves, and sniping runs its steps strictly in
 * sequence.
 */
namespace Quarnel;

internal static class SentryMachineTrees
{
    [Tree(SentryMachine.AttackSkillId)]
    private static Node Shoot(TreeVariables skill) => skill.Attack(
        AnimationState.Skill_1,
        new SentryMachine_SetSharedProjectileDestination { Destination = skill.Destination },
        new SentryMachine_SpawnProjectile { ProjectileName = "projectile_shot_enemy", Destination = skill.Destination });

    [Tree("sentrymachine_sniping")]
    private static Node Snipe(TreeVariables skill) => new Sequence(
        skill.Animate(AnimationState.Skill_2),
        new UnitNode_SetRunSkillState(),
        new SentryMachine_Sniping { AppliedAnimationSpeed = skill.AnimationSpeed },
        skill.WaitOut());
}
