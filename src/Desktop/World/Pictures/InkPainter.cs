using System.Numerics;
using Quarnel.Engine.World;
using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>
/// Draws the dark line around all figures at once, found by their depth: for a crowd that costs a fraction of drawing
/// each figure a second time.
/// </summary>
internal sealed class InkPainter : IDisposable
{
    /// <summary>In world units.</summary>
    public const float Width = 0.02f;

    // Close up it would look like a frame.
    private const float MostPixels = 3f;

    public static readonly Engine.Color Tone = Engine.Color.FromHex(0x120D18);

    private readonly ScreenPass _pass = new("ink");

    public void Paint(WorldPicture onto, ViewBox part, in Eye eye, float far, bool isCutOut)
    {
        // A camera's own picture is shown at half its size.
        var most = isCutOut ? MostPixels * 2f * Engine.ScreenSpace.Scale : MostPixels;
        onto.BeginColorOnly(part);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        var shader = _pass.Begin(part);
        shader.Set("size", new Vector2(onto.Width, onto.Height));
        shader.Set("width", Math.Clamp(Width * part.Height * onto.Height / (2f * eye.View.HalfHeight), 1f, Math.Max(1f, most)));
        shader.Set("far", far);
        shader.Set("ink", new Vector3(Tone.R, Tone.G, Tone.B));
        shader.SetTexture("depth", onto.Depth, 1);
        _pass.Draw(isBlended: true);
        onto.Begin(part);
    }

    public void Dispose() => _pass.Dispose();
}
