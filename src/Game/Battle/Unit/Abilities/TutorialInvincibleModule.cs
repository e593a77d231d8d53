namespace InGame.Actor;

/// <summary>The very first battle can't be lost: troops keep their last point, the rover most of its HP.</summary>
public class TutorialInvincibleModule : SpecialAbilityModule, ICalcHitDamageModule
{
    private const float RoverShare = 0.75f;
    private const float LastPoint = 1f;

    public float CalcDamage(float damage, Target attacker)
    {
        var left = Actor.Info.Hp - damage;
        var floor = Actor is Rcr ? Actor.Info.MaxHp * RoverShare : LastPoint;
        if (Actor is Rcr ? left >= floor : left > floor)
            return damage;
        Actor.Info.Hp = floor;
        return 0f;
    }
}
