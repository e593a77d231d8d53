namespace Quarnel;

/// <summary>Single emitters, to be changed by <c>with</c>.</summary>
internal static partial class EffectKit
{
    /// <summary>The grounds are bright already: at full strength, light on them burns every shape to white.</summary>
    private const float LightStrength = 0.55f;

    /// <summary>A straight cut: thin, long and gone.</summary>
    public static Emitter Cut(uint color, float length, float thickness) => new(Figure.Needle)
    {
        Colors = [color],
        Size = length,
        Thickness = thickness / length,
        Life = 0.16f,
        FadeOut = 0.3f,
        Growth = new Curve((0f, 0.2f), (0.25f, 1f), (1f, 1.1f)),
    };

    /// <summary>Anything that flies off on all sides and shrinks.</summary>
    public static Emitter Burst(Figure figure, int count, uint[] colors, Spread size, Spread speed, float seconds) => new(figure)
    {
        Count = count,
        Colors = colors,
        PicksColor = figure != Figure.Ball,
        Size = size,
        Speed = speed,
        Radius = (0.02f, 0.15f),
        Drag = 4f,
        Life = (seconds * 0.65f, seconds),
        Angle = (0f, 360f),
        Spin = figure == Figure.Shard ? (-700f, 700f) : 0f,
        IsEven = true,
        Growth = Popping,
        FadeOut = 0f,
    };

    public static Emitter Glow(uint color, float size, float seconds, float opacity = 0.8f) => new(Figure.Glow)
    {
        Colors = [color],
        Size = size,
        Life = seconds,
        Opacity = opacity * LightStrength,
        IsLight = true,
        FadeOut = 0.8f,
    };

    /// <summary>Lights up ground and units around.</summary>
    public static Emitter Flash(uint color, float radius, float seconds, float opacity = 1f) => new(Figure.Light)
    {
        Colors = [color],
        Size = radius,
        Life = seconds,
        Opacity = opacity * LightStrength,
        FadeOut = 0.9f,
    };

    /// <summary>Sparks that fly off on all sides.</summary>
    public static Emitter Sparks(int count, uint[] colors, Spread length, Spread speed, float seconds) => new(Figure.Needle)
    {
        Count = count,
        Colors = colors,
        PicksColor = true,
        Size = length,
        Thickness = 0.13f,
        Speed = speed,
        Radius = 0.05f,
        Drag = 4f,
        Life = (seconds * 0.6f, seconds),
        FollowsFlight = true,
        IsEven = true,
        Growth = Shrinking,
        FadeOut = 0f,
    };

    /// <summary>A ring that runs out over the ground.</summary>
    public static Emitter Wave(uint color, float size, float seconds, float line = 0.08f) => new(Figure.Ring)
    {
        Colors = [color],
        Size = size,
        Line = line,
        Growth = Spreading,
        Life = seconds,
        Opacity = 0.9f,
        FadeOut = 0.7f,
        IsLight = true,
        IsFlat = true,
    };

    /// <summary>A ring that faces the player.</summary>
    public static Emitter Halo(uint color, float size, float seconds, float line = 0.08f) => Wave(color, size, seconds, line) with
    {
        IsFlat = false,
    };

    /// <summary>Puffs that rise and thin out.</summary>
    public static Emitter Puffs(int count, uint[] colors, Spread size, float spread, float seconds) => new(Figure.Ball)
    {
        Count = count,
        Colors = colors,
        Size = size,
        Flight = Flight.Up,
        Cone = 55f,
        Radius = (spread * 0.15f, spread),
        Speed = (0.5f, 1.3f),
        Drag = 1.5f,
        Life = (seconds * 0.6f, seconds),
        Growth = Swelling,
        Opacity = 0.75f,
        FadeOut = 0.7f,
        IsShaded = true,
    };

    /// <summary>Dust that a blast drives over the ground.</summary>
    public static Emitter BlownDust(int count, Spread size, Spread speed) => new(Figure.Ball)
    {
        Count = count,
        Colors = Dust,
        Size = size,
        Flight = Flight.Ground,
        Radius = (0.6f, 1.2f),
        Speed = speed,
        Drag = 4f,
        Gravity = -0.5f,
        Life = (0.4f, 0.7f),
        IsEven = true,
        IsShaded = true,
        Opacity = 0.6f,
        FadeOut = 0.6f,
        Growth = Swelling,
    };

    /// <summary>Splinters that fly up and fall down.</summary>
    public static Emitter Splinters(int count, uint[] colors, Spread size, Spread speed) => new(Figure.Shard)
    {
        Count = count,
        Colors = colors,
        PicksColor = true,
        Size = size,
        Flight = Flight.Up,
        Cone = 60f,
        Radius = (0f, 0.25f),
        Speed = speed,
        Gravity = 9.5f,
        Spin = (-700f, 700f),
        Life = (0.4f, 0.75f),
        FadeOut = 0.2f,
    };

    /// <summary>Figures that rise around a body as long as the effect lasts.</summary>
    public static Emitter Rising(Figure figure, float perSecond, uint[] colors, Spread size, float seconds = 0.6f) => new(figure)
    {
        Count = 0,
        Rate = perSecond,
        Colors = colors,
        PicksColor = true,
        Size = size,
        Flight = Flight.Up,
        Radius = (0.1f, 0.45f),
        Speed = (0.7f, 1.3f),
        Life = (seconds * 0.7f, seconds),
        Growth = Popping,
        IsCarried = true,
        FadeOut = 0f,
    };

    /// <summary>Lightning that changes its way all the time; the angle says where it may strike.</summary>
    public static Emitter Bolts(int count, Spread length, float seconds, uint color = 0xE8FBFF) => new(Figure.Bolt)
    {
        Count = count,
        Colors = [color],
        Size = length,
        Thickness = 0.45f,
        Line = 0.07f,
        Angle = (0f, 360f),
        Life = seconds,
        FadeOut = 0f,
    };

    /// <summary>What is drawn in from all sides.</summary>
    public static Emitter Drawn(int perSecond, uint[] colors, float from, float seconds, float duration) => new(Figure.Needle)
    {
        Count = 0,
        Rate = perSecond,
        Duration = duration,
        Colors = colors,
        PicksColor = true,
        Size = (0.25f, 0.5f),
        Thickness = 0.12f,
        Radius = (from * 0.75f, from),
        Speed = (-from / seconds, -from * 0.75f / seconds),
        Life = seconds,
        FollowsFlight = true,
        FadeIn = 0.3f,
        FadeOut = 0.1f,
        IsCarried = true,
    };

    /// <summary>One solid piece that stays as long as the effect does.</summary>
    public static Emitter Lasting(Figure figure, uint color, float size, float opacity = 1f) => new(figure)
    {
        Colors = [color],
        Size = size,
        Opacity = opacity,
        Life = 0.6f,
        FadeIn = 0.2f,
        FadeOut = 0.5f,
        Lasts = true,
        IsCarried = true,
    };

    /// <summary>Tongues of fire that spring up within the radius.</summary>
    public static Emitter Tongues(float perSecond, float radius, Spread size) =>
        Rising(Figure.Flame, perSecond, [0xFF8A1E, 0xF26A1E, 0xE8541A], size, 0.7f) with { Radius = (0f, radius), Speed = 0f };

    /// <summary>A light that stays as long as the effect does: each of its pieces fades in while the one before fades out.</summary>
    public static Emitter Aura(Figure figure, uint color, float size, float opacity = 0.5f) => new(figure)
    {
        Colors = [color],
        Size = size,
        Life = 0.4f,
        Every = 0.2f,
        FadeIn = 0.5f,
        FadeOut = 0.5f,
        Opacity = figure is Figure.Glow or Figure.Light ? opacity * LightStrength : opacity,
        IsLight = true,
        IsCarried = true,
    };
}
