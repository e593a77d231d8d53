namespace InGame.Actor;

/// <summary>Burns its bearer. One fire at a time: a new one uses up half of what the old one had left.</summary>
public class BurningBuffType(BuffTypeModuleInfo info, float interval, float replaceDamagePercent, float fearChance, float fearDuration)
    : BuffTypeModule(info)
{
    /// <summary>How much of the hit that sets fire each tick deals.</summary>
    public const float DamageRatio = 0.12f;

    private readonly float _interval = interval;
    private readonly float _replaceDamagePercent = replaceDamagePercent;
    private readonly float _fearChance = fearChance;
    private readonly float _fearDuration = fearDuration;

    private Buff? _cachedBuff;
    private float _elapsedTime;

    private BuffSystem Buffs => Actor.ActorSystems.BuffSystem;

    public override void OnAddBuff(Buff buff)
    {
        if (_cachedBuff is { } old)
        {
            if (old.RemainTime > 0f)
                BuffDamage.Deal(Actor, Info.BuffTypeId, old.RemainTime * old.StatValue / _interval * _replaceDamagePercent);
            Buffs.RemoveBuff(old);
        }
        _cachedBuff = buff;
        _elapsedTime = 0f;
        if (Utility.IsPassProbability(_fearChance))
            Buffs.AddBuff(buff.CasterId, BuffInfoFactory.Fear(_fearDuration), 0);
    }

    protected override void OnUpdate()
    {
        if (_cachedBuff == null)
            return;
        if (TickInterval.IsOver(ref _elapsedTime, _interval))
            BuffDamage.Deal(Actor, Info.BuffTypeId, _cachedBuff.StatValue);
        // A little late, so that the last tick still comes. That one may have ended everything.
        if (_cachedBuff.RemainTime + (_interval * 0.5f) < 0f && Buffs.GetBuffType(Info.BuffTypeId) == Info.BuffType)
            Buffs.RemoveBuffType(Info.BuffType);
    }
}
