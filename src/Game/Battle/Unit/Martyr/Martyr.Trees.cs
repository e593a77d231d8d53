/*
 * Builds the two behaviour trees of the martyr. Roll fixes its destination, warns along a lane,
 * rolls, strikes those around him and then asks for his death. Burst plays the death animation to
 * its end and leaves the puddle through Martyr_SpawnAOE. The nodes pass their results on in shared
 * variables, so their order in a sequence matters.
 */
namespace Quarnel;

internal static class MartyrTrees
{
    private const float RollingSpeed = 5f;

    /// <summary>His own body is between him and the end of his roll.</summary>
    private const float NearEnough = 0.45f;

    /// <summary>
    /// The roll ends on arrival or on a collision, whichever comes first. Both it and the strike
    /// are wrapped to succeed, so that a blocked way or an empty circle can't keep him from
    /// reaching UnitNode_SetDie.
    /// </summary>
    [Tree(Martyr.RollingSkillId)]
    private static Node Roll(TreeVariables skill)
    {
        // These are still empty while the tree is built; the nodes hold the variables themselves,
        // and the UnitNode_Do below fills them before the wind-up and the knockback read them.
        var (lane, push) = (skill.Get<SharedBoxShape>("Lane"), skill.Float("Push"));
        var roll = new UnitNode_Move
        {
            Position = skill.Destination,
            UsePosition = true,
            UseUpdateUtillArrive = true,
            UseStamina = false,
            OverrideSpeed = RollingSpeed,
            MinDistance = NearEnough,
        };
        return new Sequence(
            skill.FaceTarget(),
            new Martyr_SetSharedRollingDestination { Destination = skill.Destination },
            new UnitNode_Do<Martyr>(martyr =>
            {
                // The lane runs one radius past the destination, as the strike reaches that far:
                // for a roll of 8 metres and a radius of 1.5 it is 9.5 long and 3 wide.
                var beyond = (martyr.Target.Position - martyr.Position).Normalized() * skill.Radius.Value;
                lane.Value = Physics2D.BoxShape.Between(martyr.Position, skill.Destination.Value + beyond, skill.Radius.Value * 2f);
                push.Value = martyr.FindSkill(Martyr.RollingSkillId)!.EffectValues[0];
            }),
            new UnitNode_WindUp(() => lane.Value) { AnimationState = AnimationState.Skill_1, Stays = true },
            new UnitNode_SetRunSkillState(),
            new Together(TogetherEnd.FirstEnds, new Always(NodeStatus.Success, roll), new UnitNode_IsCollision()),
            new Always(NodeStatus.Success, new Sequence(
                skill.FindInCircle(),
                skill.Hit("effect_hit_3", "enemy_hit", whom: skill.Found),
                new UnitNode_KnockBack { TargetIds = skill.Found, Force = push })),
            new UnitNode_SetDie { IsRequestDieSequenceOnBt = true });
    }

    [Tree("martyr_remnantofsacrifice")]
    private static Node Burst(TreeVariables skill) => new Sequence(
        new UnitNode_Animation
        {
            AnimationState = AnimationState.Dead,
            ActionLength = skill.ActionLength,
            IsForceRun = true,
            IsWait = true,
        },
        new Martyr_SpawnAOE());
}
