namespace Quarnel;

internal static class WarMachineTrees
{
    /// <summary>From the end of the salvo.</summary>
    private const float SecondsUntilRainIsOver = 2f;

    private const float RestSeconds = 1.5f;

    /// <summary>It aims at a place, not at who stands there: the cone that is shown is the one that it sweeps.</summary>
    [Tree("warmachine_attack_cone")]
    private static Node Sweep(TreeVariables skill)
    {
        var sweep = new WarMachine_Attack();
        return new Sequence(
            skill.FaceTarget(),
            skill.Announced(new UnitNode_WindUp(() => sweep.LayCone()) { AnimationState = AnimationState.Skill_1 }, sweep),
            new UnitNode_Rest(RestSeconds));
    }

    [Tree("warmachine_missilerain")]
    private static Node Rain(TreeVariables skill) => new Sequence(
        skill.Attack(AnimationState.Skill_2, new WarMachine_SpawnMissile()),
        new UnitNode_Rest(SecondsUntilRainIsOver));

    [Tree("warmachine_explosion")]
    private static Node BlowUp(TreeVariables skill) => new Sequence(
        skill.LayCircle(CastDirection.Center),
        new UnitNode_WindUp(() => skill.Circle.Value) { AnimationState = AnimationState.Skill_3 },
        new WarMachine_Explosion { Circle = skill.Circle });
}
