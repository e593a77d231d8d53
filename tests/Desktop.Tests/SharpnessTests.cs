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
        while (sharpness.For(FullHd) == 1f)
            Play(sharpness, 15f, FullHd, seconds: 0.1f);
        var stepped = sharpness.For(FullHd);
        Assert.InRange(stepped, 0.7f, 0.9f);

        Play(sharpness, 60f, FullHd, seconds: 60f);
        Play(sharpness, 60f, Small, seconds: 60f);
        Assert.Equal(1f, sharpness.For(Small)); // so many points it could bear
        Assert.Equal(stepped, sharpness.For(FullHd));
    }

    private static void Play(PictureSharpness sharpness, float frames, int height, float seconds)
    {
        for (var frame = 0; frame < frames * seconds; frame++)
            sharpness.NoteFrame(1f / frames, height);
    }
}
