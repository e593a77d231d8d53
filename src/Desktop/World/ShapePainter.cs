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
            if (!view.HasShadow || !ModelPainter.IsSeen(view, camera, eye))
                continue;
            var model = library.Get(view.Model);
            bones.Set(_shader, model, view.Pose);
            _shader.Set("toWorld", view.Matrix * Light.Flatten);
            _shader.Set("paint", new Vector4(1f, 1f, 1f, view.Opacity * (1f - view.Dissolve)));
            model.Shadow.Draw();
        }
        End();
    }

    /// <summary>Draws the line around one figure that is drawn already.</summary>
    /// <param name="width">In world units.</param>
    public void PaintLine(ModelView view, in Eye eye, Engine.Color color, float width)
    {
        Begin(eye, new Vector4(color.R, color.G, color.B, color.A), width / MathF.Max(0.01f, MathF.Abs(view.Transform.WorldScale.Y)));
        var model = library.Get(view.Model);
        bones.Set(_shader, model, view.Pose);
        _shader.Set("toWorld", view.Matrix);
        Rlgl.EnableDepthTest();
        Rlgl.SetCullFace(ModelPainter.IsMirrored(view.Matrix * eye.ToScreen) ? ModelPainter.Back : ModelPainter.Front);
        if (color.A < 1f)
        {
            // Where the line lies over itself it must not get thicker.
            Rlgl.ColorMask(false, false, false, false);
            model.Shell.Draw();
            Rlgl.ColorMask(true, true, true, true);
        }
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
