/*
 * Checks how PictureSharpness picks the scale of the picture from the frame times it is told. Play
 * feeds it a steady rate for a time, For gives the scale for a window height, and BeginScene marks
 * the moment at which it may rise again. No clock runs, so minutes of play pass at once.
 */
using Quarnel.Desktop.World;

namespace Quarnel.Desktop.Tests;

public class SharpnessTests
{
    private const int FullHd = 1080;
    private const int Small = 720;

    [Theory]
    [InlineData(true, 60f, 1f)]
    [InlineData(true, 30f, 1f)] // a screen that shows no more, however fast the machine is
    [InlineData(true, 15f, 0.5f)]
    [InlineData(false, 60f, 2f)]
    [InlineData(false, 35f, 1f)]
    [InlineData(false, 15f, 0.5f)]
    public void ThePictureIsAsSharpAsTheMachineIsFast(bool isSoftware, float frames, float expected)
    {
        var sharpness = new PictureSharpness(isSoftware);
        Play(sharpness, frames, FullHd, seconds: 60f);
        Assert.Equal(expected, sharpness.For(FullHd));
    }

    [Fact]
    public void StallsChangeNothing()
    {
        var sharpness = new PictureSharpness(isSoftware: true);
        for (var scene = 0; scene < 20; scene++)
        {
            // A single frame of five seconds, then a second at 10 frames, as when a scene loads.
            // The three quick seconds after it must keep this from adding up over twenty scenes.
            sharpness.NoteFrame(5f, FullHd);
            Play(sharpness, 10f, FullHd, seconds: 1f);
            Play(sharpness, 40f, FullHd, seconds: 3f);
        }
        Assert.Equal(1f, sharpness.For(FullHd));
    }

    [Fact]
    public void OnceSteppedDownItStaysSoInEveryWindowThatNeedsIt()
    {
        var sharpness = new PictureSharpness(isSoftware: true);
        // Fed in tiny portions, two frames at a time, so that the loop stops at the first step
        // down and not several steps further.
        while (sharpness.For(FullHd) == 1f)
            Play(sharpness, 15f, FullHd, seconds: 0.1f);
        var stepped = sharpness.For(FullHd);
        Assert.InRange(stepped, 0.7f, 0.9f);

        Play(sharpness, 60f, FullHd, seconds: 60f);
        Play(sharpness, 60f, Small, seconds: 60f);
        // The smaller window has fewer points to paint, so what was learnt in the large one
        // doesn't lower it.
        Assert.Equal(1f, sharpness.For(Small)); // so many points it could bear
        Assert.Equal(stepped, sharpness.For(FullHd));
    }

    [Fact]
    public void AfterASlowSpellItIsSharpAgainWithTheNextScenes()
    {
        var sharpness = new PictureSharpness(isSoftware: false);
        Play(sharpness, 10f, FullHd, seconds: 20f);
        Assert.Equal(0.5f, sharpness.For(FullHd));

        sharpness.BeginScene(FullHd); // the spell isn't over
        Assert.Equal(0.5f, sharpness.For(FullHd));

        // Quick frames alone don't raise it; each round ends with a new scene, and three rounds
        // are enough to get from 0.5 back to 1.
        for (var scene = 0; scene < 3; scene++)
        {
            Play(sharpness, 60f, FullHd, seconds: 60f);
            sharpness.BeginScene(FullHd);
        }
        Assert.Equal(1f, sharpness.For(FullHd));
    }

    [Fact]
    public void WhereBattlesAreTooSlowForItQuickScenesRaiseItOnlyOnce()
    {
        var sharpness = new PictureSharpness(isSoftware: true);
        var drops = 0;
        for (var battle = 0; battle < 10; battle++)
        {
            Play(sharpness, 60f, FullHd, seconds: 60f); // on the map
            sharpness.BeginScene(FullHd);
            var began = sharpness.For(FullHd);
            // Falls below the loop's limit only if the scene began sharper. A battle that begins
            // at or under 0.7 skips the loop and isn't counted as a drop.
            while (sharpness.For(FullHd) > 0.7f)
                Play(sharpness, 20f, FullHd, seconds: 0.1f);
            drops += sharpness.For(FullHd) < began ? 1 : 0;
            Play(sharpness, 40f, FullHd, seconds: 60f);
            sharpness.BeginScene(FullHd);
        }
        Assert.Equal(2, drops); // the first battle, and the one try
    }

    private static void Play(PictureSharpness sharpness, float frames, int height, float seconds)
    {
        // Notes frames * seconds frames of equal length: 60 a second for 60 seconds makes 3600
        // notes of 1/60 s.
        for (var frame = 0; frame < frames * seconds; frame++)
            sharpness.NoteFrame(1f / frames, height);
    }
}
