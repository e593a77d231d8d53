/*
 * Lays the glyphs of a label as quads into the shared mesh. TryDraw places the laid-out text in
 * the label's rect and sends it through DrawLayer, first for an outline or shadow and then for the
 * face. Each glyph is set on whole pixels by DrawStill or carried by the view's place in
 * DrawMoving; both get its painting from Find and its quad from Add, and colour it with Tint. Find
 * notes missing glyphs in fields that TryDraw resets for a label and reads at the end.
 */
using System.Numerics;
using Quarnel.Engine;

namespace Quarnel.Desktop.Interface;

/// <summary>Turns labels into quads, one a glyph.</summary>
internal sealed class TextPen(QuadMesh mesh, GlyphAtlas glyphs, TextShaper shaper)
{
    private const float ShadowShare = 0.06f;
    private const float ShadowAlpha = 0.55f;

    /// <summary>
    /// These three belong to the label in hand. One that has been whole may not wait again, or it
    /// would vanish after it was seen.
    /// </summary>
    private bool _canWait;
    private bool _isWhole;
    private bool _hasHoles;

    private enum Layer
    {
        Shadow,
        Outline,
        Face,
    }

    /// <summary>
    /// False when the frame had no time to paint all its glyphs well (<see cref="GlyphAtlas.TryGet"/>). While one is missing the label
    /// is left out: words with holes look broken.
    /// </summary>
    public bool TryDraw(Label label, ElementView view, float alpha, Clip clip)
    {
        var layout = label.Layout;
        if (layout.Pieces.Count == 0)
            return true;
        (_canWait, _isWhole, _hasHoles) = (view.FadesIn && !view.WasWhole, true, false);
        var rect = label.Rect;
        // Spare height: a rect 40 high with 30 of text leaves 10, which moves the text down by 0
        // at the top, 10 at the bottom and 5 in between. It is negative for text that is too high,
        // which then overhangs.
        var left = rect.Height - layout.Size.Y;
        var top = rect.Max.Y - label.Place switch
        {
            TextPlace.Top => 0f,
            TextPlace.Bottom => left,
            _ => left / 2f,
        };
        var corner = new Vector2(rect.Min.X, top);
        var before = mesh.Count;
        if (label.Outline > 0f)
            DrawLayer(Layer.Outline, label, layout, view, corner, alpha, clip);
        else if (label.HasShadow)
            DrawLayer(Layer.Shadow, label, layout, view, corner, alpha, clip);
        DrawLayer(Layer.Face, label, layout, view, corner, alpha, clip);
        view.WasWhole = !_hasHoles;
        // Takes back the quads of both layers. A label without holes can still return false, when
        // a glyph was found but not painted well.
        if (_hasHoles)
            mesh.CutTo(before);
        return _isWhole;
    }

    private void DrawLayer(Layer layer, Label label, TextLayout layout, ElementView view, Vector2 corner, float alpha, in Clip clip)
    {
        var outline = layer == Layer.Outline ? label.Outline * view.PaintScale : 0f;
        for (var i = 0; i < layout.Pieces.Count; i++)
        {
            var piece = layout.Pieces[i];
            if (piece.Style.IsHidden)
                continue;
            var shaped = shaper.Shape(piece.Text, piece.Style.Face, label.UsedLanguage);
            var pixels = piece.Style.Size * view.PaintScale;
            var pen = corner + new Vector2(piece.X, -piece.Baseline);
            var colors = ColorsOf(layer, label, piece, layout, alpha);
            // The shadow falls by 6 percent of the size, in whole pixels and at least one: 2 at 40
            // pixels, 1 at 10.
            var down = layer == Layer.Shadow ? MathF.Max(1f, MathF.Round(pixels * ShadowShare)) : 0f;
            foreach (var glyph in shaped)
            {
                if (view.IsStill && view.Place.IsStraight)
                    DrawStill(glyph, view.Place.At(pen), pixels, down, outline, colors, clip);
                else
                    DrawMoving(glyph, view, pen, pixels, down, outline, colors, clip);
            }
        }
    }

    private static CornerColors ColorsOf(Layer layer, Label label, in TextPiece piece, TextLayout layout, float alpha)
    {
        if (layer != Layer.Face)
        {
            var dark = layer == Layer.Shadow ? Color.Black.WithAlpha(ShadowAlpha * alpha) : label.OutlineColor.WithAlpha(alpha);
            return new CornerColors(dark, dark, dark, dark);
        }
        if (piece.Style.Color is { } own)
        {
            // The alpha passed in comes from the graphic and its element; a piece's own colour
            // brings its own transparency, so the two are multiplied.
            own = own.WithAlpha(own.A * alpha);
            return new CornerColors(own, own, own, own);
        }
        var tint = label.Color.WithAlpha(alpha);
        if (label.Gradient is not { } gradient)
            return new CornerColors(tint, tint, tint, tint);
        // Each piece gets its share of the light that lies over the whole width.
        var width = Math.Max(1f, layout.Size.X);
        // A piece at 50 that is 50 wide, in a text of 200, takes the colours from 0.25 to 0.5.
        var (from, to) = (Math.Clamp(piece.X / width, 0f, 1f), Math.Clamp((piece.X + piece.Width) / width, 0f, 1f));
        return new CornerColors(
            Color.Lerp(gradient.TopLeft, gradient.TopRight, from) * tint,
            Color.Lerp(gradient.TopLeft, gradient.TopRight, to) * tint,
            Color.Lerp(gradient.BottomLeft, gradient.BottomRight, from) * tint,
            Color.Lerp(gradient.BottomLeft, gradient.BottomRight, to) * tint);
    }

    private void DrawStill(in ShapedGlyph glyph, Vector2 pen, float pixels, float down, float outline, in CornerColors colors, in Clip clip)
    {
        var x = pen.X + (glyph.X * pixels);
        var whole = MathF.Floor(x);
        // The fraction of a pixel picks a painting made for that offset, so the quad can lie on
        // whole pixels without spoiling the spacing.
        var step = (int)((x - whole) * GlyphAtlas.Steps);
        // Line and glyph offset are rounded apart, so glyphs of equal offset share one row of
        // pixels.
        var y = MathF.Round(pen.Y) + MathF.Round(glyph.Y * pixels) - down;
        var spot = Find(glyph, pixels, step, outline);
        if (spot.Width <= 1)
            return;
        // Top counts from the line upwards: with 14 and a Height of 18 the quad reaches 4 pixels
        // below the line.
        var min = new Vector2(whole - spot.Left, y + spot.Top - spot.Height);
        var corners = Add(spot, clip);
        corners[0].Position = min;
        corners[1].Position = min + new Vector2(spot.Width, 0f);
        corners[2].Position = min + new Vector2(spot.Width, spot.Height);
        corners[3].Position = min + new Vector2(0f, spot.Height);
        Tint(corners, colors, spot, pixels);
    }

    private void DrawMoving(in ShapedGlyph glyph, ElementView view, Vector2 pen, float pixels, float down, float outline,
        in CornerColors colors, in Clip clip)
    {
        // Step 0, since the quad isn't bound to whole pixels here and its position carries the
        // fraction.
        var spot = Find(glyph, pixels, 0, outline);
        if (spot.Width <= 1)
            return;
        var unit = 1f / view.PaintScale;
        var at = pen + (new Vector2(glyph.X, glyph.Y) * pixels * unit);
        var min = at + (new Vector2(-spot.Left, spot.Top - spot.Height - down) * unit);
        var max = min + (new Vector2(spot.Width, spot.Height) * unit);
        var corners = Add(spot, clip);
        corners[0].Position = view.Place.At(min);
        corners[1].Position = view.Place.At(new Vector2(max.X, min.Y));
        corners[2].Position = view.Place.At(max);
        corners[3].Position = view.Place.At(new Vector2(min.X, max.Y));
        Tint(corners, colors, spot, pixels);
    }

    private AtlasSpot Find(in ShapedGlyph glyph, float pixels, int step, float outline)
    {
        // Once a glyph has failed the rest are still asked for, as &= doesn't skip its right side.
        _isWhole &= glyphs.TryGet(glyph, pixels, step, outline, _canWait, out var spot);
        _hasHoles |= !spot.IsGood;
        return spot;
    }

    private Span<Vertex> Add(in AtlasSpot spot, in Clip clip)
    {
        var page = spot.Page;
        page.LastUsedFrame = glyphs.Frame;
        var corners = mesh.Add(page.Texture);
        var (left, right) = ((float)spot.X / page.Width, (float)(spot.X + spot.Width) / page.Width);
        var (top, bottom) = ((float)spot.Y / page.Height, (float)(spot.Y + spot.Height) / page.Height);
        // Page rows run down, so the lower corners get bottom. The caller must still set positions
        // and colours.
        corners[0].TexturePoint = new Vector2(left, bottom);
        corners[1].TexturePoint = new Vector2(right, bottom);
        corners[2].TexturePoint = new Vector2(right, top);
        corners[3].TexturePoint = new Vector2(left, top);
        foreach (ref var corner in corners)
        {
            corner.Clip = clip.Window;
            corner.Fade = (byte)Math.Min(255f, clip.Fade);
        }
        return corners;
    }

    /// <summary>The light runs from the top of the capitals to the line they stand on.</summary>
    private static void Tint(Span<Vertex> corners, in CornerColors colors, in AtlasSpot spot, float pixels)
    {
        if (colors.TopLeft == colors.BottomLeft && colors.TopRight == colors.BottomRight)
        {
            corners[0].Color = corners[3].Color = colors.TopLeft.ToBytes();
            corners[1].Color = corners[2].Color = colors.TopRight.ToBytes();
            return;
        }
        // Capitals are taken to be 0.75 of the size high. At 40 pixels, a glyph with Top 15 and
        // Height 15 has high 0.5 and low 0; what hangs below the line stays at 0.
        var (high, low) = (ShareAt(spot.Top), ShareAt(spot.Top - spot.Height));
        corners[0].Color = Color.Lerp(colors.BottomLeft, colors.TopLeft, low).ToBytes();
        corners[1].Color = Color.Lerp(colors.BottomRight, colors.TopRight, low).ToBytes();
        corners[2].Color = Color.Lerp(colors.BottomRight, colors.TopRight, high).ToBytes();
        corners[3].Color = Color.Lerp(colors.BottomLeft, colors.TopLeft, high).ToBytes();

        float ShareAt(float aboveLine) => Math.Clamp(aboveLine / (pixels * 0.75f), 0f, 1f);
    }
}
