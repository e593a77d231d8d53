/*
 * Checks what popups tell whoever awaits them. Show returns a task that ends with a pair: whether
 * an answer was given, and the answer itself, so (false, 0) means closed without one. The tests
 * let game time pass with Run, since popups need time to open and to close. PopupAlert serves for
 * clicks on real buttons; SlowQuestion, declared at the end, makes opening and closing last long
 * enough to act in between.
 */
namespace Quarnel.Game.Tests.UI;

public sealed class PopupResultTests
{
    [Theory]
    [InlineData("Quit", true, true)]
    [InlineData("Stay", true, false)]
    [InlineData("beside it", true, false)]
    [InlineData("Escape", false, false)]
    [InlineData("close all", false, false)]
    public void AnAlertTellsHowItWasAnswered(string answer, bool hasResult, bool result)
    {
        using var game = TestGame.Start();
        TestTables.Load();
        var actions = new List<string>();
        var alert = game.System.Popup.Spawn<PopupAlert>()!;
        var answered = alert.Show(new PopupAlert.Param
        {
            ConfirmButtonName = "Quit",
            CancelButtonName = "Stay",
            OnClickConfirm = () => actions.Add("Quit"),
            OnClickCancel = () => actions.Add("Stay"),
        });
        game.Run(seconds: 0.3f);

        switch (answer)
        {
            case "Escape":
                Input.Tap(Key.Escape);
                break;
            case "close all":
                game.System.Popup.AllClear();
                break;
            default:
                Input.Click(answer == "beside it" ? new Vector2(60f, 60f) : PlaceOf(alert, answer));
                break;
        }

        Assert.Equal((hasResult, result), game.Await(answered));
        // A click beside the alert counts as its cancel button and so expects "Stay", while Escape
        // and AllClear give no result and must call neither action.
        Assert.Equal(hasResult ? [result ? "Quit" : "Stay"] : [], actions);
        Assert.Equal((false, 0), (alert.Object.ActiveSelf, game.System.Popup.GetPopupCount()));
    }

    [Fact]
    public void AnAlertWithoutCancelStaysUntilItIsConfirmed()
    {
        using var game = TestGame.Start();
        TestTables.Load();
        var alert = game.System.Popup.Spawn<PopupAlert>()!;
        var answered = alert.Show(new PopupAlert.Param { OnClickConfirm = () => { } });
        game.Run(seconds: 0.3f);
        // With no cancel button or action given, a click beside the alert is no answer, so the
        // task must stay open.
        Input.Click(new Vector2(60f, 60f));
        game.Run(seconds: 0.3f);
        Assert.False(answered.IsCompleted);
        Input.Click(PlaceOf(alert, "OK"));
        Assert.Equal((true, true), game.Await(answered));
    }

    /// <summary>Battle popups wait half a second before they appear, and the back key works meanwhile.</summary>
    [Theory]
    [InlineData(0.2f, true)]
    [InlineData(0.8f, true)]
    [InlineData(0.2f, false)]
    public void NobodyWaitsForEver(float closedAfter, bool byEscape)
    {
        using var game = TestGame.Start();
        var popup = game.System.Popup.Spawn<SlowQuestion>()!;
        var answered = popup.Show(7);
        // 0.2 seconds fall into the half second before SlowQuestion appears, 0.8 seconds come
        // after it.
        game.Run(closedAfter);
        if (byEscape)
            Input.Tap(Key.Escape);
        else
            game.Await(game.System.Scene.ChangeScene<EmptyScene>());

        Assert.Equal((false, 0), game.Await(answered));
        // Outlasts the opening delay, so a show that went on in spite of the close would be
        // noticed below.
        game.Run(seconds: 1f);
        Assert.Equal(0, game.System.Popup.GetPopupCount());
        Assert.False(popup.IsAlive() && popup.IsShown);
    }

    [Fact]
    public void AnotherQuestionDoesNotGetTheFirstOnesAnswer()
    {
        using var game = TestGame.Start();
        var popup = game.System.Popup.Spawn<SlowQuestion>()!;
        var first = popup.Show(1);
        game.Run(seconds: 1f);
        // Asking again on the same open popup ends the first task without an answer; the later
        // Close(5) answers the second.
        var second = popup.Show(2);
        game.Run(seconds: 1f);
        Assert.Equal((false, 0), game.Await(first));

        var again = popup.Show(); // brought back, not asked anew
        popup.Close(5).Forget();
        Assert.Equal((true, 5), game.Await(second));
        game.Await(again);
    }

    /// <summary>Whoever asks on gets the same popup from the pool, before the second click's close is over.</summary>
    [Fact]
    public void ADoubleClickAnswersOneQuestion()
    {
        using var game = TestGame.Start();
        var answers = new List<(bool, int)>();
        AskTwice().Forget();
        game.Run(seconds: 1f);
        var popup = game.System.Popup.Get<SlowQuestion>()!;
        // Keeps the first close under way while Close(4) arrives, so that the 4 comes too late for
        // question 0 and must not be taken for question 1 either.
        popup.SecondsToClose = 0.1f;
        popup.Close(3).Forget();
        popup.Close(4).Forget();
        game.Run(seconds: 1f);
        // One second covers 0.1 of closing and 0.5 of opening: by now question 1 is up on the same
        // popup, and only question 0 has its answer.
        Assert.Equal((true, (true, 3)), (popup.IsShown, Assert.Single(answers)));
        popup.Close(5).Forget();
        game.Run(seconds: 0.3f);
        Assert.Equal((true, 5), answers[^1]);

        async Task AskTwice()
        {
            for (var question = 0; question < 2; question++)
                answers.Add(await game.System.Popup.GetOrSpawn<SlowQuestion>()!.Show(question));
        }
    }

    /// <summary>One that is listed for ever would take the next scene's back key.</summary>
    [Fact]
    public void WhoeverAsksOnWhileTheSceneGoesLeavesNoPopupOpen()
    {
        using var game = TestGame.Start();
        AskTwice().Forget();
        game.Run(seconds: 1f);
        game.Await(game.System.Scene.ChangeScene<EmptyScene>());
        game.Run(seconds: 1f);
        Assert.Equal(0, game.System.Popup.GetPopupCount());

        async Task AskTwice()
        {
            // The scene change ends this wait, and the method goes on to spawn another alert while
            // the scene is going.
            await game.System.Popup.Spawn<PopupAlert>()!.Show(new PopupAlert.Param());
            await game.System.Popup.Spawn<PopupAlert>()!.Show(new PopupAlert.Param());
        }
    }

    /// <summary>While it fades, it neither answers to clicks nor is it handed out again.</summary>
    [Fact]
    public void AClosingPopupIsAsGoodAsGone()
    {
        using var game = TestGame.Start();
        var popups = game.System.Popup;
        var closing = popups.Spawn<SlowQuestion>()!;
        var answered = closing.Show(1);
        game.Run(seconds: 1f);
        closing.SecondsToClose = 0.5f;
        closing.Close(3).Forget();
        // Were this click taken, the answer would be (true, 0) instead of (true, 3).
        closing.OnClickBackGround();

        var next = popups.GetOrSpawn<SlowQuestion>()!;
        Assert.NotSame(closing, next);
        var other = next.Show(2);
        Assert.Equal((true, 3), game.Await(answered));
        // Longer than the half second that the one needs to close and the other to open, so the
        // end of the first close cannot go unnoticed if it hides the second popup.
        game.Run(seconds: 1f);
        Assert.True(next.IsShown);
        popups.Back();
        Assert.Equal((false, 0), game.Await(other));
    }

    [Fact]
    public void AClickOnAFadingPopupReachesNeitherItNorWhatLiesBelow()
    {
        using var game = TestGame.Start();
        TestTables.Load();
        var clicks = 0;
        Kit.Slot().OnClick(() => clicks++).Cover().AddTo(game.System.GetCurrentScene()!.UIRoot_1);
        var alert = game.System.Popup.Spawn<PopupAlert>()!;
        // Both slots raise the same counter: one covers the scene, this one sits in the alert's
        // top left corner. Box measures down from the top but screen points count upwards, so (50,
        // 1030) hits this slot.
        Kit.Slot().OnClick(() => clicks++).Box(0f, 0f, 100f, 100f).AddTo(alert.Object);
        alert.Show(new PopupAlert.Param()).Forget();
        game.Run(seconds: 0.3f);

        alert.Close().Forget();
        Input.Click(new Vector2(50f, 1030f));
        Input.Click(new Vector2(960f, 540f));
        game.Run(seconds: 0.3f);
        Assert.Equal(0, clicks);
        // The same point counts once the alert is gone, so the slot below was within reach and
        // only the fading popup held the click back.
        Input.Click(new Vector2(960f, 540f));
        game.Run(seconds: 0.1f);
        Assert.Equal(1, clicks);
    }

    /// <summary>Whoever asked would take it for a "no", and give up the battle that he offered to resume.</summary>
    [Fact]
    public void ClosingTheGameAnswersNoQuestion()
    {
        // Declared outside the block, because it is looked at after the game has been disposed.
        Task answered;
        using (var game = TestGame.Start())
        {
            answered = game.System.Popup.Spawn<SlowQuestion>()!.Show(1);
            game.Run(seconds: 1f);
        }
        Assert.False(answered.IsCompleted);
    }

    [Fact]
    public void ClicksRightAfterTheShowCanBeIgnored()
    {
        using var game = TestGame.Start();
        TestTables.Load();
        var popup = game.System.Popup.Spawn<SlowQuestion>()!;
        popup.BlockClicksFor(seconds: 2f);
        var answered = popup.Show(1);
        game.Run(seconds: 2.3f); // it appears after half a second
        popup.OnClickBackGround();
        popup.OnClose();
        Assert.False(answered.IsCompleted);
        // The block counts from the moment the popup appears, so it ends at 0.5 + 2 = 2.5 seconds.
        // At 2.3 both calls are ignored, at 2.7 the click counts.
        game.Run(seconds: 0.4f);
        popup.OnClickBackGround();
        Assert.Equal((true, 0), game.Await(answered));
    }

    [Fact]
    public void ATooltipGoesWithTheNextClickWhichStillReachesItsTarget()
    {
        using var game = TestGame.Start();
        TestTables.Load();
        var clicks = 0;
        var root = game.System.GetCurrentScene()!.PopupRoot_1;
        var slots = new[] { 400f, 1500f }.Select(x => Kit.Slot().OnClick(() => clicks++).Box(x, 40f, 92f, 92f).AddTo(root).Object)
            .ToArray();
        foreach (var slot in slots)
        {
            slot.Get<CustomButton>()!.AddClickEvent(() => PopupToolTipView.Spawn(new ToolTipView.Param(slot.Name, "", slot.Rect)));
            // A slot's origin is its top left corner with y pointing up, so (46, -46) is the
            // middle of its 92 by 92 box.
            Input.Click(Canvas.ScreenAt(slot.Transform.ToWorld(new Vector3(46f, -46f, 0f))));
            game.Run(seconds: 0.3f);
            var card = Assert.Single(ObjectTree.Current.FindAll<ToolTipView>());
            Assert.Equal(slot.Transform.Position.X + (46f * Canvas.WorldUnits), card.Transform.Position.X, precision: 2);
        }
        // Two slots, two clicks: the second one removed the first tooltip and still reached its
        // slot.
        Assert.Equal(2, clicks);
        Input.Click(new Vector2(60f, 60f));
        game.Run(seconds: 0.3f);
        Assert.Empty(ObjectTree.Current.FindAll<ToolTipView>());
    }

    /// <summary>
    /// Finds the screen point of a button by the text on it. Single throws if no label, or more
    /// than one, has that text.
    /// </summary>
    private static Vector2 PlaceOf(BaseView view, string text)
    {
        var labels = new List<Label>();
        view.Object.CollectInChildren(labels);
        return Canvas.ScreenAt(labels.Single(label => label.Text == text).Transform.Position);
    }

    /// <summary>
    /// A question that takes a number and answers with one. Opening lasts at least half a second,
    /// and SecondsToClose, zero unless set, stretches the closing.
    /// </summary>
    [Template]
    public sealed class SlowQuestion : CommonPopupView<int, int>
    {
        public float SecondsToClose { get; set; }

        public void BlockClicksFor(float seconds) => _blockOnCloseDuration = seconds;

        protected override async Task OnBeforeShow(int arg)
        {
            await Wait.RealSeconds(0.5f);
            await base.OnBeforeShow(arg);
        }

        protected override async Task OnBeforeClose() => await Wait.RealSeconds(SecondsToClose);
    }
}
