namespace Quarnel;

internal static class PilgrimTrees
{
    private const float RestSeconds = 2.2f;

    /// <summary>The first clip of the dead is their rising.</summary>
    [Tree("pilgrimdead_attack_staff")]
    private static Node Strike(TreeVariables skill) => new Sequence(skill.Slam(AnimationState.Skill_2), new UnitNode_Rest(RestSeconds));

    /// <summary>He needn't come near: thorns break out of the ground where his target stands.</summary>
    [Tree("pilgrimdead_thicket")]
    private static Node Thicket(TreeVariables skill) => new Sequence(
        skill.FaceTarget(),
        new UnitNode_SetSharedCircleCastShape
        {
            TargetType = ActorHelper.TargetType.Target,
            Radius = skill.Radius,
            Shape = skill.Circle,
        },
        skill.Announced(
            new UnitNode_WindUp(() => skill.Circle.Value) { AnimationState = AnimationState.Skill_2 },
            new UnitNode_Do<IActionActor>(_ => SlamEffects.ShowSlam(skill.Circle.Value, "effect_slam_thorns")),
            skill.SearchCircle(),
            skill.Hit("effect_hit_3", "enemy_hit", whom: skill.Found)),
        new UnitNode_Rest(RestSeconds));

    /// <summary>The same blow, but the ground bursts open all the way to the target and beyond.</summary>
    [Tree(PilgrimHighDead.FurrowSkillId)]
    private static Node Furrow(TreeVariables skill)
    {
        var lane = skill.Get<SharedBoxShape>("Lane");
        return new Sequence(
            skill.FaceTarget(),
            new UnitNode_Do<PilgrimHighDead>(pilgrim => lane.Value = pilgrim.LayFurrow()),
            skill.Announced(
                new UnitNode_WindUp(() => lane.Value) { AnimationState = AnimationState.Skill_2 },
                new UnitNode_Do<PilgrimHighDead>(pilgrim => pilgrim.TearUp(lane.Value))),
            new UnitNode_Rest(RestSeconds));
    }

    [Tree("pilgrim_corpse")]
    private static Node RiseAgain(TreeVariables skill) => new Sequence(
        new UnitNode_Animation { AnimationState = AnimationState.Dead, IsForceRun = true, IsWait = true },
        new PilgrimNode_SummonCorpse());
}
