/*
 * Computes points on curves for smooth movement through a row of points. Each scalar formula is a
 * cubic polynomial in mu, and the vector versions run one of them on each axis separately. To
 * follow a longer row, a caller moves the four points on by one for each stretch. mu is not
 * clamped, so values outside 0 to 1 run on past the two middle points.
 */
namespace Quarnel;

/// <summary>Ways between y1 (at mu 0) and y2 (at mu 1) that heed the points before and after.</summary>
public static partial class Utility
{
    public static float CubicInterpolation(float y0, float y1, float y2, float y3, float mu)
    {
        // The slope is y2 - y0 at mu 0 and y3 - y1 at mu 1, so the next stretch, moved on by one
        // point, takes over without a kink.
        var a0 = y3 - y2 - y0 + y1;
        return (((((a0 * mu) + (y0 - y1 - a0)) * mu) + (y2 - y0)) * mu) + y1;
    }

    public static Vector2 CubicInterpolation(Vector2 y0, Vector2 y1, Vector2 y2, Vector2 y3, float mu)
        => new(CubicInterpolation(y0.X, y1.X, y2.X, y3.X, mu), CubicInterpolation(y0.Y, y1.Y, y2.Y, y3.Y, mu));

    public static Vector3 CubicInterpolation(Vector3 y0, Vector3 y1, Vector3 y2, Vector3 y3, float mu)
        => new(CubicInterpolation(y0.X, y1.X, y2.X, y3.X, mu), CubicInterpolation(y0.Y, y1.Y, y2.Y, y3.Y, mu),
            CubicInterpolation(y0.Z, y1.Z, y2.Z, y3.Z, mu));

    /// <summary>
    /// Makes up the missing neighbours by going one step further on either side: 0 and 10 get -10
    /// and 20. The result stays on the line but moves unevenly, being at 3.4375 for mu 0.25.
    /// </summary>
    public static Vector3 CubicInterpolationWithTwoPoints(Vector3 p1, Vector3 p2, float mu)
        => CubicInterpolation(p1 - (p2 - p1), p1, p2, p2 + (p2 - p1), mu);

    /// <summary>Smoother than <see cref="CubicInterpolation(float, float, float, float, float)"/> where the points turn.</summary>
    public static float ScalarCubicInterpolate(float y0, float y1, float y2, float y3, float mu)
    {
        var a0 = (-0.5f * y0) + (1.5f * y1) - (1.5f * y2) + (0.5f * y3);
        var a1 = y0 - (2.5f * y1) + (2f * y2) - (0.5f * y3);
        var a2 = (-0.5f * y0) + (0.5f * y2);
        return (((((a0 * mu) + a1) * mu) + a2) * mu) + y1;
    }

    public static Vector2 Vector2CubicInterpolate(Vector2 y0, Vector2 y1, Vector2 y2, Vector2 y3, float mu)
        => new(ScalarCubicInterpolate(y0.X, y1.X, y2.X, y3.X, mu), ScalarCubicInterpolate(y0.Y, y1.Y, y2.Y, y3.Y, mu));

    public static Vector3 Vector3CubicInterpolate(Vector3 y0, Vector3 y1, Vector3 y2, Vector3 y3, float mu)
        => new(ScalarCubicInterpolate(y0.X, y1.X, y2.X, y3.X, mu), ScalarCubicInterpolate(y0.Y, y1.Y, y2.Y, y3.Y, mu),
            ScalarCubicInterpolate(y0.Z, y1.Z, y2.Z, y3.Z, mu));

    /// <summary>A higher tension makes the curve stiffer; the bias pulls it towards one side.</summary>
    public static float HermiteInterpolate(float y0, float y1, float y2, float y3, float mu, float tension, float bias)
    {
        // Tension 1 makes both slopes zero. Bias 0 weighs the steps before and after a point
        // alike, 1 counts just the one before, -1 just the one after. With both at 0 the curve is
        // that of ScalarCubicInterpolate.
        var k = (1f - tension) / 2f;
        var m0 = ((y1 - y0) * (1f + bias) * k) + ((y2 - y1) * (1f - bias) * k);
        var m1 = ((y2 - y1) * (1f + bias) * k) + ((y3 - y2) * (1f - bias) * k);
        var (mu2, mu3) = (mu * mu, mu * mu * mu);
        return (((2f * mu3) - (3f * mu2) + 1f) * y1) + ((mu3 - (2f * mu2) + mu) * m0) + ((mu3 - mu2) * m1)
            + (((-2f * mu3) + (3f * mu2)) * y2);
    }
}
