/*
 * Keeps six corners in clip space on the graphics card, where -1 to 1 spans the viewport, so no
 * camera matrix is needed. Draw leaves shader, blending and depth test to its caller.
 */
using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>Two triangles that cover the whole viewport.</summary>
internal sealed unsafe class ScreenQuad : IDisposable
{
    private readonly uint _layout;
    private readonly uint _corners;

    public ScreenQuad()
    {
        _layout = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_layout);
        ReadOnlySpan<float> corners = [-1f, -1f, 1f, -1f, 1f, 1f, -1f, -1f, 1f, 1f, -1f, 1f];
        fixed (float* first = corners)
            _corners = Rlgl.LoadVertexBuffer(first, corners.Length * sizeof(float), false);
        // Describes the buffer loaded just before, and the enabled vertex array keeps that for
        // Draw.
        VertexLayout.Set((2, VertexValue.Float));
        Rlgl.DisableVertexArray();
    }

    public void Draw()
    {
        Rlgl.EnableVertexArray(_layout);
        Rlgl.DrawVertexArray(0, 6);
        Rlgl.DisableVertexArray();
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(_layout);
        Rlgl.UnloadVertexBuffer(_corners);
    }
}
