namespace InGame.Actor;

/// <summary>Can stop a hit before anything else is tried.</summary>
public interface ICalcBeforeCanHitModule : ICalcHitModule
{
    /// <returns>false stops the hit</returns>
    bool CanHit(float originDamage, Target attacker);
}
