/*
 * Refuses stuns, staggers and binds, or answers a pile of debuffs with immunity. Two chips
 * implement IRemoveBuffType, whose CheckAddBuff is asked about a buff before it is added: true
 * lets it in, false refuses it. That check is no pure question, since a refusal spends a charge or
 * starts a rest. The third chip listens for new buff types instead and adds buffs of its own.
 */
namespace InGame;

/// <summary>Refuses the first few stuns, staggers and binds of every stage.</summary>
[ModuleFor(UpgradeChipModuleType.IgnoreCCAfterStartStage)]
public sealed class IgnoreCCAfterStartStage(UpgradeChipModuleInfo info) : ReactiveChip(info), IRemoveBuffType
{
    public int MaxIgnoreCount => (int)EffectValues[0];

    public int CurrentIgnoreCount { get; private set; }

    public bool CheckAddBuff(BuffInfo buffInfo, int casterId, int targetId)
    {
        // Other buffs pass without spending a charge. With a maximum of 2, the first two are
        // refused and the third gets in.
        if (!Table.BuffType.ItemMap[buffInfo.BuffTypeId].IsCC || CurrentIgnoreCount >= MaxIgnoreCount)
            return true;
        CurrentIgnoreCount++;
        ShowActing();
        return false;
    }

    protected override void BeginAfresh() => CurrentIgnoreCount = 0;
}

/// <summary>Refuses a stun, stagger or bind now and then, and pays it back with the next attack.</summary>
[ModuleFor(UpgradeChipModuleType.IgnoreCCAndATKDmgUpWhenTakeCC)]
public sealed class IgnoreCCAndATKDmgUpWhenTakeCC(UpgradeChipModuleInfo info) : ReactiveChip(info), IRemoveBuffType
{
    public float FinalDamageUp => EffectValues[0];

    public float CoolTime => EffectValues[1];

    protected override bool RestsBetweenStages => true;

    public bool CheckAddBuff(BuffInfo buffInfo, int casterId, int targetId)
    {
        // The order matters: TryUse is reached only for a matching buff, so harmless ones do not
        // start the rest.
        if (!Table.BuffType.ItemMap[buffInfo.BuffTypeId].IsCC || !TryUse(CoolTime))
            return true;
        OwnStats.SetValue(ExternalStatType.FinalDamageUp, FinalDamageUp);
        ShowActing();
        return false;
    }

    protected override void BeginAfresh() => OwnStats.Reset();

    /// <summary>
    /// The first attack after a refusal ends the bonus, and until then it waits without a time
    /// limit. Resetting when none is set changes nothing.
    /// </summary>
    protected override void OnAttack(ActorEventAttack attack) => OwnStats.Reset();
}

/// <summary>Under too many kinds of debuff the troop turns immune, unstoppable and tough.</summary>
[ModuleFor(UpgradeChipModuleType.GetImmuneWhenOverloadNegativeEffects)]
public sealed class GetImmuneWhenOverloadNegativeEffects(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    /// <summary>
    /// Marks the Immune buff as this chip's own, so OnUpdate can tell it from immunity that comes
    /// from elsewhere.
    /// </summary>
    public const string ImmuneId = nameof(GetImmuneWhenOverloadNegativeEffects);

    public float CoolTime => EffectValues[0];

    public float BuffDuration => EffectValues[1];

    public int MaxDebuffCount => (int)EffectValues[2];

    public float DmgReduction => EffectValues[3];

    protected override void OnOtherEvent(ActorEventParam happened)
    {
        // Asking IsResting first saves the count below without starting a rest.
        if (happened is not ActorEventGetBuffType || IsResting)
            return;
        var debuffs = Actor.ActorSystems.BuffSystem.CurrentBuffTypeGroups.Values.Count(static type => type.TableData.IsDebuff);
        // The rest must begin before the buffs are added, because gaining them can raise this same
        // event again. With a MaxDebuffCount of 3, the third kind sets it off.
        if (debuffs < MaxDebuffCount || !TryUse(CoolTime))
            return;
        AddBuff(BuffInfoFactory.Immune(BuffDuration, id: ImmuneId));
        AddBuff(BuffInfoFactory.Unstoppable(BuffDuration));
    }

    /// <summary>
    /// Follows the buff instead of a timer, so the reduction ends with the immunity even if that is
    /// removed early.
    /// </summary>
    protected override void OnUpdate() =>
        OwnStats.SetValue(ExternalStatType.DMGReduction, Actor.ActorSystems.BuffSystem.HasBuff(ImmuneId) ? DmgReduction : 0f);
}
