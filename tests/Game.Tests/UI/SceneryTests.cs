/*
 * Checks scenery that adjusts itself: letter boxes that fit cameras to the screen, a container
 * that keeps a wished number of children, and a shadow below its owner. The camera tests give the
 * screen size through the picture that is the background camera's target, set before the letter
 * box is added. Letter boxes and SetCount are checked at once, whereas the shadow gets a game step
 * first.
 */
namespace Quarnel.Game.Tests.UI;

public sealed class SceneryTests
{
    /// <summary>
    /// Size times aspect stays at 8.889: 5 * 1.778, 4.4444 * 2, 6.6667 * 1.333. At 3:1 the size is
    /// 3 and the viewport narrows to 3 * 0.859259 = 2.578:1.
    /// </summary>
    [Theory]
    [InlineData(1600, 900, 5f, 1f)]
    [InlineData(2000, 1000, 4.4444f, 1f)]
    [InlineData(1200, 900, 6.6667f, 1f)]
    [InlineData(3000, 1000, 3f, 0.859259f)] // too wide: bars at the sides
    public void ACameraShowsAsMuchFromLeftToRightOnEveryScreen(int width, int height, float size, float viewportWidth)
    {
        using var game = TestGame.Start();
        var (main, over, background) = (MakeCamera(0), MakeCamera(1), MakeCamera(-1));
        background.Target = CameraPicture.Make(width, height);
        main.Object.Add(new CameraLetterBox(main, background));

        // The camera over was not handed to the letter box, yet it must get the same size and
        // viewport.
        foreach (var camera in new[] { main, over })
        {
            Assert.Equal(size, camera.OrthographicSize, precision: 3);
            Assert.Equal((viewportWidth, (1f - viewportWidth) / 2f), (camera.Viewport.Width, camera.Viewport.X), new Near());
        }
    }

    /// <summary>
    /// A square picture is narrower than 4:3, so its height shrinks to 1 / (4 / 3) = 0.75; at 4:1
    /// the width is halved to reach 2:1.
    /// </summary>
    [Theory]
    [InlineData(1000, 1f, 0.75f)]
    [InlineData(1600, 1f, 1f)]
    [InlineData(4000, 0.5f, 1f)]
    public void OutsideBattleAPictureIsNeitherTooNarrowNorTooWide(int width, float viewportWidth, float viewportHeight)
    {
        using var game = TestGame.Start();
        var (main, background) = (MakeCamera(0), MakeCamera(-1));
        background.Target = CameraPicture.Make(width, 1000);
        main.Object.Add(new OutGameLetterBox(main, background, minAspectRatio: 4f / 3f, maxAspectRatio: 2f));
        Assert.Equal((viewportWidth, viewportHeight), (main.Viewport.Width, main.Viewport.Height), new Near());
    }

    [Fact]
    public void ACountedRowReusesItsCopiesFromTheFront()
    {
        using var game = TestGame.Start();
        var row = new GameObject("Row");
        _ = (new GameObject("a", row), new GameObject("b", row));
        var container = row.Add<GameObjectContainer>();
        container.SetCount(5);
        // Kept as an array of its own, because the order of List changes with later counts.
        var all = container.List.ToArray();
        Assert.Equal(["a", "b", "a", "a", "a"], all.Select(static copy => copy.Name));

        container.SetCount(2);
        Assert.Equal([false, false, false, true, true], all.Select(static copy => copy.ActiveSelf));
        container.SetCount(4);
        // The two still in use come first, then those switched off are taken back from the front.
        Assert.Equal([all[3], all[4], all[0], all[1]], container.List);
    }

    /// <summary>
    /// The factor is 1 - height / 20, but not below 0.5: a height of 4 gives 0.8, and 30 would give
    /// -0.5. Below the ground it grows past 1.
    /// </summary>
    [Theory]
    [InlineData(0f, 1f)]
    [InlineData(4f, 0.8f)]
    [InlineData(30f, 0.5f)]
    [InlineData(-2f, 1.1f)]
    public void AShadowShrinksAsItsOwnerRises(float height, float scale)
    {
        using var game = TestGame.Start();
        var owner = new GameObject("Owner") { Transform = { Position = new Vector3(3f, height, 5f) } };
        var shadow = new GameObject("Shadow") { Transform = { LocalScale = new Vector3(2f) } };
        shadow.Add(new Shadow { Target = owner.Transform, HeightTarget = owner.Transform, AttatchGround = true, FollowZ = true });
        game.Step();
        Assert.Equal(new Vector3(3f, 0f, 5f), shadow.Transform.Position);
        Assert.Equal(2f * scale, shadow.Transform.LocalScale.X, precision: 4);
    }

    private static Camera MakeCamera(int order) => new GameObject("Camera").Add(new Camera { Order = order });

    private sealed class Near : IEqualityComparer<(float, float)>
    {
        public bool Equals((float, float) a, (float, float) b) => MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) < 0.001f;

        /// <summary>
        /// Equal values need equal hash codes, and with a tolerance only a constant can promise
        /// that.
        /// </summary>
        public int GetHashCode((float, float) pair) => 0;
    }
}
