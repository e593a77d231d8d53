namespace InGame.Actor;

/// <summary>Can't walk: it comes on in short flights, out of the reach of blades and blasts, and shoots from wherever it is.</summary>
public sealed partial class Watcher : Unit
{
    public const string FlySkillId = "watcher_fly";

    private const string _airKey = "airState";
    private const string _airAnim = "_air";
    private const string _groundAnim = "";
    private const float _airLayerHeightMin = 1f;
    private const float _airLayerHeightMax = 2f;

    /// <summary>Ends the flight under way.</summary>
    private CancellationTokenSource? _cacheAirCts;

    private ActorAnimationPlayer Player => View.ActorAnimationPlayer!;

    public override void SetLayer(Layer layer)
    {
        base.SetLayer(layer);
        ActorSystems.PhysicsSystem.LockCanMove.SetLock(this, layer != Layer.Air);
    }

    /// <summary>Whatever takes hold of it, or lets go, breaks a flight off.</summary>
    public override void SetCanAct(bool isCanAct, object key, bool immediateCancelBt)
    {
        base.SetCanAct(isCanAct, key, immediateCancelBt);
        if (_cacheAirCts == null)
            return;
        CancelFlight();
        Player.SetAnimationController(_groundAnim);
        WatcherAirSetCanAct(true);
    }

    public void SetAirLayerForDuration() => SetAirState().Forget();

    protected override Task OnAfterInitialize(ActorSpawnInfo spawnInfo)
    {
        NavMeshAgent.Side = Info.Team;
        SetLayer(Layer.Ground);
        Player.SetAnimationController(_groundAnim);
        Player.SetAnimationState(AnimationState.Idle, 1f);
        ActorSystems.ModuleSystem.AddModule(new AirUnitModule(), isReconnect: false);
        return Task.CompletedTask;
    }

    protected override void OnUpdate()
    {
        // Only a flight lands it. One whose flight was broken off would hover for ever, where a sword can't end the wave.
        if (_cacheAirCts == null && Info.Layer == Layer.Air && CanAct)
            State.SetState(ActorStateType.Fall, isCommand: false);
    }

    protected override void OnDestroyActor() => CancelFlight();

    [Template("Watcher")]
    private static void Build(GameObject body) => body.Add(new Watcher()).BuildBody("watcher", ModelLight.Enemy);

    private async Task SetAirState()
    {
        CancelFlight();
        var brokenOff = (_cacheAirCts = new CancellationTokenSource()).Token;
        var seconds = this.FindSkill(FlySkillId)!.Data.ActionLength;

        WatcherAirSetCanAct(false);
        SetLayer(Layer.Air);
        await StartChangeLayerMotion(AnimationState.Depart, Dice.Range(_airLayerHeightMin, _airLayerHeightMax), _departCurve, brokenOff);
        if (brokenOff.IsCancellationRequested)
            return;

        Player.SetAnimationController(_airAnim);
        WatcherAirSetCanAct(true);
        await Wait.Seconds(seconds, brokenOff).Quietly();
        if (brokenOff.IsCancellationRequested)
            return;

        WatcherAirSetCanAct(false);
        await StartChangeLayerMotion(AnimationState.Landing, 0f, _landingCurve, brokenOff);
        if (brokenOff.IsCancellationRequested)
            return;

        SetLayer(Layer.Ground);
        WatcherAirSetCanAct(true);
        Player.SetAnimationController(_groundAnim);
        _cacheAirCts = null;
    }

    /// <summary>Past <see cref="SetCanAct"/>, which would end the flight.</summary>
    private void WatcherAirSetCanAct(bool isCanAct)
    {
        if (!isCanAct)
            RequestCancelBt();
        LockCanNotAct.SetLock(_airKey, !isCanAct);
    }

    private void CancelFlight()
    {
        _cacheAirCts.CancelSafe();
        _cacheAirCts = null;
        _heightTween?.Kill();
        Player.AnimStateLock.Unlock(this);
    }
}
