namespace InGame;

/// <summary>A weapon module whose first value is a stat of its bearer.</summary>
public abstract class ExternalStatWeaponModule(WeaponModuleInfo info, ExternalStatType stat) : BaseWeaponModule(info)
{
    protected override void OnStart() => OwnStats.SetValue(stat, EffectValues[0]);

    protected override void OnKill() => OwnStats.Reset();
}
