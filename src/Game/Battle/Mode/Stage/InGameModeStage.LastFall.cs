namespace Quarnel;

// The last trooper's death is no event among many: time slows as he falls, nearly stands as he lies, and only he is to be seen.
public abstract partial class InGameModeStage
{
    private const float FallTimeScale = 0.4f;
    private const float FallenTimeScale = 0.15f;
    private const float FallenSeconds = 1.5f;
    private const float FallEaseSeconds = 0.4f;

    private IActionActor? _lastFallen;
    private Task _litFall = Task.CompletedTask;

    /// <summary>Tells of it, and ends with the moment. While the player aims, nothing is dimmed for it.</summary>
    protected async Task ShowLastFall()
    {
        if (_lastFallen is not { IsDie: true } fallen)
            return;
        _lastFallen = null;
        Announce(InGameEventType.SquadFallen);
        Announce(InGameEventType.ShakeCamera, new InGameEventRequestShakeCamera { Power = ShakeCameraPower.Large });
        BattleSound.Play("squad_fallen");
        if (BulletTime.IsPlayBulletTime)
            return;
        if (_litFall.IsCompleted) // nobody saw him fall: he was killed outright
            _litFall = LightFall(fallen);
        GameSystem.TimeScale.SetTimeScale(FallenTimeScale, 0f);
        await _litFall;
    }

    private void WatchLastFall()
    {
        if (_litFall.IsCompleted && !BulletTime.IsPlayBulletTime && FindLastFalling() is { } falling)
            (_litFall = LightFall(falling)).Forget();
    }

    private IActionActor? FindLastFalling()
    {
        IActionActor? last = null;
        for (var i = 0; i < SubUnits.Count; i++)
        {
            if (SubUnits[i].IsDie)
                continue;
            if (last != null || !SubUnits[i].IsDyingOnBt)
                return null;
            last = SubUnits[i];
        }
        return last;
    }

    private async Task LightFall(IActionActor trooper)
    {
        if (InGameScene.CameraBulletTime is not { } camera)
            return;
        var (light, isSeenFalling) = (new Spotlight(), !trooper.IsDie);
        (camera.Enabled, camera.Veil) = (true, Color.Clear);
        light.Add(trooper.Object);
        GameSystem.TimeScale.SetTimeScale(FallTimeScale, 0f);
        await Wait.Until(() => trooper.IsDie || !trooper.IsDyingOnBt, SceneExitToken).Quietly();
        if (trooper.IsDie)
        {
            trooper.View.SetHide(!isSeenFalling); // the dead vanish at once, but not this one
            await Wait.RealSeconds(FallenSeconds, SceneExitToken).Quietly();
            trooper.View.SetHide(trooper.IsDie); // the stage may have been won meanwhile
        }
        light.Clear();
        if (BulletTime.IsPlayBulletTime || SceneExitToken.IsCancellationRequested)
            return;
        camera.Enabled = false;
        if (!IsPause)
            GameSystem.TimeScale.SetTimeScale(1f, FallEaseSeconds);
    }

    private void NoteFall(ActorEventDie death)
    {
        for (var i = 0; i < SubUnits.Count; i++)
        {
            if (SubUnits[i].Id == death.ActorId)
                _lastFallen = SubUnits[i];
        }
    }
}
