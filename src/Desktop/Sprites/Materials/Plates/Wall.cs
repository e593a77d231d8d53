/*
 * Paints one of three white line patterns, chosen at construction. Paint clips to the box and
 * moves the origin to its corner, so the pattern methods need only a size, count from (0, 0) and
 * may draw past the edges. Comb and shelves get their variety from Scatter, which depends on
 * nothing but the indices.
 */
using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

public enum WallPattern
{
    /// <summary>Drawing paper.</summary>
    Grid,

    /// <summary>Cells under a lens.</summary>
    Comb,

    /// <summary>Rows of books.</summary>
    Shelves,
}

/// <summary>White lines on nothing: tinted and faint, they tell one room of the base from another.</summary>
public sealed class Wall(WallPattern pattern) : Material
{
    public override Insets Border(float height) => default;

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        canvas.Save();
        canvas.ClipRect(box);
        canvas.Translate(box.Left, box.Top);
        if (pattern == WallPattern.Grid)
            PaintGrid(canvas, box.Size);
        else if (pattern == WallPattern.Comb)
            PaintComb(canvas, box.Size);
        else
            PaintShelves(canvas, box.Size);
        canvas.Restore();
    }

    private static void PaintGrid(SKCanvas canvas, SKSize size)
    {
        const float Step = 30f;
        for (var i = 0; i * Step < Math.Max(size.Width, size.Height); i++)
        {
            var ink = SKColors.White.Fade(i % 5 == 0 ? 1f : 0.35f);
            canvas.Fill(SKRect.Create(i * Step, 0f, 2f, size.Height), ink);
            canvas.Fill(SKRect.Create(0f, i * Step, size.Width, 2f), ink);
        }
    }

    private static void PaintComb(SKCanvas canvas, SKSize size)
    {
        const float Radius = 64f;
        var across = Radius * MathF.Sqrt(3f);
        // Rows lie 96 apart and go one beyond the edge: a height of 200 gets middles at 0, 96, 192
        // and 288.
        for (var row = 0; (row - 1) * Radius * 1.5f < size.Height; row++)
        {
            for (var column = 0; (column - 1) * across < size.Width; column++)
            {
                // Odd rows move half a cell, about 55, to the side, so that the cells interlock.
                var middle = new SKPoint((column + (row % 2 / 2f)) * across, row * Radius * 1.5f);
                using var cell = new SKPath();
                cell.AddPoly([.. Enumerable.Range(0, 6).Select(corner => middle + Corner(corner))]);
                canvas.Stroke(cell, SKColors.White.Fade(0.3f + (0.7f * Scatter(row, column))), 2f);
            }
        }

        // The 5 taken off the radius keeps neighbouring cells from sharing a line.
        static SKPoint Corner(int number)
            => new(MathF.Sin(number * MathF.Tau / 6f) * (Radius - 5f), MathF.Cos(number * MathF.Tau / 6f) * (Radius - 5f));
    }

    private static void PaintShelves(SKCanvas canvas, SKSize size)
    {
        const float Step = 180f;
        // A last shelf whose board lies below the box is still painted, since its books may reach
        // up into view.
        for (var row = 1; (row - 1) * Step < size.Height; row++)
        {
            var board = (row * Step) - 12f;
            canvas.Fill(SKRect.Create(0f, board, size.Width, 12f), SKColors.White);
            var left = 0f;
            for (var book = 0; left < size.Width; book++)
            {
                var (width, height) = (18f + (26f * Scatter(row, book)), 90f + (56f * Scatter(book, row + 7)));
                var worn = Scatter(book + 3, row + 20);
                // A low value leaves a gap in the row, as left moves on whether or not a book is
                // painted.
                if (worn > 0.15f)
                    canvas.Fill(SKRect.Create(left, board - height - 2f, width, height), SKColors.White.Fade(0.7f * worn));
                left += width + 4f;
            }
        }
    }

    /// <summary>0 to 1, without order, and the same at each painting.</summary>
    private static float Scatter(int a, int b) => MathF.Abs(MathF.Sin((a * 12.9898f) + (b * 78.233f)) * 43758.547f) % 1f;
}
