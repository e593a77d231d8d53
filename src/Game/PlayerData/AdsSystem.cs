namespace InGame.System;

/// <summary>Shows sponsor broadcasts and counts them.</summary>
public class AdsSystem : BaseSystem;
