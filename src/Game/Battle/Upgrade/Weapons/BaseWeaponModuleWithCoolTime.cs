namespace InGame;

/// <summary>A weapon module that rests for as many seconds as its first value says. Each stage finds it rested.</summary>
public abstract class BaseWeaponModuleWithCoolTime(WeaponModuleInfo info) : BaseWeaponModule(info)
{
    private double _nextUsingTime;

    public float CoolTime => EffectValues[0];

    /// <summary>A yes begins the rest: ask last, when all else fits.</summary>
    public bool TryUse()
    {
        if (Time.Now < _nextUsingTime)
            return false;
        _nextUsingTime = Time.Now + CoolTime;
        return true;
    }

    protected override void OnInGameEvent(InGameEventType type, object[] args)
    {
        if (type == InGameEventType.StartStage)
            _nextUsingTime = 0;
    }
}
