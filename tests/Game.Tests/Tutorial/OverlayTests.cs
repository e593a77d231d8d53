using UserData;
using View;
using static Quarnel.TutorialType;

namespace Quarnel.Game.Tests;

public sealed class OverlayTests : IDisposable
{
    private readonly TestGame _game = TestGame.Start();

    public OverlayTests() => Tutorials.RemoveClearedTutorial(All);

    private TutorialUserDataController Tutorials => _game.System.UserData.Tutorial;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void RowsWithoutTheirElementsAreLoggedAndLeftOutWithAllTheirPhases()
    {
        var (phases, isFinished) = (new List<int>(), false);
        Tutorials.PlayTutorial(LobbyStrategicTarget, (_, phase) => phases.Add((int)phase), () => isFinished = true);
        _game.Run(6f);

        Assert.Equal([0, 1, 2, 0, 1, 2], phases);
        Assert.Equal(2, _game.TakeErrors().Count);
        Assert.True(isFinished && Tutorials.IsClearedTutorial(LobbyStrategicTarget));
    }

    [Fact]
    public void ClosedWithAllPopupsItGivesTheBackKeyBackAndPlaysAgainFromItsFirstLine()
    {
        Tutorials.PlayTutorial(LobbySupplyRequest2);
        _game.Run(0.5f);
        _game.System.Popup.AllClear();
        _game.Run(0.5f);
        _game.System.Popup.Spawn<PopupAlert>()!.Show(new PopupAlert.Param { Title = "", Message = "" }).Forget();
        _game.Run(0.5f);
        Input.Tap(Key.Escape);
        _game.Run(0.5f);
        Assert.Equal(0, _game.System.Popup.GetPopupCount());

        Assert.True(Tutorials.PlayTutorial(LobbySupplyRequest2));
        _game.Run(0.5f);
        Assert.NotNull(Tutorials.PopupTutorial!.Object.GetInChildren<SimpleDialogue>());
    }
}
