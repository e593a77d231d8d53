/*
 * Ties the pilot's five skill keys to behaviour trees, each a single pose with the node that does
 * the work.
 */
namespace InGame.Actor;

/// <summary>His skills. The first three are only gestures: what comes of them is in the drones' trees.</summary>
public partial class DronePilot
{
    [Tree(SkillIdDroneShotMode)]
    private static Node PointAtTargets(TreeVariables skill) => skill.Attack(AnimationState.Skill_1, new DronePilot_ResetDroneShotMode());

    [Tree(SkillIdDroneShock)]
    private static Node OrderShock(TreeVariables skill) => skill.Attack(AnimationState.Skill_2, new DronePilot_DroneShock());

    /// <summary>
    /// The beams come from a module that this node adds to each living drone; the drone's own tree
    /// for this skill adds only a pose.
    /// </summary>
    [Tree(SkillIdInterceptionLaser)]
    private static Node OrderLasers(TreeVariables skill) => skill.Attack(AnimationState.Skill_3, new DronePilot_InterceptionLaser());

    [Tree(SkillIdClusterBoom)]
    private static Node LaunchBombDrones(TreeVariables skill) => skill.Ordered(AnimationState.Skill_4, new DronePilot_ClusterBoom());

    [Tree(SkillIdNanoDroneHive)]
    private static Node FreeSwarm(TreeVariables skill) => skill.Ordered(AnimationState.Skill_5, new DronePilot_SpawnNanoDroneHive());
}
