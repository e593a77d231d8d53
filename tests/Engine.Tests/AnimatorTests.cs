/*
 * Checks the Animator in both of its uses: playing clips read from text, with events, blends and
 * looping, and moving elements through setters that are switched by a bool. The frame loop made
 * for each test drives the time, and its Run takes a duration and usually a frame length, so the
 * expected values follow from plain arithmetic.
 */
using System.Numerics;
using Quarnel.Engine.Animation;

namespace Quarnel.Engine.Tests;

public sealed class AnimatorTests : IDisposable
{
    /// <summary>
    /// The looped clip steps at 0 and 0.25 of its 0.5 seconds. The other ends at 0.4 and doesn't
    /// loop, which the blend test relies on.
    /// </summary>
    private const string Clips = """
        {"height":1.3,"anchors":{"HP":{"at":[0,1.4,0],"bone":"head"}},"clips":{
          "run":{"length":0.5,"loop":true,
            "events":[{"time":0,"function":"Step","text":"left"},{"time":0.25,"function":"Step","text":"right"}]},
          "shot":{"length":0.4,"loop":false,"events":[{"time":0.4,"function":"Done"}]}}}
        """;

    private readonly FrameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    [Theory]
    [InlineData(0.05f, 1f, "left right left right left")]
    [InlineData(0.6f, 1f, "left right left right left")] // a stalled frame skips no event
    [InlineData(0.05f, 0.5f, "left right left")]
    public void EveryEventComesOnce(float frame, float speed, string expected)
    {
        var unit = new GameObject();
        var heard = unit.Add(new Ear());
        var animator = unit.Add(new Animator { Clips = ClipSet.Read("unit", Clips), Speed = speed });

        animator.Play("run");
        // In 1.2 seconds the steps fall at 0, 0.25, 0.5, 0.75 and 1, which makes five. At half
        // speed only 0.6 seconds of the clip pass, which makes three.
        _loop.Run(1.2f, frame);

        Assert.Equal(expected, string.Join(' ', heard.Words));
    }

    [Fact]
    public void ABlendEndsInTheNewClipAndAnEndedClipStays()
    {
        var animator = new GameObject().Add(new Animator { Clips = ClipSet.Read("unit", Clips) });
        animator.Play("run");
        _loop.Run(0.1f, 0.05f);

        // The length of the blend is a share of the new clip: 0.5 of 0.4 s is 0.2 s, so after 0.1
        // s it is half done.
        animator.CrossFade("shot", 0.5f);
        _loop.Run(0.1f, 0.05f);
        Assert.Equal(("shot", "run"), (animator.Clip, animator.PreviousClip));
        Assert.Equal(0.5f, animator.Blend, 0.01f);

        _loop.Run(1f, 0.05f);
        // Time stops at the clip's end, while NormalizedTime runs on past 1 and so still tells
        // that the clip is over.
        Assert.Equal((0.4f, 1f), (animator.Time, animator.Blend));
        Assert.True(animator.NormalizedTime > 1f);
    }

    [Fact]
    public void ABoolMovesAnElementWhileTheGameStandsStill()
    {
        var open = 0f;
        var animator = new GameObject().Add(new Animator { IsRealTime = true })
            .Add("open", 0.2f, share => open = share)
            .Add("close", 0.1f, share => open = 1f - share)
            .On("IsOpen", true, "open")
            .On("IsOpen", false, "close");
        // Game time stands still from here on, so only an animator on real time can move.
        Time.Scale = 0f;

        animator.SetBool("IsOpen", true);
        _loop.Run(0.1f, 0.05f);
        Assert.Equal(0.5f, open, 0.01f);
        animator.SetBool("IsOpen", false);
        // Twice the length of "close", so the last call must have brought the share to exactly 1.
        _loop.Run(0.2f, 0.05f);
        Assert.Equal(0f, open);
    }

    [Fact]
    public void APooledCopyOpensAnewAndMovesOnlyItself()
    {
        var original = new GameObject("door");
        var wing = new GameObject("wing", original);
        // The setter captures the original's wing. A copy that kept it as it is would move the
        // wrong door, which the pair of positions below would show.
        original.Add(new Animator()).Add("open", 1f, share => wing.Transform.LocalPosition = new Vector3(share, 0f, 0f))
            .On("IsOpen", true, "open");
        var copy = original.Clone();
        var (animator, itsWing) = (copy.Get<Animator>()!, copy.Find("wing")!.Transform);

        animator.SetBool("IsOpen", true);
        _loop.Run(2f);
        Assert.Equal((0f, 1f), (wing.Transform.LocalPosition.X, itsWing.LocalPosition.X));

        // Off and on again is what a pool does with a copy. The wing must be back at 0 without a
        // frame in between, or the open door would be seen for a moment.
        copy.SetActive(false);
        copy.SetActive(true);
        animator.SetBool("IsOpen", true);
        Assert.Equal(0f, itsWing.LocalPosition.X);
    }

    private sealed class Ear : Component, IClipEventReceiver
    {
        public List<string> Words { get; } = [];

        public void OnClipEvent(ClipEvent happened) => Words.Add(happened.Text);
    }
}
