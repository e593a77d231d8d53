namespace InGame.System;

/// <summary>Draws the supplies that the colony can ask for.</summary>
public class SupplyRequestSystem : BaseSystem;
