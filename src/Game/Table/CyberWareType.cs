namespace Quarnel;

/// <summary>Where a troop wears cyberware.</summary>
public enum CyberWareType { None = -1, Brain, Organ, Neuro, Body, End }
