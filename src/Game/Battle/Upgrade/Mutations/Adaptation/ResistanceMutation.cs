/*
 * Shares the learning between two mutations, which differ only in the debuffs they resist and the
 * protection they give. When the troop gets a buff, OnMyActorEvent passes its type to Action;
 * OnAction then drops good buffs and debuffs of other sorts, and rolls for the rest. The learned
 * bonus is kept in the object itself.
 */
namespace InGame;

/// <summary>
/// Learns from one sort of debuff: each makes it likelier that the next one ends in a protection. Any buff, be it a good one,
/// takes its attention and starts its rest.
/// </summary>
public abstract class ResistanceMutation(MutationModuleInfo info) : AdaptationMutation(info)
{
    private float _totalBonusChance;

    private float Chance => EffectValues[0] + _totalBonusChance;

    private float BonusChance => EffectValues[1];

    protected abstract bool IsResisted(Table.BuffType debuff);

    protected abstract BuffInfo GetProtection(float seconds);

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param is ActorEventGetBuff got && CanAction)
            Action(got.BuffTypeTableData);
    }

    protected override Task OnAction(object[] args, CancellationToken interrupted)
    {
        if (args[0] is not Table.BuffType { IsDebuff: true } debuff || !IsResisted(debuff))
            return Task.CompletedTask;
        // With effect values 10 and 5 the successive rolls are made at 10, 15 and 20; a success
        // doesn't set the chance back.
        if (Utility.IsPassProbability(Chance))
        {
            AddBuff(GetProtection(GetCoolTime()));
            Show("effect_ultraadaptation");
            Log.Info($"{GetType().Name} Action");
        }
        _totalBonusChance += BonusChance;
        // Logged after the increase, so this is the chance of the next roll, not of the one just
        // made.
        Log.Info($"{GetType().Name} Chance : {Chance}");
        return Task.CompletedTask;
    }
}

/// <summary>
/// Learns from crowd control and answers with Unstoppable.
/// </summary>
[ModuleFor(MutationType.BodyProp)]
public sealed class MutationBodyProp(MutationModuleInfo info) : ResistanceMutation(info)
{
    protected override bool IsResisted(Table.BuffType debuff) => debuff.IsCC;

    protected override BuffInfo GetProtection(float seconds) => BuffInfoFactory.Unstoppable(seconds);
}

/// <summary>
/// Learns from status effects and answers with Immune.
/// </summary>
[ModuleFor(MutationType.PollutionAdaptation)]
public sealed class MutationPollutionAdaptation(MutationModuleInfo info) : ResistanceMutation(info)
{
    protected override bool IsResisted(Table.BuffType debuff) => debuff.IsStatusEffect;

    protected override BuffInfo GetProtection(float seconds) => BuffInfoFactory.Immune(seconds);
}
