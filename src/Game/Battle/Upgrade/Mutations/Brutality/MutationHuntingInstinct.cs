/*
 * Builds up the owner's critical chance and critical damage with every normal skill started, then
 * spends them on the first attack that lands a critical hit. OnMyActorEvent picks the path: a
 * skill start calls Action, a critical attack hands its critical hits to Maul. Maul frightens,
 * then wounds, then drops the stacks unless a roll keeps them. Apart from that cycle, CalcDamage
 * weakens blows from attackers who are bleeding.
 */
namespace InGame;

/// <summary>Each normal attack brings a critical hit nearer. That one draws blood, and the hunt begins anew.</summary>
[ModuleFor(MutationType.HuntingInstinct)]
public sealed class MutationHuntingInstinct(MutationModuleInfo info) : BrutalityMutation(info), ICalcHitDamageModule
{
    /// <summary>
    /// EffectValues is read by position: critical chance, critical damage, bleeding in percent of
    /// the hit, bleeding seconds.
    /// </summary>
    private float CriticalChanceStatValue => EffectValues[0];

    private float CriticalDamageStatValue => EffectValues[1];

    private float BleedingDamageRatio => EffectValues[2];

    private float BleedingDuration => EffectValues[3];

    /// <summary>
    /// With a branch value of 20, a bleeding attacker's 50 damage becomes 40; without the branch
    /// SubValue is 0 and the damage stays whole.
    /// </summary>
    public float CalcDamage(float originDamage, Target attacker) =>
        IsBleeding(attacker) ? originDamage * (1f - (SubValue(MutationSubType.SpritOfHunter) / 100f)) : originDamage;

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param is ActorEventStartSkill { SkillType: SkillType.NormalSkill })
            Action();
        else if (param is ActorEventAttack { HasCritical: true } attack)
            Maul([.. attack.Infos.Where(static hit => hit.IsCritical)]);
    }

    protected override Task OnAction(object[] args, CancellationToken interrupted)
    {
        OwnStats.AddValue(ExternalStatType.CriticalChance, CriticalChanceStatValue);
        OwnStats.AddValue(ExternalStatType.CriticalDamage, CriticalDamageStatValue);
        return Task.CompletedTask;
    }

    protected override void AllClear() => OwnStats.Reset();

    private static bool IsBleeding(Target whom) =>
        whom.GetActor()?.ActorSystems.BuffSystem.HasBuffType(GlobalNames.BuffTypeNames.Bleeding) == true;

    private void Maul(HitInfo[] criticalHits)
    {
        // First the fear: only an older wound frightens.
        if (SubValues(MutationSubType.HuntingFear) is [var chance, var seconds])
        {
            // A victim struck several times by one attack gets one roll, not one for each hit.
            foreach (var victim in criticalHits.Select(static hit => hit.Victim).DistinctBy(static victim => victim.Id))
            {
                if (Utility.IsPassProbability(chance) && IsBleeding(victim))
                    victim.AddBuff(Actor.Id, BuffInfoFactory.Fear(seconds));
            }
        }
        foreach (var hit in criticalHits)
        {
            ShowOn(hit.Victim, "effect_mutation_huntinginstinct");
            // Capped at the owner's own damage: a hit of 300 at 50 percent would give 150 a
            // second, but an owner with 100 damage inflicts 100.
            var perSecond = MathF.Min(Actor.Info.Damage, hit.Damage * BleedingDamageRatio / 100f);
            hit.Victim.AddBuff(Actor.Id, BuffInfoFactory.Bleeding(perSecond, BleedingDuration));
        }
        // With nothing piled up there is nothing to lose, so neither the roll nor the reset runs.
        var hasStacks = OwnStats.GetValueOrDefault(ExternalStatType.CriticalChance) > 0f;
        if (hasStacks && !Utility.IsPassProbability(SubValue(MutationSubType.PerishlessInstinct)))
            Reset();
    }
}
