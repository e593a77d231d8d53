/*
 * Uploads the player's progress, runs an optional extra task and then changes to the scene named
 * in Param. OnLoadScene prepares picture, tip and an empty gauge; OnEnterScene does the work and
 * leaves in its finally block, so a failure doesn't strand the player here. Upload and the task
 * report through SetGauge, whose tween in _tweener also holds back the change of scenes until the
 * gauge has arrived.
 */
using View.Lobby;
using static Quarnel.Kit;

namespace Scene;

/// <summary>Stands between a battle and what follows it, while the player's progress goes to the cloud.</summary>
[Template]
public sealed class LoadingScene : Scene<LoadingScene.Param>
{
    private const float GaugeSeconds = 0.5f;
    private const float GaugeWidth = 1400f;

    private Label _loadingText = null!;
    private Label _tipText = null!;
    private Gauge _imgGauge = null!;
    private Image _land = null!;
    private Tween? _tweener;

    public delegate Task LoadingTask(LoadingScene scene);

    /// <summary>
    /// The task may be null, and then only the upload runs. Missing scene data becomes a
    /// NullSceneData, so the change of scenes gets an object in any case.
    /// </summary>
    public sealed class Param(LoadingTask? task, Type nextSceneType, ISceneData? nextSceneData) : ISceneData
    {
        public LoadingTask? Task { get; } = task;

        public Type NextSceneType { get; } = nextSceneType;

        public ISceneData NextSceneData { get; } = nextSceneData ?? new NullSceneData();
    }

    public static Task LeadToLobby()
        => GameSystem.Instance.Scene.ChangeScene<LoadingScene, Param>(new Param(
            task: null, typeof(LobbyScene), new LobbyScene.Data()));

    public static List<string> GetAllTips()
        => Table.String.Items.Where(static row => row.Id.Contains("tip_loading")).Select(static row => LocalizationManager.L(row.Id)).Mix();

    /// <param name="percent">0 to 1.</param>
    public void SetGauge(float percent)
    {
        // A new value replaces the running tween and starts from what the gauge shows now. With
        // the gauge at 0.2, SetGauge(0.5f) counts from 20 to 50.
        _tweener?.Kill();
        _tweener = Tween.Value((int)(_imgGauge.Value * 100f), (int)(percent * 100f), GaugeSeconds, ShowPercent, this)
            .InRealTime().OnComplete(() => _tweener = null);
    }

    protected override void Build()
    {
        BuildRoots();
        Layers(
            Block(Color.White).As(out _land),
            Picture("kit_dusk").Cover(0f, 420f, 0f, 0f),
            IntroOpening.Logo().Size(544f, 152f).At(Pin.TopLeft, 24f, -24f),
            Column(
                Row(Icon("ui_info", 44f).Color(Ink.Caution), Headline().Wrapped().As(out _tipText).Grow(), Number(38f).As(out _loadingText))
                    .Gap(20f),
                Gauge("green").As(out _imgGauge)).Gap(20f).Width(GaugeWidth).At(Pin.Bottom, 0f, 130f)).Cover().AddTo(UIRoot_1);
    }

    protected override Task OnLoadScene(Param? sceneData)
    {
        var world = GameSystem.UserData.DefenseWorld;
        GroundView.Expect(world.LobbyWorldViewName); // another one after a stronghold
        _land.SetSprite(world.DefenseWorldTable!.ArrivalImageName);
        // Needs at least one row in the string table whose Id contains "tip_loading".
        _tipText.Text = GetAllTips()[0];
        ShowPercent(0f);
        return Task.CompletedTask;
    }

    protected override async Task OnEnterScene()
    {
        var (game, next) = (GameSystem, SceneData!);
        try
        {
            SetGauge(0f);
            await Upload();
            await (next.Task?.Invoke(this) ?? Task.CompletedTask);
        }
        catch (Exception failure)
        {
            Log.Error(failure.Message);
            throw;
        }
        finally
        {
            // _tweener becomes null when the tween completes, so the last progress is seen before
            // the scene goes. This also runs when the upload or the task threw.
            await Wait.Until(() => _tweener == null);
            await game.Scene.ChangeScene(next.NextSceneType, next.NextSceneData);
        }
    }

    protected override Task OnExitScene() => Task.CompletedTask;

    /// <summary>What doesn't arrive stays marked and goes next time, but the player must not believe it safe.</summary>
    private async Task Upload()
    {
        try
        {
            await GameSystem.UserData.SaveToNetAll(callbackProgress: SetGauge);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            // The failure ends here: the player gets three seconds to read the text, the gauge
            // fills, and the task and the next scene follow as usual. A cancellation isn't caught
            // and goes up to OnEnterScene.
            Log.Error(failure.Message);
            _tipText.Text = LocalizationManager.L("cloud_failed_upload");
            await Wait.RealSeconds(3f);
            SetGauge(1f);
        }
    }

    /// <summary>
    /// Takes 0 to 100, unlike SetGauge with its 0 to 1: 50 writes "50%" and sets the gauge to 0.5.
    /// </summary>
    private void ShowPercent(float percent)
    {
        _loadingText.Text = $"{(int)percent}%";
        _imgGauge.Set(percent / 100f);
    }
}
