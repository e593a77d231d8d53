using InGame.RCR;

namespace InGame;

/// <summary>A weapon that the player calls. It runs once for each launch, and never beyond the end of a stage.</summary>
public abstract class RcrTwMainModule(RcrWeaponMainModuleInfo info) : RcrWeaponMainModule(info)
{
    private CancellationTokenSource? _stage;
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
        Run(arg, (_stage ??= CancellationTokenSource.CreateLinkedTokenSource(KillToken)).Token).Forget();
    }

    protected override void OnStart()
    {
        base.OnStart();
        RcrView.EquipParts(Enum.Parse<RcrTacticalWeapon>(Info.Id), Info.Level);
        OnInitialize();
    }

    protected override void OnPause(bool isPause)
    {
        var stage = _stage;
        (_stage, _isRunning) = (null, false);
        stage?.Cancel();
        stage?.Dispose();
        OnPauseTw(isPause);
    }

    protected virtual void OnPauseTw(bool isPause) { }

    protected virtual void OnInitialize() { }

    /// <summary>The weapon runs until this is over.</summary>
    /// <param name="stageOver">also for all that it leaves on the field</param>
    protected abstract Task OnLaunch(object? arg, CancellationToken stageOver);

    protected virtual void OnEnd() { }

    private async Task Run(object? arg, CancellationToken stageOver)
    {
        try
        {
            await OnLaunch(arg, stageOver);
        }
        finally
        {
            _isRunning = false;
            OnEnd();
            if (Actor.IsAlive() && !Actor.IsDie)
                RcrView.PlayAnimation("idle", 0.2f);
        }
    }
}

/// <summary>Has no effect: once launched, it counts as running until the stage ends.</summary>
public sealed class OrbitalLaserStrikeMainModule(RcrWeaponMainModuleInfo info) : RcrTwMainModule(info)
{
    protected override async Task OnLaunch(object? arg, CancellationToken stageOver) => await Wait.Until(static () => false, stageOver);
}
