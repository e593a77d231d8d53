/*
 * Builds the behaviour trees of four skills out of sequences, in which a failing step ends the
 * rest. Steps hand values on through the skill's shared variables: one writes Destination, Circle
 * or Found and later ones read it, so their order matters. Avoid and Judge share Leap. Frenzy's
 * last step grants the chance to avoid, and Avoid's last step stamps the time that
 * Reaper.ReaperJudgement compares with the clock.
 */
namespace Quarnel;

internal static class ReaperTrees
{
    /// <summary>As long as the clips keep him in the air.</summary>
    private const float LeapSeconds = 0.4f;

    /// <summary>Of the harvest: he has arrived when the scythe comes down.</summary>
    private const float RushShare = 0.4f;

    /// <summary>
    /// The stop stands between the rush and the attack key, so that he has ceased to follow when
    /// the blow falls. Always keeps a failed attack from cutting off the final wait.
    /// </summary>
    [Tree("reaper_attack_harvest")]
    private static Node Harvest(TreeVariables skill) => new Sequence(
        skill.FaceTarget(),
        skill.Animate(AnimationState.Skill_1),
        new Reaper_FollowTarget
        {
            SkillId = "reaper_followtarget",
            ActionLength = skill.ActionLength,
            ActionLengthRatio = RushShare,
            AppliedAnimationSpeed = skill.AnimationSpeed,
        },
        new UnitNode_Stop(),
        skill.WaitFor(AnimationState.Skill_1, SkillSteps.AttackKey),
        new UnitNode_SetRunSkillState(),
        new Always(NodeStatus.Success, new Reaper_HarvestAttack()),
        skill.WaitOut());

    [Tree("reaper_frenzy")]
    private static Node Frenzy(TreeVariables skill)
    {
        return new Sequence(
            skill.FaceTarget(),
            skill.LayCircle(CastDirection.Center),
            skill.Announced(
                new UnitNode_WindUp(() => skill.Circle.Value) { AnimationState = AnimationState.Skill_3, Stays = true },
                Whirl(0),
                Whirl(1),
                Whirl(2)),
            new UnitNode_Do<Reaper>(static reaper => reaper.HasAvoidChance = true));

        // Each turn waits for its own attack key, numbered 0 to 2. The search comes just before
        // the attack, so a turn strikes those who stand in the circle then, not those of the turn
        // before. Always lets the next turn come even when this one fails.
        Node Whirl(int turn) => new Always(NodeStatus.Success, new Sequence(
            skill.WaitFor(AnimationState.Skill_3, SkillSteps.AttackKey, turn),
            new UnitNode_Do<Reaper>(_ => SlamEffects.ShowSlam(skill.Circle.Value, "effect_reaper_whirl")),
            skill.SearchCircle(),
            new Reaper_FrenzyAttack { CastedIds = skill.Found }));
    }

    [Tree("reaper_avoid")]
    private static Node Avoid(TreeVariables skill) => new Sequence(
        new Reaper_CanAvoidNormalAttack(),
        new Reaper_SetSharedAvoidPosition { BackwardPosition = skill.Destination },
        skill.Perform(AnimationState.Skill_4, Leap(skill)),
        new Reaper_SetLastTime { IsAvoid = true });

    /// <summary>
    /// The circle is laid around the destination, so the destination must be found first. The
    /// wind-up gets the circle through a lambda, because the tree is built before the circle has
    /// its value.
    /// </summary>
    [Tree("reaper_judgement")]
    private static Node Judge(TreeVariables skill) => new Sequence(
        skill.FaceTarget(),
        new Reaper_SetSharedJumpDestination { TargetType = ActorHelper.TargetType.Target, Destination = skill.Destination },
        new UnitNode_Do<Reaper>(_ => skill.Circle.Value = new Physics2D.CircleShape(skill.Destination.Value.XZO(), skill.Radius.Value)),
        skill.Announced(
            new UnitNode_WindUp(() => skill.Circle.Value)
            {
                AnimationState = AnimationState.Skill_2,
                TimingKey = "Start",
                Delay = LeapSeconds,
            },
            Leap(skill),
            new UnitNode_Do<Reaper>(_ => SlamEffects.ShowSlam(skill.Circle.Value)),
            new UnitNode_PlaySound { SoundId = "reaper_judgement" },
            skill.SearchCircle(),
            skill.Hit("effect_hit_3", whom: skill.Found)));

    private static Sequence Leap(TreeVariables skill) => new(
        new Reaper_JudgementSetting { IsStart = true },
        new UnitNode_Jump { Destination = skill.Destination, Duration = LeapSeconds },
        new Reaper_JudgementSetting { IsStart = false });
}
