/*
 * Turns sprites, plain colours and raw textures into quads of the shared mesh. TryDraw asks
 * whether the painting that a sprite needs can be had in this frame; the private Draw then fetches
 * it and picks a way to lay it down: pixel by pixel at rest, moved, stretched in nine parts, or
 * uncovered by a clock hand. Place, scale and paint size come from the ElementView, whose Follow
 * must have run before. Quad corners go from lower left over lower right and upper right to upper
 * left, y up, while the rows of a painting run down.
 */
using System.Numerics;
using Quarnel.Engine;

namespace Quarnel.Desktop.Interface;

/// <summary>Turns images into quads.</summary>
internal sealed class ImagePen(QuadMesh mesh, Atlas atlas)
{
    private readonly SpriteAtlas _sprites = new(atlas);
    /// <summary>
    /// A white patch in the atlas, tinted for images without a sprite; painted again when its spot
    /// is no longer good.
    /// </summary>
    private AtlasSpot _white;

    public void Collect() => _sprites.Collect();

    /// <summary>False while its painting is still being made: what fades in is left out, what came to rest keeps its last one.</summary>
    public bool TryDraw(Image image, ElementView view, float alpha, Clip clip)
    {
        var isNew = view.Sprite == null || (view.Sprite != image.Sprite && IsPortrait(image));
        // A new sprite may wait if it fades in or is a portrait; a known one may wait for a new
        // paint size, as it has its last painting to show meanwhile. An ordinary sprite that
        // replaces another goes straight to Draw.
        var canWait = isNew ? view.FadesIn || IsPortrait(image) : view.Sprite == image.Sprite && view.HasNewPaintSize;
        var isReady = !canWait || OrderOf(image, view) is not { } wanted || _sprites.Prepare(wanted);
        if (!isReady && isNew)
            return false;
        // Going back to the last paint size also ends IsStill, so Draw doesn't lay the old
        // painting on whole pixels as if it fitted. The false result makes InterfacePainter
        // rebuild in the next frame.
        if (!isReady)
            view.KeepLastPaintSize();
        view.Sprite = image.Sprite;
        Draw(image, view, alpha, clip);
        return isReady;
    }

    public void Draw(RawImage image, ElementView view, float alpha, Clip clip)
    {
        var source = image.Texture is PixelTexture pixels ? DrawnPixels.Of(pixels) : image.Texture as ITextureSource;
        if (source == null || source.Picture.Id == 0)
            return;
        var corners = mesh.Add(source.Picture.Id);
        var (min, max) = (image.Rect.Min, image.Rect.Max);
        var place = view.Place;
        // The lower corners get low. With From.Y 0 and To.Y 1, low is 0 if the first row is the
        // lowest; otherwise it is 1 and high is 0.
        var (low, high) = source.IsUpsideDown ? (image.From.Y, image.To.Y) : (1f - image.From.Y, 1f - image.To.Y);
        Set(ref corners[0], place.At(min), new Vector2(image.From.X, low));
        Set(ref corners[1], place.At(new Vector2(max.X, min.Y)), new Vector2(image.To.X, low));
        Set(ref corners[2], place.At(max), new Vector2(image.To.X, high));
        Set(ref corners[3], place.At(new Vector2(min.X, max.Y)), new Vector2(image.From.X, high));
        Finish(corners, image.Color.WithAlpha(alpha).ToBytes(), clip, isGrey: false);
    }

    /// <summary>Its file takes long to decode, and its plate is there without it.</summary>
    private static bool IsPortrait(Image image) => image.Sprite?.Name.StartsWith("icon_port_", StringComparison.Ordinal) == true;

    private static SpriteOrder? OrderOf(Image image, ElementView view)
    {
        if (image.Sprite is not { } sprite)
            return null;
        // An image that keeps its aspect is ordered as it fits its present rect, others at the
        // paint size, which the view holds while things move. At 40 by 20 units and a paint scale
        // of 1.5 the order is for 60 by 30 pixels; below half a unit there is none.
        var size = image.KeepsAspect ? Fit(new Box(image.Rect.Min, image.Rect.Max), sprite.Size).Size : view.PaintSize;
        return size.X < 0.5f || size.Y < 0.5f
            ? null
            : new SpriteOrder(sprite.Name, size.X, size.Y, Pixels(size.X * view.PaintScale), Pixels(size.Y * view.PaintScale));
    }

    private static int Pixels(float length) => Math.Max(1, (int)MathF.Round(length));

    private static Vector2 Round(Vector2 point) => new(MathF.Round(point.X), MathF.Round(point.Y));

    private static Box Fit(Box box, Vector2 size)
    {
        // The smaller ratio fits both ways: a sprite of 20 by 20 in a box of 100 by 50 gets a
        // share of 2.5 and becomes 50 by 50, centred.
        var share = Math.Min(box.Size.X / size.X, box.Size.Y / size.Y);
        var middle = (box.Min + box.Max) / 2f;
        return new Box(middle - (size * share / 2f), middle + (size * share / 2f));
    }

    /// <summary>The visible part of a box, as shares.</summary>
    private static Box Visible(Image image)
    {
        // Origin 0 fills from the left or bottom, any other from the right or top: an amount of
        // 0.25 shows 0 to 0.25 or 0.75 to 1.
        var from = image.FillOrigin == 0 ? 0f : 1f - image.FillAmount;
        var to = image.FillOrigin == 0 ? image.FillAmount : 1f;
        return image.FillMode switch
        {
            FillMode.Horizontal => new Box(new Vector2(from, 0f), new Vector2(to, 1f)),
            FillMode.Vertical => new Box(new Vector2(0f, from), new Vector2(1f, to)),
            _ => new Box(Vector2.Zero, Vector2.One),
        };
    }

    private static void Set(ref Vertex corner, Vector2 position, Vector2 texturePoint)
        => (corner.Position, corner.TexturePoint) = (position, texturePoint);

    private static void Finish(Span<Vertex> corners, Color32 color, in Clip clip, bool isGrey)
    {
        foreach (ref var corner in corners)
        {
            corner.Color = color;
            corner.Clip = clip.Window;
            corner.IsGrey = isGrey ? (byte)1 : (byte)0;
            // Capped, because a longer fade wouldn't fit into the byte.
            corner.Fade = (byte)Math.Min(255f, clip.Fade);
        }
    }

    private void Draw(Image image, ElementView view, float alpha, Clip clip)
    {
        var box = new Box(image.Rect.Min, image.Rect.Max);
        if (image.Sprite is not { } sprite)
        {
            DrawPlain(image, view, box, alpha, clip);
            return;
        }
        if (image.KeepsAspect)
            box = Fit(box, sprite.Size);
        if (OrderOf(image, view) is not { } order || box.Size.X < 0.5f || box.Size.Y < 0.5f)
            return;

        var (paintSize, width, height) = (new Vector2(order.Width, order.Height), order.PixelWidth, order.PixelHeight);
        var spot = _sprites.Get(order);
        var color = image.Color.WithAlpha(alpha).ToBytes();
        if (view.IsStill && view.Place is { IsStraight: true, IsSquashed: false })
        {
            // Things lie on a common top edge, and light falls on it: sizes that are no whole pixels may differ below.
            var corner = Round(view.Place.At(new Vector2(box.Min.X, box.Max.Y)));
            DrawWhole(image, spot, corner - new Vector2(0f, height), corner + new Vector2(width, 0f), color, clip);
            return;
        }
        // Equal sizes mean that only place or scale differ from the painting, so it can be moved
        // as a whole. Other images that keep their aspect end there too, as their order is made
        // from the same fitted box.
        if (image.FillMode == FillMode.Radial)
            DrawRadial(image, view.Place, spot, box, color, clip);
        else if (paintSize == box.Size)
            DrawMoved(image, view, spot, box, color, clip);
        else
            DrawStretched(image, view, sprite.Name, spot, box, paintSize, color, clip);
    }

    private void DrawPlain(Image image, ElementView view, Box box, float alpha, Clip clip)
    {
        if (!_white.IsGood)
            _white = atlas.Paint(4, 4, 0, 0, static canvas => canvas.Clear(SkiaSharp.SKColors.White));
        var part = Visible(image);
        var (min, max) = (box.At(part.Min), box.At(part.Max));
        var (low, high) = (view.Place.At(min), view.Place.At(max));
        // A line thinner than a pixel would vanish by rounding: from 10.1 to 10.4 both ends become
        // 10, and the upper one is then set to 11.
        if (view.IsStill && view.Place.IsStraight)
            (low, high) = (Round(low), Vector2.Max(Round(high), Round(low) + Vector2.One));
        var corners = mesh.Add(_white.Page.Texture);
        _white.Page.LastUsedFrame = atlas.Frame;
        // All corners sample the middle of the 4 by 4 patch, away from what lies beside it in the
        // page.
        var middle = new Vector2((_white.X + 2f) / _white.Page.Width, (_white.Y + 2f) / _white.Page.Height);
        var isStraight = view.Place.IsStraight;
        Set(ref corners[0], low, middle);
        Set(ref corners[1], isStraight ? new Vector2(high.X, low.Y) : view.Place.At(new Vector2(max.X, min.Y)), middle);
        Set(ref corners[2], high, middle);
        Set(ref corners[3], isStraight ? new Vector2(low.X, high.Y) : view.Place.At(new Vector2(min.X, max.Y)), middle);
        Finish(corners, image.Color.WithAlpha(alpha).ToBytes(), clip, image.IsGrey);
    }

    /// <summary>Texel on pixel.</summary>
    private void DrawWhole(Image image, in AtlasSpot spot, Vector2 min, Vector2 max, Color32 color, Clip clip)
    {
        if (image.FillMode == FillMode.Radial)
        {
            // The box is in pixels already, so this place changes nothing.
            var place = new Place(Vector2.UnitX, Vector2.UnitY, Vector2.Zero);
            DrawRadial(image, place, spot, new Box(min, max), color, clip);
            return;
        }
        if (image.FillMode != FillMode.Full)
        {
            var part = Visible(image);
            var box = new Box(min, max);
            // The clip is narrowed rather than the quad, so texels stay on their pixels.
            clip = clip.Within(box.At(part.Min), box.At(part.Max));
            if (clip.IsEmpty)
                return;
        }
        // Left and Top are the room for shadow and glow around the sprite. With max.Y 100, Top 4
        // and Height 48 the painting covers y from 56 to 104.
        var low = new Vector2(min.X - spot.Left, max.Y + spot.Top - spot.Height);
        Cell(spot, low, low + new Vector2(spot.Width, spot.Height), new Box(Vector2.Zero, Vector2.One), color, clip, image.IsGrey);
    }

    private void DrawMoved(Image image, ElementView view, in AtlasSpot spot, Box box, Color32 color, Clip clip)
    {
        var unit = 1f / view.PaintScale;
        var min = new Vector2(box.Min.X - (spot.Left * unit), box.Max.Y + ((spot.Top - spot.Height) * unit));
        var whole = new Box(min, min + (new Vector2(spot.Width, spot.Height) * unit));
        var part = new Box(Vector2.Zero, Vector2.One);
        if (image.FillMode != FillMode.Full)
        {
            var visible = Visible(image);
            if (visible.Size.X <= 0f || visible.Size.Y <= 0f)
                return;
            // Shares are of the whole painting with its bleed. A box of 50 units with 5 units of
            // bleed on both sides, half filled, runs from 5 / 60 to 30 / 60, and the bleed is left
            // out.
            part = new Box(whole.ShareOf(box.At(visible.Min)), whole.ShareOf(box.At(visible.Max)));
        }
        Cell(spot, view.Place, whole, part, color, clip, image.IsGrey);
    }

    /// <summary>Keeps the edges and stretches what lies between, while a size is changing.</summary>
    private void DrawStretched(Image image, ElementView view, string name, in AtlasSpot spot, Box box, Vector2 paintSize,
        Color32 color, Clip clip)
    {
        var border = _sprites.Border(name, paintSize.Y);
        var unit = 1f / view.PaintScale;
        var painted = new Vector2(spot.Width, spot.Height) * unit;
        var (bleedLeft, bleedTop) = (spot.Left * unit, spot.Top * unit);
        var (bleedRight, bleedBottom) = (painted.X - bleedLeft - paintSize.X, painted.Y - bleedTop - paintSize.Y);

        // Where the lines between the nine parts lie: on the canvas, and as shares of the painting.
        var shrink = Math.Min(1f,
            Math.Min(box.Size.X / Math.Max(1f, border.Left + border.Right), box.Size.Y / Math.Max(1f, border.Top + border.Bottom)));
        // The bleed stays outside the box and isn't shrunk. If borders of 20 and 20 meet a box 30
        // wide, and the height asks for no less, shrink is 0.75: both become 15 and the middle
        // column is empty.
        Span<float> xs =
            [box.Min.X - bleedLeft, box.Min.X + (border.Left * shrink), box.Max.X - (border.Right * shrink), box.Max.X + bleedRight];
        Span<float> ys =
            [box.Min.Y - bleedBottom, box.Min.Y + (border.Bottom * shrink), box.Max.Y - (border.Top * shrink), box.Max.Y + bleedTop];
        Span<float> us = [0f, (bleedLeft + border.Left) / painted.X, 1f - ((bleedRight + border.Right) / painted.X), 1f];
        Span<float> vs = [0f, (bleedBottom + border.Bottom) / painted.Y, 1f - ((bleedTop + border.Top) / painted.Y), 1f];
        if (image.FillMode != FillMode.Full && view.Place.IsStraight)
        {
            // Two corners can stand for the filled part in pixels only while the place is
            // straight.
            var visible = Visible(image);
            clip = clip.Within(view.Place.At(box.At(visible.Min)), view.Place.At(box.At(visible.Max)));
        }
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                var part = new Box(new Vector2(us[column], vs[row]), new Vector2(us[column + 1], vs[row + 1]));
                var cell = new Box(new Vector2(xs[column], ys[row]), new Vector2(xs[column + 1], ys[row + 1]));
                // Cell wants the box of the whole painting, so it is worked back from one part: if
                // shares 0.25 to 0.75 lie on 10 to 30, the whole reaches from 0 to 40.
                if (cell.Size.X > 0f && cell.Size.Y > 0f)
                    Cell(spot, view.Place, new Box(cell.Min - (part.Min / part.Size * cell.Size), cell.Max
                        + ((Vector2.One - part.Max) / part.Size * cell.Size)), part, color, clip, image.IsGrey);
            }
        }
    }

    /// <summary>The hand of a clock uncovers the picture from the top.</summary>
    private void DrawRadial(Image image, Place place, in AtlasSpot spot, Box box, Color32 color, Clip clip)
    {
        var page = spot.Page;
        page.LastUsedFrame = atlas.Frame;
        var middle = (box.Min + box.Max) / 2f;
        var direction = image.FillOrigin == 0 ? 1f : -1f;
        var end = image.FillAmount;
        var last = EdgeAt(0f);
        // The eight corners and middles of the sides, and then where the hand stands.
        for (var i = 1; i <= 8; i++)
        {
            // Each step adds a triangle, as a quad with its last corner doubled. Going by eighths
            // meets the corners of the box, which a longer step could cut off. An amount of 0.3
            // gives shares 0.125, 0.25 and 0.3, and then the loop ends.
            var share = Math.Min(i / 8f, end);
            var next = EdgeAt(share);
            var corners = mesh.Add(page.Texture);
            SetAt(ref corners[0], middle, spot);
            SetAt(ref corners[1], last, spot);
            SetAt(ref corners[2], next, spot);
            SetAt(ref corners[3], next, spot);
            Finish(corners, color, clip, image.IsGrey);
            last = next;
            if (share >= end)
                break;
        }

        Vector2 EdgeAt(float share)
        {
            // Share 0 points up, and with origin 0 the hand turns clockwise. Dividing by the
            // larger part pushes the point out to the edge: at 1/8 sine and cosine are equal, both
            // become 1, and the point is the upper right corner.
            var (sin, cos) = MathF.SinCos(share * MathF.Tau * direction);
            var reach = 1f / Math.Max(MathF.Abs(sin), MathF.Abs(cos));
            return middle + (new Vector2(sin, cos) * reach * box.Size / 2f);
        }

        void SetAt(ref Vertex corner, Vector2 point, in AtlasSpot from)
        {
            var share = box.ShareOf(point);
            // Leaves out the bleed, taking it to be as wide on the right as on the left, and as
            // high below as above.
            var size = new Vector2(from.Width - (2f * from.Left), from.Height - (2f * from.Top));
            Set(ref corner, place.At(point), new Vector2(
                (from.X + from.Left + (share.X * size.X)) / page.Width,
                (from.Y + from.Top + ((1f - share.Y) * size.Y)) / page.Height));
        }
    }

    private void Cell(in AtlasSpot spot, Vector2 min, Vector2 max, Box part, Color32 color, in Clip clip, bool isGrey)
        => Cell(spot, new Place(Vector2.UnitX, Vector2.UnitY, Vector2.Zero), new Box(min, max), part, color, clip, isGrey);

    /// <summary>Draws a part of a painting where it lies when the whole painting covers a box.</summary>
    private void Cell(in AtlasSpot spot, Place place, Box whole, Box part, Color32 color, in Clip clip, bool isGrey)
    {
        var page = spot.Page;
        page.LastUsedFrame = atlas.Frame;
        var corners = mesh.Add(page.Texture);
        Span<Vector2> shares = [part.Min, new Vector2(part.Max.X, part.Min.Y), part.Max, new Vector2(part.Min.X, part.Max.Y)];
        for (var i = 0; i < 4; i++)
        {
            // A share counts from the bottom, a page from the top: with spot.Y 100, Height 40 and
            // a page 1000 high, share 0 reads 0.14 and share 1 reads 0.1.
            Set(ref corners[i], place.At(whole.At(shares[i])), new Vector2(
                (spot.X + (shares[i].X * spot.Width)) / page.Width,
                (spot.Y + ((1f - shares[i].Y) * spot.Height)) / page.Height));
        }
        Finish(corners, color, clip, isGrey);
    }

    private readonly record struct Box(Vector2 Min, Vector2 Max)
    {
        public Vector2 Size => Max - Min;

        public Vector2 At(Vector2 share) => Min + (share * Size);

        /// <summary>
        /// The reverse of At; the box must have width and height, as they divide.
        /// </summary>
        public Vector2 ShareOf(Vector2 point) => (point - Min) / Size;
    }
}
