namespace Quarnel;

/// <summary>How much an enemy is to be feared; bosses begin at <see cref="HighDanger"/>.</summary>
public enum DangerLevel { Normal = 101, Danger, HighDanger, Disaster }
