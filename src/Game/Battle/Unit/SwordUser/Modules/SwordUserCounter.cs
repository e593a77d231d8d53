namespace InGame.Actor;

/// <summary>Modules make his counter likelier in the stance, and let a whole attack follow it.</summary>
public sealed class SwordUserCounter : CounterModule
{
    public override float CounterChance => base.CounterChance + PrecisionPredictionCounterChance;

    /// <summary>In game seconds; no attack follows a counter until then.</summary>
    public double NextTimePerfectionStance { get; private set; } = double.NegativeInfinity;

    private bool HasBuff => Actor.ActorSystems.BuffSystem.HasBuff(SwordUser.CounterBuffId);
    private float PrecisionPredictionCounterChance => HasBuff ? Actor.GetValue(SquadModuleType.PrecisionPrediction) : 0f;

    public override void OnCounter(Target attacker, float damage)
    {
        base.OnCounter(attacker, damage);
        BattleSound.Play("sworduser_counter");
        if (Actor.FindValues(SquadModuleType.PerfectionStance) is not [var coolTime, ..] || Time.Now <= NextTimePerfectionStance)
            return;

        NextTimePerfectionStance = Time.Now + coolTime;
        (Actor as SwordUser)?.CounterNormalAttackDoDamage(attacker).Forget();
    }
}
