/*
 * Builds two light effects out of tinted sprites. Bursting pins its layers onto an existing piece
 * and hands their images to a Burst, whose Rest and Pose become the two states of a new animator
 * that the caller gets back to drive. Specks makes a piece of its own, whose images a RisingSpecks
 * holds.
 */
using Quarnel.Engine.Animation;

namespace Quarnel;

public static partial class Kit
{
    /// <summary>Something got better: light bursts from the piece when its animator plays that state or gets it as a trigger.</summary>
    /// <param name="rest">The state in which nothing is seen.</param>
    public static Piece Bursting(
        this Piece piece, out Animator animator, string state, float seconds, Color color, float size, string rest = "Idle")
    {
        var pale = Color.Lerp(color, Color.White, 0.6f);
        // Each part is pinned, as Layers would stretch an unpinned one over the whole and lose its
        // size.
        var glow = Picture("kit_glow").Color(color).Size(size * 1.2f).On(Pin.Middle);
        var rays = Repeat(12, _ => Picture("kit_glow").Color(pale).Size(size * 0.5f, size * 0.06f).On(Pin.Middle));
        // Three sizes take turns: at size 100 they are 9.2, 10.4 and 11.6. Even sparks take the
        // full colour, odd ones the pale.
        var sparks = Repeat(18, i => Icon("ui_star", 8f + (size * 0.012f * (1 + (i % 3)))).Color(i % 2 == 0 ? color : pale).On(Pin.Middle));
        var whole = Layers([glow, .. rays, .. sparks]).Size(size).On(Pin.Middle).Untouchable();
        var burst = new Burst
        {
            Whole = whole.Object,
            Glow = ImageOf(glow),
            Rays = [.. rays.Select(ImageOf)],
            Sparks = [.. sparks.Select(ImageOf)],
            Radius = size * 0.62f,
        };
        piece.Pinned(whole).With(burst);
        animator = piece.Object.Add(new Animator()).Add(rest, 0f, burst.Rest).Add(state, seconds, burst.Pose).On(state, true, state);
        // Begins at rest, so nothing shows before the first burst.
        animator.Play(rest);
        return piece;

        static Piece[] Repeat(int count, Func<int, Piece> make) => [.. Enumerable.Range(0, count).Select(make)];
        static Image ImageOf(Piece part) => part.Object.Get<Image>()!;
    }

    /// <summary>Sparks or motes that never cease to rise, over that much room.</summary>
    public static Piece Specks(int count, Color color, float width, float height, float seconds = 4f)
    {
        // Sizes repeat as 14, 21, 28.
        Piece[] specks = [.. Enumerable.Range(0, count).Select(i => Picture("kit_glow").Color(color).Size(14f + (i % 3 * 7f)).On(Pin.Bottom))];
        var rising = new RisingSpecks
        {
            Specks = [.. specks.Select(static speck => speck.Object.Get<Image>()!)],
            Room = new Vector2(width, height),
            Seconds = seconds,
        };
        return Layers(specks).Size(width, height).With(rising).Untouchable();
    }
}
