namespace Quarnel;

/// <summary>What must hold before the player can fire a troop's action skill.</summary>
public enum ActionSkillRunCondition { None = -1, HasTargetInField, ReceiveTargetIsValid }

/// <summary>Where the range of an action skill begins: around the troop or at its side.</summary>
public enum SkillRangePositionType { Center, Side }

/// <summary>A direction as a unit sees it.</summary>
public enum ActorDirection { Front, Back, Center }
