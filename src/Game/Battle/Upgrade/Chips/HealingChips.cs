namespace InGame;

/// <summary>Every kill heals, also several in one attack.</summary>
[ModuleFor(UpgradeChipModuleType.HealWhenKillEnemy)]
public sealed class HealWhenKillEnemy(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    public float HealedPercent => EffectValues[0];

    protected override void OnAttack(ActorEventAttack attack)
    {
        for (var i = 0; i < attack.Infos.Count; i++)
        {
            if (attack.Infos[i].IsDie)
                HealPercent(HealedPercent);
        }
    }
}

/// <summary>When any harmful effect ends, it gives back a share of what all of them have dealt since the last time.</summary>
[ModuleFor(UpgradeChipModuleType.HealWhenEndNegativeEffect)]
public sealed class HealWhenEndNegativeEffect(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    private float _negativeEffectDamage;

    public float HealedPercent => EffectValues[0];

    protected override void OnBeHit(HitInfo hit)
    {
        if (hit.DamageFrom is ActorHelper.BuffDamageFrom buff
            && Table.BuffType.ItemMap.GetValueOrDefault(buff.BuffTypeId) is { IsNegativeEffect: true })
            _negativeEffectDamage += hit.Damage;
    }

    protected override void OnOtherEvent(ActorEventParam happened)
    {
        if (happened is not ActorEventRemoveBuffType { TableData.IsNegativeEffect: true })
            return;
        var amount = _negativeEffectDamage * HealedPercent / 100f;
        _negativeEffectDamage = 0f;
        Heal(amount);
    }
}

/// <summary>Stunning, staggering or binding an enemy heals.</summary>
[ModuleFor(UpgradeChipModuleType.HealWhenGiveCCToEnemy)]
public sealed class HealWhenGiveCCToEnemy(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    public float CoolTime => EffectValues[0];

    public float HealedPercent => EffectValues[1];

    protected override void OnOtherEvent(ActorEventParam happened)
    {
        if (happened is ActorEventGiveBuff { BuffTypeTableData.IsCC: true } given
            && GameSystem.Instance.ActionActorContainer.TryGet(given.Buff.TargetId, out var victim) && IsFoe(victim) && TryUse(CoolTime))
        {
            HealPercent(HealedPercent);
        }
    }
}

/// <summary>The end of a debuff heals. Its one value is both: so many percent, once in so many seconds.</summary>
[ModuleFor(UpgradeChipModuleType.HealWhenEndDebuff)]
public sealed class HealWhenEndDebuff(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    public float CoolTime => EffectValues[0];

    public float HealedPercent => EffectValues[0];

    protected override bool RestsBetweenStages => true;

    protected override void OnOtherEvent(ActorEventParam happened)
    {
        if (happened is ActorEventRemoveBuffType { TableData.IsDebuff: true } && TryUse(CoolTime))
            HealPercent(HealedPercent);
    }
}

/// <summary>A new shield heals, and nothing stops the troop for a while.</summary>
[ModuleFor(UpgradeChipModuleType.UnstoppableAndHealWhenGetShield)]
public sealed class UnstoppableAndHealWhenGetShield(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    public float UnstoppableDuration => EffectValues[0];

    public float HealedPercent => EffectValues[1];

    protected override void OnGetShield()
    {
        AddBuff(BuffInfoFactory.Unstoppable(UnstoppableDuration));
        HealPercent(HealedPercent);
    }
}

/// <summary>Heals by a share of all damage dealt. Of two that a troop wears, one counts.</summary>
[ModuleFor(UpgradeChipModuleType.GetLifeDrain)]
public sealed class GetLifeDrain(UpgradeChipModuleInfo info) : BaseUpgradeChipModule(info)
{
    public float LifeDrain => EffectValues[0];

    protected override void OnStart() => OwnStats.SetValue(ExternalStatType.LifeDrain, LifeDrain);
}

/// <summary>Attackers take a share of the troop's maximum HP, which may change at any time. Here too one of two counts.</summary>
[ModuleFor(UpgradeChipModuleType.GetThorns)]
public sealed class GetThorns(UpgradeChipModuleInfo info) : BaseUpgradeChipModule(info)
{
    public float Thorn => EffectValues[0];

    protected override void OnUpdate() => OwnStats.SetValue(ExternalStatType.Thorns, Actor.Info.MaxHp * Thorn / 100f);
}
