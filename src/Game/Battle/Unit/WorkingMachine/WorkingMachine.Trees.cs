/*
 * Builds the sawing tree, which turns to the target and starts the animation before the attack
 * loop, and the one-node tree that unlocks the chase.
 */
namespace Quarnel;

internal static class WorkingMachineTrees
{
    [Tree("workingmachine_attack_saw")]
    private static Node Saw(TreeVariables skill) => new Sequence(
        skill.FaceTarget(),
        new UnitNode_Animation { AnimationState = AnimationState.Skill_1 },
        new UnitNode_SetRunSkillState(),
        new WorkingMachine_Attack());

    [Tree("workingmachine_chainsawcaterpillar")]
    private static Node CoupleTracks(TreeVariables skill) => new WorkingMachine_ChainSawCaterpillar();
}
