/*
 * Drives buttons, toggles, tabs and scrolling lists in a running test game by mouse and key input,
 * and checks what their listeners hear and what is shown. Each test gets its own game from the
 * field initializer, which runs before the constructor body fetches the scene's root; Dispose ends
 * it. Pieces are hung under that root. Click and Press step a frame, send the input and run 0.1
 * seconds more, so a test can assert right after them.
 */
using static Quarnel.Kit;

namespace Quarnel.Game.Tests.UI;

public sealed class ButtonTests : IDisposable
{
    private readonly TestGame _game = TestGame.Start();
    private readonly GameObject _root;

    public ButtonTests()
    {
        TestTables.Load();
        _root = GameSystem.Instance.GetCurrentScene()!.UIRoot_1;
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AClickReachesListenersUnlessItsButtonIsOffOrPaused()
    {
        var heard = new List<string>();
        var button = Add<CustomButton>(GreenButton("ok"));
        button.AddClickEvent(() => heard.Add("click"));
        // Hears the click on a disabled button too, as False, and comes before the plain listener
        // although it was added after it: hence True, click, False.
        button.AddClickEvent(isOn => heard.Add($"{isOn}"));
        Click(button);
        button.Interactable = false;
        Click(button);
        Assert.Equal(["True", "click", "False"], heard);

        button.Interactable = true;
        // SetClickEvent drops both earlier listeners. Of the two clicks that follow, the one
        // during the pause is lost rather than kept for later, so a single entry comes after the
        // first three.
        button.SetClickEvent(() => heard.Add("only"));
        button.AddInputTags("Menu");
        GameSystem.Instance.InputManager.PauseInputBridges("Menu", isCancel: false);
        Click(button);
        GameSystem.Instance.InputManager.ResumeInputBridges("Menu");
        Click(button);
        Assert.Equal("only", Assert.Single(heard.Skip(3)));
    }

    [Fact]
    public void NothingReactsBehindTheWaitingScreen()
    {
        var clicks = 0;
        var button = Add<CustomButton>(GreenButton("ok").OnClick(() => clicks++));
        var screen = GameSystem.Instance.Popup.Spawn<PopupWaitingScreen>()!;
        using (var wait = screen.Wait())
        {
            Click(button);
            Assert.Equal((0, true), (clicks, screen.IsShown));
            // Disposed here and again at the end of the using block. The second time must do
            // nothing, or it would close the screen that was shown anew in between.
            wait.Dispose();
            Assert.Same(screen, GameSystem.Instance.Popup.Spawn<PopupWaitingScreen>());
            screen.Show().Forget(); // somebody else's now
        }
        Assert.True(screen.IsShown);
        screen.Close().Forget();
        Click(button);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void TheKeyboardPressesOnlyWhatAClickCouldReach()
    {
        var clicks = 0;
        Add<CustomButton>(GreenButton("ok").OnClick(() => clicks++));
        new GameObject("Help").Add<KeyboardFocus>();
        Press(Key.Tab);
        Press(Key.Enter);
        Assert.Equal(1, clicks);

        using (GameSystem.Instance.Popup.Spawn<PopupWaitingScreen>()!.Wait())
            Press(Key.Enter);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void EnterConfirmsAQuestionButNotWithThePressThatAskedIt()
    {
        var answers = new List<string>();
        var question = new PopupAlert.Param { OnClickConfirm = () => answers.Add("yes"), OnClickCancel = () => answers.Add("no") };
        Add<CustomButton>(GreenButton("ok").OnClick(() => GameSystem.Instance.Popup.Spawn<PopupAlert>()!.Show(question).Forget()));
        new GameObject("Help").Add<KeyboardFocus>();
        Press(Key.Tab);
        // This press opens the question. If the question took the same press as its answer, "yes"
        // would be in the list half a second later.
        Press(Key.Enter);
        _game.Run(seconds: 0.5f);
        Assert.Empty(answers);
        Press(Key.Enter);
        Assert.Equal(["yes"], answers);
    }

    [Fact]
    public void ArrowKeysGoToTheNearestButtonOnThatSide()
    {
        var pressed = "";
        // A width of 420 holds two cells of 200, so the rows are ab, cd, e. The first key just
        // takes the focus to a; then Right gives b, Down d, Down e. Left and Down find nothing and
        // stay on e, Up gives c, Up a, and Left stays.
        Grid(200f, 60f, [.. "abcde".Select(name => SteelButton("ok").OnClick(() => pressed += name))])
            .Box(0f, 0f, 420f, 300f).AddTo(_root);
        new GameObject("Help").Add<KeyboardFocus>();
        foreach (var key in new[] { Key.Down, Key.Right, Key.Down, Key.Down, Key.Left, Key.Down, Key.Up, Key.Up, Key.Left })
        {
            Press(key);
            Press(Key.Enter);
        }
        Assert.Equal("abdeeecaa", pressed);
    }

    [Fact]
    public void ADragFromAButtonScrollsAndNeverClicks()
    {
        var clicks = 0;
        var rows = Enumerable.Range(0, 30).Select(_ => ListRow("ok").OnClick(() => clicks++)).ToArray();
        Column(Scroll(rows).Grow()).Box(0f, 0f, 400f, 400f).AddTo(_root);
        _game.Step();
        var at = PlaceOf(rows[3].Object);
        Input.Post(InputEvent.Move(at));
        Input.Post(InputEvent.Press(Key.MouseLeft));
        // Six moves, each in a frame of its own, take the pointer 120 along from the press. The
        // row must follow by more than 80, which leaves some way for the list to notice the drag.
        for (var i = 1; i <= 6; i++)
        {
            _game.Step();
            Input.Post(InputEvent.Move(at + new Vector2(0f, 20f * i)));
        }
        Input.Post(InputEvent.Release(Key.MouseLeft));
        _game.Run(seconds: 0.1f);

        Assert.Equal(0, clicks);
        Assert.True(PlaceOf(rows[3].Object).Y > at.Y + 80f);
    }

    [Fact]
    public void OfSeveralTabsOneIsOn()
    {
        TestTables.Load();
        var changes = new List<(string, bool)>();
        var tabs = Tabs(Tab("reward").As(out CustomToggle a), Tab("result").As(out CustomToggle b), Tab("quit").As(out CustomToggle c))
            .With(new CustomToggleGroup());
        tabs.Width(600f).Fit(width: false).AddTo(_root);
        b.SetClickEvent(isOn => changes.Add(("b", isOn)));
        c.SetLock(true);
        c.SetClickEventWhileLock(() => changes.Add(("locked", true)));

        a.IsOn = true;
        AssertOn(a);
        Click(b);
        AssertOn(b);
        Click(b); // stays
        AssertOn(b);
        Click(c);
        AssertOn(b);
        // The listener of b hears true, then false, although b is still shown as on after each
        // click: in a group the chosen tab can't be clicked off. The locked c calls its own
        // listener for that case and leaves the choice alone.
        Assert.Equal([("b", true), ("b", false), ("locked", true)], changes);

        void AssertOn(CustomToggle shown)
        {
            foreach (var tab in new[] { a, b, c })
                Assert.Equal(tab == shown, tab.Object.Find("On")!.ActiveSelf);
        }
    }

    /// <summary>Rows of a list are copies: what one of them does must not show on another.</summary>
    [Fact]
    public void ACopyHasLooksAndClicksOfItsOwn()
    {
        var row = Row(GreenButton("ok").As(out CustomButton button), Icon(30f).As(out Image icon)).AddTo(_root).Object;
        var look = new StateGroupColorController<bool>().Add(true, (icon, Ink.Gain)).Add(false, (icon, Ink.Loss));
        row.Add(new Looks { Colors = look });
        button.AddTransition(new ButtonScaleTransition());
        var copy = row.Clone();
        _game.Step();

        // The two get opposite states, the original last. A copied controller that still held the
        // original's icon would leave the copy's own icon without its colour.
        copy.Get<Looks>()!.Colors.ChangeState(true);
        row.Get<Looks>()!.Colors.ChangeState(false);
        Assert.Equal((Ink.Gain, Ink.Loss),
            (copy.GetInChildren<CustomButton>()!.Object.Parent!.Children[1].Get<Image>()!.Color, icon.Color));

        var own = copy.GetInChildren<CustomButton>()!;
        own.OnPointerDown(null);
        _game.Run(seconds: 0.2f);
        Assert.Equal((0.95f, 1f), (own.Transform.LocalScale.X, button.Transform.LocalScale.X));
    }

    [Fact]
    public void ALongRowIsWalkedByItsButtons()
    {
        var left = Add<CustomButton>(IconButton("ui_left"));
        var right = Add<CustomButton>(IconButton("ui_right"));
        // Six cells of 400 in a window of 1000 leave 2400 - 1000 = 1400 to scroll. The fourth step
        // right therefore stops at -1400 instead of -1600, and the step back goes to the cell edge
        // at -1200, not to -1000.
        Column(ScrollListSideways(Empty().Size(400f, 90f), out var list, gap: 0f).Grow()).Box(0f, 200f, 1000f, 120f).AddTo(_root);
        list.Initialize(6, static (_, _) => { });
        var move = list.Object.Add(new ContainerMoveButtons { LeftMoveButton = left, RightMoveButton = right });
        move.Initialize();

        var places = new List<(float, bool, bool)> { Place() };
        foreach (var button in new[] { right, right, right, right, left })
        {
            button.OnPointerClick(null);
            places.Add(Place());
        }
        Assert.Equal([(0f, false, true), (-400f, true, true), (-800f, true, true), (-1200f, true, true), (-1400f, true, false),
            (-1200f, true, true)], places);

        (float, bool, bool) Place()
        {
            _game.Run(seconds: 0.4f);
            return (MathF.Round(list.RectTransform.AnchoredPosition.X), left.Object.ActiveSelf, right.Object.ActiveSelf);
        }
    }

    private void Press(Key key)
    {
        _game.Step();
        Input.Tap(key);
        _game.Run(seconds: 0.1f);
    }

    private T Add<T>(Piece piece) where T : Component, new()
    {
        piece.As(out T component).On(Pin.Middle).AddTo(_root);
        return component;
    }

    private void Click(Component target)
    {
        _game.Step(); // it has to have its place
        Input.Click(PlaceOf(target.Object));
        _game.Run(seconds: 0.1f);
    }

    /// <summary>
    /// The middle of the element's own rectangle, taken through world space to the screen, where
    /// input is posted.
    /// </summary>
    private static Vector2 PlaceOf(GameObject element)
        => Canvas.ScreenAt(element.Transform.ToWorld(new Vector3((element.Rect.Min + element.Rect.Max) / 2f, 0f)));

    private sealed class Looks : Component
    {
        public required BaseStateGroupController<bool, Graphic, Color> Colors { get; set; }
    }
}
