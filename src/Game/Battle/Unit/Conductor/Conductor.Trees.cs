/*
 * Builds two skills: a slam with a rest, and a charge along a lane. The charge's second step works
 * out the terminus and the lane and stores them in shared variables. The wind-up, the jump and the
 * run-down read them from there, so that step has to come before them.
 */
namespace Quarnel;

internal static class ConductorTrees
{
    private const float RideSeconds = 0.45f;

    /// <summary>Who stands right before him must see a lane too.</summary>
    private const float ShortestRide = 2.5f;

    private const float RestSeconds = 2.5f;

    [Tree("conductor_rend")]
    private static Node Rend(TreeVariables skill) => new Sequence(skill.Slam(AnimationState.Skill_1), new UnitNode_Rest(RestSeconds));

    /// <summary>He shows his line, and then runs down whoever is still on it.</summary>
    [Tree("conductor_charge")]
    private static Node Charge(TreeVariables skill)
    {
        var lane = skill.Get<SharedBoxShape>("Lane");
        // The lane is read through a lambda, since it gets its value only when the sequence runs,
        // after the tree is built.
        var windUp = new UnitNode_WindUp(() => lane.Value) { AnimationState = AnimationState.Skill_1, Stays = true };
        return new Sequence(
            skill.FaceTarget(),
            new UnitNode_Do<Unit>(conductor =>
            {
                skill.Destination.Value = FindTerminus(conductor);
                // The lane goes one radius beyond the terminus and is two radii wide, so the
                // striking circle still fits at the end: a ride of 5 with radius 1 gives a lane 6
                // long and 2 wide.
                var beyond = (skill.Destination.Value - conductor.Position).Normalized() * skill.Radius.Value;
                lane.Value = Physics2D.BoxShape.Between(conductor.Position, skill.Destination.Value + beyond, skill.Radius.Value * 2f);
            }),
            windUp,
            new UnitNode_SetRunSkillState(),
            new UnitNode_Animation { AnimationState = AnimationState.Run, IsForceRun = true },
            new Together(
                TogetherEnd.FirstEnds,
                new UnitNode_Jump { Destination = skill.Destination, Duration = RideSeconds },
                new Conductor_RunDown { Lane = lane }),
            windUp.EndDanger(),
            new UnitNode_Rest(RestSeconds));
    }

    private static Vector3 FindTerminus(Unit conductor)
    {
        var way = (conductor.Target.Position - conductor.Position).XOZ();
        // A target 1 away still gives a ride of 2.5, one 6 away gives 6. Clamping comes last, so
        // at the edge of the field the ride can be shorter.
        var end = conductor.Position + (way.Normalized() * MathF.Max(way.Length(), ShortestRide));
        return GameSystem.Instance.InGameModeBase!.Map!.ClampPositionToFightArea(end);
    }
}
