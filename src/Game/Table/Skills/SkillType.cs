namespace Quarnel;

public enum SkillType { None = -1, Initialize, NormalSkill, AutoSkill, ActionSkill, UnitCommandSkill }

/// <summary>What sets a skill off by itself.</summary>
public enum SkillCondition { None = -1, Auto, BeHit, Die }

/// <summary>Whose attacks fill an automatic skill's gauge.</summary>
public enum AutoSkillChargeCondition { None = -1, NormalSkill, DroneNormalSkill }
