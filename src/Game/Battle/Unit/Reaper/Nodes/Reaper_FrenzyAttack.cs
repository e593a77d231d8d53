/*
 * Strikes each actor whose id an earlier search left in CastedIds, with the skill's damage plus a
 * share of the victim's maximum HP.
 */
namespace Quarnel;

/// <summary>Hits each of them, the harder the more HP he can have. Fails without any.</summary>
public sealed class Reaper_FrenzyAttack : UnitNode_Base<Reaper>
{
    public required SharedIntList CastedIds { get; init; }

    protected override NodeStatus OnUpdate()
    {
        if (CastedIds.Value is not { Count: > 0 } ids)
            return NodeStatus.Failure;
        // The share is a percentage and counts as 0 when the skill has no second value. Damage 100
        // with 5 percent deals 200 to a victim with 2000 maximum HP.
        var (damage, share) = (Skill.Damage, Skill.EffectValues.ElementAtOrDefault(1) / 100f);
        var cause = new ActorHelper.SkillDamageFrom(SkillId.Value!);
        foreach (var id in ids)
        {
            // An id may outlive its actor, so those no longer found are passed over.
            if (!ActionActorContainer.TryGet(id, out var victim))
                continue;
            System.EffectService.SpawnWithHolder("effect_hit_2", victim, ViewLocation.Middle);
            Actor.Attack(damage + (share * victim.Info.MaxHp), cause, victim.Self);
        }
        BattleSound.Play("reaper_frenzy_hit");
        return NodeStatus.Success;
    }
}
