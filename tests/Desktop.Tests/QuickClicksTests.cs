/*
 * Checks that clicks too short to be seen by looking at the button once per picture still reach
 * the game. A fake mouse counts presses, QuickClicks reads them and posts the missed ones together
 * with the button's present state, and the frame loop is stepped to hear how many presses come
 * out.
 */
using Quarnel.Engine;

namespace Quarnel.Desktop.Tests;

public class QuickClicksTests
{
    private const int Left = 1;

    [Theory]
    [InlineData(false, false, 1)]
    [InlineData(false, false, 2)]
    [InlineData(false, true, 1)]
    [InlineData(false, true, 3)] // two clicks, and held at the third
    [InlineData(true, false, 0)]
    [InlineData(true, false, 1)]
    [InlineData(true, true, 0)]
    [InlineData(true, true, 1)]
    public void EachPressBetweenTwoPicturesCountsOnce(bool wasDown, bool isDown, int presses)
    {
        using var loop = new FrameLoop();
        var mouse = new Mouse();
        var clicks = new QuickClicks(mouse);
        // Sets the state before the picture; the step makes it an old press, so it isn't counted
        // below.
        if (wasDown)
            Input.Post(InputEvent.Press(Key.MouseLeft));
        loop.Step(0.02f);

        mouse.Presses = presses;
        // Read twice on purpose: the mouse hands out its count once, so the second reading must
        // neither add presses nor lose those already read.
        clicks.Read();
        clicks.Read();
        // A button that was up and is now down already shows one press by its state. With 3
        // presses that leaves two whole clicks to be made up.
        QuickClicks.Post(Key.MouseLeft, wasDown, isDown, clicks.TakeMissed(Left, isDown && !wasDown), isDragging: false);

        var heard = 0;
        // WentDown tells of one press per frame at most, so several clicks need several frames to
        // be heard.
        for (var frame = 0; frame < 10; frame++)
        {
            loop.Step(0.02f);
            heard += Input.WentDown(Key.MouseLeft) ? 1 : 0;
        }
        Assert.Equal((presses, isDown), (heard, Input.IsDown(Key.MouseLeft)));
    }

    private sealed class Mouse : IPresses
    {
        public int Presses { get; set; }

        public void Count(int[] presses)
        {
            presses[Left] += Presses;
            Presses = 0;
        }
    }
}
