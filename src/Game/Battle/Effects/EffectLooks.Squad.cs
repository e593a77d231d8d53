/*
 * Builds the looks of the troops' skills and of squad modules. A builder usually hands Show a list
 * of Emitters; the interception laser instead hangs three rays below its object, and the returning
 * dog gets a trail after Show. Discharge and Field, at the end of the class, size whole groups of
 * emitters from one width. Emitters with a Rate or an Every keep producing, and a Duration limits
 * them, which separates lasting looks from single bursts. Effects with several beats order them by
 * Delay or Later, so their times must be changed together. Colours and factories are shared with
 * the other effects of this class.
 */
using InGame.Effect;
using Quarnel.Engine.World;

namespace Quarnel;

/// <summary>What the troops' skills and squad modules look like.</summary>
internal static partial class EffectLooks
{
    // ---- Rifleman

    /// <summary>The rifle as long as it fires all it has; looks along x.</summary>
    [Template("effect_bulletspree")]
    private static void BuildBulletSpree(GameObject effect)
    {
        // The muzzle of a rifle that looks along x. Glow, tracers and both stars start from this
        // one point and would come apart if it were changed for one of them; the spent cases have
        // their own point further back, at x = 0.2.
        var muzzle = new Vector3(0.75f, 0.62f, 0f);
        // A Count of 0 with a Rate gives a steady stream instead of one burst. The rate of 22
        // equals that of the glow below, and the tracers run at 44, two for each flash. At a life
        // of 0.05 seconds about one star of a stream is alive at a time, which makes it flicker.
        var ray = new Emitter(Figure.Star) { Count = 0, Rate = 22f, Life = 0.05f, FadeOut = 0f, Offset = muzzle, IsCarried = true, Growth = Shrinking };
        // None of the emitters written out here sets a Duration, so the firing has no end of its
        // own in this method. The two stars are copies of one ray, a wide amber one and a smaller
        // pale one for the core.
        Show(
            effect,
            Aura(Figure.Light, Amber, 2f, 0.55f) with { Every = 0.1f, Life = 0.16f },
            new Emitter(Figure.Glow) { Count = 0, Rate = 22f, Colors = [0xFFA030], Size = 1.2f, Life = 0.07f, Offset = muzzle, IsLight = true, IsCarried = true, Opacity = 0.7f },
            new Emitter(Figure.Needle) { Count = 0, Rate = 44f, Colors = [White, 0xFFE9A0], Size = (0.8f, 1.5f), Thickness = 0.05f, Flight = Flight.Forward, Cone = 24f, Offset = muzzle, Speed = (16f, 24f), Life = (0.12f, 0.2f), FollowsFlight = true, FadeOut = 0.3f },
            ray with { Colors = [Amber], Size = (0.55f, 0.75f) },
            ray with { Colors = [0xFFF3B0], Size = (0.35f, 0.5f) },
            new Emitter(Figure.Shard) { Count = 0, Rate = 18f, Colors = [0xFFD65C, 0xBF9A4A], PicksColor = true, Size = (0.07f, 0.1f), Flight = Flight.Up, Cone = 30f, Offset = new Vector3(0.2f, 0.6f, 0f), Speed = (1.8f, 2.8f), Gravity = 9f, Life = 0.5f, Spin = (-800f, 800f) });
    }

    /// <summary>As wide as a plain grenade's blast.</summary>
    [Template("effect_explosion_grenade")]
    private static void BuildGrenadeBlast(GameObject effect) => Show(effect, 0.6f, Blast(Fire, 0xFF7A20));

    /// <summary>
    /// The same Blast in the same colours as the plain grenade; the factor of 0.38 instead of 0.6
    /// is the whole difference, so both change when Blast does.
    /// </summary>
    [Template("effect_explosion_grenade_small")]
    private static void BuildSmallBlast(GameObject effect) => Show(effect, 0.38f, Blast(Fire, 0xFF7A20));

    /// <summary>
    /// Goes through ShowThing, which gets a name and not a list of emitters, since this is an
    /// object in flight. The yellow is also used for the nerve gas and the assault flag.
    /// </summary>
    [Template("effect_projectile_clustergrenade")]
    private static void BuildClusterGrenade(GameObject effect) => ShowThing(effect, "clustergrenade", 1.5f, 0xE6E04A, 0.16f);

    /// <summary>
    /// The glow is raised to BlastMiddle, the height at which the sinking zone later gathers its
    /// ball and its last glow, so the zone opens and closes around the same point. The wave and the
    /// splinters keep the places their factories give them.
    /// </summary>
    [Template("effect_gravityzone_open")]
    private static void BuildGravityOpening(GameObject effect) => Show(
        effect, Flash(Violet, 2.6f, 0.3f), Glow(Violet, 2.2f, 0.3f) with { Offset = BlastMiddle }, Wave(0xF6E9FF, 4.8f, 0.3f, 0.06f), Splinters(8, Dust, (0.08f, 0.16f), (2f, 4f)));

    /// <summary>
    /// Void and Violet in place of Fire and orange turn the common Blast into a gravity one. Its
    /// factor of 0.55 lies just below the plain grenade's 0.6.
    /// </summary>
    [Template("effect_explosion_gravityparticle")]
    private static void BuildGravityCrumbBlast(GameObject effect) => Show(effect, 0.55f, Blast(Void, Violet));

    /// <summary>Lies over the poison when that slows, too.</summary>
    [Template("effect_area_nervegas")]
    private static void BuildNerveGas(GameObject effect) => Show(
        effect, Within(Figure.Ball, 9f, [0xE6E04A, 0xBFC85A], (0.16f, 0.28f), 1.3f) with { Speed = (0.03f, 0.1f), Growth = Swelling, Opacity = 0.4f, FadeIn = 0.3f, FadeOut = 0.5f, IsShaded = true });

    /// <summary>Runs along the rim of a dome that shocks.</summary>
    [Template("effect_area_electricityshield")]
    private static void BuildElectricDome(GameObject effect) => Show(
        effect, new Emitter(Figure.Bolt) { Count = 0, Rate = 16f, Colors = [White, PaleSpark], Size = (0.14f, 0.26f), Thickness = 0.4f, Line = 0.08f, Flight = Flight.Ground, Radius = (0.44f, 0.52f), Offset = new Vector3(0f, 0.04f, 0f), Angle = (0f, 360f), Life = 0.13f, IsCarried = true });

    /// <summary>The dome falls apart into its cells.</summary>
    [Template("effect_area_areashield_end")]
    private static void BuildDomeEnd(GameObject effect) => Show(
        effect,
        Flash(Spark, 0.7f, 0.3f, 0.6f),
        Wave(PaleSpark, 1.25f, 0.35f, 0.04f),
        new Emitter(Figure.Hexagon) { Count = 16, Colors = [White, PaleSpark, Spark], Size = (0.07f, 0.13f), Flight = Flight.Ground, Radius = (0.3f, 0.5f), Offset = new Vector3(0f, 0.15f, 0f), Speed = (0.15f, 0.5f), Gravity = 1.5f, Spin = (-300f, 300f), Life = (0.3f, 0.55f), IsEven = true, FadeOut = 0.6f });

    /// <summary>A blow that the dome has taken.</summary>
    [Template("effect_areashield_absorb")]
    private static void BuildDomeAbsorb(GameObject effect) => Show(effect, Cells(0.8f));

    /// <summary>
    /// Discharge takes its sizes from the width. For 4, the halo is 4 wide and the bolts are 1.52
    /// to 2 long, centred at radius 1, so the longest reach from the middle to the rim at 2. Their
    /// speed of 0.01 hardly moves them but gives FollowsFlight a direction to turn them by.
    /// </summary>
    [Template("effect_shockmac")]
    private static void BuildShockMagazine(GameObject effect) => Show(effect, Discharge(4f));

    /// <summary>A gravity zone in its last second.</summary>
    [Template("effect_gravityzone_spacesinking")]
    private static void BuildSinking(GameObject effect) => Show(
        effect,
        [
            Aura(Figure.Light, Violet, 3f, 0.8f) with { Duration = 0.9f },
            new Emitter(Figure.Ring) { Colors = [0xF6E9FF, Violet], Size = 5.6f, Line = 0.07f, Life = 0.5f, Every = 0.16f, Duration = 0.6f, IsFlat = true, IsLight = true, Growth = Closing, FadeIn = 0.2f, FadeOut = 0.1f },
            Drawn(60, [0xF6E9FF, 0xD9A8FF, Violet], 2.6f, 0.4f, 0.65f) with { Offset = BlastMiddle },
            new Emitter(Figure.Ball) { Colors = [0x140824], Size = 1.3f, Life = 1f, Offset = BlastMiddle, Growth = new Curve((0f, 0.2f), (0.8f, 1f), (0.92f, 1.15f), (1f, 0f)), FadeOut = 0f },
            .. Later(0.95f, [Glow(0xF6E9FF, 4.5f, 0.25f) with { Offset = BlastMiddle }, Wave(0xD9A8FF, 6f, 0.4f)]),
        ]);

    /// <summary>Struck by a weapon that the area shield has charged.</summary>
    [Template("effect_shieldgenerator_energyspreeshield_hit")]
    private static void BuildChargedHit(GameObject effect) => Show(
        effect,
        Glow(Spark, 1.3f, 0.18f),
        new Emitter(Figure.Hexagon) { Colors = [PaleSpark], Size = 0.62f, Line = 0.09f, Life = 0.2f, FadeOut = 0.5f, Growth = Spreading },
        Sparks(8, [White, PaleSpark, Spark], (0.2f, 0.4f), (2.5f, 5f), 0.2f));

    // ---- Heavy shielder

    /// <summary>Everything within a right angle; looks along x. Turned on the ground.</summary>
    [Template("effect_shotgunmod")]
    private static void BuildShotgun(GameObject effect) => Show(
        effect,
        Flash(Amber, 2.4f, 0.12f, 0.8f),
        Glow(0xFFA030, 2.2f, 0.14f) with { Offset = new Vector3(0.5f, 0f, 0f) },
        new Emitter(Figure.Needle) { Count = 16, Colors = [White, 0xFFE9A0, 0xFFD65C], PicksColor = true, Size = (0.9f, 1.7f), Thickness = 0.06f, Flight = Flight.Forward, Cone = 42f, Offset = new Vector3(0.3f, 0f, 0f), Speed = (10f, 17f), Drag = 4f, Life = (0.12f, 0.2f), FollowsFlight = true, FadeOut = 0.3f },
        new Emitter(Figure.Ball) { Count = 9, Colors = Smoke, Size = (0.2f, 0.4f), Flight = Flight.Forward, Cone = 38f, Offset = new Vector3(0.35f, 0f, 0f), Speed = (1.5f, 4f), Drag = 6f, Life = (0.25f, 0.45f), Growth = Swelling, Opacity = 0.6f, FadeOut = 0.6f, IsShaded = true },
        new Emitter(Figure.Star) { Colors = [0xFFF3B0], Size = 0.8f, Life = 0.07f, Offset = new Vector3(0.3f, 0f, 0f), Growth = Shrinking, FadeOut = 0f });

    /// <summary>
    /// The shock magazine's discharge with the cells of a struck shield on top. Both factories
    /// return arrays, so they are spread into one list. The cells get 1.2 here and 0.8 when the
    /// dome absorbs a blow.
    /// </summary>
    [Template("effect_barriershocker")]
    private static void BuildBarrierShock(GameObject effect) => Show(effect, [.. Discharge(4f), .. Cells(1.2f)]);

    /// <summary>The shield turns into a storm of cells around its bearer.</summary>
    [Template("effect_shieldstorm")]
    private static void BuildShieldStorm(GameObject effect) => Show(
        effect,
        Flash(Spark, 2.6f, 0.8f, 0.6f),
        Wave(PaleSpark, 5f, 0.45f, 0.07f) with { Every = 0.2f, Duration = 0.7f, IsCarried = true, Offset = new Vector3(0f, -0.5f, 0f) },
        new Emitter(Figure.Hexagon) { Count = 0, Rate = 42f, Duration = 0.7f, Colors = [White, PaleSpark, Spark], PicksColor = true, Size = (0.22f, 0.5f), Line = 0.1f, Radius = (0.4f, 0.9f), Speed = (2.5f, 5f), Drag = 3f, Spin = (-500f, 500f), Life = (0.25f, 0.45f), Growth = Popping, FadeOut = 0f, IsCarried = true },
        new Emitter(Figure.Crescent) { Count = 3, Every = 0.14f, Duration = 0.7f, Colors = [PaleSpark], Size = (2.4f, 3.4f), Line = 0.06f, Angle = (0f, 360f), Spin = 900f, Life = 0.2f, FadeOut = 0.4f, IsCarried = true });

    /// <summary>A thorned ring, then the pull after a second.</summary>
    [Template("effect_hypermagneticshield")]
    private static void BuildHyperShield(GameObject effect)
    {
        // Rings that close in on the bearer. With a new one each 0.22 seconds during one second,
        // they start at 0, 0.22, 0.44, 0.66 and 0.88; each lives 0.55 seconds, so two or three
        // overlap and the pull looks unbroken.
        var ring = new Emitter(Figure.Ring) { Colors = [PaleSpark, Spark], Size = 7f, Line = 0.05f, Life = 0.55f, Every = 0.22f, Duration = 1f, IsFlat = true, IsLight = true, IsCarried = true, Growth = Closing, FadeIn = 0.25f, FadeOut = 0.1f };
        // The copied ring must set Every to 0, or it would repeat as the first one does. It starts
        // at 0.95 with a thicker line and lasts until 1.3, and the drawn-in sparks begin at 0.85,
        // so both mark the pull after one second. Move that moment and both delays have to follow.
        Show(
            effect,
            Flash(Spark, 3f, 1.4f, 0.6f),
            ring,
            ring with { Every = 0f, Size = 6.4f, Line = 0.12f, Delay = 0.95f, Life = 0.35f, Colors = [White, Spark] },
            Drawn(46, [White, PaleSpark, Spark], 3f, 0.35f, 0.5f) with { Delay = 0.85f, Flight = Flight.Ground, Offset = new Vector3(0f, 0.4f, 0f) },
            Bolts(2, (1f, 1.8f), 0.12f) with { Every = 0.2f, Duration = 1.2f, Offset = new Vector3(0f, 0.6f, 0f), IsCarried = true });
    }

    /// <summary>The ground the shield weakens attackers on; five units wide.</summary>
    [Template("effect_magneticshield")]
    private static void BuildMagneticField(GameObject effect) => Show(effect, Field(5f, 0x7A8CFF, Bolts(1, (0.6f, 1.1f), 0.1f, 0xC8D0FF) with { Every = 0.35f, Radius = (0.8f, 2.2f), Flight = Flight.Ground, IsCarried = true }));

    /// <summary>The ground on which the shield covers its friends too.</summary>
    [Template("effect_antidamagefield")]
    private static void BuildCoverField(GameObject effect) => Show(
        effect, Field(5f, Spark, Rising(Figure.Hexagon, 7f, [PaleSpark, Spark], (0.16f, 0.26f), 0.7f) with { Radius = (0.4f, 2.2f), Line = 0.1f, Speed = (0.5f, 0.9f) }));

    /// <summary>
    /// Runs in two beats: the halo closes and sparks are drawn in, then Later holds the cells back
    /// by 0.2 seconds so that they burst out of the gathered light. Closing replaces the halo's own
    /// growth; without it the ring would not read as a gathering.
    /// </summary>
    [Template("effect_energyreactor_shieldrebound")]
    private static void BuildRebound(GameObject effect) => Show(
        effect,
        [Flash(Spark, 1.8f, 0.4f, 0.7f), Glow(Spark, 2f, 0.4f, 0.7f), Halo(PaleSpark, 2.2f, 0.4f, 0.1f) with { Growth = Closing, IsCarried = true }, .. Later(0.2f, Cells(1.25f)), Drawn(50, [White, Spark], 1.6f, 0.25f, 0.2f)]);

    /// <summary>A shield as large as a gate comes down.</summary>
    [Template("effect_shieldsmash_godofdestroy")]
    private static void BuildSmash(GameObject effect) => Show(
        effect,
        [
            Flash(0xFFD65C, 4f, 0.4f),
            Glow(0xFFC060, 4f, 0.35f, 0.8f),
            .. Cross(White, 6f, 0.2f),
            Wave(0xFFE9A0, 5.6f, 0.45f, 0.1f),
            new Emitter(Figure.Hexagon) { Colors = [White, 0xFFD65C], Size = 2.4f, Line = 0.09f, Life = 0.35f, FadeOut = 0.5f, Growth = Stamping },
            new Emitter(Figure.Hexagon) { Colors = [0xFFD65C], Size = 3.4f, Line = 0.04f, Life = 0.4f, FadeOut = 0.6f, Growth = Spreading },
            Splinters(16, [0x8E866F, 0x6E7563, 0x4E4E5C], (0.15f, 0.36f), (4f, 8f)),
            Puffs(10, Dust, (0.35f, 0.65f), 0.9f, 0.7f),
        ]);

    /// <summary>One plate of the flying armour; it circles around the one it guards.</summary>
    [Template("effect_flyingexplosivearmor")]
    private static void BuildFlyingArmour(GameObject effect) => Show(
        effect,
        Aura(Figure.Glow, Spark, 0.8f, 0.5f),
        new Emitter(Figure.Hexagon) { Colors = [Bone], Size = 0.42f, Line = 0.24f, Life = 0.5f, Every = 0.4f, FadeIn = 0.1f, FadeOut = 0.2f, IsCarried = true },
        new Emitter(Figure.Disc) { Colors = [0x3E9CA8], Size = 0.24f, Life = 0.5f, Every = 0.4f, FadeIn = 0.1f, FadeOut = 0.2f, IsCarried = true },
        new Emitter(Figure.Ball) { Count = 0, Rate = 14f, Colors = [White, Spark], Size = (0.06f, 0.1f), Flight = Flight.Up, Cone = 20f, Offset = new Vector3(0f, -0.2f, 0f), Speed = (-1.4f, -0.8f), Life = 0.25f });

    // ---- Drone pilot

    [Template("effect_residualcurrent")]
    private static void BuildResidualCurrent(GameObject effect) => Show(effect, 0.8f, Discharge(4f));

    /// <summary>From a drone to its victim, one unit long along x; "Power2" and "Power3" when it has warmed up.</summary>
    [Template("effect_interceptionlaser")]
    private static void BuildInterceptionLaser(GameObject effect)
    {
        // Built from sprites without Show, so the Effect is added by hand. It sits on the root,
        // while the three rays are children that can be switched one by one.
        effect.Add(new Effect());
        // The first ray stays active, so the laser is visible as soon as it exists. From step to
        // step core and glow grow, 0.05 to 0.13 and 0.36 to 0.8, and the orange turns towards red.
        AddRay("Power1", 0.05f, 0.36f, 0xFFA030);
        // Built in advance but switched off. The names tell the rays apart when the drone has
        // warmed up, so they must not be changed here alone.
        AddRay("Power2", 0.08f, 0.55f, 0xFF7A20).SetActive(false);
        AddRay("Power3", 0.13f, 0.8f, 0xFF4A1A).SetActive(false);

        // Makes one ray as a child of the effect and returns it, so that the caller can switch it
        // off in the same statement.
        GameObject AddRay(string name, float core, float glow, uint color)
        {
            var ray = new GameObject(name, effect);
            // Two hundredths longer than the core, so the light also covers the ends of the bar.
            ray.Add(new SpriteView(Figure.Beam) { Size = new Vector2(1.02f, glow), Color = Color.FromHex(color, 0.85f), IsLight = true });
            // Order 1 keeps the pale core above its coloured glow. The length of exactly one unit
            // lets the scale along x equal the distance to the victim.
            ray.Add(new SpriteView(Figure.Bar) { Size = new Vector2(1f, core), Color = Color.FromHex(0xFFF6C8), Order = 1 });
            return ray;
        }
    }

    /// <summary>
    /// Three wide, so the bolts are 1.14 to 1.5 long around radius 0.75. Discharge keeps its seven
    /// bolts and ten sparks at any width, so a smaller shock looks denser.
    /// </summary>
    [Template("effect_suicideshock")]
    private static void BuildSuicideShock(GameObject effect) => Show(effect, Discharge(3f));

    // ---- Fang tracker and dogs

    /// <summary>Carried by whoever is marked.</summary>
    [Template("effect_markingshot_marked")]
    private static void BuildMark(GameObject effect)
    {
        // Life and Every are matched so that the mark seems to stand still: a new copy comes after
        // 0.9 seconds, while the old one is fading out until 0.95. A fade of 0.06 is a share of
        // the life, about 0.057 seconds, close to the 0.05 of overlap. Change one of these and the
        // mark blinks or doubles.
        var corner = new Emitter(Figure.Chevron) { Colors = [0xFF9A50], Size = 0.2f, Life = 0.95f, Every = 0.9f, FadeIn = 0.06f, FadeOut = 0.06f, IsCarried = true };
        // The ring repeats the chevrons' times so that the three renew together. Its radius is
        // 0.31 and the chevrons, 0.2 large, are centred 0.46 out, which leaves a gap of about
        // 0.05. The right one is turned by 180 degrees to mirror the left.
        Show(
            effect,
            new Emitter(Figure.Ring) { Colors = [0xE5803A], Size = 0.62f, Line = 0.1f, Life = 0.95f, Every = 0.9f, FadeIn = 0.06f, FadeOut = 0.06f, IsCarried = true, Growth = Stamping },
            corner with { Offset = new Vector3(-0.46f, 0f, 0f) },
            corner with { Offset = new Vector3(0.46f, 0f, 0f), Angle = 180f });
    }

    /// <summary>
    /// Burst gives its pieces a random angle. The chevrons set that back to 0 and follow their
    /// flight, so they point the way they fly; with the random angle left in, they would tumble in
    /// any direction. The balls keep it, as a turn does not show on them.
    /// </summary>
    [Template("effect_markboom")]
    private static void BuildMarkBlast(GameObject effect) => Show(
        effect,
        Flash(0xE5803A, 1.8f, 0.2f, 0.7f),
        Glow(0xFF7A20, 1.9f, 0.24f),
        Halo(0xFFC090, 1.9f, 0.22f, 0.12f),
        Burst(Figure.Ball, 8, [0xFFF6C8, 0xFFA030, 0xE5803A, 0xB53A1E], (0.25f, 0.45f), (0.8f, 1.8f), 0.3f),
        Burst(Figure.Chevron, 6, [0xFFC090, 0xE5803A], (0.2f, 0.3f), (2f, 3.5f), 0.3f) with { FollowsFlight = true, Angle = 0f });

    /// <summary>A marked victim is cut from all sides; four units wide.</summary>
    [Template("effect_blademarker")]
    private static void BuildBladeMark(GameObject effect) => Show(
        effect,
        Flash(0xE5803A, 2.4f, 0.25f, 0.6f),
        Glow(0xFF9A50, 2.2f, 0.25f, 0.6f),
        new Emitter(Figure.Crescent) { Count = 5, Colors = [0xE5803A], Size = (2.6f, 3.8f), Line = 0.07f, Angle = (0f, 360f), Spin = 700f, Life = (0.16f, 0.26f), FadeOut = 0.4f, Growth = Spreading },
        new Emitter(Figure.Crescent) { Count = 5, Colors = [0xFFE0C0], Size = (2.2f, 3.4f), Line = 0.035f, Angle = (0f, 360f), Spin = 700f, Life = (0.14f, 0.24f), FadeOut = 0.4f, Growth = Spreading },
        Sparks(10, [White, 0xFFC090, 0xE5803A], (0.25f, 0.5f), (4f, 7f), 0.25f));

    /// <summary>A dog on its way back through the air.</summary>
    [Template("effect_dogstorm_return")]
    private static void BuildDogReturn(GameObject effect)
    {
        // Two crescents start each 0.08 seconds and live 0.14, so two to four are alive at once. A
        // spin of 1300 turns each by about 180 degrees in its life, and together they look like
        // one whirling body.
        Show(
            effect,
            Aura(Figure.Glow, 0xE5803A, 1f, 0.5f),
            new Emitter(Figure.Crescent) { Count = 2, Every = 0.08f, Colors = [0xFFE0C0, 0xE5803A], Size = (0.7f, 0.95f), Line = 0.12f, Angle = (0f, 360f), Spin = 1300f, Life = 0.14f, FadeOut = 0.3f, IsCarried = true });
        // Added beside what Show builds, since a trail is a view of its own and not an Emitter. It
        // shares the orange of the crescents and lives for 0.25 seconds, longer than they do.
        effect.Add(new TrailView { Colors = [0xFFC090, 0xE5803A], Width = 0.5f, Life = 0.25f, Opacity = 0.7f });
    }

    /// <summary>The turret on the dog's back took strength from a kill.</summary>
    [Template("effect_dugturret_battlerecharger")]
    private static void BuildRecharge(GameObject effect) => Show(
        effect,
        Flash(Amber, 1.4f, 0.4f, 0.5f),
        Drawn(40, [White, 0xFFD65C, Amber], 1.1f, 0.25f, 0.2f),
        Rising(Figure.Chevron, 0f, [0xFFF3B0, Amber], (0.2f, 0.28f)) with { Count = 4, Angle = 90f, IsEven = true },
        Halo(0xFFD65C, 1.3f, 0.35f, 0.1f) with { Delay = 0.15f, IsCarried = true });

    /// <summary>The dog bites back when the pack is behind.</summary>
    [Template("effect_underdogspirit")]
    private static void BuildUnderdog(GameObject effect) => Show(
        effect,
        Flash(0xE5803A, 1.6f, 0.4f, 0.6f),
        Glow(0xFF7A20, 1.5f, 0.35f, 0.6f),
        new Emitter(Figure.Spike) { Count = 9, Colors = [0xFFC090, 0xE5803A], PicksColor = true, Size = (0.35f, 0.6f), Angle = (-22f, 22f), Flight = Flight.Ground, Radius = (0.25f, 0.5f), Offset = new Vector3(0f, -0.35f, 0f), Life = (0.3f, 0.45f), IsEven = true, IsCarried = true, Growth = Popping, FadeOut = 0f });

    // ---- Assault jumper

    /// <summary>Where the jumper comes back to.</summary>
    [Template("effect_assault_flag")]
    private static void BuildAssaultFlag(GameObject effect) => Show(
        effect,
        Aura(Figure.Light, 0xE6E04A, 1.2f, 0.5f),
        new Emitter(Figure.Ring) { Colors = [0xE6E04A], Size = 1.2f, Line = 0.1f, Life = 0.9f, Every = 0.7f, IsFlat = true, IsLight = true, Growth = Spreading, FadeOut = 0.7f, IsCarried = true },
        new Emitter(Figure.Beam) { Colors = [0xE6E04A], Size = 2.2f, Thickness = 0.1f, Angle = 90f, Offset = new Vector3(0f, 1.5f, 0f), Life = 0.8f, Every = 0.4f, FadeIn = 0.5f, FadeOut = 0.5f, IsLight = true, IsCarried = true, Opacity = 0.6f },
        new Emitter(Figure.Chevron) { Colors = [0xFFFBC8], Size = 0.4f, Angle = -90f, Offset = new Vector3(0f, 1.3f, 0f), Gravity = 1f, Life = 0.8f, Every = 0.7f, FadeIn = 0.15f, FadeOut = 0.25f, IsCarried = true });

    /// <summary>Lightning from one body to all around it, that many units wide.</summary>
    private static Emitter[] Discharge(float wide) =>
    [
        Flash(Spark, wide * 0.7f, 0.25f, 0.8f),
        Glow(Spark, wide * 0.6f, 0.22f, 0.7f),
        Halo(PaleSpark, wide, 0.26f, 0.05f),
        Bolts(7, (wide * 0.38f, wide * 0.5f), 0.2f) with { Angle = 0f, Radius = wide * 0.25f, IsEven = true, FollowsFlight = true, Speed = 0.01f, Thickness = 0.35f, Line = 0.09f },
        Sparks(10, [White, PaleSpark, Spark], (0.15f, 0.3f), (3f, 6f), 0.25f),
    ];

    /// <summary>Ground on which something holds, that many units wide, with what moves on it.</summary>
    private static Emitter[] Field(float wide, uint color, Emitter inside) =>
    [
        new Emitter(Figure.Disc) { Colors = [color], Size = wide, Life = 0.4f, Every = 0.2f, FadeIn = 0.5f, FadeOut = 0.5f, Opacity = 0.08f, IsFlat = true, IsCarried = true },
        Aura(Figure.Ring, color, wide, 0.55f) with { Line = 0.035f, IsFlat = true },
        Wave(color, wide, 1.1f, 0.03f) with { Every = 1f, Opacity = 0.4f, IsCarried = true },
        inside,
    ];
}
