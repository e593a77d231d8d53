/*
 * Gives the dog's two skills their node trees; a pounce faces its target and sets the run state
 * before AttackDog_Hanging takes over.
 */
namespace InGame.Actor;

public partial class DogUnit
{
    [Tree("attackdog_attack_bite")]
    private static Node Bite(TreeVariables skill) => skill.Attack(AnimationState.Skill_1, new AttackDog_Bite());

    [Tree(SkillIdDogStorm)]
    private static Node Pounce(TreeVariables skill) =>
        new Sequence(skill.FaceTarget(), new UnitNode_SetRunSkillState(), new AttackDog_Hanging());
}
