/*
 * Builds the looks of his marks, shots and hits, each under a template name by which it is asked
 * for: Burst spawns effect_markboom and the marking buff names effect_markingshot_marked, so a new
 * name has to be changed there too. A builder gets the effect's object and hangs emitters,
 * sprites, trails or text on it, largely through the helpers of EffectKit. The sitting parasite's
 * own three emitters renew themselves every 0.5 with a life of 0.55, so each figure overlaps the
 * next by 0.05 and the body doesn't blink.
 */
using InGame.Effect;
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>The tracker's marks and bullets.</summary>
internal static class FangTrackerEffects
{
    /// <summary>Carried by whoever is marked.</summary>
    [Template("effect_markingshot_marked")]
    private static void BuildMark(GameObject effect)
    {
        // The chevrons sit at -0.48 and 0.48, and the second is turned by 180 degrees so that the
        // pair is symmetrical around the ring.
        ShowBadge(
            effect,
            Badge(Figure.Ring, 0xFF9A50, 0f, 0f, 0.62f),
            Badge(Figure.Chevron, 0xFF9A50, -0.48f, 0f, 0.22f),
            Badge(Figure.Chevron, 0xFF9A50, 0.48f, 0f, 0.22f) with { Angle = 180f });
        // The inner Add runs first and returns the text, which MarkingCount then writes to. No
        // text is set here because the number depends on the actor: MarkingCount looks for him
        // among the parents when it is enabled, and counts his marks in its updates.
        effect.Add(new MarkingCount(effect.Add(new WorldText { Color = Color.FromHex(0xFFE0C0), Size = 0.26f })));
    }

    /// <summary>
    /// Burst spawns it at the victim's middle. The balls take the Blood colours from index 2 on and
    /// the drops the first three, so they have index 2 in common, and a palette of fewer than three
    /// would make the drops' slice fail. IsInFront keeps the balls from vanishing behind the glow.
    /// </summary>
    [Template("effect_markboom")]
    private static void BuildMarkBlast(GameObject effect) => Show(
        effect,
        Flash(0xE5803A, 1.8f, 0.2f, 0.7f),
        Glow(0xFF7A20, 1.9f, 0.24f),
        Halo(0xFFC090, 2.4f, 0.25f, 0.06f),
        Burst(Figure.Ball, 7, [0xFFE0C0, 0xE5803A, .. Blood[2..]], (0.35f, 0.6f), (1f, 2.2f), 0.32f) with { IsInFront = true },
        Burst(Figure.Drop, 10, Blood[..3], (0.24f, 0.38f), (3.5f, 6f), 0.55f).AsSign() with
        {
            Angle = 90f,
            FollowsFlight = true,
            Gravity = 6f,
        });

    /// <summary>A marked victim is cut from all sides; four units wide.</summary>
    [Template("effect_blademarker")]
    private static void BuildBladeMark(GameObject effect) => Show(
        effect,
        Flash(0xE5803A, 2.4f, 0.25f, 0.6f),
        Glow(0xFF9A50, 2.2f, 0.25f, 0.6f),
        new Emitter(Figure.Crescent)
        {
            Count = 5,
            Colors = [0xE5803A],
            Size = (2.6f, 3.8f),
            Line = 0.07f,
            Angle = (0f, 360f),
            Spin = 700f,
            Life = (0.16f, 0.26f),
            FadeOut = 0.4f,
            Growth = Spreading,
        },
        new Emitter(Figure.Crescent)
        {
            Count = 5,
            Colors = [0xFFE0C0],
            Size = (2.2f, 3.4f),
            Line = 0.035f,
            Angle = (0f, 360f),
            Spin = 700f,
            Life = (0.14f, 0.24f),
            FadeOut = 0.4f,
            Growth = Spreading,
        },
        Sparks(10, [White, 0xFFC090, 0xE5803A], (0.25f, 0.5f), (4f, 7f), 0.25f));

    /// <summary>The aimed bullet strikes: a cross of light, then a shock.</summary>
    [Template("effect_hit_headshot_main")]
    private static void BuildHeadShot(GameObject effect) => Show(
        effect,
        [
            Flash(0xFFD65C, 2.6f, 0.25f),
            Glow(0xFFA030, 2.8f, 0.25f),
            .. Cross(White, 4.4f, 0.18f),
            Halo(0xFFE9A0, 2.8f, 0.28f, 0.09f),
            Sparks(16, [White, 0xFFD65C, 0xFFA030], (0.4f, 0.8f), (4f, 8f), 0.3f),
        ]);

    /// <summary>What leaves the body on its other side.</summary>
    [Template("effect_hit_headshot_main_body")]
    private static void BuildHeadShotBody(GameObject effect) => Show(effect, 1.25f, Through(14));

    /// <summary>
    /// Weaker than the main strike, to tell the two apart: its cross has 2.4 and 0.14 where that
    /// one has 4.4 and 0.18.
    /// </summary>
    [Template("effect_hit_headshot_penetrate")]
    private static void BuildPenetration(GameObject effect) => Show(effect, [.. Hit(8), .. Cross(0xFFF3B0, 2.4f, 0.14f)]);

    /// <summary>
    /// Shares Through with the main hit's body, so a change there shows in both; this one gets 9
    /// splinters instead of 14. As Through flies along x, the effect has to be turned into the
    /// bullet's direction.
    /// </summary>
    [Template("effect_hit_headshot_penetrate_body")]
    private static void BuildPenetratedBody(GameObject effect) => Show(effect, 0.9f, Through(9));

    /// <summary>From the barrel to what it points at, before a shot that matters.</summary>
    [Template("effect_line_aim")]
    private static void BuildAim(GameObject effect)
    {
        // Puts its parts on by hand, without Show or an emitter, as the line has to stand still
        // while he aims.
        effect.Add(new Effect());
        // A wide, faint beam of light lies around the thin, nearly opaque line. It is 0.05 longer,
        // and so reaches a little past the line's ends.
        effect.Add(new SpriteView(Figure.Beam) { Size = new Vector2(1.05f, 0.16f), Color = Color.FromHex(Lime, 0.35f), IsLight = true });
        // Exactly one unit long, so that a scale along x is also its length: 5 makes it five
        // units.
        effect.Add(new SpriteView(Figure.Bar) { Size = new Vector2(1f, 0.025f), Color = Color.FromHex(PaleLime, 0.85f) });
    }

    /// <summary>
    /// The emitters of Blast are spread into one collection with the splinters, so that Explode
    /// gets them all at once. Violet and 0x5F3C72 occur in the sitting parasite too, which ties the
    /// blast to it.
    /// </summary>
    [Template("effect_explosion_parasiticburstshot")]
    private static void BuildParasiteBlast(GameObject effect) => Explode(
        effect, 0.75f, [.. Blast(Abyss, Violet), Splinters(9, [0xD9A8FF, Violet, 0x5F3C72], (0.12f, 0.25f), (4f, 7f))]);

    /// <summary>Sits on its victim and giggles.</summary>
    [Template("effect_area_parasiticburstbullet")]
    private static void BuildParasite(GameObject effect) => Show(
        effect,
        Aura(Figure.Glow, Violet, 1.1f, 0.6f),
        new Emitter(Figure.Spike)
        {
            Count = 6,
            Every = 0.5f,
            Colors = [0x7A3FB0, 0x5F3C72],
            PicksColor = true,
            Size = 0.5f,
            Angle = -90f,
            FollowsFlight = true,
            Speed = 0.01f,
            Radius = 0.12f,
            IsEven = true,
            Life = 0.55f,
            IsCarried = true,
            FadeOut = 0f,
        },
        new Emitter(Figure.Ball)
        {
            Colors = [Violet],
            Size = 0.55f,
            Life = 0.55f,
            Every = 0.5f,
            IsCarried = true,
            FadeOut = 0f,
            Growth = new Curve((0f, 0.9f), (0.5f, 1.15f), (1f, 0.9f)),
        },
        new Emitter(Figure.Disc)
        {
            Colors = [0xF6E9FF],
            Size = 0.2f,
            Offset = new Vector3(0.08f, 0.04f, 0f),
            Life = 0.55f,
            Every = 0.5f,
            IsCarried = true,
            FadeOut = 0f,
        });

    [Template("effect_projectile_parasite")]
    private static void BuildFlyingParasite(GameObject effect)
    {
        // The same pale tone and Violet as the parasite that sits on a victim, so that it is
        // recognised in flight; change them together.
        ShowBullet(effect, 0.6f, 0xF6E9FF, Violet);
        effect.Add(new TrailView { Colors = [0xD9A8FF, Violet], Width = 0.14f, Life = 0.2f });
    }

    /// <summary>
    /// As large as the flying parasite, but without a trail and in amber, so the two can't be
    /// confused.
    /// </summary>
    [Template("effect_projectile_ricochet")]
    private static void BuildRicochet(GameObject effect) => ShowBullet(effect, 0.6f, 0xFFF3B0, Amber);

    [Template("effect_projectile_markingshot")]
    private static void BuildMarkingShot(GameObject effect)
    {
        // These two tones return in the mark's number and in its blast, so that shot, mark and
        // burst are seen to belong together.
        ShowBullet(effect, 1f, 0xFFE0C0, 0xE5803A);
        // Thinner than the parasite's trail, 0.09 against 0.14, although the bullet is the larger
        // one, 1 against 0.6.
        effect.Add(new TrailView { Colors = [0xFFC090, 0xE5803A], Width = 0.09f, Life = 0.18f });
    }

    /// <summary>A bullet's way out: dark splinters and a pale cone, along x.</summary>
    private static Emitter[] Through(int splinters) =>
    [
        Glow(0xC9563F, 1.4f, 0.2f, 0.5f) with { Offset = new Vector3(0.4f, 0f, 0f) },
        new Emitter(Figure.Needle)
        {
            Count = 7,
            Colors = [White, 0xFFD65C],
            Size = (0.7f, 1.3f),
            Thickness = 0.06f,
            Flight = Flight.Forward,
            Cone = 14f,
            Speed = (6f, 10f),
            Drag = 6f,
            Life = (0.12f, 0.2f),
            FollowsFlight = true,
            FadeOut = 0.3f,
        },
        new Emitter(Figure.Shard)
        {
            Count = splinters,
            Colors = [0x8E2F4D, 0x32264A, 0x4F3A6B],
            PicksColor = true,
            Size = (0.1f, 0.24f),
            Flight = Flight.Forward,
            Cone = 32f,
            Speed = (3f, 7f),
            Drag = 3f,
            Gravity = 7f,
            Spin = (-700f, 700f),
            Life = (0.3f, 0.55f),
        },
    ];
}
