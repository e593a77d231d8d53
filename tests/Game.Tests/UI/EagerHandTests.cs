/*
 * Opens popups that offer a choice and clicks on them too early, too fast or with a drag, to see
 * which input is taken as an answer. Open returns in the first frame that shows the popup, so the
 * time until a click counts is measured from there. PlaceOf finds the spot on the screen, and
 * ClickQuickly clicks it every 0.12 seconds, as a hurried player would.
 */
using Quarnel.Gallery;

namespace Quarnel.Game.Tests.UI;

/// <summary>Choices come up where the player was clicking and aiming a moment ago. He must not have chosen before he has seen them.</summary>
public sealed class EagerHandTests : IDisposable
{
    private readonly TestGame _game = TestGame.Start();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(nameof(PopupSquadmodSelection), "Card_2")]
    [InlineData(nameof(PopupMutationSelection), "selectButton")]
    [InlineData(nameof(PopupExpansionSelection), "Card_2")]
    [InlineData(nameof(PopupTroopDropSelection), "submitButton")]
    [InlineData(nameof(PopupSelectSubUnit), nameof(Cell_SubUnit))]
    [InlineData(nameof(PopupInGameRevival), "revivalButton")]
    public void OnlyAClickThatWasMeantForItPicks(string address, string answer)
    {
        var popup = Open(address);
        var place = PlaceOf(popup, answer);
        var offered = FirstModule(); // a pick brings the next ones

        ClickQuickly(place, times: 3);
        // Pressed too early and held for two seconds: the release comes long after the choice can
        // be seen, but must not count, since its press did not.
        Input.Post(InputEvent.Press(Key.MouseLeft));
        _game.Run(2f);
        Input.Post(InputEvent.Release(Key.MouseLeft));
        _game.Run(0.1f);
        Assert.False(HasPicked(), "a press from before it could be seen has picked");

        Input.Post(InputEvent.Press(Key.MouseLeft));
        // Ends where it began, so the way in between has to tell the drag from a click, not the
        // place of release.
        foreach (var way in new[] { 125f, 250f, 125f, 0f })
        {
            _game.Step();
            Input.Post(InputEvent.Move(place + new Vector2(0f, way)));
        }
        Input.Post(InputEvent.Release(Key.MouseLeft));
        _game.Run(0.1f);
        Assert.False(HasPicked(), "a drag has picked");

        Input.Click(place);
        _game.Run(0.1f);
        Assert.True(HasPicked());

        // A popup may stay open after a pick and show new modules, so a changed first module
        // counts as well. Without such a cell both sides are null, and it is the closing that
        // tells.
        bool HasPicked() => popup is not { IsShown: true, IsClosing: false } || FirstModule() != offered;

        Table.SquadModules? FirstModule() => popup.Object.GetInChildren<CellSquadModule>(includeInactive: true)?.TableData;
    }

    /// <summary>Where the free button was comes the one that shows a film.</summary>
    [Fact]
    public void ADoubleClickDrawsOneMutation()
    {
        var popup = (PopupMutationSelection)Open(nameof(PopupMutationSelection));
        _game.Run(1f);
        ClickQuickly(PlaceOf(popup, "reselectButton"), times: 2);
        _game.Run(1f);
        Assert.Equal(2, popup.IgnoreMutationTypeArray.Length);
    }

    [Fact]
    public void WhatThePlayerHasCalledAnswersAtOnce()
    {
        // Clicked in the first frame that shows it, without the wait that the choices need.
        var pause = Open(nameof(PopupInGamePause));
        Input.Click(PlaceOf(pause, "Resume"));
        _game.Run(0.1f);
        Assert.True(pause.IsClosing);
    }

    [Fact]
    public void WhoHurriesATalkOnTakesNoGiftUnseen()
    {
        var popup = (PopupDialogue)Open(nameof(PopupDialogue));
        ClickUntilChoices(new Vector2(960f, 700f));
        _game.Run(1f);
        var place = PlaceOf(popup, "Choice_1");

        // After a second's wait a click is taken and the talk moves on to a part without choices,
        // so SelectTextId is empty. The clicks left over must not end the talk.
        ClickQuickly(place, times: 3);
        Assert.Equal((false, 0), (popup.IsClosing, popup.CurrentDialogueData.SelectTextId.Count));

        ClickUntilChoices(new Vector2(960f, 700f));
        // These choices have only just come up, so both clicks are too early; half a second later
        // a single one is enough.
        ClickQuickly(place, times: 2);
        Assert.False(popup.IsClosing);

        _game.Run(0.5f);
        Input.Click(place);
        _game.Run(0.1f);
        Assert.True(popup.IsClosing);

        void ClickUntilChoices(Vector2 beside)
        {
            for (var i = 0; i < 60 && popup.Object.Find("Choice_1") is not { IsActive: true }; i++)
                ClickQuickly(beside, times: 1);
        }
    }

    /// <summary>Until the first frame in which it is there.</summary>
    private BaseView Open(string address)
    {
        Templates.Make(nameof(ScreenStage))!.Get<ScreenStage>()!.Address = address;
        // Looks after each frame, so that the caller misses none in which the popup is shown, and
        // gives up after 600.
        for (var i = 0; i < 600; i++)
        {
            _game.Step();
            if (_game.System.GetCurrentScene()?.PopupRoot_1.Find(address)?.Get<BaseView>() is { IsShown: true } popup)
                return popup;
        }
        throw new TimeoutException(address);
    }

    private static Vector2 PlaceOf(BaseView popup, string element) => ScreenBox.Of(popup.Object.Find(element)!.Rect).Middle;

    private void ClickQuickly(Vector2 place, int times)
    {
        for (var i = 0; i < times; i++)
        {
            Input.Click(place);
            _game.Run(0.12f);
        }
    }
}
