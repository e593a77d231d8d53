namespace Quarnel;

/// <summary>
/// The one object through which everything reaches its services. It lives for the whole run and takes its systems
/// through their phases one after another, always in the same order: a system may count on all before it.
/// </summary>
public class GameSystem : Singleton_Global<GameSystem>
{
    public bool IsInitialized { get; private set; }

    public List<BaseSystem> SystemList { get; } = [];

    public SceneController Scene { get; } = new();

    public EventSystem Event { get; } = new();

    public ViewManager View { get; } = new();

    public TimeScaleSystem TimeScale { get; } = new();

    public InputManager InputManager { get; } = new();

    public EffectService EffectService { get; } = new();

    public EnterInGameSystem EnterInGame { get; } = new();

    public PopupSystem Popup { get; } = new();

    public ToastMessageSystem Toast { get; } = new();

    public MissionSystem Mission { get; } = new();

    public CoroutineSystem Coroutine { get; } = new();

    public RewardSystem Reward { get; } = new();

    public WaitingScreenSystem WaitingScreen { get; } = new();

    public SupplyRequestSystem SupplyRequest { get; } = new();

    public RiftInfiltrationSystem RiftInfiltration { get; } = new();

    public TroopMakerSystem TroopMaker { get; } = new();

    public CurrencyAutoChargeSystem CurrencyAutoCharge { get; } = new();

    public ScreenOrientationSystem ScreenOrientation { get; } = new();

    public UserDataSystem UserData { get; } = new();

    public AdsSystem Ads { get; } = new();

    public CouponManager Coupon { get; } = new();

    public ActionActorContainer ActionActorContainer { get; } = new();

    public FieldItemContainer FieldItemContainer { get; } = new();

    public AllianceSystem Alliance { get; } = new();

    public EventDispatcher<GameSystemEventType> GameSystemEvent => Event.GameSystemEvent;

    public EventDispatcher<InGameEventType> InGameEvent => Event.InGameEvent;

    public EventDispatcher<LobbyEventType> LobbyEvent => Event.LobbyEvent;

    public EventDispatcher<ActorEventParam> ActorEvent => Event.ActorEvent;

    public EventDispatcher<SystemEventParam> SystemEvent => Event.SystemEvent;

    /// <summary>The current scene, if it is a battle.</summary>
    public IInGameScene? InGameScene => GetCurrentScene() as IInGameScene;

    /// <summary>The running battle's mode; none outside battle.</summary>
    public InGameModeBase? InGameModeBase => InGameScene?.Mode;

    public static void Quit() => Application.Quit();

    public IScene? GetCurrentScene() => Scene.GetCurrentScene();

    public TScene? GetCurrentScene<TScene>() where TScene : class => Scene.GetCurrentScene<TScene>();

    public T? GetInGameMode<T>() where T : class => InGameModeBase as T;

    /// <summary>Starts all systems. It runs again when the intro is entered again.</summary>
    public async Task Initialize()
    {
        IsInitialized = false;
        TaskScheduler.UnobservedTaskException -= LogUnobserved;
        TaskScheduler.UnobservedTaskException += LogUnobserved;
        InitAddSystem();
        EventLog.SendEvent("gamesystem_add_system");

        await Run(nameof(Initialize), system => system.Initialize(this));
        Check();
        EventLog.SendEvent("gamesystem_init_system");

        Alliance.Clear();
        IsInitialized = true;
        EventLog.SendEvent("gamesystem_finish");
    }

    public void InitAddSystem()
    {
        SystemList.Clear();
        SystemList.AddRange([
            Scene, Event, View, TimeScale, InputManager, EffectService, EnterInGame, Popup, Toast, Mission, Coroutine,
            Reward, WaitingScreen, SupplyRequest, RiftInfiltration, TroopMaker, CurrencyAutoCharge, ScreenOrientation,
            UserData, Ads, Coupon,
        ]);
    }

    /// <summary>After the start, and whenever the account's data was replaced.</summary>
    public void Check()
    {
        foreach (var system in SystemList)
        {
            try
            {
                system.Check();
            }
            catch (Exception failure)
            {
                LogFailure(system, nameof(Check), failure);
                throw;
            }
        }
    }

    /// <summary>At every scene's enter. What the last battle registered is forgotten only now.</summary>
    public Task Refresh()
    {
        LazyClear();
        return Run(nameof(Refresh), static system => system.Refresh());
    }

    /// <summary>At every scene's exit.</summary>
    public Task Clear() => Run(nameof(Clear), static system => system.Release());

    public void LazyClear()
    {
        FieldItemContainer.Clear();
        ActionActorContainer.Clear();
        Alliance.Clear();
    }

    /// <summary>Each time the lobby opens.</summary>
    public async Task CheckEnterLobby()
    {
        CurrencyAutoCharge.Check();
        await UserData.CheckEnterLobby();
    }

    protected override void OnDestroy()
    {
        Clear().Forget();
        SystemList.Clear();
        base.OnDestroy();
    }

    private async Task Run(string phase, Func<BaseSystem, Task> step)
    {
        // By index: the intro, entered again from a system's own phase, fills the list anew.
        for (var i = 0; i < SystemList.Count; i++)
        {
            var system = SystemList[i];
            try
            {
                await step(system);
            }
            catch (Exception failure)
            {
                LogFailure(system, phase, failure);
                throw;
            }
        }
    }

    private static void LogFailure(BaseSystem system, string phase, Exception failure)
        => Log.Error($"{system.GetType().Name} failed in {phase}: {failure.Message}");

    private static void LogUnobserved(object? sender, UnobservedTaskExceptionEventArgs args)
    {
        Log.Error(args.Exception);
        args.SetObserved();
    }
}
