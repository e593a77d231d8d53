namespace InGame.Actor.System;

/// <summary>Fires a skill that needs no aim.</summary>
public class ClickActionSkillAutoController(Unit actor, ActionSkillStatus actionSkill) : ActionSkillAutoController(actor, actionSkill)
{
    protected override bool TryGetSkillCommandData(out UserSkillCommandData commandData)
    {
        commandData = new UserSkillCommandData { SelectedSkillKey = ActionSkill.Data.Id };
        return true;
    }
}

/// <summary>Puts the shield up as soon as there is an enemy.</summary>
public class PortableEnergyShieldAutoContorller(Unit actor, ActionSkillStatus actionSkill) : ClickActionSkillAutoController(actor,
    actionSkill)
{
    protected override bool CanUseSkill() => base.CanUseSkill() && HasEnemy;
}

/// <summary>Sends the drones out as soon as there is an enemy.</summary>
public class BombDroneHiveAutoController(Unit actor, ActionSkillStatus actionSkill) : ClickActionSkillAutoController(actor, actionSkill)
{
    protected override bool CanUseSkill() => base.CanUseSkill() && HasEnemy;
}

/// <summary>Sends the swarm out as soon as there is an enemy.</summary>
public class NanoDroneHiveAutoController(Unit actor, ActionSkillStatus actionSkill) : ClickActionSkillAutoController(actor, actionSkill)
{
    protected override bool CanUseSkill() => base.CanUseSkill() && HasEnemy;
}
