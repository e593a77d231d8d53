using System.Numerics;
using Quarnel.Engine.World;
using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>Draws the bare shapes of models: flattened they are shadows, blown up they are lines around figures.</summary>
internal sealed class ShapePainter(ModelLibrary library, BonePen bones) : IDisposable
{
    private readonly Shader _shader = new("shape");

    /// <summary>Draws the shadows of all that the camera shows, white on black.</summary>
    public void PaintShadows(VisibleWorld world, Camera camera, in Eye eye)
    {
        Begin(eye, Vector4.One, swell: 0f);
        // Either side of a closed shape gives the whole shadow: half the work is enough.
        Rlgl.EnableBackfaceCulling();
        Rlgl.DisableDepthTest();
        foreach (var view in world.Models)
        {
            if (!view.HasShadow || view.Opacity < 0.5f || view.Dissolve > 0.5f || !ModelPainter.IsSeen(view, camera, eye))
                continue;
            var model = library.Get(view.Model);
            bones.Set(_shader, model, view.Pose);
            _shader.Set("toWorld", view.Matrix * Light.Flatten);
            model.Shadow.Draw();
        }
        End();
    }

    /// <summary>Draws the line around one figure that is drawn already.</summary>
    public void PaintLine(ModelView view, in Eye eye)
    {
        var line = view.Outline;
        Begin(eye, new Vector4(line.R, line.G, line.B, line.A), view.OutlineWidth / MathF.Max(0.01f, MathF.Abs(view.Transform.WorldScale.Y)));
        var model = library.Get(view.Model);
        bones.Set(_shader, model, view.Pose);
        _shader.Set("toWorld", view.Matrix);
        Rlgl.EnableDepthTest();
        Rlgl.SetCullFace(ModelPainter.IsMirrored(view.Matrix * eye.ToScreen) ? ModelPainter.Back : ModelPainter.Front);
        model.Shell.Draw();
        Rlgl.SetCullFace(ModelPainter.Back);
        Rlgl.DisableDepthTest();
        End();
    }

    public void Dispose() => _shader.Dispose();

    private static void End()
    {
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
    }

    private void Begin(in Eye eye, Vector4 paint, float swell)
    {
        Rlgl.DrawRenderBatchActive();
        _shader.Use();
        _shader.Set("toScreen", eye.ToScreen);
        _shader.Set("paint", paint);
        _shader.Set("swell", swell);
    }
}
