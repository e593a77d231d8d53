namespace Quarnel;

/// <summary>What ends a buff besides being removed.</summary>
public enum BuffEndConditionType { None, Time, CasterDie }
