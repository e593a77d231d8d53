/*
 * Two nodes that land one cut each as they start, aimed at the actor's current target; SwordUser
 * works out the circle, victims and damage.
 */
namespace Quarnel;

public sealed class SwordUser_HHSwordTechniqueDamage : UnitNode_Base<SwordUser>
{
    protected override void OnStart()
    {
        base.OnStart();
        Actor.NormalAttackDoDamage(Actor.Target.Id, showsBlade: true);
    }
}

public sealed class SwordUser_HHSTHeavySwordDamage : UnitNode_Base<SwordUser>
{
    protected override void OnStart()
    {
        base.OnStart();
        Actor.HeavySwordNormalAttackDoDamage(Actor.Target.Id, showsBlade: true);
    }
}
