namespace InGame.System;

/// <summary>Counts what the player's missions ask for.</summary>
public class MissionSystem : BaseSystem;
