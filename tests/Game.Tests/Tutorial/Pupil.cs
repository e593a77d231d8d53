/*
 * Plays the game from its intro through simulated mouse and keyboard input. PlayUntil alternates
 * Act, which picks an action from what is on screen, with four frames in which the game can
 * answer, until the condition holds or time runs out. An overlay that isn't aside comes first,
 * then the top popup, the battle and the lobby. Restart closes the game and opens it again on the
 * same folder, while Rows and the fumbled ids carry over.
 */
using Bootstrap;
using Config;
using Scene.Scenes;
using View.Lobby;

namespace Quarnel.Game.Tests;

/// <summary>Somebody who has read nothing: he starts the game and does with the mouse what the screen shows him.</summary>
public sealed class Pupil : IDisposable
{
    private const float FrameSeconds = 1 / 20f;

    /// <summary>What he presses when nobody tells him, the first that he sees.</summary>
    private static readonly string[] Buttons =
    [
        "Card_2", "Card_1", "Choice_1", "selectButton", "finishButtonButton", "oneMoreButtonButton", "skipButton", "closeButton", "confirmButton",
        "explorationButton", "Back",
    ];

    private static readonly Vector2 Nowhere = new(960f, 700f);

    private readonly string _folder = Directory.CreateTempSubdirectory("quarnel-pupil").FullName;
    private readonly HashSet<int> _fumbled = [];

    public Pupil() => Start();

    public TestGame Game { get; private set; } = null!;

    /// <summary>At each row he first does everything else.</summary>
    public bool IsClumsy { get; init; }

    /// <summary>The ids of the rows that he has met, in their order.</summary>
    public List<int> Rows { get; } = [];

    public PopupTutorial? Overlay => Game.System.UserData.Tutorial.PopupTutorial;

    public InGameModeDefense? Battle => Game.System.GetInGameMode<InGameModeDefense>();

    public void Restart()
    {
        Game.Dispose();
        Start();
    }

    public void PlayUntil(Func<bool> isReached, float seconds = 900f)
    {
        for (var end = Time.RealNow + seconds; !isReached();)
        {
            if (Time.RealNow > end)
                Assert.Fail($"He is stuck after rows {string.Join(' ', Rows)}. Last heard:\n{string.Join('\n', Game.Lines.TakeLast(12))}");
            Act();
            Pass(4);
        }
    }

    /// <summary>
    /// The game goes first, since it was opened on the folder that is then deleted.
    /// </summary>
    public void Dispose()
    {
        Game.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    private void Start()
    {
        Game = TestGame.Open(_folder);
        LocalConfigAsset.Instance.CanShowTutorial = true;
        // The seed follows from the rows met so far: 1 on the first start, 13 after a restart with
        // twelve rows in the list. A restart after some rows thus doesn't begin with the same
        // dice.
        Dice.Seed(Rows.Count + 1);
        GameStart.Open(nameof(IntroScene));
        Pass(140);
    }

    private void Act()
    {
        if (Overlay is { IsAside: false } overlay)
            Follow(overlay);
        else if (Game.System.Popup.Top is { } popup)
            Answer(popup.Object.Name);
        else if (Battle is { } battle)
            Fight(battle);
        else if (Game.System.GetCurrentScene<LobbyScene>() is not { LobbyView.IsShown: true })
            return;
        else if (Find("strategicTargetPreView", "redDot") != null && Game.System.UserData.StrategicTarget.IsMissionSuccess)
            Press(Find("strategicTargetPreView"));
        else if (Find("Frontier") is { } region)
            Press(region);
    }

    private static GameObject? Find(params string[] path) => TutorialPath.Find(path);

    /// <summary>
    /// A red dot on a mission is pressed before a glowing reward, and the supply request is left
    /// with Escape. Otherwise the order of Buttons decides: with both Card_1 and closeButton on
    /// screen, Card_1 is pressed.
    /// </summary>
    private void Answer(string popup)
    {
        if (popup == nameof(PopupStrategicTarget) && Find(popup, "redDotGo") is { } mission)
            Press(mission.Parent);
        else if (popup == nameof(PopupStrategicTarget) && Find(popup, "rewardGlow") != null)
            Press(Find(popup, "rewardButton"));
        else if (popup == nameof(PopupSupplyRequest))
            Input.Tap(Key.Escape);
        else
            Press(Buttons.Select(name => Find(popup, name)).FirstOrDefault(static it => it != null));
    }

    /// <summary>
    /// The first call on a row just records its id, and the next ones do what the guide asks, or
    /// click Nowhere if there is no guide. A clumsy pupil spends one call per row id on fumbling
    /// before he obeys, and doesn't repeat it after a restart.
    /// </summary>
    private void Follow(PopupTutorial overlay)
    {
        var row = overlay.CurrentTutorialTable.Id;
        if (Rows.LastOrDefault() != row)
            Rows.Add(row);
        else if (overlay.Guide is not { } guide)
            Click(Nowhere);
        else if (IsClumsy && _fumbled.Add(row))
            Fumble(overlay, guide);
        else if (guide.To is { } to)
            Drag(guide.From, to);
        else
            Click(guide.From);
    }

    /// <summary>
    /// Tries wrong input and expects the guide and the number of popups to be the same afterwards.
    /// Rows whose path ends in Back or skillUsingInfoView return early, because there Escape or any
    /// click is the right answer and would move the lesson on.
    /// </summary>
    private void Fumble(PopupTutorial overlay, TutorialGuide guide)
    {
        if (overlay.CurrentTutorialTable.TouchPath is [.., "Back"])
        {
            Input.Tap(Key.Escape); // the right one, for once
            return;
        }
        var popups = Game.System.Popup.GetPopupCount();
        Input.Post(InputEvent.Focus(false));
        Pass(2);
        Input.Post(InputEvent.Focus(true));
        Input.Tap(Key.Escape);
        Input.Tap(Key.MouseRight);
        Pass(2);
        if (guide is MoveGuide)
            Drag(guide.From, guide.From + new Vector2(-160f, 120f));
        if (overlay.CurrentTutorialTable.TouchPath is [.., "skillUsingInfoView"])
        {
            Assert.True(Battle!.BulletTime.IsPlayBulletTime, "the lesson asks for a click that would do nothing");
            return; // any click is the right one
        }
        Click(new Vector2(1856f, 1024f)); // pause, or settings
        Click(new Vector2(140f, 1026f)); // home
        Assert.Equal((guide, popups), (overlay.Guide, Game.System.Popup.GetPopupCount()));
    }

    /// <summary>The first battle is fought as it is. In later ones every hit kills.</summary>
    private void Fight(InGameModeDefense battle)
    {
        if (Find("startButton") is { } start && start.Get<CustomButton>()!.Interactable)
            Press(start);
        if (battle.IsInvincibility)
            return;
        // Hp is lowered and not raised: 80 becomes 1, while 0.5 stays. ToList takes a snapshot, so
        // the loop doesn't depend on the container staying as it is.
        foreach (var enemy in Game.System.ActionActorContainer.GetAll().Where(battle.IsEnemyUnit).ToList())
            enemy.Info.Hp = Math.Min(enemy.Info.Hp, 1f);
    }

    private void Press(GameObject? element) => Click(element == null ? new Vector2(960f, 90f) : ScreenBox.Of(element.Rect).Middle);

    private void Click(Vector2 point)
    {
        Input.Post(InputEvent.Move(point));
        Input.Tap(Key.MouseLeft);
        Pass(2);
    }

    private void Drag(Vector2 from, Vector2 to)
    {
        Input.Post(InputEvent.Move(from));
        Input.Post(InputEvent.Press(Key.MouseLeft));
        // Five moves, at 0, 1/4, 1/2, 3/4 and 1 of the way, each with a frame of its own, so that
        // the game sees a drag and not a leap.
        for (var step = 0; step <= 4; step++)
        {
            Input.Post(InputEvent.Move(Vector2.Lerp(from, to, step / 4f)));
            Pass(1);
        }
        Input.Post(InputEvent.Release(Key.MouseLeft));
        Pass(2);
    }

    private void Pass(int frames)
    {
        for (var i = 0; i < frames; i++)
            Game.Loop.Step(FrameSeconds);
    }
}
