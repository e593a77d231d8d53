namespace Quarnel;

/// <summary>The trees of skills that many kinds of actors share. Their rows and clips make the difference.</summary>
internal static class CommonSkills
{
    private const string EnemyHitSound = "enemy_hit";

    /// <summary>Only a skill of its death keeps the others from shooting at who is falling already.</summary>
    [Tree("common_die")]
    private static Node Fall(TreeVariables skill) =>
        new UnitNode_Animation { AnimationState = AnimationState.Dead, IsForceRun = true, IsWait = true };

    [Tree("enemy_attack")]
    private static Node Strike(TreeVariables skill) =>
        skill.Attack(AnimationState.Skill_1, new UnitNode_IsStillInReach(), skill.Hit("effect_hit_enemy", EnemyHitSound));

    [Tree("enemy_shot")]
    private static Node Shoot(TreeVariables skill) =>
        skill.Attack(AnimationState.Skill_1, skill.Shoot("projectile_shot_enemy", flash: "effect_muzzle_enemy"));

    [Tree("enemy_spit")]
    private static Node Spit(TreeVariables skill) => skill.Attack(AnimationState.Skill_1, skill.Shoot("projectile_spit"));

    [Tree("enemy_slam")]
    private static Node Slam(TreeVariables skill) => skill.Slam(AnimationState.Skill_1);
}
