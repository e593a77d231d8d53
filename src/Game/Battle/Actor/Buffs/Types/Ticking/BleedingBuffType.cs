/*
 * Drains the bearer through one merged wound and leaves it open to critical hits for as long as
 * the type lives. CanAddOtherBuff keeps the first buff and folds later ones into it, until
 * OnRemoveBuff clears the field. OnUpdate deals the damage, on a clock that a new wound does not
 * reset.
 */
namespace InGame.Actor;

/// <summary>Hurts its bearer every second. A second wound only makes the first one worse.</summary>
public class BleedingBuffType(BuffTypeModuleInfo info) : BuffTypeModule(info)
{
    private const float SecondsPerTick = 1f;
    private const float CritTakenChance = 5f;

    private float _elapsedTime;
    private Buff? _cachedBuff;

    public override bool CanAddOtherBuff(Buff buff)
    {
        if (_cachedBuff == null)
        {
            _cachedBuff = buff;
            return true;
        }
        // Takes the larger of each value, not the sum: 8 with 2 s left, hit by 5 with 6 s, becomes
        // 8 with 6 s.
        _cachedBuff.StatValue = MathF.Max(_cachedBuff.StatValue, buff.StatValue);
        _cachedBuff.RemainTime = MathF.Max(_cachedBuff.RemainTime, buff.RemainTime);
        return false;
    }

    /// <summary>Once it has closed, the next wound is a new one.</summary>
    public override void OnRemoveBuff(Buff buff) => _cachedBuff = null;

    protected override void OnStart() => ExposeToCriticals(CritTakenChance);

    protected override void OnUpdate()
    {
        if (TickInterval.IsOver(ref _elapsedTime, SecondsPerTick))
            BuffDamage.Deal(Actor, Info.BuffTypeId, Info.BuffType.GetTotalStatValue());
    }

    protected override void OnKill() => ExposeToCriticals(0f);

    private void ExposeToCriticals(float chance) => Actor.Info.ExternalStatGroup
        .GetOrCreateStatContainer(nameof(BleedingBuffType)).SetValue(ExternalStatType.CritTakenChance, chance);
}
