/*
 * Turns a share from 0 to 1 into a complete pose of the flash, so nothing adds up between calls.
 * Pose sets the glow itself and has Send put rays and sparks along their angles. Rest jumps to the
 * end, where Whole is switched off.
 */
namespace Quarnel;

/// <summary>A flash with rays and sparks that fly outwards. An animator drives it: see <see cref="Kit.Bursting"/>.</summary>
[Element]
public sealed class Burst : Component
{
    // Spreads any number of things evenly and without a visible pattern.
    private const float GoldenShare = 0.618034f;

    /// <summary>
    /// Lies outside 0 to 1, so the first pose isn't skipped as a repeat.
    /// </summary>
    private float _shown = -1f;

    public GameObject Whole { get; init; } = null!;

    public Image Glow { get; init; } = null!;

    public Image[] Rays { get; init; } = [];

    public Image[] Sparks { get; init; } = [];

    public float Radius { get; init; }

    public void Rest(float share) => Pose(1f);

    public void Pose(float share)
    {
        if (share == _shown)
            return;
        _shown = share;
        Whole.SetActive(share < 1f);

        var (flown, left) = (Ease.OutCubic.Apply(share), 1f - share);
        Glow.Alpha = left * left;
        Glow.Rect.LocalScale = new Vector3(0.5f + (0.7f * flown));
        for (var i = 0; i < Rays.Length; i++)
        {
            var degrees = (360f * i / Rays.Length) + (14f * flown);
            Send(Rays[i], degrees, (i % 2 == 0 ? 0.62f : 0.44f) * flown, left);
            Rays[i].Rect.LocalScale = new Vector3(0.4f + flown, left, 1f);
        }
        for (var i = 0; i < Sparks.Length; i++)
        {
            // At full flight spark 0 reaches 0.5 of the radius, spark 1 0.809 and spark 2 0.618.
            // Alpha stays 1 until share 0.6, then falls to 0.
            Send(Sparks[i], 360f * i / Sparks.Length, (0.5f + (0.5f * (i * GoldenShare % 1f))) * flown, Math.Min(1f, 2.5f * left));
            // Has to follow Send, which overwrites the position; the drop grows with the square of
            // the share.
            Sparks[i].Rect.AnchoredPosition -= new Vector2(0f, 0.14f * Radius * share * share);
        }
    }

    private void Send(Image piece, float degrees, float reach, float alpha)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        piece.Rect.AnchoredPosition = new Vector2(cos, sin) * reach * Radius;
        piece.Rect.LocalRotation = Rotations.AboutZ(degrees);
        piece.Alpha = alpha;
    }
}
