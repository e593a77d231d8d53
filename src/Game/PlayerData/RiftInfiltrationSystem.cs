namespace InGame.System;

/// <summary>What the lobby knows of the rift.</summary>
public class RiftInfiltrationSystem : BaseSystem;
