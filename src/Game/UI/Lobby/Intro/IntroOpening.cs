/*
 * Plays a timeline of six seconds: the tear opens at 0.5, the logo lands at 1.35, and the battle
 * fills the picture from 3 until the dark closes over it. Build lays the layers out once. OnUpdate
 * then moves _time on, plays the sounds whose moment has come and calls Pose, which sets the
 * layers from _time without looking at their last state.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>
/// The game's first seconds: the dark tears open, the name is struck onto it, and behind the tear the squad meets what came out.
/// Every frame is worked out from the time alone, so a start that stalls loses nothing.
/// </summary>
[Element]
[Template]
public sealed class IntroOpening : GameSystemComponent
{
    public const float LogoSeconds = 3f;
    public const float BattleSeconds = 3f;
    public const string TearSound = "sfx_logo_hit1";
    public const string LogoSound = "sfx_logo_hit2";

    /// <summary>The logo ends here, and the lobby takes it over.</summary>
    public static readonly Vector2 LogoRest = new(0f, 320f);

    public const float LogoRestScale = 0.72f;

    private const float TearAt = 0.5f;
    private const float StrikeAt = 1.35f;
    private const float EndAt = LogoSeconds + BattleSeconds;
    private const int SparkCount = 36;

    /// <summary>Before it is seen the battle is painted at a strength that no eye notices.</summary>
    private const float BattleReadySeconds = 0.8f;
    private const float Unseen = 0.004f;

    private static readonly (float At, string Sound)[] Sounds =
        [(TearAt, TearSound), (StrikeAt - 0.05f, LogoSound), (LogoSeconds - 0.35f, "swish_overlap")];

    private readonly Image[] _sparks = new Image[SparkCount];
    private ElementRect _shaken = null!;
    private OpeningBattle _battle = null!;
    private ElementGroup _battleGroup = null!;
    private Image _glow = null!;
    private Image _tear = null!;
    private Image _veil = null!;
    private Image _logo = null!;
    private Image _flash = null!;
    private float _time;

    public static Color Night { get; } = Color.FromHex(0x140824);

    public static Piece Logo() => Picture("img_logo").Size(1360f, 380f).On(Pin.Middle);

    /// <summary>0 before <paramref name="from"/>, 1 after it and so many seconds.</summary>
    public static float Share(float time, float from, float seconds) => Math.Clamp((time - from) / seconds, 0f, 1f);

    protected override void Build()
    {
        Rect.Stretch();
        Block(Color.FromHex(0x07040D)).Cover().AddTo(Object);
        var sparks = Layers();
        for (var i = 0; i < SparkCount; i++)
            Picture("kit_glow").Color(Color.FromHex(0xD7B0FF)).Size(14f + (i % 4 * 9f)).On(Pin.Middle)
                .As(out _sparks[i], "Spark").AddTo(sparks.Object);
        Layers(
            Picture("kit_glow").Color(Color.FromHex(0x6A2BD0)).Size(1600f).On(Pin.Middle).As(out _glow),
            Picture("img_tear").Size(520f, 1100f).On(Pin.Middle).As(out _tear),
            Empty().As(out _battle).As(out _battleGroup).Cover().Hidden(),
            sparks,
            Block(Night).Cover(-40f).As(out _veil),
            Logo().As(out _logo)).As(out _shaken).Cover().AddTo(Object);
        _battle.LayOut();
        Block(Color.FromHex(0xF6E9FF)).Cover().As(out _flash).AddTo(Object);
        // Takes the pose of time 0, in which logo, tear and sparks can't be seen yet, so they
        // don't appear as they were built.
        Pose();
    }

    protected override void OnUpdate()
    {
        var before = _time;
        _time = Math.Min(_time + Time.Delta, EndAt);
        foreach (var (at, sound) in Sounds)
        {
            // Open at the start and closed at the end: a sound plays at most once, and a long
            // frame that jumps over its moment still plays it. A moment that passes before the
            // system is ready stays silent.
            if (before < at && at <= _time && GameSystem.IsInitialized) // sounds are looked up in a table
                SoundPlayerManger.Instance.PlayOneShotSFX(sound);
        }

        Pose();
    }

    private float Share(float from, float seconds) => Share(_time, from, seconds);

    /// <summary>1 at that moment, and dying away after it.</summary>
    private float Echo(float at, float seconds) => _time < at ? 0f : MathF.Pow(1f - Share(at, seconds), 2f);

    private void Pose()
    {
        // On from 2.2 seconds, so _battle is posed with times from -0.8 to just under 3.
        var isBattle = _time is >= LogoSeconds - BattleReadySeconds and < EndAt && GameSystem.IsInitialized;
        var through = Ease.InCubic.Apply(Share(LogoSeconds - 0.45f, 0.45f));
        // A sliver of 0.08 that springs open between 0.6 and 1.1 seconds, while the height shoots
        // up from 0.5 on; it then breathes by 3 percent.
        var width = (0.08f + (0.92f * Ease.OutBack.Apply(Share(TearAt + 0.1f, 0.5f)))) * (1f + (0.03f * MathF.Sin(_time * 9f)));
        // From 2.55 seconds on the tear grows to about 45 times its width and 10 times its height,
        // until it is switched off at 3.
        _tear.Rect.LocalScale =
            new Vector3(width + (through * 44f), Ease.OutCubic.Apply(Share(TearAt, 0.16f)) * (0.94f + (through * 9f)), 1f);
        _tear.Object.SetActive(_time < LogoSeconds);
        _glow.Alpha = _time < LogoSeconds ? (0.5f * Share(TearAt, 0.3f)) + (0.5f * Echo(StrikeAt, 1f)) : 0f;

        var rise = Ease.OutCubic.Apply(Share(LogoSeconds - 0.15f, 0.7f));
        var fall = Ease.InCubic.Apply(Share(StrikeAt - 0.18f, 0.18f));
        _logo.Alpha = fall;
        // Falls from 2.4 to 1 by 1.35 seconds, creeps to 1.05 by 2.85, then shrinks to
        // LogoRestScale by 3.55 while it rises to LogoRest.
        _logo.Rect.LocalScale = new Vector3(float.Lerp(2.4f - (1.4f * fall) + (0.05f * Share(StrikeAt, 1.5f)), LogoRestScale, rise));
        _logo.Rect.AnchoredPosition = Vector2.Lerp(new Vector2(0f, -30f), LogoRest, rise);

        _battle.Object.SetActive(isBattle);
        _battleGroup.Alpha = _time < LogoSeconds ? Unseen : 1f;
        if (isBattle)
            _battle.Pose(_time - LogoSeconds);
        // Dark by 3 seconds to cover the change to the battle, clear by 3.3, and dark again by
        // 5.97, just before the battle is switched off at 6.
        _veil.Alpha = _time < LogoSeconds ? Share(LogoSeconds - 0.1f, 0.1f) : 1f - Share(LogoSeconds, 0.3f) + Share(EndAt - 0.3f, 0.27f);
        _flash.Alpha = (0.2f * Echo(TearAt, 0.25f)) + (0.35f * Echo(StrikeAt, 0.3f));
        var tremble = (8f * Echo(TearAt, 0.4f)) + (20f * Echo(StrikeAt, 0.45f));
        _shaken.AnchoredPosition = new Vector2(MathF.Sin(_time * 71f), MathF.Cos(_time * 89f)) * tremble;
        PoseSparks();
    }

    /// <summary>They fly out of the tear and then hang in the air, rising slowly.</summary>
    private void PoseSparks()
    {
        const float GoldenAngle = 2.39996f;
        var age = Math.Max(0f, _time - TearAt);
        for (var i = 0; i < SparkCount; i++)
        {
            // A higher index flies farther, from 0.25 to about 0.98 of the reach. The burst is
            // nearly spent after a second and leaves a slow drift outwards.
            var reach = (0.25f + (0.75f * i / SparkCount)) * ((1f - MathF.Exp(-3f * age)) + (0.06f * age));
            // Steps of the golden angle, in radians, keep the sparks from lining up in spokes.
            var (sin, cos) = MathF.SinCos(i * GoldenAngle);
            _sparks[i].Rect.AnchoredPosition = new Vector2(cos * reach * 860f, (sin * (260f + (reach * 220f))) + (age * 14f));
            _sparks[i].Alpha = Share(TearAt, 0.1f) * (0.6f + (0.4f * MathF.Sin((_time * 5f) + i)));
        }
    }
}
