/*
 * Builds flames, blots and spirals from triangles and strips in the shared batch, after Draw has
 * chosen the method by figure. Flames bend with the clock, while a blot takes its outline from the
 * seed alone and so keeps it as long as the seed stays. All points go through look.Point, so size
 * and turn come from the look's axes.
 */
using System.Numerics;
using Quarnel.Engine;
using Quarnel.Engine.World;

namespace Quarnel.Desktop.World;

/// <summary>What burns, flows and whirls.</summary>
internal sealed partial class FigurePainter
{
    /// <summary>
    /// Keep it even, since Splash gives each two neighbouring corners one chance.
    /// </summary>
    private const int BlotCorners = 44;
    private const int SpiralArms = 3;
    private const int SpiralPieces = 14;

    /// <summary>
    /// From the foot up to the tip, as shares of the height. AddTongue joins neighbours, so the
    /// heights must rise.
    /// </summary>
    private static readonly (float Height, float HalfWidth)[] Tongue =
        [(0f, 0.1f), (0.12f, 0.25f), (0.32f, 0.27f), (0.56f, 0.17f), (0.78f, 0.08f), (1f, 0f)];

    private void DrawFlame(in FigureLook look)
    {
        // The remainder is taken in double before the cast, so the sway stays smooth when the
        // clock has run long. The chance sets flames with different seeds out of step.
        var sway = (float)(Time.Now * 11.0 % Math.Tau) + (look.Chance(0) * MathF.Tau);
        var paint = look.Paint();
        AddTongue(look, 1f, sway, paint);
        // The inner tongue is brighter, but capped at the alpha, the most a colour multiplied by
        // it can hold: at alpha 1, 0.6 becomes 1 and not 1.14.
        AddTongue(look, 0.56f, sway, new Vector4(Vector3.Min(paint.AsVector3() * 1.9f, new Vector3(look.Color.A)), paint.W));
    }

    private void AddTongue(in FigureLook look, float size, float sway, Vector4 paint)
    {
        var last = (Left: look.At, Right: look.At);
        for (var i = 0; i < Tongue.Length; i++)
        {
            var (height, half) = (Tongue[i].Height * size, Tongue[i].HalfWidth * size);
            // Grows with height, so the foot stands still, and lags with height, so the bend runs
            // upwards.
            var aside = 0.14f * height * MathF.Sin(sway - (5f * height));
            var now = (Left: look.Point(aside - half, height), Right: look.Point(aside + half, height));
            if (i > 0)
                batch.AddStrip(last.Left, last.Right, paint, now.Left, now.Right, paint);
            last = now;
        }
    }

    private void DrawBlot(in FigureLook look)
    {
        var paint = look.Paint();
        var last = BlotCorner(look, BlotCorners - 1);
        for (var i = 0; i < BlotCorners; i++)
        {
            var next = BlotCorner(look, i);
            batch.AddTriangle(look.At, last, next, paint);
            last = next;
        }
    }

    private static Vector3 BlotCorner(in FigureLook look, int corner)
    {
        var angle = corner * MathF.Tau / BlotCorners;
        // Whole numbers of waves make the outline meet itself after a full turn. The weights add
        // up to 1, so bays stays within -1 and 1 and a puddle's radius within 0.36 and 0.5.
        var bays = (0.3f * MathF.Sin((3f * angle) + (look.Chance(1) * MathF.Tau)))
            + (0.4f * MathF.Sin((5f * angle) + (look.Chance(2) * MathF.Tau)))
            + (0.3f * MathF.Sin((8f * angle) + (look.Chance(3) * MathF.Tau)));
        var radius = look.Figure == Figure.Puddle
            ? 0.43f + (0.07f * bays)
            : 0.35f + (0.045f * bays) + Splash(look, corner);
        var (sin, cos) = MathF.SinCos(angle);
        return look.Point(cos * radius, sin * radius);
    }

    /// <summary>A few long rays among many short ones, some of them two corners wide: soot that was thrown, and not a saw.</summary>
    private static float Splash(in FigureLook look, int corner)
    {
        // Numbers from 4 on, as the bays use 1 to 3.
        var chance = look.Chance((corner / 2) + 4);
        // The cube keeps most rays short: a chance of 0.5 gives 0.018, one of 0.9 gives 0.1. Above
        // 0.8 the odd corner rises too, which makes the ray wide.
        return corner % 2 == 0 || chance > 0.8f ? 0.14f * chance * chance * chance : 0.012f;
    }

    private void DrawSpiral(in FigureLook look)
    {
        var paint = look.Paint();
        for (var arm = 0; arm < SpiralArms; arm++)
        {
            var last = (Outer: look.At, Inner: look.At);
            for (var i = 1; i <= SpiralPieces; i++)
            {
                var share = i / (float)SpiralPieces;
                // Each arm starts a third of a turn from the next and winds back by 4.4 radians,
                // about 250 degrees, on its way out.
                var (sin, cos) = MathF.SinCos((arm * MathF.Tau / SpiralArms) - (4.4f * share));
                var outer = share / 2f;
                // The sine is near 0 at both ends, so an arm is thin at the centre and the rim and
                // thickest at a share of about 0.7.
                var inner = outer - (look.Line * MathF.Sin(MathF.PI * share * share));
                var now = (Outer: look.Point(cos * outer, sin * outer), Inner: look.Point(cos * inner, sin * inner));
                batch.AddStrip(last.Outer, last.Inner, paint, now.Outer, now.Inner, paint);
                last = now;
            }
        }
    }
}
