namespace InGame.System;

/// <summary>Refills currencies over time.</summary>
public class CurrencyAutoChargeSystem : BaseSystem;
