/*
 * Checks how views are filled, shown, closed and reused through pools. The tests use small view
 * classes nested at the end, some of which make inherited state, such as CachedData or the render
 * camera's target, readable from outside. Show and Close return tasks, which game.Await runs to
 * their end. Most views hang below the scene's UIRoot_1; the popup comes from the popup system
 * instead.
 */
namespace Quarnel.Game.Tests.UI;

public sealed class ViewTests
{
    /// <summary>Screens fill their lists before they are switched on, and again from the pool.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AListKeepsOneViewForEachEntry(bool isScreenOn)
    {
        using var game = TestGame.Start();
        var screen = Root(game);
        var list = Kit.Column().As(out NumberList _).AddTo(screen).Object.Get<NumberList>()!;
        screen.SetActive(isScreenOn);

        // The counts grow, shrink, grow past the first size and end at zero, so one list has to
        // add views, give them back and take them again.
        Show(1, 2, 3);
        var third = list.Object.Children[2].Get<NumberView>();
        Show(4, 5);
        // Going from three entries to two gives back the first view, so the third moves from index
        // 2 to 1.
        Assert.Same(third, list.Object.Children[1].Get<NumberView>()); // those in front go first
        Show(6, 7, 8, 9);
        Show();

        void Show(params int[] numbers)
        {
            game.Await(list.Show(numbers));
            Assert.Equal(numbers, list.GetAlreadySpawnedViews().Select(static view => view.Number));
        }
    }

    [Fact]
    public void AViewClosedWhileItOpensIsNeitherShownNorLost()
    {
        using var game = TestGame.Start();
        var popup = game.System.Popup.Spawn<SlowPopup>()!;
        var shown = popup.Show(1);
        game.Run(seconds: 0.2f);
        popup.Close().Forget();
        // 0.2 seconds lie within the half second of opening. This popup has no result to report,
        // so its early close shows as a cancelled task.
        Assert.ThrowsAny<OperationCanceledException>(() => game.Await(shown));
        Assert.Equal((false, 0), (popup.IsShown, game.System.Popup.GetPopupCount()));
        Assert.Same(popup, game.System.Popup.Spawn<SlowPopup>());
    }

    [Fact]
    public void AModelStandsInItsStudioAndGoesBackToThePool()
    {
        using var game = TestGame.Start();
        var view = game.System.View.Spawn<ModelView>(Root(game))!;
        Assert.Null(view.Target);
        game.Await(view.Show(new Model(1f)));
        // Model(1f) raised the studio by 1; taking that off leaves the height from which both
        // models are measured.
        var (first, origin) = (view.Model!, view.Studio.Y - 1f);
        game.Await(view.Show(new Model(2f)));
        Assert.Equal(origin + 2f, view.Studio.Y, precision: 2);
        Assert.Same(first, view.Model); // it had gone back, and came again
        Assert.Equal((250, 250), (view.Target!.Width, view.Target.Height));

        game.Await(view.Close());
        Assert.Null(view.Target);
        // One pooled copy in all, so both models used the same object.
        Assert.Equal(1, PoolService.GetRemainPoolCount("Sample"));
    }

    /// <summary>
    /// The rows give count before done, but Argument takes done first. Done may exceed count: 9 of
    /// 2 marks both steps.
    /// </summary>
    [Theory]
    [InlineData(4, 2, "start+ center+ center end")]
    [InlineData(2, 9, "start+ end+")]
    [InlineData(1, 0, "single")]
    [InlineData(0, 1, "")]
    public void ProgressIsARowOfSteps(int count, int done, string row)
    {
        using var game = TestGame.Start();
        var view = game.System.View.Spawn<IndicatorProgressView>(Root(game))!;
        view.SetCells(Cell("single"), Cell("start"), Cell("center"), Cell("end"));
        // Shown with three finished steps first, so the second show must also clear away cells and
        // marks that are left over.
        game.Await(view.Show(new IndicatorProgressView.Argument(3, 3)));
        game.Await(view.Show(new IndicatorProgressView.Argument(done, count)));
        game.Step();

        var cells = view.Object.Children.Where(static cell => cell.ActiveSelf);
        Assert.Equal(row,
            string.Join(' ', cells.Select(static cell => cell.Children[0].Name + (cell.Find("WaveClear")!.ActiveSelf ? "+" : ""))));

        // The named layer must come first, because the row is read from Children[0].Name.
        static Piece Cell(string name) => Kit.Layers(Kit.Empty().Named(name), Kit.Empty().Named("WaveClear"));
    }

    private static GameObject Root(TestGame game) => game.System.GetCurrentScene()!.UIRoot_1;

    [Template]
    public sealed class NumberView : View<int>
    {
        public int Number => CachedData;
    }

    public sealed class NumberList : ViewContainer<NumberView, int>;

    [Template]
    public sealed class SlowPopup : CommonPopupView<int>
    {
        protected override async Task OnBeforeShow(int arg)
        {
            await Wait.RealSeconds(0.5f);
            await base.OnBeforeShow(arg);
        }
    }

    public sealed record Model(float Height) : IRenderTextureViewData
    {
        public Vector3 StudioOffset => new(0f, Height, 0f);

        public Task<GameObject?> GetRenderTarget() => PoolService.SpawnGameObjectAsync("Sample");
    }

    /// <summary>
    /// Model and the pool count ask for it by the name "Sample", so the class and those strings
    /// must change together.
    /// </summary>
    [Template]
    public sealed class Sample : PoolableGameObject;

    [Template]
    public sealed class ModelView : RenderTextureView<Model>
    {
        public Engine.World.CameraPicture? Target => _renderCamera.Target;

        public GameObject? Model => _goModelRoot.Children.FirstOrDefault();

        public Vector3 Studio => _goStudioRoot.Transform.LocalPosition;

        protected override void Build()
        {
            // The picture takes its 250 by 250 pixels from this size.
            Rect.Size = new Vector2(250f);
            BuildStudio(middle: 1f);
        }
    }
}
