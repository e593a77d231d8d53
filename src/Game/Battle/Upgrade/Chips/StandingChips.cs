/*
 * Rewards a troop for standing still, with harder attacks or better critical hits. Both chips add
 * Time.Delta to a stop time at each update, return it to 0 when the troop moves, and write their
 * bonus into OwnStats. They differ in how the bonus ends: one is used up by attacks and survives
 * movement, the other is lost at the first move.
 */
namespace InGame;

/// <summary>After standing still for a while, the next few attacks hit harder, wherever they are made.</summary>
[ModuleFor(UpgradeChipModuleType.StopForATKDamageUp)]
public sealed class StopForATKDamageUp(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    private float _currentStopTime;
    private int _attacksLeft;

    public float NeedStopTime => EffectValues[0];

    public int MaxBuffCount => (int)EffectValues[1];

    public float FinalDamageUp => EffectValues[2];

    protected override void BeginAfresh()
    {
        (_currentStopTime, _attacksLeft) = (0f, 0);
        OwnStats.Reset();
    }

    protected override void OnUpdate()
    {
        // While attacks are left no time is gathered, and moving takes nothing away.
        if (_attacksLeft > 0)
            return;
        _currentStopTime = IsMoving ? 0f : _currentStopTime + Time.Delta;
        if (_currentStopTime <= NeedStopTime)
            return;
        // At least one attack is granted even if the value is 0; otherwise the bonus would be set
        // with no attack to count it down.
        _attacksLeft = Math.Max(1, MaxBuffCount);
        OwnStats.SetValue(ExternalStatType.FinalDamageUp, FinalDamageUp);
        ShowActing();
    }

    protected override void OnAttack(ActorEventAttack attack)
    {
        // The last attack clears the bonus and the time together, so a full new wait follows.
        // Without a bonus the count is left at 0 and never goes below.
        if (_attacksLeft > 0 && --_attacksLeft == 0)
            BeginAfresh();
    }
}

/// <summary>Standing still sharpens the aim step by step; one move undoes it.</summary>
[ModuleFor(UpgradeChipModuleType.CriticalUpWhileStop)]
public sealed class CriticalUpWhileStop(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    private float _currentStopTime;
    private int _currentStack;

    public float ThresholdStopDuration => EffectValues[0];

    public int MaxStack => (int)EffectValues[1];

    public float CriticalChanceUp => EffectValues[2];

    public float CriticalDamageUp => EffectValues[3];

    protected override void BeginAfresh()
    {
        (_currentStopTime, _currentStack) = (0f, 0);
        OwnStats.Reset();
    }

    protected override void OnUpdate()
    {
        // Checked at each update, so a single one in the Move state drops all stacks.
        if (IsMoving)
        {
            BeginAfresh();
        }
        else if ((_currentStopTime += Time.Delta) > ThresholdStopDuration)
        {
            // Tested before the stack grows, so the sign appears only for a real gain and not each
            // time the timer runs out at the maximum.
            if (_currentStack < MaxStack)
                ShowActing();
            (_currentStopTime, _currentStack) = (0f, Math.Min(_currentStack + 1, MaxStack));
            // Sets the total and does not add to it: at 5 per stack, the third stack writes 15.
            OwnStats.SetValue(ExternalStatType.CriticalChance, CriticalChanceUp * _currentStack);
            OwnStats.SetValue(ExternalStatType.CriticalDamage, CriticalDamageUp * _currentStack);
        }
    }

    protected override void OnKill() => BeginAfresh();
}
