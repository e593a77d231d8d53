/*
 * Prepares each living dog in one update: it reserves the trace that the dog follows later and
 * adds the buffs which the tracker's upgrades allow. The shield is given regardless of upgrades.
 */
using static Quarnel.SquadModuleType;

namespace Quarnel;

/// <summary>Reloads, which may bring a dog back, then shields the dogs and sends them after the oldest mark.</summary>
public sealed class FangTracker_ShieldDog : UnitNode_Base<FangTracker>
{
    protected override NodeStatus OnUpdate()
    {
        // Must come before the loop, so that a dog it brings back gets its share.
        Actor.Reload();
        foreach (var dog in Actor.Dogs.Where(static dog => !dog.IsDie))
        {
            dog.ReserveMarkingTrace = true;
            foreach (var buff in GetBuffs())
                dog.ActorSystems.BuffSystem.AddBuff(Actor.Id, buff);
        }
        return NodeStatus.Success;
    }

    /// <summary>
    /// Runs anew for each dog. The load upgrade lengthens both timed buffs, thorns by its first
    /// value and counter by its second.
    /// </summary>
    private IEnumerable<BuffInfo> GetBuffs()
    {
        yield return BuffInfoFactory.Shield(Skill.EffectValues[0] * Actor.GetFactor(WeaponModuleType.CyberneticsLeashShieldUp));
        if (Actor.FindValues(DogNerveBoost) is [var chance, var counterSeconds, ..])
            yield return BuffInfoFactory.Counter(chance, counterSeconds + Actor.GetValue(FullLoadDog, 1));
        if (Actor.FindValues(ThornArmorDog) is [var percent, var thornSeconds, ..])
            yield return BuffInfoFactory.ThornsByMaxHp(percent * Actor.GetFactor(SteelThorns), thornSeconds + Actor.GetValue(FullLoadDog));
    }
}
