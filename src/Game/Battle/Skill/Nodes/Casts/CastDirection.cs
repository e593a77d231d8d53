namespace Quarnel;

/// <summary>To which side of an actor an area lies.</summary>
public enum CastDirection { Center, Target, Front, Back }
