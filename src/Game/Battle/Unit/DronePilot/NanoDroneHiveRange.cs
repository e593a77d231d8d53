using InGame.AOE;

namespace InGame;

/// <summary>As wide as the swarm will be.</summary>
[Template]
public sealed class NanoDroneHiveRange : CircleActionSkillRange
{
    public override float GetExtent() => AOE_NanoDroneHive.GetDiameter(Skill, Actor);
}
