/*
 * Sends a chain lightning at the target when the troop starts a normal skill on it, if the target
 * is alive and the cool time is over. OnAction only fills in the projectile's values and spawns
 * it, so the cool time runs while it flies. The projectile gets Shock as its callback for damage,
 * which rolls for each victim whether it is staggered or stunned.
 */
namespace InGame;

/// <summary>Now and then a normal attack brings a lightning along.</summary>
[ModuleFor(MutationType.HyperBioCurrent)]
public sealed class MutationHyperBioCurrent(MutationModuleInfo info) : RevelationMutation(info)
{
    private float SearchDiameter => EffectValues[0];

    private int Jumps => (int)EffectValues[1] + (int)SubValue(MutationSubType.CurrentExpansion);

    private float DamageShare => EffectValues[2] / 100f;

    private float StaggerChance => EffectValues[3];

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param is ActorEventStartSkill { SkillType: SkillType.NormalSkill, Target.IsDie: false } attack && CanAction)
            Action(attack.Target);
    }

    protected override Task OnAction(object[] args, CancellationToken interrupted)
    {
        // Copied now, so that the callback needn't ask the troop for it later.
        var casterId = Actor.Id;
        var lightning = ProjectileFactory.GetBaseProjectileInfo<ChainLightning.ProjectileInfo>(Actor, (Target)args[0]) with
        {
            Layer = Layer.All,
            Damage = Actor.Info.Damage * DamageShare,
            MaxChainCount = Jumps,
            SearchRadius = SearchDiameter / 2f,
            DamageRadius = SubValue(MutationSubType.LightningImpact) / 2f,
            OnDoDamage = victims => Shock(victims, casterId),
        };
        ProjectileFactory.SpawnProjectile("projectile_chainlightning", Actor.View.GetRoot(ViewLocation.Middle).Position, lightning);
        return Task.CompletedTask;
    }

    /// <summary>The lightning may outlive the troop.</summary>
    private void Shock(Target[] victims, int casterId)
    {
        foreach (var victim in victims)
        {
            if (!Utility.IsPassProbability(StaggerChance))
                continue;
            // A second roll, made only after the first has passed: at one in two and then one in
            // five, a tenth of the victims are stunned and four tenths stagger.
            var shock = SubValues(MutationSubType.OutputEnhancement) is [var seconds, var chance] && Utility.IsPassProbability(chance)
                ? BuffInfoFactory.Stun(seconds)
                : BuffInfoFactory.Stagger();
            victim.AddBuff(casterId, shock);
        }
    }
}
