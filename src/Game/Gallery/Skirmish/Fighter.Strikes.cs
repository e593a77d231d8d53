/*
 * Resolves the moment a fighter's swing lands: muzzle flash, damage, hit effect, then chance
 * extras. The Fight task calls Strike once per swing, and the extras depend on the damage result.
 */
namespace Quarnel.Gallery;

public sealed partial class Fighter
{
    private const float Shot = 2f;
    private const float ShieldChance = 2f;

    /// <summary>Hits as it is its way; now and then something comes with it.</summary>
    private void Strike(Target target)
    {
        if (Way.Reach > Shot)
            GameSystem.EffectService.SpawnWithHolder("effect_muzzle", this, ViewLocation.Projectile);
        var skills = ActorSystems.SkillSystem.AutoSkillList;
        // The first automatic skill deals the damage if there is one, else the plain attack.
        var hits = skills.Count > 0 ? Attack(skills[0].Key, target) : Attack(Info.Damage, ActorHelper.EmptyDamageFrom.Nameless, target);
        // Goes on only for exactly one unblocked hit on a Unit that still exists; otherwise there
        // is no effect, buff or shield.
        if (hits is not [{ IsBlock: false } hit] || hit.Victim.GetActor() is not Unit victim)
            return;

        GameSystem.EffectService.SpawnWithHolder(hit.IsCritical ? "effect_hit_2" : "effect_hit_1", victim, ViewLocation.Middle);
        // The chance is in percent: a Gift of 0.1 passes 10 times in 100.
        if (Utility.IsPassProbability(Way.Gift * 100f))
        {
            victim.ActorSystems.BuffSystem.AddBuff(Id, Way.MakeBuff(), 0);
            if (Way.Push > 0f)
                ActorHelper.Behaviour.KnockBack(victim, Position, Way.Push, Id);
        }
        if (Utility.IsPassProbability(ShieldChance))
            ActorSystems.BuffSystem.AddBuff(Id, BuffInfoFactory.Shield(20f), 0);
    }
}
