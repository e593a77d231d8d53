/*
 * Checks how Advance fills the time of one picture with frames, normally none longer than a
 * sixtieth of a second. The constructor warms the loop up and only then starts both counts from
 * zero, so the tests see just their own frames and pictures.
 */
using Quarnel.Engine.World;

namespace Quarnel.Engine.Tests;

/// <summary>What lies between two pictures, on fast machines and on slow ones.</summary>
public sealed class PictureTests : IDisposable
{
    private readonly FrameLoop _loop = new();
    private int _frames;
    private int _pictures;

    public PictureTests()
    {
        _loop.Streams.Draw.Subscribe(() => _pictures++);
        _loop.Advance(1f); // compiled now, frames cost nothing
        _loop.Advance(0f);
        _loop.Streams.EveryFrame.Subscribe(() => _frames++);
        _pictures = 0;
    }

    public void Dispose() => _loop.Dispose();

    [Theory]
    [InlineData(144, 1f, 144)]
    [InlineData(60, 1f, 60)]
    [InlineData(5, 1f, 60)]
    [InlineData(60, 4f, 240)]
    public void FewPicturesDontMakeFramesLong(int pictures, float speed, int frames)
    {
        var began = Time.Now;
        for (var i = 0; i < pictures; i++)
            _loop.Advance(1f / pictures, speed);

        // Five pictures of 0.2 s take 12 frames each. At speed 4 each of 60 pictures covers 4/60 s
        // of game time and takes 4 frames.
        Assert.Equal((pictures, frames), (_pictures, _frames));
        Assert.Equal(speed, Time.Now - began, 0.001);
    }

    [Fact]
    public void WhatThePlayerDidBetweenTwoPicturesCountsOnce()
    {
        var (presses, releases, notches, typed) = (0, 0, 0f, "");
        _loop.Streams.EveryFrame.Subscribe(() =>
        {
            presses += Input.WentDown(Key.MouseLeft) ? 1 : 0;
            releases += Input.WentUp(Key.MouseLeft) ? 1 : 0;
            (notches, typed) = (notches + Input.Wheel, typed + Input.Typed);
        });
        Input.Tap(Key.MouseLeft);
        Input.Tap(Key.MouseLeft);
        Input.Post(InputEvent.Scroll(1f));
        Input.Post(InputEvent.Type('a'));

        _loop.Advance(0.2f);
        _loop.Advance(0.2f);

        // WentDown adds at most one a frame, so two presses need two frames. The second Advance
        // must add nothing.
        Assert.Equal((2, 2, 1f, "a"), (presses, releases, notches, typed));
    }

    [Fact]
    public void AFlashIsSeenThoughItLastsNoPicture()
    {
        var flash = new GameObject("flash").Add(new ParticleView(new Emitter(Figure.Glow) { Life = 0.05f }));
        var isSeen = false;
        _loop.Streams.Draw.Subscribe(() => isSeen = flash.Particles.Length > 0);

        _loop.Advance(0.2f);

        // The particle's life of 0.05 s is over well within the 0.2 s, yet it must still be there
        // at the draw.
        Assert.True(isSeen);
    }

    [Fact]
    public void AMachineThatCantKeepUpTakesFewerFrames()
    {
        _loop.Streams.EveryFrame.Subscribe(static () => Thread.Sleep(20)); // more than a sixtieth of a second
        // Lets the loop meet the slow frames first. Without them, 12 frames would be due in the
        // next Advance.
        _loop.Advance(0.2f);
        _frames = 0;

        _loop.Advance(0.2f);

        Assert.InRange(_frames, 1, 4);
    }

    [Fact]
    public void NothingFollowsOnceTheGameQuits()
    {
        _loop.Streams.FrameEnd.Subscribe(Application.Quit);
        _loop.Advance(0.2f);
        // Quitting at the end of the first frame stops the other 11 and the draw.
        Assert.Equal((1, 0), (_frames, _pictures));

        _loop.Advance(0.2f); // for a last picture
        Assert.Equal((2, 1), (_frames, _pictures));
    }
}
