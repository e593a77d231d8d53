/*
 * Draws the opening battle as a function of time. LayOut must run once first: it builds the land,
 * a figure for each role in Cast, and the muzzle fire and tracer. Pose then places everything for
 * a given moment, computing positions anew from Role and time. Only three things carry over
 * between calls: how many figures are ready, which clip each one plays, and how many shots have
 * been heard.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Three seconds of what the game is about: the squad runs up before its rover, and holds the line.</summary>
[Element]
public sealed class OpeningBattle : Component
{
    private const float RunSeconds = 0.8f;
    /// <summary>
    /// Later than RunSeconds, so the shooter has stood still for 0.15 seconds before the first
    /// shot.
    /// </summary>
    private const float FireAt = 0.95f;
    private const float SecondsPerShot = 0.2f;
    /// <summary>
    /// Larger than any time in the battle, so a role with it keeps running and doesn't switch to
    /// "dead".
    /// </summary>
    private const float Never = float.MaxValue;

    /// <summary>From the back to the front.</summary>
    private static readonly Role[] Cast =
    [
        new("warmachine", new(1740f, 262f), 440f, Run: -90f, IsEnemy: true),
        new("rcr", new(250f, 250f), 290f, Run: 620f, Room: 1.5f),
        new("drifterspitter", new(1330f, 290f), 180f, Run: -300f, IsEnemy: true),
        new("dronepilot", new(610f, 255f), 205f, Run: 600f),
        new("drifterbrute", new(1150f, 225f), 240f, Run: -420f, IsEnemy: true),
        new("heavyshielder", new(770f, 275f), 240f, Run: 640f),
        new("drifter", new(1150f, 150f), 220f, Run: -420f, IsEnemy: true, FallsAt: 1.45f, Room: 1.4f),
        new("fangtracker", new(150f, 110f), 290f, Run: 520f),
        new("reaper", new(1480f, 80f), 380f, Run: -480f, IsEnemy: true, Room: 1.3f),
        new("sworduser", new(390f, 70f), 300f, Run: 640f),
        new("drifterstalker", new(1290f, 60f), 270f, Run: -560f, IsEnemy: true, FallsAt: 2.05f, Room: 1.45f),
        new("rifleman", new(740f, 30f), 335f, Run: 800f, Muzzle: new(0.74f, 0.56f)),
    ];

    private readonly List<Figure> _figures = [];
    private ElementRect _land = null!;
    private ElementGroup _muzzle = null!;
    private ElementGroup _tracer = null!;
    private int _shots;
    private int _ready;

    /// <param name="Stand">Where its feet come to rest.</param>
    /// <param name="Run">How far it runs to get there; to the left when negative.</param>
    /// <param name="Muzzle">In heights from its feet, for the one whose shots are shown.</param>
    /// <param name="Room">How much larger its picture is than others, for who reaches far or falls.</param>
    private sealed record Role(
        string Model, Vector2 Stand, float Height, float Run, bool IsEnemy = false, float FallsAt = Never,
        Vector2? Muzzle = null, float Room = 1f);

    private sealed record Figure(Role Role, ElementRect Rect, Portrait Portrait)
    {
        /// <summary>
        /// Must start with the clip that LayOut gives the Portrait, since Pose calls Play only when
        /// the clip differs from this one.
        /// </summary>
        public string Clip { get; set; } = "run";
    }

    public void LayOut()
    {
        Picture("img_opening").Size(1960f, 1102f).On(Pin.Middle).As(out _land).AddTo(Object);
        foreach (var role in Cast)
        {
            // Room enlarges the picture without changing the role's Height, which still sets the
            // shadow and the muzzle. A picture higher than its role is shifted down by half the
            // surplus.
            var (portrait, high) = (new Portrait(role.Model, "run") { Room = role.Room }, role.Height * Portrait.HeightShown * role.Room);
            var picture = Empty().With(new RawImage { Color = Color.FromHex(0xFFE9E4) }).With(portrait);
            var figure = Layers(
                Oval(0x0C0518, role.Height * (role.Model == "rcr" ? 3.4f : 1.7f), role.Height * 0.36f).On(Pin.Middle),
                picture.Size(high * 1.8f, high).At(Pin.Bottom, role.Height * 0.13f, (role.Height - high) / 2f))
                .Size(0f).On(Pin.BottomLeft).AddTo(Object);
            // Mirrors the enemies, so that they face the squad.
            figure.Object.Rect.LocalScale = new Vector3(role.IsEnemy ? -1f : 1f, 1f, 1f);
            _figures.Add(new Figure(role, figure.Object.Rect, portrait));
        }

        // Added after the figures, like the fire below, so that both lie in front of them.
        Layers(Oval(0xFF8A20, 460f, 70f).On(Pin.Middle), Oval(0xFFD65C, 360f, 30f).On(Pin.Middle, 30f),
            Oval(0xFFFFFF, 240f, 16f).On(Pin.Middle, 60f), Oval(0xFFFFFF, 130f, 14f).On(Pin.Middle, 80f))
            .Size(0f).On(Pin.BottomLeft).As(out _tracer).AddTo(Object);
        Layers(Oval(0xFFB23E, 360f, 230f).On(Pin.Middle), Ray(0f, 230f, 54f), Ray(64f, 110f, 34f), Ray(-64f, 110f, 34f),
            Oval(0xFFFFFF, 90f, 70f).On(Pin.Middle, -14f))
            .Size(0f).On(Pin.BottomLeft).As(out _muzzle).AddTo(Object);
    }

    /// <param name="time">Before 0 nobody sees it, and one figure after the other gets ready: all at once would hold up the picture.</param>
    public void Pose(float time)
    {
        // Before 0 each call readies one more figure: the third call shows the first three in
        // Cast. From 0 on all of them are shown, however many calls came before.
        _ready = time < 0f ? _ready + 1 : _figures.Count;
        for (var i = 0; i < _figures.Count; i++)
            _figures[i].Rect.Object.SetActive(i < _ready);
        time = Math.Max(time, 0f);
        _land.LocalScale = new Vector3(1f + (0.02f * time));
        foreach (var figure in _figures)
        {
            var role = figure.Role;
            // Share of the way done, 0 to 1. Enemies move evenly and arrive when they fall, or at
            // the end of the battle: one with FallsAt 1.45 is halfway at 0.725 seconds. The squad
            // slows down towards its place within RunSeconds.
            var way = role.IsEnemy
                ? Math.Min(time, role.FallsAt) / Math.Min(role.FallsAt, IntroOpening.BattleSeconds)
                : Ease.OutQuad.Apply(IntroOpening.Share(time, 0f, RunSeconds));
            // At way 0 a figure is a whole Run away from Stand. With Stand 250 and Run 620 it
            // starts at -370; with Stand 1740 and Run -90 it starts at 1830 and comes left.
            figure.Rect.AnchoredPosition = role.Stand - new Vector2(role.Run * (1f - way), 0f);

            var clip = role.IsEnemy ? (time < role.FallsAt ? "run" : "dead") : (time < RunSeconds ? "run" : StandingClip(role));
            if (clip != figure.Clip)
                figure.Portrait.Play(role.Model, figure.Clip = clip);
            // Must follow the placing above, because Fire pushes the figure back from there; as
            // the position is set anew each time, the recoil doesn't add up. Stand (740, 30) and
            // Height 335 put the muzzle at about (988, 218).
            if (role.Muzzle is { } muzzle)
                Fire(figure, role.Stand + (muzzle * role.Height), time - FireAt);
        }
    }

    private static Piece Oval(uint color, float width, float height)
    {
        // Made as a square and then squeezed: 360 by 230 gives a vertical scale of about 0.64.
        var glow = Picture("kit_glow").Color(Color.FromHex(color)).Size(width); // it is round in any box
        glow.Object.Rect.LocalScale = new Vector3(1f, height / width, 1f);
        return glow;
    }

    /// <summary>Of the fire before a muzzle.</summary>
    private static Piece Ray(float degrees, float length, float thickness)
    {
        var (sin, cos) = MathF.SinCos(Rotations.Radians(degrees));
        // Moves the ray outwards along its own direction, so that most of it lies beyond the
        // centre: a length of 230 is shifted by about 64.
        var away = length * 0.28f;
        return Layers(Oval(0xFFF3B0, length, thickness).On(Pin.Middle)).Size(0f).Turned(degrees).On(Pin.Middle, cos * away, sin * away);
    }

    private static string StandingClip(Role role) => role.Model == "rcr" ? "idle" : "idle_attack";

    private void Fire(Figure shooter, Vector2 muzzle, float time)
    {
        // The first shot falls at time 0. At 0.5 seconds three have been fired and the third is
        // halfway through its interval, so age is 0.5. Before 0 the age of 1 makes both fire and
        // tracer invisible.
        var shots = time < 0f ? 0 : 1 + (int)(time / SecondsPerShot);
        var age = time < 0f ? 1f : time % SecondsPerShot / SecondsPerShot;
        // Compared with the last call, so each shot sounds once however often Pose runs; a call
        // that skips several shots plays one sound.
        if (shots > _shots)
            SoundPlayerManger.Instance.PlayOneShotSFX("rifleman_rifleshot");
        _shots = shots;

        // Brightest at the shot and gone after about 0.71 of the interval; the recoil fades with
        // it.
        var glare = Math.Max(0f, 1f - (age * 1.4f));
        shooter.Rect.AnchoredPosition -= new Vector2(9f * glare, 0f);
        (_muzzle.Alpha, _muzzle.Rect.AnchoredPosition) = (glare, muzzle + new Vector2(18f, 0f));
        _tracer.Alpha = 1f - (age * age);
        // Flies from 120 to 360 beyond the muzzle, drifting by 16 up, down or not at all in turn,
        // by the shot's number modulo 3.
        _tracer.Rect.AnchoredPosition = muzzle + new Vector2(120f + (240f * age), (shots % 3 - 1) * 16f * age);
    }
}
