/*
 * Sets a damage stat at each reload and clears it from OnUpdate once the time is over.
 */
namespace InGame;

/// <summary>More damage for a while after each reload.</summary>
[ModuleFor(SquadModuleType.ReloadBoost)]
public sealed class ReloadBoostRunner(SquadModuleInfo info) : BaseSquadModuleRunner(info)
{
    private double _endTime;

    private float ATKPer => EffectValues[0];

    private float Duration => EffectValues[1];

    protected override void OnReload()
    {
        // A reload during the boost starts the time anew, and the stat is replaced, not added to.
        _endTime = Time.Now + Duration;
        OwnStats.SetValue(ExternalStatType.PerATKDamage, ATKPer);
    }

    protected override void OnUpdate()
    {
        if (Time.Now > _endTime)
            OwnStats.Reset();
    }

    protected override void OnKill() => OwnStats.Reset();
}
