/*
 * Builds the machine's look and turns its states into movement and particles. Assemble puts on the
 * model, adds the three points and prepares two silent effects. PlayAnimation then takes each
 * change of state: it blends the animation, switches the spray and notes whether a landing is
 * under way. OnUpdate uses that note to raise the dust once at touchdown.
 */
using Quarnel.Engine.Animation;
using static Quarnel.EffectKit;

namespace InGame.Actor;

/// <summary>The machine's model, with the mounts of its turrets and the spray of its drill.</summary>
public class MiningMachineView : ActorView
{
    /// <summary>
    /// Compared with the animator's time in the landing state, so it has to be changed together
    /// with that animation.
    /// </summary>
    private const float TouchDownSeconds = 1.9f;

    private ParticleView _spray = null!;
    private ParticleView _dust = null!;
    /// <summary>
    /// True from the start of a landing until its dust. Another state clears it, so a landing that
    /// is cut short raises none.
    /// </summary>
    private bool _isFalling;

    public Transform LeftTurretRoot { get; private set; } = null!;

    public Transform RightTurretRoot { get; private set; } = null!;

    /// <summary>Where things fly that it takes in.</summary>
    public Transform RootItemSuction { get; private set; } = null!;

    public MiningMachineTurretParts? LeftTurretParts { get; set; }

    public MiningMachineTurretParts? RightTurretParts { get; set; }

    public Animator Animator => ActorAnimationPlayer!.Animator;

    public MiningMachineView Assemble()
    {
        Wear("miningmachine", ModelLight.Squad);
        (LeftTurretRoot, RightTurretRoot, RootItemSuction) = (AddPoint("TurretLeft"), AddPoint("TurretRight"), AddPoint("Suction"));
        // A Count of 0 with a Rate makes a steady flow, for the spray lasts as long as the
        // drilling. It must not play on awake, or it would run before the first stage.
        _spray = new GameObject("Spray", _viewRoot).Add(new ParticleView(
            Aura(Figure.Light, Violet, 2.6f, 0.7f),
            Aura(Figure.Glow, Violet, 1.2f, 0.6f) with { Offset = new Vector3(0f, 0.1f, 0f) },
            new Emitter(Figure.Shard)
            {
                Count = 0,
                Rate = 22f,
                Colors = [0xE3C4FF, Violet, 0x5A3A9A],
                PicksColor = true,
                Size = (0.08f, 0.2f),
                Flight = Flight.Up,
                Cone = 50f,
                Speed = (2f, 3.8f),
                Gravity = 10f,
                Spin = (-400f, 400f),
                Life = (0.4f, 0.65f),
            })
        { PlaysOnAwake = false });
        // The opposite of the spray: one burst of 22 balls and no Rate, started by OnUpdate at
        // touchdown.
        _dust = new GameObject("Dust", _viewRoot).Add(new ParticleView(
            Wave(0xD9CCF0, 7f, 0.5f, 0.05f),
            new Emitter(Figure.Ball)
            {
                Count = 22,
                Colors = [0x8A80A0, 0x5E5670],
                Size = (0.5f, 0.9f),
                Flight = Flight.Ground,
                Radius = (1f, 1.4f),
                Speed = (1.2f, 2.4f),
                Life = (0.5f, 0.9f),
                IsEven = true,
                Opacity = 0.6f,
                FadeOut = 0.7f,
                IsShaded = true,
            })
        { PlaysOnAwake = false });
        return this;
    }

    /// <param name="transition">share of the new state's length</param>
    public void PlayAnimation(string state, float transition)
    {
        Animator.CrossFade(state, transition);
        _isFalling = state == MiningMachine.LandingState;
        // Every state but mining stops the spray, so callers need not end it themselves before a
        // landing, a pause or the take-off.
        if (state == MiningMachine.MiningState)
            _spray.Play();
        else
            _spray.Stop();

        // Mounts don't follow the model's bones: the turrets would be left hanging in the air.
        if (state == MiningMachine.TakeOffState)
        {
            LeftTurretParts?.Retract();
            RightTurretParts?.Retract();
        }
    }

    protected override void OnUpdate()
    {
        // At 1.85 in the landing nothing happens; the first frame at or past 1.9, say 1.92, goes
        // on to the dust. Clearing the flag there keeps the next frame from playing it again.
        if (!_isFalling || Animator.Time < TouchDownSeconds)
            return;

        _isFalling = false;
        _dust.Play();
    }
}
