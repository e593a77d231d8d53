/*
 * Turns the share of a motion's time that has passed into the share of its way that is done, along
 * the curve that an Ease names. Each curve leads from 0 to 1.
 */
namespace Quarnel.Engine;

/// <summary>How a motion spends its time. Where nobody says otherwise it is <see cref="OutQuad"/>.</summary>
public enum Ease
{
    /// <summary>
    /// Comes first so that an unset Ease means this one; Apply handles it in its last arm.
    /// </summary>
    OutQuad,
    Linear,
    InQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InQuint,
    OutQuint,
    InCirc,
    OutCirc,
    InSine,
    OutSine,
    InOutSine,

    /// <summary>Goes 8 % too far and comes back.</summary>
    OutBack,
}

public static class Easing
{
    /// <summary>
    /// Doesn't clamp t: the circular curves give NaN where their root turns negative, such as
    /// InCirc above 1. OutBack peaks at t = 0.6 with 1 - 0.16 + 0.24 = 1.08.
    /// </summary>
    public static float Apply(this Ease ease, float t) => ease switch
    {
        Ease.Linear => t,
        Ease.InQuad => t * t,
        Ease.InOutQuad => t < 0.5f ? 2f * t * t : 1f - (2f * (1f - t) * (1f - t)),
        Ease.InCubic => t * t * t,
        Ease.OutCubic => 1f - MathF.Pow(1f - t, 3f),
        Ease.InOutCubic => t < 0.5f ? 4f * t * t * t : 1f - (4f * MathF.Pow(1f - t, 3f)),
        Ease.InQuint => MathF.Pow(t, 5f),
        Ease.OutQuint => 1f - MathF.Pow(1f - t, 5f),
        Ease.InCirc => 1f - MathF.Sqrt(1f - (t * t)),
        Ease.OutCirc => MathF.Sqrt(1f - ((t - 1f) * (t - 1f))),
        Ease.InSine => 1f - MathF.Cos(t * MathF.PI / 2f),
        Ease.OutSine => MathF.Sin(t * MathF.PI / 2f),
        Ease.InOutSine => 0.5f - (0.5f * MathF.Cos(t * MathF.PI)),
        Ease.OutBack => 1f + (2.5f * MathF.Pow(t - 1f, 3f)) + (1.5f * (t - 1f) * (t - 1f)),
        _ => 1f - ((1f - t) * (1f - t)),
    };
}
