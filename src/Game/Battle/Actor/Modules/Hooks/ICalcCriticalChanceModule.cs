namespace InGame.Actor;

/// <summary>Changes the chance of critical hits.</summary>
public interface ICalcCriticalChanceModule : ICalcATKModule
{
    /// <returns>the chance against this target, in percent</returns>
    float CalcCriticalChance(float originCriticalChance, Target target);
}
