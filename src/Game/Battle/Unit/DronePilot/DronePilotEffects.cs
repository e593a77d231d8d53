/*
 * Builds the looks of the drones' effects out of emitters, models and trails, mostly with the
 * helpers of EffectKit. Each method is given an object and fills it, and nothing is kept between
 * calls. The key in the Template attribute is the name by which a look is asked for, as DroneUnit
 * does with effect_bladepropeller, so a renamed key has to be changed at its users too.
 */
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>The lasers, shocks and swarms of the pilot's drones.</summary>
internal static class DronePilotEffects
{
    /// <summary>
    /// Discharge and the wreath share the number 4, as Discharge and its wreath or spokes do in the
    /// other shocks here; change them together.
    /// </summary>
    [Template("effect_residualcurrent")]
    private static void BuildResidualCurrent(GameObject effect) => Show(effect, 0.8f, Discharge(4f, Wreath(4f)));

    /// <summary>Blades that whirl around a drone, one unit wide.</summary>
    [Template("effect_bladepropeller")]
    private static void BuildPropeller(GameObject effect) => Show(
        effect,
        Rim(Bone) with { Opacity = 0.35f },
        new Emitter(Figure.Crescent)
        {
            Count = 0,
            Rate = 12f,
            Colors = [White, PaleSpark],
            PicksColor = true,
            Size = (0.8f, 1f),
            Line = 0.04f,
            Angle = (0f, 360f),
            Spin = 1100f,
            Life = 0.24f,
            Opacity = 0.7f,
            FadeIn = 0.2f,
            FadeOut = 0.4f,
            IsFlat = true,
            IsCarried = true,
        });

    [Template("effect_suicideshock")]
    private static void BuildSuicideShock(GameObject effect) => Show(
        effect, Discharge(3f, Spokes(5, 3f), Burst(Figure.Ball, 6, Electric, (0.35f, 0.6f), (0.8f, 1.8f), 0.28f)));

    /// <summary>
    /// The halo is appended to the layers of the ordinary rocket blast, so a change to RocketBlast
    /// shows here as well.
    /// </summary>
    [Template("effect_explosion_interceptionlaser")]
    private static void BuildHeatBlast(GameObject effect) => Explode(
        effect, 0.7f, [.. RocketBlast(Fire, 0xFF5A2A), Halo(0xFFD65C, 3.4f, 0.25f, 0.1f)]);

    /// <summary>
    /// Drawn to 1 throughout, like the second wave below, so that the two match.
    /// </summary>
    [Template("effect_area_droneshock")]
    private static void BuildDroneShock(GameObject effect) => Show(effect, Discharge(1f, Spokes(7, 1f), Halo(PaleSpark, 1f, 0.26f, 0.03f)));

    /// <summary>The same again, drawn from outside to inside.</summary>
    [Template("effect_area_droneshocksecondwave")]
    private static void BuildSecondShock(GameObject effect) => Show(
        effect, Discharge(1f, Wreath(1f), Wreath(0.55f) with { Delay = 0.15f }));

    /// <summary>
    /// The wreath is the same helper as in the shocks, laid flat on the ground and repeated by
    /// Every. The bolts have no opening burst, as Count is 0; at a rate of 34 and a life of 0.12
    /// about four (34 × 0.12) are alive at once.
    /// </summary>
    [Template("effect_area_highvoltagenet")]
    private static void BuildVoltageNet(GameObject effect) => Show(
        effect,
        Ground(0x16406E, 0.4f),
        Wreath(1f) with { IsFlat = true, Flight = Flight.Ground, Colors = [Spark], Every = 0.2f, IsCarried = true },
        Rim(Bone),
        new Emitter(Figure.Bolt)
        {
            Count = 0,
            Rate = 34f,
            Colors = [White, PaleSpark],
            Size = (0.3f, 0.7f),
            Thickness = 0.3f,
            Line = 0.06f,
            Flight = Flight.Ground,
            Radius = (0f, 0.3f),
            Angle = (0f, 360f),
            Life = 0.12f,
            IsFlat = true,
            IsCarried = true,
        },
        Within(Figure.Needle, 12f, [White, Spark], (0.05f, 0.1f), 0.3f) with { Angle = 90f, Thickness = 0.15f, Speed = (0.3f, 0.7f) });

    /// <summary>A cloud of things too small to be called drones.</summary>
    [Template("effect_area_nanodronehive")]
    private static void BuildNanoHive(GameObject effect)
    {
        // Kept in a variable because the second layer is copied from it. With a rate of 190 and
        // lives from 0.4 to 0.8, about 76 to 152 shards are in the air.
        var swarm = new Emitter(Figure.Shard)
        {
            Count = 0,
            Rate = 190f,
            Colors = [Bone, 0xE0A526, 0x66707D],
            PicksColor = true,
            Size = (0.03f, 0.06f),
            Flight = Flight.Screen,
            Radius = (0f, 0.3f),
            Offset = new Vector3(0f, 0.2f, 0f),
            Speed = (-0.5f, 0.5f),
            Drag = 1f,
            Spin = (-900f, 900f),
            Life = (0.4f, 0.8f),
            Growth = Popping,
            IsCarried = true,
            FadeOut = 0f,
        };
        // The lime discs change only figure, rate, colours and size; their motion, life and growth
        // come from the shards, so an edit to those moves both layers.
        Show(
            effect,
            Ground(Ash, 0.3f),
            Rim(Bone),
            swarm,
            swarm with { Figure = Figure.Disc, Rate = 70f, Colors = [Lime, PaleLime], Size = (0.018f, 0.03f) },
            Aura(Figure.Glow, 0xE0A526, 0.8f, 0.25f) with { Offset = new Vector3(0f, 0.2f, 0f) });
    }

    /// <summary>The same, and all that is near is drawn into it.</summary>
    [Template("effect_area_nanodronehive_vortex")]
    private static void BuildNanoVortex(GameObject effect)
    {
        // Whatever is changed in the plain hive changes here too.
        BuildNanoHive(effect);
        // The whirl sits on a child object, apart from the hive's own emitters, and moves with the
        // effect. About six crescents (7 × 0.9) overlap at a time, so the closing motion shows no
        // gap.
        new GameObject("Whirl", effect).Add(new ParticleView(new Emitter(Figure.Crescent)
        {
            Count = 0,
            Rate = 7f,
            Colors = [0xFFD65C, 0xE0A526],
            Size = 1f,
            Line = 0.04f,
            Angle = (0f, 360f),
            Spin = 320f,
            Life = 0.9f,
            Opacity = 0.6f,
            FadeIn = 0.25f,
            Growth = Closing,
            IsFlat = true,
            IsCarried = true,
        }));
    }

    /// <summary>Cold among the drones' amber trails; its own trail lingers, for the dart is gone in a few frames.</summary>
    [Template("effect_projectile_steelrain")]
    private static void BuildSteelDart(GameObject effect)
    {
        ShowBullet(effect, 1.4f, White, Spark);
        effect.Add(new TrailView { Colors = [White, PaleSpark, Spark], Width = 0.1f, Life = 0.2f });
    }

    [Template("effect_projectile_suicidedrone")]
    private static void BuildFlyingDrone(GameObject effect)
    {
        // The body is a model playing its idle clip; glow and trail go on the same object and so
        // travel with it.
        ShowModel(effect, "suicidedrone", "idle", 1.5f);
        Show(effect, Aura(Figure.Glow, Amber, 0.9f, 0.5f));
        effect.Add(new TrailView { Colors = [0xFFD65C, 0xFF7A20], Width = 0.12f, Life = 0.25f });
    }
}
