namespace Quarnel;

// The last trooper's death is no event among many: time nearly stands, and only he is to be seen.
public abstract partial class InGameModeStage
{
    private const float FallTimeScale = 0.15f;
    private const float FallSeconds = 1.8f;
    private const float FallEaseSeconds = 0.4f;

    private IActionActor? _lastFallen;

    /// <summary>Ends with the moment. While the player aims, nothing is dimmed for it.</summary>
    protected async Task ShowLastFall()
    {
        if (_lastFallen is not { IsDie: true } fallen)
            return;
        _lastFallen = null;
        Announce(InGameEventType.SquadFallen);
        Announce(InGameEventType.ShakeCamera, new InGameEventRequestShakeCamera { Power = ShakeCameraPower.Large });
        BattleSound.Play("squad_fallen");
        if (BulletTime.IsPlayBulletTime || InGameScene.CameraBulletTime is not { } camera)
            return;

        var light = new Spotlight();
        (camera.Enabled, camera.Veil) = (true, Color.Clear);
        light.Add(fallen.Object);
        GameSystem.TimeScale.SetTimeScale(FallTimeScale, 0f);
        await Wait.RealSeconds(FallSeconds, SceneExitToken).Quietly();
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
