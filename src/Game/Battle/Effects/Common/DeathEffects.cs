/*
 * Fills a GameObject with the particles of a death, one template name for each kind of body. The
 * methods marked Template are not called from here: they are tied to the game by the name in the
 * attribute, so a changed name must be changed wherever it is spawned. Creature deaths start from
 * the three emitters of Husk and add their own to them; two of the machines start from Blast
 * instead. The big machine also needs blasts in several places, which AddLater hangs under the
 * effect as separate bodies.
 */
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>How each kind of body ends.</summary>
internal static class DeathEffects
{
    /// <summary>One of ours. It must be seen from the corner of the eye, and nothing in it is green like a cure.</summary>
    [Template("effect_die_troop")]
    private static void BuildTroopDeath(GameObject effect) => Show(
        effect,
        Flash(White, 2.4f, 0.3f),
        Wave(Bone, 4f, 0.5f, 0.04f),
        Puffs(9, [0x5E5058, Ash], (0.35f, 0.6f), 0.5f, 0.9f),
        Splinters(14, [Bone, 0xCDBF9F, 0x66707D], (0.16f, 0.3f), (3f, 5.5f)),
        new Emitter(Figure.Skull)
        {
            Colors = [White, Bone],
            Size = 0.7f,
            Offset = new Vector3(0f, 0.9f, 0f),
            Flight = Flight.Up,
            Speed = 1.6f,
            Drag = 1.8f,
            Life = 1.5f,
            Growth = Stamping,
            FadeOut = 0.2f,
        }.AsSign()).Sounding("die_troop");

    /// <summary>
    /// The plain case: nine plates in Husk's violet default colours, with nothing added. The big
    /// creature takes the same overload with 14.
    /// </summary>
    [Template("effect_die_creature")]
    private static void BuildCreatureDeath(GameObject effect) => Show(effect, Husk(9));

    /// <summary>Full of water.</summary>
    [Template("effect_die_drowned")]
    private static void BuildDrownedDeath(GameObject effect) => Show(
        effect,
        [.. Husk(7, 0x3C9CB0, [0x5C8C92, 0x3C6470], [0x1C4858, 0x2C6474, 0x32264A]), Wave(0xA8D8D8, 2.2f, 0.45f, 0.1f)]);

    /// <summary>
    /// The embers have a rate of 0 and a Count of 8, so they come as one fixed handful and not as a
    /// stream that would need a Duration to end it.
    /// </summary>
    [Template("effect_die_ember")]
    private static void BuildEmberDeath(GameObject effect) => Show(
        effect,
        [
            .. Husk(7, 0xFF7A30, [0x4A3A3C, 0x2E2830], [0x2A2028, 0x8E3A2A, 0x5A2A2C]),
            Rising(Figure.Ball, 0f, [0xFFC070, 0xFF7A30], (0.04f, 0.09f), 1f) with { Count = 8, Radius = (0.1f, 0.5f) },
        ]);

    /// <summary>
    /// Built like the ember death, but its ten spores are larger and start up to 0.7 from the
    /// middle instead of 0.5, which makes a wider cloud.
    /// </summary>
    [Template("effect_die_spored")]
    private static void BuildSporedDeath(GameObject effect) => Show(
        effect,
        [
            .. Husk(6, 0x9CC040, [0x8CA048, 0x5C7038], [0x3C4A2C, 0x6C7C3C, 0x32264A]),
            Rising(Figure.Ball, 0f, [0xDCF08C, 0xA8C84C], (0.06f, 0.13f), 1.2f) with { Count = 10, Radius = (0.1f, 0.7f) },
        ]);

    /// <summary>Breaks, and leaves nothing but splinters.</summary>
    [Template("effect_die_glass")]
    private static void BuildGlassDeath(GameObject effect) => Show(
        effect,
        Flash(0xD8FFFF, 1.4f, 0.2f, 0.8f),
        Splinters(16, [White, 0xB8F0F0, 0x7CC4D0, 0x4C8494], (0.1f, 0.3f), (2.4f, 5f)),
        Sparks(9, [White, 0xB8F0F0], (0.1f, 0.22f), (2f, 4.5f), 0.3f));

    /// <summary>
    /// Husk brings a violet glow of its own, 1.5 wide; the 2.8 glow added here lies over it and is
    /// raised by 0.4.
    /// </summary>
    [Template("effect_die_creature_big")]
    private static void BuildBigCreatureDeath(GameObject effect) => Show(
        effect,
        1.5f,
        [
            Flash(0x8A3FD0, 2.4f, 0.4f, 0.6f),
            Glow(0x8A3FD0, 2.8f, 0.4f, 0.5f) with { Offset = new Vector3(0f, 0.4f, 0f) },
            Wave(0xD9A8FF, 4.4f, 0.5f, 0.07f),
            .. Husk(14),
            Rising(Figure.Ball, 0f, [0xD9A8FF, Violet], (0.1f, 0.2f), 1.1f) with { Count = 10, Radius = (0.2f, 0.8f) },
        ]);

    /// <summary>
    /// The bolts are renewed every 0.16 s for 0.5 s, which leaves room for three full intervals
    /// after the blast itself has begun.
    /// </summary>
    [Template("effect_die_machine")]
    private static void BuildMachineDeath(GameObject effect) => Show(
        effect,
        0.55f,
        [
            .. Blast(Fire, 0xFF7A20),
            Splinters(9, [0x34313D, 0x4E4956, 0x93392A], (0.25f, 0.5f), (4f, 7f)),
            Bolts(3, (1f, 1.6f), 0.12f) with { Every = 0.16f, Duration = 0.5f, Offset = BlastMiddle },
        ]);

    /// <summary>Several blasts, one after the other.</summary>
    [Template("effect_die_machine_big")]
    private static void BuildBigMachineDeath(GameObject effect)
    {
        // The first blast starts at once; the others follow at 0.12, 0.24 and 0.42 s.
        Show(effect, 0.5f, Blast(Fire, 0xFF7A20));
        // These two need bodies of their own, because each stands off the middle and has its own
        // scale.
        AddLater(effect, new Vector3(-0.7f, 0.3f, 0.3f), 0.12f, 0.45f);
        AddLater(effect, new Vector3(0.65f, 0.1f, -0.2f), 0.24f, 0.5f);
        // The last blast is back in the middle. Later delays only the emitters inside it, so the
        // splinters repeat the 0.42 themselves; move both together. The smoke waits until 0.45
        // and, with a Duration of 0.9, runs to 1.35 s.
        Show(
            effect,
            [
                .. Later(0.42f, [.. Blast(Fire, 0xFF7A20), Wave(0xFFD9A0, 7f, 0.5f, 0.05f)]),
                Splinters(18, [0x34313D, 0x4E4956, 0x93392A, 0xBF5A22], (0.15f, 0.4f), (4f, 8f)) with { Delay = 0.42f },
                Rising(Figure.Ball, 14f, [0x5E5058, 0x4A3F46, 0x34313D], (0.3f, 0.6f), 1.2f) with
                {
                    Delay = 0.45f,
                    Duration = 0.9f,
                    IsShaded = true,
                    Opacity = 0.65f,
                    FadeOut = 0.6f,
                    Growth = Swelling,
                },
            ]);
    }

    /// <summary>
    /// Has no Blast. What is electric is raised by 0.4, except the flash; the splinters start from
    /// the effect's own point.
    /// </summary>
    [Template("effect_death_machine_electric")]
    private static void BuildElectricDeath(GameObject effect) => Show(
        effect,
        Flash(Spark, 2.2f, 0.6f, 0.6f),
        Glow(Spark, 2f, 0.6f, 0.7f) with { Offset = new Vector3(0f, 0.4f, 0f) },
        Bolts(4, (0.8f, 1.3f), 0.14f) with { Every = 0.13f, Duration = 0.6f, Offset = new Vector3(0f, 0.4f, 0f) },
        Sparks(10, [White, Spark], (0.15f, 0.3f), (2f, 4f), 0.3f) with { Offset = new Vector3(0f, 0.4f, 0f) },
        Splinters(7, [0x66707D, 0x363B45], (0.1f, 0.2f), (2f, 4f)));

    /// <summary>What the void leaves of a body: plates, dust and a last breath of violet.</summary>
    private static Emitter[] Husk(int plates) => Husk(plates, 0x8A3FD0, [0x6A5A72, 0x4A3F5A], [0x4F3A6B, 0x32264A, 0x1F172B, 0x8E2F4D]);

    /// <summary>
    /// Only the number of plates and the colours vary; the eight puffs, the sizes and the speeds
    /// are the same for every body. It returns an array so that callers can spread it among
    /// emitters of their own.
    /// </summary>
    private static Emitter[] Husk(int plates, uint breath, uint[] dust, uint[] shell) =>
    [
        Glow(breath, 1.5f, 0.35f, 0.5f),
        Puffs(8, dust, (0.22f, 0.45f), 0.4f, 0.7f),
        Splinters(plates, shell, (0.12f, 0.26f), (1.8f, 3.8f)),
    ];

    /// <summary>
    /// Place and size are relative to the effect, so the blast moves and scales with it. The delay
    /// sits in the emitters: the body itself is there from the start.
    /// </summary>
    private static void AddLater(GameObject effect, Vector3 at, float seconds, float size)
    {
        var body = new GameObject("Blast", effect);
        body.Transform.LocalPosition = at;
        body.Transform.LocalScale = new Vector3(size);
        body.Add(new ParticleView(Later(seconds, Blast(Fire, 0xFF7A20))));
    }
}
