namespace InGame;

/// <summary>
/// Grows a shield again and again. Any shield of the troop pricks, by what is left of it, and the first one arms the troop for
/// the rest of the stage.
/// </summary>
[ModuleFor(MutationType.SpinyCarapace)]
public sealed class MutationSpinyCarapace(MutationModuleInfo info) : AdaptationMutation(info), IShieldBuffController
{
    private const string ShieldBuffId = "MutationSpinyCarapace_shield";
    private const string ThornsBuffId = "MutationSpinyCarapace_thorns";

    private float ShieldPercent => EffectValues[0] * SubFactor(MutationSubType.ThickCarapace);

    private float ThornsShare => EffectValues[1] / 100f;

    public void ControlBuff(Buff buff)
    {
        if (buff.Info.BuffTypeId != GlobalNames.BuffTypeNames.Shield || SubValues(MutationSubType.PermanentCarapace) is not [var loss])
            return;
        buff.StatValue *= 1f - (loss / 100f);
        buff.EndConditionType = BuffEndConditionType.CasterDie;
    }

    protected override void OnUpdate()
    {
        if (CanAction)
            Action();
        var shield = InGameStatCalculator.GetShield(Actor);
        OwnStats.SetValue(ExternalStatType.Thorns, shield * ThornsShare);
        if (shield > 0f)
            OwnStats.SetValue(ExternalStatType.PerATKDamage, SubValue(MutationSubType.WeaponizeCarapace));
        else if (Buffs.HasBuff(ThornsBuffId))
            Buffs.RemoveAllBuff(ThornsBuffId);
    }

    protected override Task OnAction(object[] args, CancellationToken interrupted)
    {
        AddBuff(BuffInfoFactory.Shield(ShieldPercent, id: ShieldBuffId));
        AddBuff(BuffInfoFactory.Thorns(0f, ShieldBuffType.Duration, id: ThornsBuffId)); // only for the look
        return Task.CompletedTask;
    }

    protected override void AllClear()
    {
        OwnStats.Reset();
        Buffs.RemoveAllBuff(ShieldBuffId);
        Buffs.RemoveAllBuff(ThornsBuffId);
    }
}
