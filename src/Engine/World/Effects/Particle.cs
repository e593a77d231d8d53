using System.Numerics;

namespace Quarnel.Engine.World;

/// <summary>One live particle.</summary>
public struct Particle
{
    public Emitter Emitter;

    /// <summary>In the world, or from the effect's object when the emitter is carried.</summary>
    public Vector3 Position;

    public Vector3 Velocity;
    public float Age;
    public float Life;
    public float Size;

    /// <summary>Degrees.</summary>
    public float Angle;

    public float Spin;

    /// <summary>Tells it apart from its sisters: shape of its facets, colour, flicker.</summary>
    public uint Seed;

    public readonly float Share => Math.Clamp(Age / Life, 0f, 1f);

    public readonly float SizeNow => Emitter.Growth == null ? Size : Size * Emitter.Growth.Evaluate(Share);

    public readonly Color ColorNow
    {
        get
        {
            var colors = Emitter.Colors;
            var share = Share;
            var opacity = Emitter.Opacity;
            if (share < Emitter.FadeIn)
                opacity *= share / Emitter.FadeIn;
            if (1f - share < Emitter.FadeOut)
                opacity *= (1f - share) / Emitter.FadeOut;
            if (Emitter.PicksColor || colors.Length == 1)
                return Color.FromHex(colors[Seed % colors.Length], opacity);
            var at = share * (colors.Length - 1);
            var from = Math.Min((int)at, colors.Length - 2);
            return Color.Lerp(Color.FromHex(colors[from], opacity), Color.FromHex(colors[from + 1], opacity), at - from);
        }
    }
}
