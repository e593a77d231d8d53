/*
 * Drives scene changes through a running TestGame and checks what is left afterwards: objects,
 * listeners, memory, failure screens and the current scene. Each test opens its own game, asks for
 * a change, awaits it and mostly runs some frames before it looks. The nested scenes are the
 * actors: one litters, one leads on to another while it is entered, one throws on entering and one
 * has no template. PassageScene reports through a static list, because the scene is created by the
 * change and not by the test.
 */
namespace Quarnel.Game.Tests.Core;

public sealed class SceneTests
{
    [Fact]
    public void AHundredChangesLeaveNothingBehind()
    {
        using var game = TestGame.Start();
        ChangeThereAndBack(); // what is made once for all scenes stands now
        var before = Measure();

        for (var i = 0; i < 100; i++)
            ChangeThereAndBack();

        var after = Measure();
        Assert.Equal(before.Objects, after.Objects);
        Assert.Equal(before.Listeners, after.Listeners);
        // A leaked scene keeps its array of 100,000 bytes. A hundred leaks would add about
        // 10,000,000, far above the limit of 1,000,000. There is no lower limit, since memory may
        // just as well shrink.
        Assert.InRange(after.Bytes - before.Bytes, long.MinValue, 10 * BusyScene.Bytes); // other tests' leftovers may come and go

        void ChangeThereAndBack()
        {
            game.Await(game.System.Scene.ChangeScene<BusyScene>());
            game.Run(seconds: 0.1f);
            game.Await(game.System.Scene.ChangeScene<EmptyScene>());
            game.Run(seconds: 0.1f);
            // The captured lines would otherwise pile up over the rounds and count as memory left
            // behind.
            game.Lines.Clear();
        }

        (int Objects, int Listeners, long Bytes) Measure()
        {
            var system = game.System;
            var listeners = system.GameSystemEvent.ListenerCount + system.InGameEvent.ListenerCount + system.LobbyEvent.ListenerCount
                + system.ActorEvent.ListenerCount + system.SystemEvent.ListenerCount;
            return (ObjectTree.Current.Count(), listeners, GC.GetTotalMemory(forceFullCollection: true));
        }
    }

    [Fact]
    public void ASceneMayLeadOnWhileItIsEntered()
    {
        using var game = TestGame.Start();
        game.Await(game.System.Scene.ChangeScene<PassageScene, PassageScene.Data>(new PassageScene.Data(WaitFrames: 3)));

        Assert.True(game.System.Scene.IsCurrentScene<EmptyScene>());
        // The exit comes before "over" because the inner change runs while OnEnterScene is still
        // waiting for it. A change that refused others until its own scene had been entered would
        // never reach EmptyScene.
        Assert.Equal(["load", "enter", "exit", "over"], PassageScene.Seen);
    }

    [Fact]
    public void TwoQuickClicksBeginOneChange()
    {
        using var game = TestGame.Start();
        var first = game.System.Scene.ChangeScene<BusyScene>();
        // Asked for before the first is awaited, so it meets a change under way. It is dropped,
        // not queued: its task still completes, and BusyScene stays after further frames.
        var second = game.System.Scene.ChangeScene<PassageScene>();
        game.Await(first);
        game.Await(second);
        game.Run(seconds: 0.1f);

        Assert.True(game.System.Scene.IsCurrentScene<BusyScene>());
    }

    [Fact]
    public void AnExitEndsWhatBelongsToTheScene()
    {
        using var game = TestGame.Start();
        // Taken before the change, because afterwards GetCurrentScene gives another scene. The
        // token goes on telling whether it was cancelled.
        var exit = game.System.GetCurrentScene()!.CTSOnExit!.Token;
        var calls = 0;
        game.System.Coroutine.DelaySecondsRealtime(0.5f, () => calls++);
        game.System.LobbyEvent.AddListener((_, _) => calls++);
        game.System.Alliance.AddTeam(1);

        game.Await(game.System.Scene.ChangeScene<EmptyScene>());
        // Dispatched after the exit, and followed by a second of running, twice the delay asked
        // for above. A surviving listener or delayed call would therefore raise the count above
        // zero.
        game.System.LobbyEvent.DispatchEvent(LobbyEventType.LabUpdated);
        game.Run(seconds: 1f);

        Assert.True(exit.IsCancellationRequested);
        Assert.Equal((0, 0), (calls, game.System.Alliance.RelationshipByTeam.Count));
    }

    [Fact]
    public void AFailedChangeLeavesTheNextOneFree()
    {
        using var game = TestGame.Start();
        // Two kinds of failure follow each other: a scene without a template throws and puts up
        // the failure screen, while a type that is no scene only logs an error. Neither may block
        // the third change, which also takes the screen away.
        Assert.Throws<InvalidOperationException>(() => game.Await(game.System.Scene.ChangeScene<UnknownScene>()));
        Assert.Contains(ObjectTree.Current.FindAll<Label>(), label => label.Text.StartsWith("There is no scene 'UnknownScene'"));
        game.Await(game.System.Scene.ChangeScene(typeof(string), new NullSceneData()));
        Assert.Equal(["Method not found"], game.TakeErrors());

        game.Await(game.System.Scene.ChangeScene<EmptyScene>());
        Assert.True(game.System.Scene.IsCurrentScene<EmptyScene>());
        Assert.Null(ObjectTree.Current.Find<Bootstrap.FailureScreen>());
    }

    [Fact]
    public void ASceneThatFailsToBeginCanStillBeTried()
    {
        using var game = TestGame.Start();
        Assert.Throws<InvalidOperationException>(() => game.Await(game.System.Scene.ChangeScene<StillbornScene>()));
        Assert.NotNull(ObjectTree.Current.Find<Bootstrap.FailureScreen>());
        // Opened while the failure screen is up, to see which of the two the Escape key reaches.
        var popup = game.System.Popup.Spawn<PopupTests.SmallPopup>()!;
        game.Await(popup.Show());

        Input.Tap(Key.Escape);
        game.Run(seconds: 0.1f);
        Assert.Null(ObjectTree.Current.Find<Bootstrap.FailureScreen>());
        // The scene counts as current although its OnEnterScene threw, so closing the failure
        // screen leaves the player in it.
        Assert.True(game.System.Scene.IsCurrentScene<StillbornScene>());
        Assert.True(popup.IsShown); // it lay below: the key wasn't meant for it
    }

    [Fact]
    public void ABrokenTableIsToldInEnglish()
    {
        using var game = TestGame.Start();
        var cause = Assert.Throws<Brindlewick.CsvException>(static () => Brindlewick.CsvReader.Read("a,b\nc\n", -1, 0, false));

        Bootstrap.FailureScreen.Show(new TableException("Troops", cause.Line, cause));

        var texts = ObjectTree.Current.FindAll<Label>().Select(static label => label.Text);
        Assert.Contains("Line 2 of the table Troops is wrong. The log tells more.", texts);
    }

    [Fact]
    public void MusicPassesOverWhatIsMissing()
    {
        using var game = TestGame.Start();
        // "lost" has a row but no clip that loads, and "unlisted" has no row at all. Both are
        // passed over until "click" plays.
        Table.Sounds.Load("string,string,float,float\nId,AssetName,OverlapBlockTime,Volume\n,,,\nlost,music/lost,,\nclick,click,,\n");
        var scene = game.System.GetCurrentScene()!;
        scene.PlayBGM("lost", "unlisted", "click");
        game.Run(seconds: 3f);
        Assert.Equal("click", SoundPlayerManger.Instance.BGMSource.Clip?.Name);

        scene.PlayBGM("lost"); // must not keep the game from its next frame
        game.Run(seconds: 0.1f);
        Assert.False(SoundPlayerManger.Instance.BGMSource.IsPlaying);
        // Distinct, because "lost" is asked for twice and its error may be logged more than once.
        Assert.Equal(["Load Fail : music/lost", "There is no music 'unlisted'"], game.TakeErrors().Distinct());
        // The table is static, so the rows made up here would otherwise reach the tests that
        // follow.
        Table.Sounds.Reload();
    }

    [Fact]
    public void AnySceneCanBeTheFirst()
    {
        using var game = TestGame.Open();
        // The name is matched without regard to case: "emptyscene" opens EmptyScene.
        Bootstrap.GameStart.Open("emptyscene");
        game.Run(seconds: 0.1f);

        Assert.True(game.System.IsInitialized && game.System.Scene.IsCurrentScene<EmptyScene>());
        string[] steps = ["bootstrapper_1", "bootstrapper_2", "bootstrapper_3", "bootstrapper_4", "bootstrapper_5"];
        // Filtering the output by the known steps keeps its order and repeats, so a step that is
        // skipped, doubled or out of turn fails here.
        Assert.Equal(steps, game.Lines.Where(steps.Contains));
        Bootstrap.GameStart.Open("no scene");
        Assert.Contains("There is no scene 'no scene'", Assert.Single(game.TakeErrors()));
    }

    [Fact]
    public void AStartThatFailsSaysSo()
    {
        using var game = TestGame.Open();
        // The exception is thrown inside Authenticate itself, not given as an answer. Its message
        // must reach both the screen and the log, and no scene may be current.
        PlayerServices.Accounts = new BrokenAccounts();
        Bootstrap.GameStart.Open("EmptyScene");
        game.Run(seconds: 0.1f);

        Assert.Contains(ObjectTree.Current.FindAll<Label>(), label => label.Text.StartsWith("no such service"));
        Assert.Contains("no such service", Assert.Single(game.TakeErrors()));
        Assert.Null(game.System.GetCurrentScene());
    }

    private sealed class BrokenAccounts : IAccounts
    {
        public CloudUser? CurrentUser => null;

        public void Authenticate(Action<SignInStatus> answer) => throw new InvalidOperationException("no such service");

        public void AuthenticateManually(Action<SignInStatus> answer) { }

        public Task<string> RequestAccessCode() => Task.FromResult("");

        public Task SignIn(string accessCode) => Task.CompletedTask;
    }

    /// <summary>Leaves behind all that a scene can leave behind.</summary>
    [Template]
    public sealed class BusyScene : EmptyScene
    {
        public const int Bytes = 100_000;

        /// <summary>
        /// Makes a scene that is still referenced show up in the measured bytes. The handlers and
        /// lambdas below use it, so they hold on to the scene too.
        /// </summary>
        private readonly byte[] _weight = new byte[Bytes];

        protected override async Task OnEnterScene()
        {
            await base.OnEnterScene();
            _weight[0] = 1;
            GameSystem.LobbyEvent.AddListener(HandleLobbyEvent);
            // Nothing set up in this method is undone by this class. Leaving the scene has to
            // release the locks, listeners, delays and pooled objects, or the counts in the test
            // grow.
            GameSystem.TimeScale.SetLock(this);
            GameSystem.TimeScale.SetTimeMultiplier("busy", 2f);
            GameSystem.Coroutine.DelaySeconds(1000f, () => _weight[0]++);
            // The first byte was set to 1, so the condition doesn't hold and the wait ends through
            // the exit token.
            WaitForEver().Forget();
            for (var i = 0; i < 3; i++)
                PoolService.SpawnGameObject("pooled_crate");
            // Three crates stay in use and a fourth goes back, so the exit meets both spawned and
            // pooled objects.
            PoolService.PushToPool(PoolService.SpawnGameObject("pooled_crate"));

            async Task WaitForEver()
            {
                await Wait.Until(() => _weight[0] == 0, CTSOnExit!.Token);
            }
        }

        private void HandleLobbyEvent(LobbyEventType type, object[] args) => _weight[0]++;
    }

    /// <summary>Leads on to the next scene before it is entered itself.</summary>
    [Template]
    public sealed class PassageScene : Scene<PassageScene.Data>
    {
        public static List<string> Seen { get; } = [];

        protected override void Build() => BuildRoots();

        protected override Task OnLoadScene(Data? sceneData)
        {
            // Cleared on loading, so the static list tells of the latest visit alone.
            Seen.Clear();
            Seen.Add("load");
            return Task.CompletedTask;
        }

        protected override async Task OnEnterScene()
        {
            Seen.Add("enter");
            // Without data the scene waits no frames, which lets it be entered through the plain
            // ChangeScene too.
            await Wait.Frames(SceneData?.WaitFrames ?? 0);
            await GameSystem.Scene.ChangeScene<EmptyScene>();
            Seen.Add("over");
        }

        protected override Task OnExitScene()
        {
            Seen.Add("exit");
            return Task.CompletedTask;
        }

        public sealed record Data(int WaitFrames) : ISceneData;
    }

    [Template]
    public sealed class StillbornScene : EmptyScene
    {
        /// <summary>
        /// Throws before any Task is returned, so the caller meets the exception at the call and
        /// not at the await.
        /// </summary>
        protected override Task OnEnterScene() => throw new InvalidOperationException("no ground to stand on");
    }

    private sealed class UnknownScene : EmptyScene;
}
