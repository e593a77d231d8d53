namespace InGame.Actor;

/// <summary>Changes the damage that the victim's defence has left.</summary>
public interface ICalcRealFinalDamageModule : ICalcATKModule
{
    float CalcDamage(float originDamage, Target target, ActorHelper.BaseDamageFrom damageFrom, AttackType attackType);
}
