/*
 * Brackets drawing in canvas units: Begin sets viewport, matrices and render state, and End pops
 * both matrices and widens the viewport to the whole window again. Each Begin needs its End, or
 * the matrix stacks keep growing.
 */
using Quarnel.Engine;
using Raylib_cs;

namespace Quarnel.Desktop;

/// <summary>Lets raylib draw in canvas units with y up, inside the letter boxes.</summary>
internal static class CanvasView
{
    public static void Begin()
    {
        // Batched shapes take the state that holds when they are flushed, so earlier ones must go
        // out before it changes.
        Rlgl.DrawRenderBatchActive();
        var margin = ScreenSpace.Margin;
        var size = ScreenSpace.Size * ScreenSpace.Scale;
        Rlgl.Viewport((int)margin.X, (int)margin.Y, (int)size.X, (int)size.Y);

        Rlgl.MatrixMode(MatrixMode.Projection);
        Rlgl.PushMatrix();
        Rlgl.LoadIdentity();
        Rlgl.Ortho(0, ScreenSpace.Width, 0, ScreenSpace.Height, -1, 1);
        Rlgl.MatrixMode(MatrixMode.ModelView);
        Rlgl.PushMatrix();
        Rlgl.LoadIdentity();

        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling(); // y points up, so raylib's own quads show their backs
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    public static void End()
    {
        // Likewise, canvas shapes must be flushed while their matrices still stand.
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableBackfaceCulling();
        Rlgl.MatrixMode(MatrixMode.Projection);
        Rlgl.PopMatrix();
        Rlgl.MatrixMode(MatrixMode.ModelView);
        Rlgl.PopMatrix();
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }
}
