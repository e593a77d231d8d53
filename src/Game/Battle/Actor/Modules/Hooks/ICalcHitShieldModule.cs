namespace InGame.Actor;

/// <summary>Takes hits in place of its actor's HP. The first that can takes all of a hit.</summary>
public interface ICalcHitShieldModule : ICalcHitModule, IPriorityModule
{
    /// <summary>Whether it takes the next hit.</summary>
    bool HasShield { get; }

    /// <returns>what it could not take</returns>
    float CalcShieldDamage(float originDamage);
}
