namespace InGame.Actor;

/// <summary>Changes the damage before the victim's defence.</summary>
public interface ICalcATKDamageModule : ICalcATKModule
{
    float CalcDamage(float originDamage, Target target, ActorHelper.BaseDamageFrom damageFrom, AttackType attackType);
}
