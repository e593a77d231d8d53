namespace Quarnel;

/// <summary>How flights, jumps and falls spend their time.</summary>
internal static class Courses
{
    /// <summary>From 0 to 1. What takes no time is over at once.</summary>
    public static float ShareOf(this float elapsed, float duration) => duration > 0f ? MathF.Min(elapsed / duration, 1f) : 1f;

    /// <summary>The curve's value at a share of its length; without a curve the share itself.</summary>
    public static float At(this SharedCurve? course, float share) =>
        course?.Value is { } curve ? curve.Evaluate(share * curve.Length) : share;
}
