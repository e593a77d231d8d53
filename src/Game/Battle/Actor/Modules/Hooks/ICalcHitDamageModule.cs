namespace InGame.Actor;

/// <summary>Changes the damage that its actor takes, last of all.</summary>
public interface ICalcHitDamageModule : ICalcHitModule
{
    float CalcDamage(float originDamage, Target attacker);
}
