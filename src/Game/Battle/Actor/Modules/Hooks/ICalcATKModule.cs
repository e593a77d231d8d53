namespace InGame.Actor;

/// <summary>Has a say in what its actor's attacks do.</summary>
public interface ICalcATKModule;
