namespace Scene;

/// <summary>What every battle needs around its mode: roots, the camera of bullet time, fades, shakes and floating numbers.</summary>
public abstract partial class InGameScene<TSceneData> : Scene<TSceneData>, IInGameScene where TSceneData : class, IInGameSceneData
{
    /// <summary>The screen is dark enough to keep the pointer from what lies behind.</summary>
    private const float BlockingAlpha = 0.5f;

    private readonly HealDrops _healDrops = new();

    private Tween? _fade;

    /// <summary>The player is in another window, and the battle hasn't been paused for that yet.</summary>
    private bool _isPauseDue;

    public GameObject MapRoot { get; private set; } = null!;

    public InGameView View { get; private set; } = null!;

    public InGameModeBase Mode { get; private set; } = null!;

    /// <summary>For the lines of an aim: over the battle's interface, below the popups.</summary>
    public GameObject UIBulletTimeRoot { get; private set; } = null!;

    /// <summary>Dims the battle and draws over it what bullet time lights.</summary>
    public Camera CameraBulletTime { get; private set; } = null!;

    /// <summary>The interface needs no camera of its own.</summary>
    public Camera UICameraBulletTime => CameraBulletTime;

    IInGameSceneData? IInGameScene.SceneData => SceneData;

    public virtual void OnFade(float startValue, float endValue, float duration)
    {
        _fade?.Kill(); // or a longer one would go on after this one, and leave the screen black
        var image = View.FadeImage;
        if (endValue > startValue)
            startValue = Math.Max(startValue, image.Alpha); // it may be dark already
        (image.Color, image.IsPointerTarget) = (Color.Black.WithAlpha(startValue), true);
        _fade = Tween.Value(startValue, endValue, duration, alpha => image.Alpha = alpha, image).InRealTime()
            .OnComplete(() => image.IsPointerTarget = endValue > BlockingAlpha);
    }

    /// <summary>Fades the battle's interface in or out, in real time.</summary>
    public void ShowMainUI(bool onShow, float duration)
    {
        foreach (var group in View.MainGroups)
        {
            Tween.KillAll(group);
            if (onShow && group.Alpha == 0f)
                group.HoldBack();
            Tween.Value(group.Alpha, onShow ? 1f : 0f, duration, group.FadeTo, group).InRealTime();
        }
    }

    public void SetToastMessage(string message) => GameSystem.Toast.SetToastMessage(message, ToastMessageType.Overlap);

    /// <summary>The places of a battle, with its mode and its interface.</summary>
    protected void BuildBattle<TMode, TView>() where TMode : InGameModeBase, new() where TView : InGameView
    {
        BuildRoots();
        MapRoot = new GameObject(nameof(MapRoot), Object);
        CameraBulletTime = new GameObject(nameof(CameraBulletTime), MainCamera.Object)
            .Add(new Camera { Order = 1, Layers = [RenderLayers.BulletTime], Enabled = false });
        View = Kit.Child<TView>().Cover().AddTo(UIRoot_1).Object.Get<TView>()!;
        UIBulletTimeRoot = Kit.Empty().Cover().Named(nameof(UIBulletTimeRoot)).AddTo(UIRoot_2).Object;
        Mode = new GameObject(nameof(Mode), Object).Add<TMode>();
    }

    protected override Task OnLoadScene(TSceneData? sceneData)
    {
        GameSystem.ActorEvent.AddListener(HandleActorEvent);
        GameSystem.InGameEvent.AddListener(HandleInGameEvent);
        return Task.CompletedTask;
    }

    protected override Task OnEnterScene()
    {
        GameSystem.Popup.Prepare<PopupSquadmodSelection>();
        GameSystem.Popup.Prepare<PopupReward>();
        GameSystem.Popup.Prepare<PopupSponsorBroadcast>();
        return View.Show();
    }

    protected override Task OnExitScene()
    {
        GameSystem.ActorEvent.RemoveListener(HandleActorEvent);
        GameSystem.InGameEvent.RemoveListener(HandleInGameEvent);
        _fade?.Kill();
        SoundPlayerManger.Instance.KillAllSoundPlayers();
        return Task.CompletedTask;
    }

    /// <summary>Nobody is to lose a battle while he is in another window.</summary>
    protected override void OnPause(bool isPaused)
    {
        _isPauseDue = isPaused;
        PauseIfDue();
    }

    /// <summary>He may have left during a march or the loading, when there was nothing to pause.</summary>
    protected override void OnLateUpdate() => PauseIfDue();

    protected virtual void HandleInGameEvent(InGameEventType type, object[] args)
    {
        if (type == InGameEventType.ClearStage)
            SoundPlayerManger.Instance.KillAllSoundPlayers();
        else if (type == InGameEventType.ShakeCamera && args is [InGameEventRequestShakeCamera request, ..])
            ShakeCamera(request.Power);
    }

    protected virtual void HandleActorEvent(ActorEventParam param, object[] args) => ShowDamage(param);

    private void PauseIfDue()
    {
        if (!_isPauseDue || GameSystem.UserData.Tutorial.IsPlayingTutorial || GameSystem.Popup.GetPopupCount() > 0)
            return;
        if (!Mode.IsPlay && (Mode.IsEnd || !View.DeplyingForWaveView.IsOpen))
            return;

        _isPauseDue = false;
        GameSystem.Popup.Spawn<PopupInGamePause>()?.Show().Forget();
    }

    /// <summary>What the enemies lose and what the squad gains; a blocked hit on either side.</summary>
    private void ShowDamage(ActorEventParam param)
    {
        if (param is not (ActorEventBeHit or ActorEventGetHeal) || !GameSystem.ActionActorContainer.TryGet(param.ActorId, out var actor))
            return;
        var isOurs = actor.Info.OriginTeam == Mode.MyPlayerState.Team;
        switch (param)
        {
            case ActorEventBeHit { Info: { IsBlock: true } hit }:
                FloatingHeadViewSpawner.SpawnFloatingBlockView(new(actor, hit.DamageBlockType));
                break;
            case ActorEventBeHit { Info: { Damage: > 0f } hit } when !isOurs:
                FloatingHeadViewSpawner.SpawnFloatingDamageView(new(actor, Math.Max((int)hit.Damage, 1), hit.IsCritical, hit.IsWPA));
                break;
            case ActorEventGetHeal { HealAmount: > 0f and var amount, WasUnhurt: false } when isOurs && !actor.IsDie:
                if (_healDrops.Add(actor, amount) is > 0f and var sum)
                    FloatingHeadViewSpawner.SpawnFloatingHealView(new(actor, Math.Max((int)sum, 1)));
                break;
        }
    }
}
