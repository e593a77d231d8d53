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
    private const uint Ink = 0x120D18;

    // In world units; close up it would look like a frame, so it stays within that many pixels.
    private const float Width = 0.02f;
    private const float MostPixels = 3f;

    private readonly Shader _shader = new("screen", "ink");
    private readonly ScreenQuad _quad = new();

    public void Paint(WorldPicture onto, ViewBox part, in Eye eye, float far)
    {
        var ink = Engine.Color.FromHex(Ink);
        onto.BeginColorOnly(part);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        _shader.Use();
        _shader.Set("part", new Vector4(part.X + (part.Width / 2f), part.Y + (part.Height / 2f), part.Width / 2f, part.Height / 2f));
        _shader.Set("pixel", Vector2.One / new Vector2(onto.Width, onto.Height));
        _shader.Set("width", Math.Clamp(Width * part.Height * onto.Height / (2f * eye.View.HalfHeight), 1f, MostPixels));
        _shader.Set("far", far);
        _shader.Set("ink", new Vector3(ink.R, ink.G, ink.B));
        _shader.SetTexture("depth", onto.Depth, 1);
        Rlgl.DisableDepthTest();
        Rlgl.EnableColorBlend();
        _quad.Draw();
        Rlgl.DisableShader();
        onto.Begin(part);
    }

    public void Dispose()
    {
        _quad.Dispose();
        _shader.Dispose();
    }
}
