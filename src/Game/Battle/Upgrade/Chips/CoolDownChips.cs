/*
 * Holds the chips that reward attacks, skill use or a ready action skill with cooling, a reload or
 * more damage. They read their numbers from EffectValues by position, so the order in the table
 * matters. The two that wait for the action skill compare its state with that of the last update,
 * and act only on the change from not ready to ready. BeginAfresh clears the remembered state, so
 * a skill that is ready at that point counts as newly ready.
 */
namespace InGame;

/// <summary>A kill lets the action skills cool faster; of several only one counts.</summary>
[ModuleFor(UpgradeChipModuleType.CoolingActionSkillWhenKillEnemy)]
public sealed class CoolingActionSkillWhenKillEnemy(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    public float Duration => EffectValues[0];

    public float Cooling => EffectValues[1];

    protected override void OnAttack(ActorEventAttack attack)
    {
        for (var i = 0; i < attack.Infos.Count; i++)
        {
            // Runs for each dead entry: three kills in one attack add the buff three times, and
            // the flag keeps their values from adding up.
            if (attack.Infos[i].IsDie)
                AddBuff(BuffInfoFactory.CoolingActionSkill(Cooling, Duration) with { CanOverlapStatValue = false });
        }
    }
}

/// <summary>A critical hit brings the action skills nearer.</summary>
[ModuleFor(UpgradeChipModuleType.CoolDownActionSkillWhenDoCritical)]
public sealed class CoolDownActionSkillWhenDoCritical(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    public float CoolTime => EffectValues[0];

    public float CdReduction => EffectValues[1];

    protected override void OnAttack(ActorEventAttack attack)
    {
        // The critical is tested first because TryUse starts the rest; the other way round, plain
        // attacks would use it up.
        if (attack.HasCritical && TryUse(CoolTime))
            CoolDownActionSkills(CdReduction);
    }
}

/// <summary>Normal attacks bring the action skill nearer, and it comes with a full magazine.</summary>
[ModuleFor(UpgradeChipModuleType.CoolDownAndReloadWhenUseNormalSkill)]
public sealed class CoolDownAndReloadWhenUseNormalSkill(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    private bool _wasReady;

    public float CoolTime => EffectValues[0];

    public float CoolDownPercent => EffectValues[1];

    protected override bool RestsBetweenStages => true;

    protected override void BeginAfresh() => _wasReady = false;

    protected override void OnRunSkill(ActorEventRunSkill skill)
    {
        if (skill.SkillType == SkillType.NormalSkill && TryUse(CoolTime))
            CoolDownActionSkills(CoolDownPercent);
    }

    protected override void OnUpdate()
    {
        // Without an action skill this is false, so nothing is reloaded.
        var isReady = ActionSkill is { } skill && skill.ElapsedTimeFromUseSkill >= skill.MaxCoolTime;
        if (isReady && !_wasReady)
        {
            Actor.Reload();
            ShowActing();
        }
        // Stored on each update, so the reload is armed again once the skill has been used and is
        // cooling.
        _wasReady = isReady;
    }
}

/// <summary>Each time the action skill becomes ready, the troop hits harder for a while.</summary>
[ModuleFor(UpgradeChipModuleType.ATKDamageUpWhenFullChargeActionSkill)]
public sealed class ATKDamageUpWhenFullChargeActionSkill(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    private bool _wasReady;

    public float Duration => EffectValues[0];

    public float AttackUp => EffectValues[1];

    protected override void BeginAfresh() => _wasReady = false;

    protected override void OnUpdate()
    {
        var isReady = ActionSkill?.CanUseSkill() == true;
        if (isReady && !_wasReady)
            AddBuff(BuffInfoFactory.ATKDamageUp(AttackUp, Duration));
        _wasReady = isReady;
    }
}
