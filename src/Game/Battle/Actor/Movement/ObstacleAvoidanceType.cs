namespace InGame.Actor;

/// <summary>How much care a unit takes to walk around others. The ground tells only some from none.</summary>
public enum ObstacleAvoidanceType { None, Low, Medium, Good, High }
