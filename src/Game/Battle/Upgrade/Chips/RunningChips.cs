/*
 * Rewards a troop for the ground it covers and the stamina it spends. Each chip compares the
 * present position or stamina with the value kept from the last update, adds up the difference,
 * and pays out when a threshold is reached or the run ends. BeginAfresh takes the present value as
 * the new starting point, so what happened before a stage began is not counted.
 */
namespace InGame;

/// <summary>Every so many steps give a shield, whoever moves the troop.</summary>
[ModuleFor(UpgradeChipModuleType.GetShieldWhileMoving)]
public sealed class GetShieldWhileMoving(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    private Vector3 _oldPosition;
    private float _moveDistance;

    public float ThresholdMoveDistance => EffectValues[0];

    public float ShieldStatValue => EffectValues[1];

    protected override void BeginAfresh() => (_oldPosition, _moveDistance) = (Actor.Position, 0f);

    protected override void OnUpdate()
    {
        // Goes by position alone, not by the Move state, so being pushed counts too.
        _moveDistance += _oldPosition.GroundDistance(Actor.Position);
        _oldPosition = Actor.Position;
        if (_moveDistance < ThresholdMoveDistance)
            return;
        // The surplus is not carried over: with a threshold of 10, a sum of 12 starts again from
        // 0.
        _moveDistance = 0f;
        AddBuff(BuffInfoFactory.Shield(ShieldStatValue));
    }
}

/// <summary>A run ends in harder hits: the longer it was, the harder.</summary>
[ModuleFor(UpgradeChipModuleType.DamageUpByMoveDistance)]
public sealed class DamageUpByMoveDistance(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    private Vector3 _oldPosition;
    private float _moveDistance;
    private bool _wasMoving;

    public float Duration => EffectValues[0];

    public float DamageUpPer => EffectValues[1];

    protected override void BeginAfresh() => (_oldPosition, _moveDistance, _wasMoving) = (Actor.Position, 0f, false);

    protected override void OnUpdate()
    {
        // While the run lasts it is only measured. The first update outside the Move state pays it
        // out: 6 units at 2 each give a buff of 12 for Duration.
        if (IsMoving)
        {
            _moveDistance += _oldPosition.GroundDistance(Actor.Position);
            (_oldPosition, _wasMoving) = (Actor.Position, true);
            return;
        }
        if (_wasMoving)
            AddBuff(BuffInfoFactory.ATKDamageUp(_moveDistance * DamageUpPer, Duration));
        // Runs at every update without movement, which keeps the old position current, so a push
        // while standing does not lengthen the next run.
        BeginAfresh();
    }
}

/// <summary>For every share of stamina spent, some may come back.</summary>
[ModuleFor(UpgradeChipModuleType.RecoveryStaminaWhileUsing)]
public sealed class RecoveryStaminaWhileUsing(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    private float _usedPercent;
    private float _oldPercent;

    public float NeedUsedPercent => EffectValues[0];

    public float RecoveryChance => EffectValues[1];

    public float RecoveredPercent => EffectValues[2];

    /// <summary>
    /// Gives 0 when there is no maximum, which avoids a division by zero.
    /// </summary>
    private float StaminaPercent => Actor.Info.MaxStamina is > 0f and var max ? 100f * Actor.Info.Stamina / max : 0f;

    protected override void BeginAfresh() => (_usedPercent, _oldPercent) = (0f, StaminaPercent);

    protected override void OnUpdate()
    {
        // Only drops are added, and regained stamina does not cancel them: going from 80 to 70, up
        // to 75 and down to 70 makes 15.
        _usedPercent += MathF.Max(0f, _oldPercent - StaminaPercent);
        _oldPercent = StaminaPercent;
        if (_usedPercent < NeedUsedPercent)
            return;
        // Cleared before the roll, so a failed roll also costs the whole share and the next chance
        // must be earned anew.
        _usedPercent = 0f;
        var max = Actor.Info.MaxStamina;
        if (Utility.IsPassProbability(RecoveryChance))
        {
            Actor.Info.Stamina = MathF.Min(max, Actor.Info.Stamina + (max * RecoveredPercent / 100f));
            ShowActing();
        }
    }
}
