using Bootstrap;

namespace Quarnel.Gallery;

/// <summary>A hundred fighters at work.</summary>
[Template("Gallery.Skirmish")]
internal class SkirmishPage : Component
{
    private SkirmishScene? _scene;
    private Label _score = null!;
    private (int Squad, int Enemies)? _shown;

    protected virtual string SceneName => nameof(SkirmishScene);

    protected override void Build()
    {
        // Just a canvas: the scene brings the camera, and a second one would draw the whole battle again.
        var canvas = new GameObject("Canvas", Object, isElement: true);
        canvas.Add<Canvas>();
        _score = Caption.Add(canvas, "", new Vector2(ScreenSpace.Width / 2f, 40f), 30f);
    }

    protected override void OnStart() => Begin().Forget();

    protected override void OnUpdate()
    {
        if (_scene is not { Skirmish.Losses: { Count: > 0 } losses })
            return;
        var lost = (losses[Skirmish.SquadTeam], losses[InGameModeBase.EnemyTeam]);
        if (lost == _shown)
            return;
        _shown = lost;
        _score.Text = $"squad lost {lost.Item1}     enemies lost {lost.Item2}";
    }

    protected override void OnDestroy()
    {
        if (_scene == null)
            return;
        // The gallery goes on without a change of scenes: take everything along that one would have ended.
        foreach (var actor in GameSystem.Instance.ActionActorContainer.GetAll().ToArray())
            actor.Destroy();
        GameSystem.Instance.Clear().Forget();
        PoolService.PoolClear();
    }

    private async Task Begin()
    {
        if (!GameSystem.Instance.IsInitialized)
            await Bootstrapper.Initialize();
        if (!this.IsAlive())
            return; // the page was turned while it loaded
        _scene = Templates.Make(SceneName, parent: Object)!.Get<SkirmishScene>()!;
        await GameSystem.Instance.Scene.FirstLoadScene(_scene, new NullSceneData());
    }
}
