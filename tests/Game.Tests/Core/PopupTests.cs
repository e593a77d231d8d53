/*
 * Runs popups, toasts and the waiting screen in a started game and checks what is shown, listed
 * and heard at given moments. Tests drive time themselves: Await runs the game until a task is
 * done, Run lets a span pass, and Step lets the game go on by one step. The popup classes at the
 * end are made for this: one opens slowly on request, one hesitates when opening and closing, one
 * refuses Escape.
 */
namespace Quarnel.Game.Tests.Core;

public sealed class PopupTests
{
    [Fact]
    public void EscapeClosesTheLastPopupThatLetsIt()
    {
        using var game = TestGame.Start();
        var popups = game.System.Popup;
        var answers = new List<bool>();
        // Collects what the back button's event carries: whether a popup was there to take the
        // key.
        game.System.GameSystemEvent.AddListener((type, args) =>
        {
            if (type == GameSystemEventType.BackButtonClicked)
                answers.Add((bool)args[0]);
        });
        var lower = Open<SmallPopup>();
        var stubborn = Open<StubbornPopup>();
        var upper = Open<SmallPopup>();
        Assert.Equal("PopupRoot_1", upper.Object.Parent?.Name);
        // With two of a kind open, Get gives the one opened first.
        Assert.Same(lower, popups.Get<SmallPopup>());

        Press();
        Assert.Equal((false, true, 2), (upper.IsShown, stubborn.IsShown, popups.GetPopupCount()));
        Press();
        // Stubborn is on top now and does not close. It still takes the key, so the answer is true
        // and lower, beneath it, stays open.
        Assert.Equal((true, 2), (stubborn.IsShown, popups.GetPopupCount()));
        popups.AllClear();
        Press();
        // AllClear has removed stubborn too, so the third press finds no popup and answers false.
        Assert.Equal([true, true, false], answers);
        Assert.False(lower.IsShown);

        popups.SetEscKeyEnabled(false);
        Press();
        // With the key disabled no event is sent at all, so there are still three answers.
        Assert.Equal(3, answers.Count);

        T Open<T>() where T : BaseView
        {
            var popup = popups.Spawn<T>()!;
            game.Await(popup.Show());
            return popup;
        }

        void Press()
        {
            Input.Tap(Key.Escape);
            game.Run(seconds: 0.1f);
        }
    }

    [Fact]
    public void APopupClosedWhileItOpensStaysClosed()
    {
        using var game = TestGame.Start();
        var popup = game.System.Popup.Spawn<SmallPopup>()!;
        popup.SecondsToOpen = 0.5f;
        var show = popup.Show();
        // At 0.2 of 0.5 seconds the popup is still opening. Going back ends the pending Show with
        // a cancellation, and the same object can be spawned again afterwards.
        game.Run(seconds: 0.2f);
        game.System.Popup.Back();

        Assert.ThrowsAny<OperationCanceledException>(() => game.Await(show));
        Assert.Equal((false, false, 0), (popup.IsShown, popup.Object.ActiveSelf, game.System.Popup.GetPopupCount()));
        Assert.Same(popup, game.System.Popup.Spawn<SmallPopup>());
    }

    [Fact]
    public void WhatOpensWhileAllPopupsCloseStaysListed()
    {
        using var game = TestGame.Start();
        var popups = game.System.Popup;
        var (old, news) = (popups.Spawn<HesitantPopup>()!, popups.Spawn<StubbornPopup>()!);
        // Opens news in the middle of the closing of old, while AllClear is at work. Only old has
        // been shown so far, so news must not be swept away with it.
        old.Closing = () => news.Show().Forget();
        game.Await(old.Show());

        popups.AllClear();
        Assert.Same(news, popups.Top);
        // Time for old to finish its half second of closing and for news to open. The second
        // AllClear then closes news, although its IsPopupClose is false.
        game.Run(2f);
        popups.AllClear();
        game.Run(2f);
        Assert.Equal((false, 0), (news.IsShown, popups.GetPopupCount()));
    }

    [Fact]
    public void APopupHearsItsBusWhileItIsShown()
    {
        using var game = TestGame.Start();
        var popup = game.System.Popup.Spawn<SmallPopup>()!;
        game.Await(popup.Show());
        Tell();
        game.Await(popup.Hide());
        Tell();
        game.Await(popup.Show());
        Tell();
        game.Await(popup.Close());
        Tell();
        // Told four times: while shown, hidden, shown again and closed. The two times it was shown
        // count.
        Assert.Equal(2, popup.Heard);

        void Tell() => game.System.LobbyEvent.DispatchEvent(LobbyEventType.LabUpdated);
    }

    [Fact]
    public void APopupIsDeafWhileItWaitsToOpenAndToClose()
    {
        using var game = TestGame.Start();
        var popup = game.System.Popup.Spawn<HesitantPopup>()!;

        // Two events for each step, one during the wait and one after it. Of the four, only that
        // after Show has finished is heard: a popup is deaf from the start of closing, not just
        // from its end.
        foreach (var step in new Func<Task>[] { popup.Show, popup.Close })
        {
            var waiting = step();
            game.System.LobbyEvent.DispatchEvent(LobbyEventType.LabUpdated);
            game.Await(waiting);
            game.System.LobbyEvent.DispatchEvent(LobbyEventType.LabUpdated);
        }

        Assert.Equal(1, popup.Heard);
    }

    [Fact]
    public void AReusedElementStandsWhereANewOneWould()
    {
        using var game = TestGame.Start();
        var (place, root) = (new Vector3(1f, 2f, 0f), game.System.GetCurrentScene()!.UIRoot_1);
        var popup = PoolService.SpawnGameObject<SmallPopup>(place, parent: root)!;
        PoolService.PushToPool(popup);

        Assert.Same(popup, PoolService.SpawnGameObject<SmallPopup>(place, parent: root));
        // Compared with a tolerance, since going through the parent's transform and back may cost
        // a little precision.
        Assert.True(Vector3.Distance(place, popup.Transform.Position) < 0.001f);
    }

    [Fact]
    public void ToastsStackUpToThree()
    {
        using var game = TestGame.Start();
        foreach (var message in new[] { "a", "b", "c", "", "d" })
        {
            game.System.Toast.SetToastMessage(message, ToastMessageType.Overlap);
            game.Run(seconds: 0.1f);
        }
        // The empty message is ignored, and d pushes out a, the oldest. The index counts from the
        // newest, which has 0.
        Assert.Equal([("b", 2), ("c", 1), ("d", 0)], Stack());

        game.Run(seconds: 1.95f); // two seconds after the first of them began, and not yet gone
        Assert.Equal(3, Stack().Count);
        // The toasts began at 0.1, 0.2 and 0.4 seconds. At 2.45 all three still stand, at 3.45
        // even d, by then about three seconds old, is gone.
        game.Run(seconds: 1f);
        Assert.Empty(Stack());

        List<(string, int)> Stack() => [.. game.System.GetCurrentScene()!.PopupRoot_4.Children
            .Select(
                static child => (child.GetInChildren<Label>(includeInactive: true)!.Text, child.Get<ToastMessageOverlapView>()!.Index))];
    }

    [Fact]
    public void ASingleToastMakesRoomForTheNext()
    {
        using var game = TestGame.Start();
        // Game time stands still, so first can only make way for second if toasts do not depend on
        // the time scale.
        game.System.TimeScale.SetTimeScale(0f, 0f);
        game.System.Toast.SetToastMessage("first");
        game.Run(seconds: 1.5f);
        game.System.Toast.SetToastMessage("second");
        game.Run(seconds: 1.5f);
        Assert.Equal("second", Assert.Single(Toasts()).GetInChildren<Label>()!.Text);

        game.Await(game.System.Scene.ChangeScene<EmptyScene>());
        game.System.Toast.SetToastMessage("third");
        game.Run(seconds: 0.1f);
        Assert.Single(Toasts());

        // Asks for the current scene at each call, so after the change it looks at the new scene's
        // root.
        IReadOnlyList<GameObject> Toasts() => game.System.GetCurrentScene()!.PopupRoot_4.Children;
    }

    [Fact]
    public void TheWaitingScreenStandsWhileAnybodyHoldsIt()
    {
        using var game = TestGame.Start();
        var below = game.System.Popup.Spawn<SmallPopup>()!;
        game.Await(below.Show());
        Show("load");
        Show("save");
        Show("save");
        // Holders are kept by name and not counted: one Hide ends both of save's calls. The screen
        // stays up for load alone.
        Hide("save");
        Assert.True(IsUp());
        Input.Tap(Key.Escape);
        game.Run(seconds: 0.1f);
        // While the screen is up, Escape reaches neither it nor the popup below. Once it is down,
        // the same key closes that popup.
        Assert.True(IsUp() && below.IsShown);
        Hide("load");
        Assert.False(IsUp());
        Input.Tap(Key.Escape);
        game.Run(seconds: 0.1f);
        Assert.False(below.IsShown);

        Show("load");
        Assert.True(IsUp());
        // Takes the screen down without naming a holder, though load still holds it.
        Send(GameSystemEventType.ClearWaitingScreen);
        Assert.False(IsUp());

        Show("forgotten");
        // A change of scene drops holders that did not let go. The screen can be raised afresh
        // afterwards.
        game.Await(game.System.Scene.ChangeScene<EmptyScene>());
        Assert.False(IsUp());
        Show("load");
        Assert.True(IsUp());

        void Show(string holder) => Send(GameSystemEventType.ShowWaitingScreen, holder);

        void Hide(string holder) => Send(GameSystemEventType.HideWaitingScreen, holder);

        void Send(GameSystemEventType type, params object[] args)
        {
            game.System.GameSystemEvent.DispatchEvent(type, args);
            game.Step();
        }

        bool IsUp() => ObjectTree.Current.Find<PopupConnection>() is { IsShown: true };
    }

    [Template]
    public class SmallPopup : CommonPopupView
    {
        /// <summary>
        /// Zero unless a test sets it. The wait stands inside OnBeforeShow, so Show stays pending
        /// that long.
        /// </summary>
        public float SecondsToOpen { get; set; }

        public int Heard { get; private set; }

        public override bool OnLobbyEvent => true;

        public override void HandleLobbyEvent(LobbyEventType type, object[] args) => Heard++;

        protected override async Task OnBeforeShow()
        {
            await base.OnBeforeShow();
            await Wait.Seconds(SecondsToOpen);
        }
    }

    [Template]
    public sealed class HesitantPopup : SmallPopup
    {
        protected override async Task OnBeforeShow()
        {
            // Waits before the base class gets its turn, which leaves a span in which Show has
            // been called but nothing of it has happened yet.
            await Wait.RealSeconds(0.5f);
            await base.OnBeforeShow();
        }

        public Action? Closing { get; set; }

        protected override async Task OnBeforeClose()
        {
            // Called once closing has begun and before the wait, so what it opens meets a popup
            // that is still on its way out.
            Closing?.Invoke();
            await base.OnBeforeClose();
            await Wait.RealSeconds(0.5f);
        }
    }

    [Template]
    public sealed class StubbornPopup : CommonPopupView
    {
        /// <summary>
        /// Keeps Escape from closing it. AllClear closes it nevertheless.
        /// </summary>
        public override bool IsPopupClose => false;
    }
}
