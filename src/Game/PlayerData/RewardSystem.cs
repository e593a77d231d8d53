namespace InGame.System;

/// <summary>Gives rewards and shows them.</summary>
public class RewardSystem : BaseSystem;
