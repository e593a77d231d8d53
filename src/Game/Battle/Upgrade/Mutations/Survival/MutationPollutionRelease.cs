/*
 * Answers a negative buff on the troop by giving it to the enemies around too, making the troop
 * immune and healing it. Apart from that, OnUpdate serves the OverSterilization branch: once a
 * second it looks for an immunity on the troop and, while there is one, wears a field and damages
 * the enemies in it. The two paths meet only in the immunity, which the first grants and the
 * second looks for.
 */
namespace InGame;

/// <summary>Passes a harmful effect on to all enemies around, and is immune for a while.</summary>
[ModuleFor(MutationType.PollutionRelease)]
public sealed class MutationPollutionRelease(MutationModuleInfo info) : SurvivalMutation(info)
{
    private const float DrawnDiameter = 5f;
    private const float SecondsPerPulse = 1f;

    private AddressableHolder? _sterileField;
    private double _nextPulseTime;

    private float Diameter => EffectValues[0];

    private float ImmuneSeconds => EffectValues[1];

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param is ActorEventGetBuff { BuffTypeTableData.IsNegativeEffect: true } got && CanAction)
            Action(got.Buff);
    }

    protected override Task OnAction(object[] args, CancellationToken interrupted)
    {
        var pollution = (Buff)args[0];
        ShowSized("effect_mutation_pollutionrelease", Actor.Position.XOZ(), Diameter, DrawnDiameter);
        AddBuff(BuffInfoFactory.Immune(ImmuneSeconds));
        foreach (var enemy in FindEnemies(Actor.Position, Diameter))
        {
            // Passed on with the info and level that the troop got, but in the troop's own name.
            enemy.GetActor()?.ActorSystems.BuffSystem.AddBuff(Actor.Id, pollution.Info, pollution.Level);
            if (SubValues(MutationSubType.HorrorOfContagion) is [var seconds])
                enemy.AddBuff(Actor.Id, BuffInfoFactory.Fear(seconds));
        }
        // Outside the loop: it heals once, however many enemies were reached.
        HealPercent(SubValue(MutationSubType.DamageRelease));
        return Task.CompletedTask;
    }

    /// <summary>Any immunity sterilizes, not only its own.</summary>
    protected override void OnUpdate()
    {
        if (Time.Now < _nextPulseTime || SubValues(MutationSubType.OverSterilization) is not [var percent, var diameter])
            return;
        // Moved on before the immunity is tested, so that test too is made once a second, and the
        // field may appear or vanish up to a second late.
        _nextPulseTime = Time.Now + SecondsPerPulse;
        if (!Buffs.HasBuffType(GlobalNames.BuffTypeNames.Immuned))
        {
            AllClear();
            return;
        }
        // Worn once and kept from pulse to pulse until AllClear.
        _sterileField ??= Wear("effect_mutation_oversteriliztion", ViewLocation.Bottom);
        Resize(_sterileField, diameter / DrawnDiameter);
        var damage = Actor.Info.Damage * percent / 100f;
        ActorHelper.Behaviour.DoDamage(damage, Actor.Self, Actor.Info.Team, null, FindEnemies(Actor.Position, diameter));
    }

    protected override void AllClear() => TakeOff(ref _sterileField);
}
