/*
 * Builds the looks of effects that lie in an area. Each builder is tied to an effect name by its
 * Template attribute and hands Show a set of emitters, which it composes from small helpers and
 * then adjusts with copies made by "with". Ground fills the disc, Border draws its edge and Within
 * scatters rising figures inside it, while BurningGround, ToxicGround and Target bundle these for
 * looks that several builders share. Sizes, radii and offsets count in widths of the area: 1 is
 * the full diameter and 0.5 the distance from middle to edge. A later "with" wins over what a
 * helper has set.
 */
using Quarnel.Engine.World;

namespace Quarnel;

/// <summary>
/// What lies in an area as long as it works: put it into the area's template as an inner effect. Each is drawn one unit
/// wide, so that its scale is the area's diameter.
/// </summary>
internal static partial class EffectLooks
{
    /// <summary>A dome that our people stand in.</summary>
    [Template("effect_area_areashield")]
    private static void BuildAreaShield(GameObject effect) => Show(
        effect,
        Ground(0x3E9CA8, 0.16f),
        Border(Spark, 0.8f),
        Aura(Figure.Ring, Spark, 1f, 0.35f) with { Line = 0.05f, Thickness = 0.92f, Offset = new Vector3(0f, 0.1f, 0f) },
        Within(Figure.Hexagon, 12f, [PaleSpark, Spark], (0.07f, 0.13f), 0.8f) with { Line = 0.1f, Speed = (0.05f, 0.16f) });

    /// <summary>
    /// The cloud gets a slower Speed than Within sets, while the plus signs keep Within's own. A
    /// ball drifts 0.05 to 0.15 for 1.1 seconds, at most about 0.17 high; a plus at up to 0.4 for
    /// 0.8 seconds gets to 0.32 and so climbs out of the cloud.
    /// </summary>
    [Template("effect_area_drugdustingkit")]
    private static void BuildMedicineCloud(GameObject effect) => Show(
        effect,
        Ground(0x6FB81F, 0.18f),
        Border(Lime, 0.6f),
        Within(Figure.Ball, 12f, [0xC8E8A8, 0x9CC878, 0x7FA860], (0.12f, 0.24f), 1.1f) with { Speed = (0.05f, 0.15f), Growth = Swelling, Opacity = 0.45f, FadeIn = 0.25f, FadeOut = 0.5f, IsShaded = true },
        Within(Figure.Plus, 8f, [PaleLime, Lime], (0.05f, 0.08f), 0.8f));

    /// <summary>
    /// Takes BurningGround as it is, with 34 flames a second and so 6.8 balls of smoke.
    /// BuildFireBomb burns on the same ground, so a change there alters both.
    /// </summary>
    [Template("effect_area_burningsea")]
    private static void BuildBurningGround(GameObject effect) => Show(effect, BurningGround(34f));

    /// <summary>
    /// The same ground with 44 flames a second, after a flash and a wave that mark the impact.
    /// Those two get no Every, unlike the wave of BuildBloodBath, so they belong to the start and
    /// only the fire goes on. The wave is 1.1 wide and runs a little over the border.
    /// </summary>
    [Template("effect_area_firebomb")]
    private static void BuildFireBomb(GameObject effect) => Show(effect, [.. BurningGround(44f), Flash(0xFF7A20, 0.9f, 0.4f), Wave(0xFFD65C, 1.1f, 0.35f)]);

    /// <summary>
    /// Each wave takes 0.9 seconds and the next starts after 0.8, so they overlap by 0.1 and the
    /// pool never lies still between two of them.
    /// </summary>
    [Template("effect_area_bloodbath")]
    private static void BuildBloodBath(GameObject effect) => Show(
        effect,
        Ground(0x8E1F2F, 0.5f),
        Border(0xF04A3C, 0.5f),
        Within(Figure.Ball, 14f, [0xF04A3C, 0xC02434, 0x8E1F2F], (0.03f, 0.08f), 0.7f) with { Speed = (0.1f, 0.3f) },
        Wave(0xF04A3C, 0.9f, 0.9f, 0.04f) with { Every = 0.8f, Opacity = 0.5f, IsCarried = true });

    /// <summary>The pack bites from all sides.</summary>
    [Template("effect_area_dogstorm")]
    private static void BuildDogStorm(GameObject effect)
    {
        // Count = 0 leaves only the Rate, so bites come in a stream and not in a burst. With 16 a
        // second living 0.18 seconds, about three are seen at a time, and each turns by 900 * 0.18
        // = 162 degrees, a snap rather than a full circle.
        var bite = new Emitter(Figure.Crescent) { Count = 0, Rate = 16f, Colors = [0xE5803A], Size = (0.45f, 0.8f), Line = 0.1f, Radius = (0f, 0.16f), Offset = new Vector3(0f, 0.16f, 0f), Angle = (0f, 360f), Spin = 900f, Life = 0.18f, FadeOut = 0.4f, IsCarried = true };
        // The second bite is a copy with a paler colour and half the line width. It is an emitter
        // of its own with its own rate, so its crescents fall at other angles than the first
        // one's.
        Show(
            effect,
            Ground(0xE5803A, 0.12f),
            Within(Figure.Ball, 16f, Dust, (0.08f, 0.16f), 0.5f) with { Growth = Swelling, Opacity = 0.6f, FadeOut = 0.6f, IsShaded = true },
            bite,
            bite with { Rate = 14f, Colors = [0xFFE0C0], Line = 0.05f });
    }

    /// <summary>
    /// Discharge(1f) is also the first part of BuildSecondShock, which spreads it and adds closing
    /// rings. Whatever changes in Discharge shows in both waves.
    /// </summary>
    [Template("effect_area_droneshock")]
    private static void BuildDroneShock(GameObject effect) => Show(effect, Discharge(1f));

    /// <summary>The same again, drawn from outside to inside.</summary>
    [Template("effect_area_droneshocksecondwave")]
    private static void BuildSecondShock(GameObject effect) => Show(effect, [.. Discharge(1f), Halo(PaleSpark, 1.15f, 0.3f, 0.08f) with { Growth = Closing }, Wave(Spark, 1.2f, 0.4f)]);

    /// <summary>
    /// The bolts lie flat and live only 0.12 seconds; at 34 a second about four are there at once,
    /// which makes the net flicker. A longer Life needs a lower Rate to keep that number. The
    /// needles stand upright through Angle = 90 and rise as sparks.
    /// </summary>
    [Template("effect_area_highvoltagenet")]
    private static void BuildVoltageNet(GameObject effect) => Show(
        effect,
        Ground(0x2A7FB8, 0.2f),
        Border(Spark, 0.9f),
        new Emitter(Figure.Bolt) { Count = 0, Rate = 34f, Colors = [White, PaleSpark], Size = (0.3f, 0.7f), Thickness = 0.3f, Line = 0.06f, Flight = Flight.Ground, Radius = (0f, 0.3f), Angle = (0f, 360f), Life = 0.12f, IsFlat = true, IsCarried = true },
        Within(Figure.Needle, 12f, [White, Spark], (0.05f, 0.1f), 0.3f) with { Angle = 90f, Thickness = 0.15f, Speed = (0.3f, 0.7f) });

    /// <summary>One short burst, as wide as the area.</summary>
    [Template("effect_area_explosionbullet")]
    private static void BuildBulletBlast(GameObject effect) => Show(effect, 0.2f, Blast(Fire, 0xFF7A20));

    /// <summary>Where all things fall to.</summary>
    [Template("effect_area_gravitygrenade")]
    private static void BuildGravityZone(GameObject effect)
    {
        // Shared by the glow, the dark ball and the thin ring around it, which must stay
        // concentric. Move them here and not one by one.
        var middle = new Vector3(0f, 0.14f, 0f);
        // All motion points inwards: the rings on the ground close, and Drawn pulls its crumbs in
        // without end, where the magnetic charge gives it 2.75 seconds. A ground ring lives 0.8
        // seconds and a new one comes every 0.3, so two or three are closing at any time. The ball
        // and its ring live 0.6 and are renewed every 0.5; with a Life below Every the core would
        // blink.
        Show(
            effect,
            Ground(0x3B2562, 0.35f),
            Border(Violet, 0.7f),
            Aura(Figure.Light, Violet, 0.7f, 0.8f),
            new Emitter(Figure.Ring) { Colors = [Violet, 0xF6E9FF], Size = 1f, Line = 0.05f, Life = 0.8f, Every = 0.3f, IsFlat = true, IsLight = true, IsCarried = true, Growth = Closing, FadeIn = 0.3f, FadeOut = 0.1f },
            Drawn(40, [0xF6E9FF, 0xD9A8FF, Violet], 0.5f, 0.45f, float.PositiveInfinity) with { Size = (0.06f, 0.13f), Flight = Flight.Ground, Offset = new Vector3(0f, 0.05f, 0f) },
            Aura(Figure.Glow, Violet, 0.55f, 0.7f) with { Offset = middle },
            new Emitter(Figure.Ball) { Colors = [0x140824], Size = 0.2f, Life = 0.6f, Every = 0.5f, Offset = middle, Spin = 120f, IsCarried = true, FadeOut = 0.1f },
            new Emitter(Figure.Ring) { Colors = [0xF6E9FF], Size = 0.25f, Line = 0.08f, Life = 0.6f, Every = 0.5f, Offset = middle, IsLight = true, IsCarried = true, FadeIn = 0.1f, FadeOut = 0.1f });
    }

    /// <summary>A crumb of gravity that will burst.</summary>
    [Template("effect_area_gravitygrenadeparticle")]
    private static void BuildGravityCrumb(GameObject effect) => Show(
        effect,
        Aura(Figure.Glow, Violet, 1f, 0.8f),
        new Emitter(Figure.Ball) { Colors = [0x1F0E38], Size = 0.5f, Life = 0.6f, Every = 0.5f, Spin = 200f, IsCarried = true, FadeOut = 0.1f },
        Drawn(14, [0xF6E9FF, Violet], 0.8f, 0.3f, float.PositiveInfinity) with { Size = (0.2f, 0.35f) });

    /// <summary>Lies there and blinks.</summary>
    [Template("effect_area_mine")]
    private static void BuildMine(GameObject effect) => Show(
        effect,
        new Emitter(Figure.Disc) { Colors = [0x363B45], Size = 0.9f, Life = 1.1f, Every = 1f, IsFlat = true, IsCarried = true, FadeOut = 0f },
        new Emitter(Figure.Ball) { Colors = [0x7C8A3E], Size = 0.62f, Thickness = 0.7f, Offset = new Vector3(0f, 0.12f, 0f), Life = 1.1f, Every = 1f, IsCarried = true, IsShaded = true, FadeOut = 0f },
        new Emitter(Figure.Disc) { Colors = [Lime], Size = 0.2f, Offset = new Vector3(0f, 0.42f, 0f), Life = 0.5f, Every = 1f, IsCarried = true, FadeOut = 0.2f },
        new Emitter(Figure.Glow) { Colors = [Lime], Size = 1.3f, Offset = new Vector3(0f, 0.42f, 0f), Life = 0.5f, Every = 1f, IsLight = true, IsCarried = true, Opacity = 0.6f, FadeOut = 0.6f });

    /// <summary>A cloud of things too small to be called drones.</summary>
    [Template("effect_area_nanodronehive")]
    private static void BuildNanoHive(GameObject effect)
    {
        // Speed and Spin run from minus to plus, so the shards go inwards as well as outwards and
        // turn both ways: a swarm, not a fountain. At 60 a second and 0.4 to 0.8 seconds of life,
        // between 24 and 48 are in the air. Radius ends at 0.38, short of the border at 0.5.
        var swarm = new Emitter(Figure.Shard) { Count = 0, Rate = 60f, Colors = [Bone, 0xE0A526, 0x66707D], PicksColor = true, Size = (0.03f, 0.06f), Flight = Flight.Screen, Radius = (0f, 0.38f), Offset = new Vector3(0f, 0.2f, 0f), Speed = (-0.5f, 0.5f), Drag = 1f, Spin = (-900f, 900f), Life = (0.4f, 0.8f), Growth = Popping, IsCarried = true, FadeOut = 0f };
        // The lights of the swarm are a copy that changes figure, rate, colours and size only.
        // They keep its motion, so changing the swarm's speed or life moves them along with it.
        Show(
            effect,
            Ground(0xE0A526, 0.1f),
            Border(0xE0A526, 0.6f),
            swarm,
            swarm with { Figure = Figure.Disc, Rate = 18f, Colors = [Lime, PaleLime], Size = (0.018f, 0.03f) },
            Aura(Figure.Glow, 0xE0A526, 0.8f, 0.25f) with { Offset = new Vector3(0f, 0.2f, 0f) });
    }

    /// <summary>Sits on its victim and giggles.</summary>
    [Template("effect_area_parasiticburstbullet")]
    private static void BuildParasite(GameObject effect) => Show(
        effect,
        Aura(Figure.Glow, Violet, 1.1f, 0.6f),
        new Emitter(Figure.Spike) { Count = 6, Every = 0.5f, Colors = [0x7A3FB0, 0x5F3C72], PicksColor = true, Size = 0.5f, Angle = -90f, FollowsFlight = true, Speed = 0.01f, Radius = 0.12f, IsEven = true, Life = 0.55f, IsCarried = true, FadeOut = 0f },
        new Emitter(Figure.Ball) { Colors = [Violet], Size = 0.55f, Life = 0.55f, Every = 0.5f, IsCarried = true, FadeOut = 0f, Growth = new Curve((0f, 0.9f), (0.5f, 1.15f), (1f, 0.9f)) },
        new Emitter(Figure.Disc) { Colors = [0xF6E9FF], Size = 0.2f, Offset = new Vector3(0.08f, 0.04f, 0f), Life = 0.55f, Every = 0.5f, IsCarried = true, FadeOut = 0f });

    /// <summary>Holds an enemy for two seconds before the cut.</summary>
    [Template("effect_area_sword_user_roadofslash")]
    private static void BuildHeldForSlash(GameObject effect) => Show(
        effect,
        Border(Lime, 0.9f),
        Cut(0x6FD60A, 1.5f, 0.09f) with { Angle = 35f, Life = 1.95f, FadeOut = 0.1f, Offset = new Vector3(0f, 0.4f, 0f), Growth = new Curve((0f, 0f), (0.1f, 1f), (1f, 1f)), IsCarried = true },
        Cut(PaleLime, 1.4f, 0.035f) with { Angle = 35f, Life = 1.95f, FadeOut = 0.1f, Offset = new Vector3(0f, 0.4f, 0f), Growth = new Curve((0f, 0f), (0.1f, 1f), (1f, 1f)), IsCarried = true },
        Within(Figure.Needle, 8f, [PaleLime, Lime], (0.08f, 0.16f), 0.5f) with { Angle = 90f, Thickness = 0.15f });

    /// <summary>
    /// A funnel of spinning crescents with debris flying up through it. The shards override
    /// Within's speed: 0.9 to 1.6 over 0.7 seconds carries them 0.63 to 1.12 up, about as high as
    /// the top ring at 0.9.
    /// </summary>
    [Template("effect_area_tornadoofrageness")]
    private static void BuildRageTornado(GameObject effect)
    {
        // What the four storeys of the funnel have in common. It has no Size and no Offset, so
        // each copy must give both. About three crescents live per storey (9 * 0.35), and each
        // turns by 350 degrees, nearly once around.
        var ring = new Emitter(Figure.Crescent) { Count = 0, Rate = 9f, Colors = [0xC9563F, 0xF4A08A], Line = 0.09f, Thickness = 0.45f, Angle = (0f, 360f), Spin = 1000f, Life = 0.35f, FadeIn = 0.2f, FadeOut = 0.4f, IsCarried = true };
        // Size and height must grow together to keep the funnel's shape: from 0.3 to 0.4 wide near
        // the ground up to 0.9 to 1.1 at a height of 0.9. Only the top storey may reach past the
        // area's edge, by 0.05 on each side.
        Show(
            effect,
            Ground(0x8E2F4D, 0.2f),
            ring with { Size = (0.3f, 0.4f), Offset = new Vector3(0f, 0.06f, 0f) },
            ring with { Size = (0.5f, 0.6f), Offset = new Vector3(0f, 0.3f, 0f) },
            ring with { Size = (0.7f, 0.85f), Offset = new Vector3(0f, 0.58f, 0f) },
            ring with { Size = (0.9f, 1.1f), Offset = new Vector3(0f, 0.9f, 0f) },
            Within(Figure.Shard, 26f, [0x8E2F4D, 0xC9563F, 0x6E7563], (0.04f, 0.09f), 0.7f) with { Speed = (0.9f, 1.6f), Spin = (-800f, 800f) });
    }

    /// <summary>
    /// Has the same colours as BuildToxicArmour, written out in both; change them together if the
    /// two clouds should go on looking alike.
    /// </summary>
    [Template("effect_area_toxicadditives")]
    private static void BuildToxicCloud(GameObject effect) => Show(effect, ToxicGround([0xA8C060, 0x7F9A48, 0x5F7A50], 0xB8E04A));

    /// <summary>Around the rover; carried along.</summary>
    [Template("effect_area_external_armor_toxic")]
    private static void BuildToxicArmour(GameObject effect) => Show(effect, ToxicGround([0xA8C060, 0x7F9A48, 0x5F7A50], 0xB8E04A));

    /// <summary>What a martyr leaves: the void's own filth.</summary>
    [Template("effect_area_martyr_remnantofsacrifice")]
    private static void BuildRemnant(GameObject effect) => Show(effect, [.. ToxicGround([0x9A5FD0, 0x7A4FA0, 0x5F3C72], Violet), Border(Red, 0.6f)]);

    /// <summary>Stones lift off the ground around the rover.</summary>
    [Template("effect_area_shieldingfield_antigravityfield")]
    private static void BuildAntiGravity(GameObject effect) => Show(
        effect,
        Ground(0x7A8CFF, 0.16f),
        Border(0x7A8CFF, 0.8f),
        Wave(0xD6DCFF, 1f, 0.7f, 0.04f) with { Every = 0.45f, IsCarried = true },
        Within(Figure.Shard, 16f, [0x8E866F, 0x6E7563, 0x4E4E5C], (0.03f, 0.07f), 1.1f) with { Speed = (0.12f, 0.35f), Spin = (-200f, 200f) },
        new Emitter(Figure.Bolt) { Count = 0, Rate = 5f, Colors = [0xD6DCFF], Size = (0.2f, 0.4f), Thickness = 0.3f, Line = 0.05f, Flight = Flight.Ground, Radius = (0.1f, 0.4f), Angle = (0f, 360f), Life = 0.16f, IsFlat = true, IsCarried = true });

    /// <summary>Shells of our own come down here.</summary>
    [Template("effect_area_areshelling")]
    private static void BuildShellingTarget(GameObject effect) => Show(effect, [.. Target(Amber, 0xFFE9A0), Falling(0xFFE9A0, 0xFFA030)]);

    /// <summary>One missile of the war machine comes down here.</summary>
    [Template("effect_area_warmachine_missile")]
    private static void BuildMissileTarget(GameObject effect) => Show(effect, [.. Target(0xFF2A4A, 0xFF8A98), Falling(0xFF8A98, 0xFF2A4A)]);

    /// <summary>
    /// Starts from an Aura as wide as the area and switches IsLight off, so that the disc tints the
    /// ground instead of lighting it. Opacity stays between 0.1 and 0.5 in the callers, which
    /// leaves what stands in the area readable.
    /// </summary>
    private static Emitter Ground(uint color, float opacity) => Aura(Figure.Disc, color, 1f, opacity) with { IsLight = false, IsFlat = true };

    /// <summary>
    /// Size 1 puts the ring right on the area's edge, so it shows how far the area reaches. Unlike
    /// Ground it leaves IsLight as Aura sets it.
    /// </summary>
    private static Emitter Border(uint color, float opacity) => Aura(Figure.Ring, color, 1f, opacity) with { Line = 0.035f, IsFlat = true };

    /// <summary>Figures that rise anywhere in the area.</summary>
    private static Emitter Within(Figure figure, float perSecond, uint[] colors, Spread size, float seconds)
        => Rising(figure, perSecond, colors, size, seconds) with { Radius = (0f, 0.44f), Speed = (0.15f, 0.4f) };

    /// <summary>
    /// One rate drives both fire and smoke: a fifth as many balls of smoke as flames, so 44 gives
    /// 8.8. For the flames, Colors and PicksColor are set after Within has returned, so Fire
    /// replaces the single colour passed in. The smoke is slower to appear, lives longer (0.9
    /// against 0.55 seconds) and rises faster, so it is seen above the flames.
    /// </summary>
    private static Emitter[] BurningGround(float perSecond) =>
    [
        Ground(0xB53A1E, 0.22f),
        Border(0xFF7A20, 0.7f),
        Aura(Figure.Light, 0xFF8A2B, 0.75f, 0.6f),
        Within(Figure.Ball, perSecond, [0xFFF6C8], (0.06f, 0.13f), 0.55f) with { Colors = Fire, PicksColor = false, Speed = (0.25f, 0.5f), Angle = (0f, 360f) },
        Within(Figure.Ball, perSecond * 0.2f, [0x5E5058, 0x4A3F46], (0.08f, 0.14f), 0.9f) with { Speed = (0.4f, 0.6f), Growth = Swelling, Opacity = 0.4f, FadeIn = 0.3f, FadeOut = 0.5f, IsShaded = true },
    ];

    /// <summary>
    /// The last of the colours also tints the ground, so the array must not be empty and its
    /// darkest shade belongs at the end: 0x5F7A50 for the toxic cloud. The light colour serves the
    /// border and the small bubbles, which keep Within's speed and so rise out of the slow cloud.
    /// </summary>
    private static Emitter[] ToxicGround(uint[] colors, uint light) =>
    [
        Ground(colors[^1], 0.4f),
        Border(light, 0.5f),
        Within(Figure.Ball, 13f, colors, (0.1f, 0.2f), 1f) with { Speed = (0.04f, 0.14f), Growth = Swelling, Opacity = 0.5f, FadeIn = 0.25f, FadeOut = 0.5f, IsShaded = true },
        Within(Figure.Ball, 12f, [light], (0.02f, 0.045f), 0.7f),
    ];

    /// <summary>A ring that closes on the point where something will strike.</summary>
    private static Emitter[] Target(uint color, uint pale) =>
    [
        Ground(color, 0.14f),
        Border(color, 0.9f),
        new Emitter(Figure.Ring) { Colors = [pale, color], Size = 1f, Line = 0.06f, Life = 0.5f, Every = 0.45f, IsFlat = true, IsLight = true, IsCarried = true, Growth = Closing, FadeIn = 0.2f, FadeOut = 0.1f },
    ];

    /// <summary>From the sky to the middle of the area, in half a second.</summary>
    private static Emitter Falling(uint core, uint color) => new(Figure.Needle)
    {
        Colors = [core, color],
        Size = 0.6f,
        Thickness = 0.14f,
        Offset = new Vector3(0f, 3f, 0f),
        Flight = Flight.Up,
        Speed = -6f,
        Life = 0.5f,
        FollowsFlight = true,
        IsCarried = true,
        FadeIn = 0.05f,
        FadeOut = 0f,
    };
}
