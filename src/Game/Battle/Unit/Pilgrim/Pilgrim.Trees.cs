using Quarnel.Engine.Trees;

namespace Quarnel;

internal static class PilgrimTrees
{
    /// <summary>The first clip of the dead is their rising.</summary>
    [Tree("pilgrimdead_attack_staff")]
    private static Node Strike(TreeVariables skill) => skill.Slam(AnimationState.Skill_2);

    [Tree("pilgrim_corpse")]
    private static Node RiseAgain(TreeVariables skill) => new Sequence(
        new UnitNode_Animation { AnimationState = AnimationState.Dead, IsForceRun = true, IsWait = true },
        new PilgrimNode_SummonCorpse());
}
