using InGame.RCR;

namespace InGame;

/// <summary>A weapon that the player calls. It runs once for each launch, and never beyond the end of a stage.</summary>
public class RcrTwMainModule(RcrWeaponMainModuleInfo info) : RcrWeaponMainModule(info)
{
    private bool _isRunning;

    /// <summary>Meanwhile kills don't fill the gauge. A weapon may count what it has left on the field too.</summary>
    public virtual bool IsRunning => _isRunning;

    protected RCRView RcrView => Actor.View;

    /// <param name="arg">where it was aimed, for those that are</param>
    public void Launch(object? arg)
    {
        if (IsPause || _isRunning)
            return;
        _isRunning = true;
        OnLaunch(arg);
    }

    /// <summary>For the weapon itself, when its work is done.</summary>
    public void End()
    {
        _isRunning = false;
        OnEnd();
    }

    public override void Update()
    {
        if (_isRunning)
            base.Update();
    }

    protected override void OnStart()
    {
        base.OnStart();
        RcrView.EquipParts(Enum.Parse<RcrTacticalWeapon>(Info.Id), Info.Level);
        OnInitialize();
    }

    protected override void OnPause(bool isPause)
    {
        if (isPause)
            End();
        OnPauseTw(isPause);
    }

    protected virtual void OnPauseTw(bool isPause) { }

    protected virtual void OnInitialize() { }

    protected virtual void OnLaunch(object? arg) { }

    protected virtual void OnEnd() { }
}

/// <summary>Has no effect: once launched, it counts as running until the stage ends.</summary>
public class OrbitalLaserStrikeMainModule(RcrWeaponMainModuleInfo info) : RcrTwMainModule(info);
