namespace InGame.Actor;

/// <summary>Has a say in what hits do to its actor.</summary>
public interface ICalcHitModule;
