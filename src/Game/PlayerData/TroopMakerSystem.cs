namespace InGame.System;

/// <summary>Makes battle characters out of owned troops.</summary>
public class TroopMakerSystem : BaseSystem;
