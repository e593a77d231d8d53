/*
 * Extends the canvas with fills, strokes, shadows and glows, and makes the gradients that go with
 * them. Each call creates its own paint and disposes it. The methods that take a shader dispose
 * that as well, so a caller can pass a fresh gradient straight in but must not use it again. Those
 * that change the clip or the matrix save the canvas first and restore it afterwards.
 */
using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>The few strokes that every material is made of.</summary>
internal static class Brush
{
    public static void Fill(this SKCanvas canvas, SKPath path, SKColor color)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawPath(path, paint);
    }

    public static void Fill(this SKCanvas canvas, SKPath path, SKShader shader)
    {
        using (shader)
        {
            using var paint = new SKPaint { IsAntialias = true, Shader = shader };
            canvas.DrawPath(path, paint);
        }
    }

    public static void Fill(this SKCanvas canvas, SKRect box, SKColor color)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawRect(box, paint);
    }

    public static void Fill(this SKCanvas canvas, SKRect box, SKShader shader)
    {
        using (shader)
        {
            using var paint = new SKPaint { IsAntialias = true, Shader = shader };
            canvas.DrawRect(box, paint);
        }
    }

    /// <summary>The colours spread from top to bottom, row by row: on a panel ten times as fast as a shader.</summary>
    public static void FillDown(this SKCanvas canvas, SKPath path, SKRect box, params SKColor[] colors)
    {
        // Rows are drawn in device pixels, so the box is mapped before the matrix is reset. The
        // clip has to be set before that, too: it keeps its place on the device, while a path
        // clipped afterwards would land unscaled.
        var pixels = canvas.TotalMatrix.MapRect(box);
        canvas.Save();
        canvas.ClipPath(path, antialias: true);
        canvas.ResetMatrix();
        using var paint = new SKPaint();
        for (var y = MathF.Floor(pixels.Top); y < pixels.Bottom; y++)
        {
            // Takes the middle of the row as a place in the list of colours. With three colours
            // and 100 rows, row 75 gives 0.755 × 2 = 1.51, about half way from the second to the
            // third. The limit below 1 keeps the next index inside the array, which needs at least
            // two colours.
            var at = Math.Clamp((y + 0.5f - pixels.Top) / pixels.Height, 0f, 0.9999f) * (colors.Length - 1);
            paint.Color = colors[(int)at].Mix(colors[(int)at + 1], at - (int)at);
            // One pixel wider on both sides, so that the clip alone shapes the edge.
            canvas.DrawRect(pixels.Left - 1f, y, pixels.Width + 2f, 1f, paint);
        }
        canvas.Restore();
    }

    public static void Stroke(this SKCanvas canvas, SKPath path, SKColor color, float width)
    {
        using var paint = StrokePaint(width);
        paint.Color = color;
        canvas.DrawPath(path, paint);
    }

    /// <summary>A line that runs along the inside of the path's edge.</summary>
    public static void InnerLine(this SKCanvas canvas, SKPath path, SKShader shader, float width)
    {
        using (shader)
        {
            // A stroke lies half inside and half outside its path. It is drawn twice as wide and
            // the clip takes the outer half: a width of 2 strokes 4 and leaves 2.
            using var paint = StrokePaint(width * 2f);
            paint.Shader = shader;
            canvas.Save();
            canvas.ClipPath(path, antialias: true);
            canvas.DrawPath(path, paint);
            canvas.Restore();
        }
    }

    public static void Shadow(this SKCanvas canvas, SKPath path, float down, float blur, float alpha) =>
        canvas.Glow(path, SKColors.Black.Fade(alpha), blur, down);

    public static void Glow(this SKCanvas canvas, SKPath path, SKColor color, float blur, float down = 0f)
    {
        using var filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        using var paint = new SKPaint { IsAntialias = true, Color = color, MaskFilter = filter };
        canvas.Save();
        // Moves the blurred shape only; the restore below keeps the shift from later strokes.
        canvas.Translate(0f, down);
        canvas.DrawPath(path, paint);
        canvas.Restore();
    }

    /// <summary>The colours spread evenly from top to bottom.</summary>
    public static SKShader Vertical(float top, float bottom, params SKColor[] colors) =>
        Vertical(top, bottom, colors, null);

    /// <summary>
    /// Without stops the colours are spaced evenly; with them there must be one for each colour.
    /// Beyond both ends the outermost colours go on.
    /// </summary>
    public static SKShader Vertical(float top, float bottom, SKColor[] colors, float[]? stops) =>
        SKShader.CreateLinearGradient(new SKPoint(0f, top), new SKPoint(0f, bottom), colors, stops, SKShaderTileMode.Clamp);

    public static SKShader Horizontal(float left, float right, SKColor[] colors, float[]? stops = null) =>
        SKShader.CreateLinearGradient(new SKPoint(left, 0f), new SKPoint(right, 0f), colors, stops, SKShaderTileMode.Clamp);

    private static SKPaint StrokePaint(float width) =>
        new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round };
}
