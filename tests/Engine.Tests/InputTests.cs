/*
 * Checks that a click posted between two frames is spread over the frames after it, and that
 * window pixels, counted from the top, become units of a 1920 by 1080 canvas counted from the
 * bottom.
 */
using System.Numerics;

namespace Quarnel.Engine.Tests;

public class InputTests
{
    [Fact]
    public void ClickShorterThanAFrameIsSeenWhole()
    {
        using var loop = new FrameLoop();
        Input.Click(new Vector2(100f, 50f));

        loop.Step(0.02f);
        Assert.Equal(new Touch(new Vector2(100f, 50f), TouchPhase.Began), Input.Touch);
        loop.Step(0.02f);
        Assert.Equal(TouchPhase.Ended, Input.Touch?.Phase);
        loop.Step(0.02f);
        Assert.Null(Input.Touch);
    }

    [Theory]
    [InlineData(1920, 1080, 0, 1080, 0, 0)] // same shape, lower left corner
    [InlineData(1280, 720, 640, 0, 960, 1080)]
    [InlineData(1000, 1000, 500, 500, 960, 540)] // letter boxes above and below
    [InlineData(3000, 1080, 540, 0, 0, 1080)] // and at the sides
    public void WindowPixelsBecomeCanvasUnits(float width, float height, float x, float y, float canvasX, float canvasY)
    {
        ScreenSpace.SetWindowSize(new Vector2(width, height));

        // At 1000 by 1000 the picture is 562.5 pixels high between bars of 218.75, so y 500 gives
        // (500 - 218.75) * 1.92 = 540.
        var point = ScreenSpace.FromWindow(new Vector2(x, y));

        Assert.Equal(canvasX, point.X, 2f);
        Assert.Equal(canvasY, point.Y, 2f);
    }
}
