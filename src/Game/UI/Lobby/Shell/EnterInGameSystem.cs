namespace InGame.System;

/// <summary>Holds what leads from the lobby into a battle.</summary>
public class EnterInGameSystem : BaseSystem;
