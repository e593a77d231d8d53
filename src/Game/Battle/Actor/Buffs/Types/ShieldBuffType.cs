namespace InGame.Actor;

/// <summary>Takes hits in place of its bearer's HP.</summary>
public class ShieldBuffType(BuffTypeModuleInfo info) : BuffTypeModule(info), ICalcHitShieldModule
{
    /// <summary>In seconds, for shields that say nothing else.</summary>
    public static float Duration => 6f;

    public int Priority => 0;

    public bool HasShield => true;

    public float CalcShieldDamage(float originDamage) =>
        Actor.ActorSystems.BuffSystem.DecreaseStatValueAndGetRemain(ExternalStatType.Shield, originDamage);

    /// <summary>From here on the buff's value is what the shield can still take.</summary>
    public override void OnAddBuff(Buff buff)
    {
        buff.StatValue = GetShieldAmount(Actor, buff.StatValue);
        buff.RemainTime += InGameStatCalculator.GetShieldDurationUp(Actor);
        foreach (var module in Actor.ActorSystems.ModuleSystem.GetAllModules())
            (module as IShieldBuffController)?.ControlBuff(buff);
    }

    protected override void OnStart() => SoundPlayerManger.Instance.PlayOneShotSFX("start_shield", "InGame");

    /// <param name="percent">of the maximum HP</param>
    private static float GetShieldAmount(IActionActor actor, float percent) =>
        ((percent / 100f) + (InGameStatCalculator.GetShieldGenerateAmount(actor) / 100f)) * actor.Info.MaxHp;
}
