/*
 * Describes his skills as trees of nodes, each tied to its skill id by the Tree attribute. Apart
 * from Snipe they hand their effect node and a clip to a ready pattern: Attack, Perform or
 * Ordered. Snipe spells out its steps, since the dogs must be sent off before he aims and the
 * target is checked again just before the shot.
 */
namespace Quarnel;

/// <summary>His skills.</summary>
public partial class FangTracker
{
    [Tree(MarkingShotSkillId)]
    private static Node Shoot(TreeVariables skill) =>
        skill.Attack(AnimationState.Skill_1, new FangTracker_MarkingShot(), new UnitNode_AddATKCount { AddATKCount = -1 });

    [Tree(ShieldDogSkillId)]
    private static Node ShieldDogs(TreeVariables skill) => skill.Perform(AnimationState.Skill_2, new FangTracker_ShieldDog());

    [Tree(DogTurretSkillId)]
    private static Node DeployTurrets(TreeVariables skill) => skill.Attack(AnimationState.Skill_3, new FangTracker_DogTurret());

    /// <summary>The dogs pin the victim down while he takes aim.</summary>
    [Tree(HighDensitySniperBulletSkillId)]
    private static Node Snipe(TreeVariables skill)
    {
        // The animation, both waits and the aim effect share this clip, because the waits look for
        // keys in it; another clip in one of them would break the timing.
        const AnimationState Clip = AnimationState.Skill_4;
        // Nodes fill these two while the tree runs, and the command to the dogs reads them, so it
        // has to come third. The victim isn't written again: if he later takes another target, the
        // dogs' order still names the first.
        var (dogs, victim) = (skill.Get<SharedIntList>("Dogs"), skill.Int("Victim"));
        return new Sequence(
            new UnitNode_SetSharedFamilyIds { ChildrenIdList = dogs },
            new UnitNode_Do<FangTracker>(tracker => victim.Value = tracker.Target.Id),
            new UnitNode_SendCommandSkillEvent { SkillId = DogUnit.SkillIdDogStorm, TargetIds = dogs, SkillTargetId = victim },
            skill.FaceTarget(),
            skill.Animate(Clip),
            skill.WaitFor(Clip, "Aim"),
            new UnitNode_AimEffect
            {
                AnimationState = Clip,
                StartKey = "Aim",
                EndKey = SkillSteps.AttackKey,
                AnimationSpeed = skill.AnimationSpeed,
            },
            skill.WaitFor(Clip, SkillSteps.AttackKey),
            new Selector( // others shoot too: if his victim has fallen he takes the next, and with nobody left he saves the bullet
                new UnitNode_Is<FangTracker>(static tracker => !tracker.Target.IsDie),
                new Sequence(new UnitNode_SetTargetOfCurrentSkill { SearchRange = -1f }, skill.FaceTarget())),
            new UnitNode_SetRunSkillState(),
            new FangTracker_HeadShot(),
            skill.WaitOut());
    }

    [Tree(ParasiticBurstShotSkillId)]
    private static Node FireParasites(TreeVariables skill) =>
        skill.Ordered(AnimationState.Skill_5, new FangTracker_ParasiticBurstShot { CommandData = skill.Order });
}
