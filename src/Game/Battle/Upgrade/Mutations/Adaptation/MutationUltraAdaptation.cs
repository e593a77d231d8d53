/*
 * Stands at the gate for buffs: CheckAddBuff is asked about an incoming one and returns false to
 * refuse it. A debuff that arrives while CanAction holds first triggers OnAction, which rolls for
 * an immunity and clears the present debuffs on success. The chance grows through
 * TotalBonusChance, which lives in the save values and not in this object.
 */
namespace InGame;

/// <summary>A debuff may make the troop shake off all that it has, and refuse everything for a while, good or bad.</summary>
[ModuleFor(MutationType.UltraAdaptation)]
public sealed class MutationUltraAdaptation(MutationModuleInfo info) : AdaptationMutation(info), IRemoveBuffType
{
    private double _immuneEndTime;

    private float BaseChance => EffectValues[0];

    private float BonusChance => EffectValues[1];

    private float MaxChance => EffectValues[2] + SubValue(MutationSubType.LimitBreaking);

    private SaveValues SaveValues => SaveValueContainer.GetValuesOrCreate(nameof(MutationUltraAdaptation));

    /// <summary>What one of the squad has learned, all with this mutation know.</summary>
    private float TotalBonusChance
    {
        get => SaveValues.GetOrDefault(0, 0f);
        set => SaveValues.Set(0, value);
    }

    public bool CheckAddBuff(BuffInfo buffInfo, int casterId, int targetId)
    {
        // Comes before the time check so that a successful roll already refuses the debuff that
        // caused it.
        if (CanAction && buffInfo.BuffTypeTableData.IsDebuff)
            Action();
        if (Time.Now >= _immuneEndTime)
        {
            // Reached for whatever is let in, good buffs included, not only after a failed roll.
            TotalBonusChance += SubValue(MutationSubType.FailureAdaptation);
            return true;
        }
        HealAllies();
        return false;
    }

    protected override Task OnAction(object[] args, CancellationToken interrupted)
    {
        // Only the result is capped, not the stored bonus: base 10, bonus 25 and a cap of 30 roll
        // at 30.
        var chance = MathF.Min(BaseChance + TotalBonusChance, MaxChance);
        if (Utility.IsPassProbability(chance))
        {
            _immuneEndTime = Time.Now + GetCoolTime();
            Buffs.RemoveDebuff();
            Show("effect_ultraadaptation");
        }
        // Added after the roll, so it counts from the next one on, and it is added after a success
        // too.
        TotalBonusChance += BonusChance;
        Log.Info($"{nameof(MutationUltraAdaptation)} Chance : {chance}");
        return Task.CompletedTask;
    }

    private void HealAllies()
    {
        // Runs for each refused buff, but does nothing without the InfiniteCycle values.
        if (SubValues(MutationSubType.InfiniteCycle) is not [var percent, var diameter])
            return;
        foreach (var ally in Physics2D.FindInCircle(Actor.Position, diameter / 2f, Actor.Allies()))
        {
            if (ally.Info.Hp > 0f)
                ally.HealRatio(percent / 100f, ally.Id);
        }
        Show("effect_mutation_infinitecycle", ViewLocation.Bottom);
    }
}
