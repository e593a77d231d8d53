namespace Quarnel;

/// <summary>A skill that waits for the player.</summary>
public class ActionSkillStatus(string key, IActionActor actor, Table.UnitSkills row, int level)
    : SkillStatus<ActionSkillData>(key, actor, new ActionSkillData(row), level);
