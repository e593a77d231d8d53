/*
 * Builds the rover's body and its two damage effects, and shows its wreck when it dies. Build
 * makes the view first, because the collider and both effects are attached to it. The effects
 * start switched off, and RestartSmoke empties and replays the one for low HP.
 */
using InGame.RCR;

namespace InGame.Actor;

[Template]
public partial class Rcr
{
    /// <summary>
    /// Smoke starts at 0.35 of its size, reaches 0.9 halfway through and is full at the end.
    /// </summary>
    private static readonly Curve Swelling = new((0f, 0.35f), (0.5f, 0.9f), (1f, 1f));
    /// <summary>
    /// Flames peak at a quarter of the way and shrink to nothing, which is why their emitter needs
    /// no FadeOut.
    /// </summary>
    private static readonly Curve Shrinking = new((0f, 0.6f), (0.25f, 1f), (1f, 0f));

    private GameObject _goEffectLowHp = null!;
    private GameObject _goEffectDefeat = null!;

    protected override void Build()
    {
        view = Object.Add<RCRView>().Assemble();
        // The vehicle priority is -20 against 0 for other fixed bodies, so those give way to the
        // rover.
        _collider = FixedBody.AddTo(view, FixedBody.VehiclePriority);

        _goEffectLowHp = AddEffect("LowHp", Smoke(12f, 0.75f), Sparks(8f));
        _goEffectDefeat = AddEffect(
            "Defeat",
            Smoke(14f, 0.95f) with { Radius = (0.1f, 0.7f) },
            Sparks(12f),
            new Emitter(Figure.Ball)
            {
                Count = 0,
                Rate = 34f,
                Colors = [0xFFF6C8, 0xFFD65C, 0xFFA030, 0xF26A1E, 0xB53A1E],
                Size = (0.3f, 0.6f),
                Offset = new Vector3(-0.4f, -0.15f, 0f),
                Flight = Flight.Up,
                Cone = 14f,
                Radius = (0f, 0.7f),
                Speed = (0.9f, 1.9f),
                Life = (0.35f, 0.6f),
                Growth = Shrinking,
                FadeOut = 0f,
            },
            new Emitter(Figure.Light) { Colors = [0xFFA030], Size = 3.2f, Life = 0.3f, Every = 0.13f, FadeIn = 0.4f, Opacity = 0.4f });
    }

    protected override void OnDie()
    {
        View.ShowWreck();
        GameSystem.EffectService.SpawnWithHolder("effect_die_machine_big", this, ViewLocation.Middle);
    }

    /// <summary>
    /// The size given is the upper bound and 0.6 of it the lower: 0.75 yields puffs from 0.45 to
    /// 0.75.
    /// </summary>
    private static Emitter Smoke(float perSecond, float size) => new(Figure.Ball)
    {
        Count = 0,
        Rate = perSecond,
        Colors = [0x5E5058, 0x3B3440, 0x4A4450],
        Size = (size * 0.6f, size),
        Flight = Flight.Up,
        Cone = 16f,
        Radius = (0f, 0.12f),
        Speed = (0.9f, 1.4f),
        Life = (1f, 1.6f),
        Growth = Swelling,
        Opacity = 0.8f,
        FadeOut = 0.6f,
        IsShaded = true,
    };

    private static Emitter Sparks(float perSecond) => new(Figure.Needle)
    {
        Count = 0,
        Rate = perSecond,
        Colors = [0xFFF6C8, 0xFFB23E],
        Size = (0.15f, 0.3f),
        Thickness = 0.14f,
        Flight = Flight.Up,
        Cone = 55f,
        Speed = (2f, 3.5f),
        Gravity = 8f,
        Life = (0.25f, 0.5f),
        FollowsFlight = true,
    };

    private GameObject AddEffect(string name, params Emitter[] emitters)
    {
        // Each call makes a new object at the model's "Smoke" point, so the effects share a place
        // but can be switched separately.
        var effect = View.AddAnchor("Smoke").Object;
        effect.Name = name;
        effect.SetActive(false);
        effect.Add(new ParticleView(emitters));
        return effect;
    }

    /// <summary>Or the last stage's smoke would hang where the rover no longer is.</summary>
    private void RestartSmoke()
    {
        // Clear comes before Play: it removes the puffs already in the air, and emission then
        // starts afresh.
        var smoke = _goEffectLowHp.Get<ParticleView>()!;
        smoke.Clear();
        smoke.Play();
    }
}
