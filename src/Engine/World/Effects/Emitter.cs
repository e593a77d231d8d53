using System.Numerics;

namespace Quarnel.Engine.World;

/// <summary>Where the particles of an emitter fly.</summary>
public enum Flight
{
    /// <summary>All around on the screen's plane: what looks round to the player.</summary>
    Screen,

    /// <summary>All around on the ground.</summary>
    Ground,

    /// <summary>Upwards, within the cone.</summary>
    Up,

    /// <summary>Along the effect's own x axis, within the cone.</summary>
    Forward,
}

/// <summary>
/// One kind of particle of an effect, as plain numbers. Sizes and speeds are world units and grow with the effect's
/// object; times are seconds.
/// </summary>
public sealed record Emitter(Figure Figure)
{
    /// <summary>How many appear at once when it starts.</summary>
    public int Count { get; init; } = 1;

    /// <summary>How many more appear each second.</summary>
    public float Rate { get; init; }

    public float Delay { get; init; }

    /// <summary>How long <see cref="Rate"/> lasts; without an end it goes on until the effect is stopped.</summary>
    public float Duration { get; init; } = float.PositiveInfinity;

    /// <summary>Repeats the first <see cref="Count"/> after so many seconds; 0 never does.</summary>
    public float Every { get; init; }

    public Spread Life { get; init; } = 0.3f;

    /// <summary>How many of its particles live at a time.</summary>
    public int MostAtOnce =>
        (Count * (Every > 0f ? (int)(Life.To / Every) + 1 : 1)) + (Rate > 0f ? (int)(Rate * MathF.Min(Life.To, Duration)) + 2 : 0);

    public Spread Size { get; init; } = 0.5f;

    /// <summary>Height by width, for figures that are longer than thick.</summary>
    public float Thickness { get; init; } = 1f;

    /// <summary>The size over the life, as a factor; the curve's times run from 0 to 1.</summary>
    public Curve? Growth { get; init; }

    /// <summary>From the palette, 0xRRGGBB, blending one into the next over the life.</summary>
    public uint[] Colors { get; init; } = [0xFFFFFF];

    /// <summary>Each particle picks one of the colours for good.</summary>
    public bool PicksColor { get; init; }

    public float Opacity { get; init; } = 1f;

    /// <summary>Adds its colour to what lies behind, as light does; solid figures cover it instead.</summary>
    public bool IsLight { get; init; }

    /// <summary>Solid bodies show the light of the world instead of glowing.</summary>
    public bool IsShaded { get; init; }

    /// <summary>Shares of the life in which it appears and fades.</summary>
    public float FadeIn { get; init; }

    public float FadeOut { get; init; } = 0.3f;

    /// <summary>From the effect's centre; x follows the direction in which it looks.</summary>
    public Vector3 Offset { get; init; }

    /// <summary>Particles begin anywhere within this distance, on the plane of their flight.</summary>
    public Spread Radius { get; init; }

    public Flight Flight { get; init; }

    public Spread Speed { get; init; }

    /// <summary>Carries all of them the same way, on top of their own flight.</summary>
    public Vector3 Wind { get; init; }

    /// <summary>Half the angle of <see cref="Flight.Up"/> and <see cref="Flight.Forward"/>, in degrees.</summary>
    public float Cone { get; init; }

    /// <summary>Share of the speed lost each second.</summary>
    public float Drag { get; init; }

    /// <summary>Falls faster by this each second; negative rises.</summary>
    public float Gravity { get; init; }

    /// <summary>Spreads the first ones evenly over the circle instead of anyhow.</summary>
    public bool IsEven { get; init; }

    public Spread Angle { get; init; }

    /// <summary>Degrees a second.</summary>
    public Spread Spin { get; init; }

    /// <summary>Points along its way.</summary>
    public bool FollowsFlight { get; init; }

    /// <summary>Lies on the ground instead of facing the camera.</summary>
    public bool IsFlat { get; init; }

    /// <summary>A ring that runs over the ground.</summary>
    public bool IsWave => IsFlat && Figure == Figure.Ring;

    /// <summary>Moves with the effect's object; others stay where they were thrown.</summary>
    public bool IsCarried { get; init; }

    /// <summary>
    /// The first ones stay in the middle of their life until the effect is stopped, and follow its size. For carried ones
    /// that don't fly.
    /// </summary>
    public bool Lasts { get; init; }

    /// <summary>Degrees a second by which carried ones go round the effect's upright axis.</summary>
    public float Orbit { get; init; }

    /// <summary>Seen over the body that it belongs to, however thick that is.</summary>
    public bool IsInFront { get; init; }

    /// <summary>Width of a dark line around it, in world units at any size: it stands out from every ground.</summary>
    public float Edge { get; init; }

    /// <summary>Width of the line of rings and hexagons, as a share of their size.</summary>
    public float Line { get; init; } = 0.1f;
}
