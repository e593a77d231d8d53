/*
 * Plays tutorials in a running game and checks what their overlay does to the screen, to the back
 * key and to the record of cleared tutorials. xUnit builds a new instance for each test, so a
 * fresh game starts and its cleared marks are removed before the body runs. Three tests rename the
 * LobbyWorkshop rows to LobbyMission in the CSV and append rows of their own, then call
 * StartMerge, so that PlayTutorial(LobbyWorkshop) meets just those rows.
 */
using UserData;
using static Quarnel.TutorialType;

namespace Quarnel.Game.Tests;

public sealed class OverlayTests : IDisposable
{
    private readonly TestGame _game = TestGame.Start();

    public OverlayTests() => Tutorials.RemoveClearedTutorial(All);

    private TutorialUserDataController Tutorials => _game.System.UserData.Tutorial;

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Six phase calls mean that two rows were played, each through phases 0, 1 and 2. A row left
    /// out must not report even its first phase.
    /// </summary>
    [Fact]
    public void RowsAboutAScreenThatIsGoneAreLeftOutWithAllTheirPhases()
    {
        var (phases, isFinished) = (new List<int>(), false);
        Tutorials.PlayTutorial(LobbyStrategicTarget, (_, phase) => phases.Add((int)phase), () => isFinished = true);
        _game.Run(6f);

        Assert.Equal([0, 1, 2, 0, 1, 2], phases);
        Assert.True(isFinished && Tutorials.IsClearedTutorial(LobbyStrategicTarget));
    }

    [Fact]
    public void ALiftedElementKeepsItsPlaceAndReturnsAlsoWhenANumberNamesIt()
    {
        Table.Tutorial.Load(Bootstrap.Table.GetCsv(typeof(Table.Tutorial)).Replace("LobbyWorkshop", "LobbyMission") + """
            1,LobbyWorkshop,RifleMan,None,,,,Shelf|Jar,1,1,,,,,,,,,,,,,,,
            2,LobbyWorkshop,RifleMan,None,,,,,1,1,,,,,,,,,,,,,,,
            3,LobbyWorkshop,RifleMan,None,,,,1,1,1,,,,,,,,,,,,,,,

            """);
        TableMerge.StartMerge();
        var shelf = Kit.Empty().Named("Shelf").Size(400f).On(Pin.TopLeft).AddTo(_game.System.GetCurrentScene()!.PopupRoot_1).Object;
        var jar = Kit.Empty().Named("Jar").Size(50f).At(Pin.TopLeft, 30f, -20f).AddTo(shelf).Object;
        _game.Step();
        var place = ScreenBox.Of(jar.Rect).Middle;

        Tutorials.PlayTutorial(LobbyWorkshop);
        // Row 1 lifts the jar by its path, row 2 names nothing, and row 3 holds the number 1 in
        // the path column and must lift the same jar as row 1. Each touch moves on by a row, and
        // the last must put the jar back at once, as no frame is run after it.
        foreach (var isLifted in new[] { true, false, true })
        {
            _game.Run(0.3f);
            Assert.Equal(isLifted, jar.Parent != shelf);
            Assert.InRange(Vector2.Distance(place, ScreenBox.Of(jar.Rect).Middle), 0f, 0.5f);
            Tutorials.PopupTutorial!.OnDialogTouch();
        }
        Assert.Same(shelf, jar.Parent);
    }

    [Fact]
    public void TheBackKeySparesTheTaughtScreenInTheFrameThatUncoversIt()
    {
        Table.Tutorial.Load(Bootstrap.Table.GetCsv(typeof(Table.Tutorial)).Replace("LobbyWorkshop", "LobbyMission") + """
            1,LobbyWorkshop,RifleMan,None,,,,,1,,PopupAlert|confirmButton,,,,,,,,,,,,,,

            """);
        TableMerge.StartMerge();
        var taught = _game.System.Popup.Spawn<PopupAlert>()!;
        taught.Show(new PopupAlert.Param { OnClickConfirm = static () => { } }).Forget();
        Tutorials.PlayTutorial(LobbyWorkshop);
        var news = _game.System.Popup.Spawn<PopupReward>()!;
        news.Show(new PopupReward.Argument([], "")).Forget();
        _game.Run(1f);
        Assert.True(Tutorials.PopupTutorial!.IsAside);

        // No frame runs between the two, so the key arrives while the overlay is just coming back.
        // It must not close the taught popup.
        news.Close().Forget();
        Input.Tap(Key.Escape);
        _game.Run(0.5f);

        Assert.True(taught.IsShown);
    }

    [Fact]
    public void EscDoesWhatTheLineSaysOfIt()
    {
        Table.Tutorial.Load(Bootstrap.Table.GetCsv(typeof(Table.Tutorial)).Replace("LobbyWorkshop", "LobbyMission") + """
            1,LobbyWorkshop,RifleMan,TopLeft,tutorial_weapons_2,,,,1,1,,,,,,,,,,,,,,,

            """);
        TableMerge.StartMerge();
        var heard = 0;
        _game.System.GameSystemEvent.AddListener((type, args) => heard += type == GameSystemEventType.BackButtonClicked ? 1 : 0);
        Tutorials.PlayTutorial(LobbyWorkshop);
        _game.Run(1f);

        Input.Tap(Key.Escape);
        _game.Run(0.5f);

        Assert.Equal((1, false), (heard, Tutorials.IsPlayingTutorial));
    }

    [Fact]
    public void ClosedWithAllPopupsItGivesTheBackKeyBackAndPlaysAgainFromItsFirstLine()
    {
        Tutorials.PlayTutorial(InGameClearHotSpot);
        _game.Run(0.5f);
        _game.System.Popup.AllClear();
        _game.Run(0.5f);
        // An ordinary popup serves as the probe: had the closed overlay kept the back key, Escape
        // would leave this one open and the count at 1.
        _game.System.Popup.Spawn<PopupAlert>()!.Show(new PopupAlert.Param { Title = "", Message = "" }).Forget();
        _game.Run(0.5f);
        Input.Tap(Key.Escape);
        _game.Run(0.5f);
        Assert.Equal(0, _game.System.Popup.GetPopupCount());

        Assert.True(Tutorials.PlayTutorial(InGameClearHotSpot));
        _game.Run(0.5f);
        Assert.NotNull(Tutorials.PopupTutorial!.Object.GetInChildren<SimpleDialogue>());
    }
}
