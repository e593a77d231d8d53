namespace Quarnel;

/// <summary>When a count starts over.</summary>
public enum LimitType { None, Day, EnterInGame }
