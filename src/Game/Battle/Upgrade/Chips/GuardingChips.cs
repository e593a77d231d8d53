/*
 * Protects a troop with blocks, shields, invincibility, hiding and dodging. Some chips answer a
 * hit through OnBeHit, while those that watch low HP or the number of enemies look afresh at each
 * update. Counters and flags go back to their start in BeginAfresh, which the base class calls
 * when the chip is put on and at every stage start. Rests are kept in the base class, and a chip
 * that overrides RestsBetweenStages has its rest cleared by a new stage.
 */
namespace InGame;

/// <summary>After so many clean hits the next one is blocked.</summary>
[ModuleFor(UpgradeChipModuleType.BlockNextBeHit)]
public sealed class BlockNextBeHit(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    private int _currentHitCount;
    private bool _isArmed;

    public int MaxHitCount => (int)EffectValues[0];

    protected override void BeginAfresh()
    {
        (_currentHitCount, _isArmed) = (0, false);
        OwnStats.Reset();
    }

    protected override void OnBeHit(HitInfo hit)
    {
        // Tested before counting, so the hit that meets the armed block uses it up and does not
        // count toward the next. With a MaxHitCount of 3, the third unblocked hit arms the chip
        // and the fourth resets it. Hits blocked by other means are not counted.
        if (_isArmed)
        {
            BeginAfresh();
            ShowActing();
        }
        else if (!hit.IsBlock && ++_currentHitCount >= MaxHitCount)
        {
            _isArmed = true;
            OwnStats.SetValue(ExternalStatType.BLKChance, 100f);
        }
    }

    protected override void OnKill() => BeginAfresh();
}

/// <summary>A boss's hit gives a shield.</summary>
[ModuleFor(UpgradeChipModuleType.GetShieldWhenTakeBossAttack)]
public sealed class GetShieldWhenTakeBossAttack(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    public float CoolTime => EffectValues[0];

    public float ShieldStatValue => EffectValues[1];

    protected override bool RestsBetweenStages => true;

    protected override void OnBeHit(HitInfo hit)
    {
        // TryUse comes last, or a hit from a lesser enemy would start the rest and waste it.
        if (hit.Attacker.GetActor() is { Info.IsBoss: true } && TryUse(CoolTime))
            AddBuff(BuffInfoFactory.Shield(ShieldStatValue));
    }
}

/// <summary>Once in each stage, when it is nearly over.</summary>
[ModuleFor(UpgradeChipModuleType.GetInvincibleWhenAlmostDie)]
public sealed class GetInvincibleWhenAlmostDie(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    private bool _isUsed;

    public float ThresholdHpPercent => EffectValues[0];

    public float Duration => EffectValues[1];

    protected override void BeginAfresh() => _isUsed = false;

    protected override void OnUpdate()
    {
        // With a threshold of 20, the chip acts at 100 HP of 500 or below.
        if (_isUsed || Actor.Info.Hp / Actor.Info.MaxHp > ThresholdHpPercent / 100f)
            return;
        // Set before the buff is added, so the chip is already spent if adding it leads back here.
        _isUsed = true;
        AddBuff(BuffInfoFactory.Invincible(Duration));
    }
}

/// <summary>Hit, the troop hides, and comes out with its action skills ready.</summary>
[ModuleFor(UpgradeChipModuleType.HideWhenTakeDamage)]
public sealed class HideWhenTakeDamage(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    public float HideDuration => EffectValues[0];

    public float CoolTime => EffectValues[1];

    protected override bool RestsBetweenStages => true;

    protected override void OnBeHit(HitInfo hit)
    {
        // A blocked hit must leave before TryUse, since that call would begin the rest.
        if (hit.IsBlock || !TryUse(CoolTime))
            return;
        AddBuff(BuffInfoFactory.Hide(HideDuration));
        // Not awaited, so the hit is handled at once while the cooldown waits for the hiding to
        // end.
        FullChargeActionSkill().Forget();
    }

    private async Task FullChargeActionSkill()
    {
        // Acts only when the wait returns false; KillToken can cut the wait short. The 100 adds a
        // full MaxCoolTime to each action skill's elapsed time.
        if (!await Wait.Seconds(HideDuration, KillToken).Quietly())
            CoolDownActionSkills(100f);
    }
}

/// <summary>The last few enemies are dodged more often.</summary>
[ModuleFor(UpgradeChipModuleType.DodgeUpWhenExistFewEnemies)]
public sealed class DodgeUpWhenExistFewEnemies(UpgradeChipModuleInfo info) : BaseUpgradeChipModule(info)
{
    /// <summary>
    /// Kept as a field to spare a new list at every update; it is emptied after use and so carries
    /// no actors over to the next one.
    /// </summary>
    private readonly List<IActionActor> _enemies = [];

    public int MaxEnemyCount => (int)EffectValues[0];

    public float DodgeChance => EffectValues[1];

    protected override void OnUpdate()
    {
        GameSystem.Instance.ActionActorContainer.Collect(Actor.Info.Team, isAlly: false, _enemies);
        // Neutral and untargetable actors must go before the count, or they would keep the bonus
        // away.
        _enemies.RemoveAll(static enemy => !enemy.CanBeTarget || enemy.Info.Team == InGameModeBase.NeutralityTeam);
        // The limit itself still counts as few: with 2, two enemies give the bonus and three set
        // it to 0.
        OwnStats.SetValue(ExternalStatType.DodgeChance, _enemies.Count > MaxEnemyCount ? 0f : DodgeChance);
        _enemies.Clear();
    }
}
