namespace InGame.Actor;

/// <summary>
/// Its bearer is a team of its own: it attacks everybody, with plain attacks alone, and its old friends don't strike back.
/// </summary>
public class MadnessBuffType(BuffTypeModuleInfo info) : BuffTypeModule(info)
{
    private const int FirstTeam = 100000;

    private static int _madnessTeam = FirstTeam;

    private int _currentMadnessTeam;

    protected override void OnStart(bool isReconnect)
    {
        _currentMadnessTeam = _madnessTeam++;
        var alliance = GameSystem.Instance.Alliance;
        alliance.AddTeam(_currentMadnessTeam);
        alliance.AddAlliance(Actor.Info.OriginTeam, _currentMadnessTeam);
        Actor.Info.OverrideTeam = _currentMadnessTeam;
        Actor.Target = Target.Empty;
        LockSkills(true);
    }

    protected override void OnKill()
    {
        GameSystem.Instance.Alliance.RemoveAlliance(Actor.Info.OriginTeam, _currentMadnessTeam);
        Actor.Info.OverrideTeam = null;
        Actor.Target = Target.Empty;
        LockSkills(false);
    }

    private void LockSkills(bool isLocked)
    {
        foreach (var skill in Actor.ActorSystems.SkillSystem.GetSkillStatusList())
        {
            if (skill.Data.SkillType != SkillType.NormalSkill)
                skill.LockCanUse.SetLock(this, isLocked);
        }
    }
}
