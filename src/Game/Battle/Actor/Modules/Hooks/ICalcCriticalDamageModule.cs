namespace InGame.Actor;

/// <summary>Changes what critical hits deal.</summary>
public interface ICalcCriticalDamageModule : ICalcATKModule
{
    /// <returns>what a critical hit deals of the damage, in percent</returns>
    float CalcCriticalDamage(float originCriticalDamagePer, Target target);
}
