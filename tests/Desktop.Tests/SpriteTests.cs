/*
 * Paints each sprite named in the table onto one small bitmap and collects those that fail or
 * leave it empty, so that a single run names them all.
 */
using Quarnel.Desktop.Sprites;
using Quarnel.Engine;
using SkiaSharp;

namespace Quarnel.Desktop.Tests;

public class SpriteTests
{
    [Fact]
    public void EverySpriteOfTheTableCanBePainted()
    {
        var painter = new SpritePainter();
        using var bitmap = new SKBitmap(64, 64);
        using var canvas = new SKCanvas(bitmap);
        var faults = new List<string>();

        foreach (var name in SpriteNames.Table.Names)
        {
            // Without clearing, the sprite before would still be there and hide that this one
            // paints nothing.
            canvas.Clear();
            try
            {
                painter.Paint(canvas, name, bitmap.Width, bitmap.Height);
                // After Clear the bytes are all 0, so one that differs proves that something was
                // painted.
                if (bitmap.Bytes.All(value => value == 0))
                    faults.Add($"{name}: nothing is seen");
            }
            catch (Exception fault) when (fault is FormatException or KeyNotFoundException or ArgumentException)
            {
                faults.Add($"{name}: {fault.Message}");
            }
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
