namespace Quarnel;

/// <summary>Where an actor stands, and what a skill reaches.</summary>
[Flags]
public enum Layer { None = 0, Ground = 1, Air = 2, All = -1 }
