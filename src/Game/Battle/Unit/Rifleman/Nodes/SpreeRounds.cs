/*
 * Applies the rounds of one spree to their victims. RifleMan_ShotAllBullets makes one instance per
 * spree, calls Hit for each victim of a round and EndSuppression when the node ends. The slow has
 * no duration here: it stays in the victim's external stats until EndSuppression resets the
 * containers noted in _slowStats, so that call must not be left out.
 */
using static Quarnel.SquadModuleType;

namespace Quarnel;

/// <summary>What the rounds of one spree do to those they hit.</summary>
internal sealed class SpreeRounds(Rifleman rifleman, ISkillStatus spree, float range)
{
    /// <summary>Of the heavy rounds; the others stagger.</summary>
    private const float KnockBackChance = 50f;

    private readonly ActorHelper.SkillDamageFrom _cause = new(spree.Data.Id);
    private readonly HashSet<StatContainer<ExternalStatType>> _slowStats = [];

    /// <summary>Each rifleman slows by himself.</summary>
    private readonly string _slowSource = $"{nameof(RifleMan_ShotAllBullets)}_{rifleman.Id}";

    public void Hit(IActionActor victim)
    {
        Suppress(victim);
        Gunfire.ShowTracer(rifleman, victim.MiddlePosition);
        var hits = rifleman.Attack(GetDamage(victim), _cause, victim.Self);
        var isHeavy = TryShove(victim);
        // Burning is based on the damage of the first hit that Attack returns; with no hit there
        // is no burn.
        if (hits is [var hit, ..])
            TryBurn(victim, hit.Damage);
        Show(isHeavy ? "effect_hit_heavybulletspree" : "effect_hit_1", victim);
    }

    public void EndSuppression()
    {
        foreach (var stats in _slowStats)
            stats.Reset();
        _slowStats.Clear();
    }

    private float GetDamage(IActionActor victim)
    {
        var addedPercent = rifleman.GetValue(SpreeFatBullet) - rifleman.GetValue(SpreeMag, 1);
        var closeness = Math.Clamp(1f - (Vector2.Distance(rifleman.Position.XZO(), victim.Position.XZO()) / range), 0f, 1f);
        var pointBlankPercent = closeness * rifleman.GetValue(WeaponModuleType.OverfireSystemNearEnemyDmgUp);
        // The two bonuses multiply. Added 30 less 10 gives 1.2; at distance 1 of range 4 the
        // closeness is 0.75, which turns a near bonus of 40 into 30 percent, or 1.3. Together that
        // is 1.56 times the base. At full range or beyond, the near bonus is zero.
        return spree.Damage * (1f + (addedPercent / 100f)) * (1f + (pointBlankPercent / 100f));
    }

    private void Suppress(IActionActor victim)
    {
        if (rifleman.FindValues(SuppressiveFire) is not [var slow, ..])
            return;
        var stats = victim.Info.ExternalStatGroup.GetOrCreateStatContainer(_slowSource);
        // Add is true only for a container not yet noted, so further rounds on the same victim
        // don't set the slow again.
        if (_slowStats.Add(stats))
            stats.SetValue(ExternalStatType.Slow, slow);
    }

    private bool TryShove(IActionActor victim)
    {
        if (rifleman.FindValues(HeavyBulletSpree) is not [var chance, var distance, ..] || !Utility.IsPassProbability(chance))
            return false;
        // A heavy round staggers or shoves, not both. A victim that isn't a Unit can't be shoved,
        // yet the round still counts as heavy for the hit effect.
        if (!Utility.IsPassProbability(KnockBackChance))
            victim.ActorSystems.BuffSystem.AddBuff(rifleman.Id, BuffInfoFactory.Stagger());
        else if (victim is Unit unit)
            ActorHelper.Behaviour.KnockBack(unit, rifleman.Position, distance, rifleman.Id);
        return true;
    }

    private void TryBurn(IActionActor victim, float hitDamage)
    {
        if (rifleman.FindValues(OverheatBullet) is not [var chance, var seconds, var percent, ..] || !Utility.IsPassProbability(chance))
            return;
        // A hit of 200 at 20 percent passes 40 to the burn.
        victim.ActorSystems.BuffSystem.AddBuff(rifleman.Id, BuffInfoFactory.Burning(hitDamage * percent / 100f, seconds));
        Show("effect_hit_overheatbullet", victim);
    }

    private void Show(string effect, IActionActor victim) =>
        GameSystem.Instance.EffectService.SpawnWithHolder(effect, rifleman, victim, ViewLocation.Middle);
}
