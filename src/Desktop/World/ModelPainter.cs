/*
 * Draws the models in view, solid ones first and fading ones later. Paint sorts them into two
 * lists and draws the solid ones without blending; PaintClear draws the other list, so it relies
 * on a Paint earlier in the same frame. Each model picks one of three variants of the same shader,
 * by its mood and the lamps near it. Begin therefore gives all three what is common to the frame,
 * and End puts the drawing state back for whoever draws next.
 */
using System.Numerics;
using Quarnel.Engine.World;
using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>Draws lit models.</summary>
internal sealed class ModelPainter(ModelLibrary library, BonePen bones, ShapePainter shapes) : IDisposable
{
    /// <summary>
    /// The sides as SetCullFace takes them, each naming the one that is left out.
    /// </summary>
    public const int Front = 0;
    public const int Back = 1;

    private const int ModelsAtOnce = 50;

    private readonly Shader _plain = new("model");

    // Near a shot or a blast.
    private readonly Shader _lit = new("model", features: "LAMPS");

    // Looks that few models have at a time: greyed, dissolving.
    private readonly Shader _moody = new("model", features: ["MOOD", "LAMPS"]);

    private readonly List<ModelView> _solid = [];
    private readonly List<ModelView> _clear = [];

    public bool IsSoftware { get; set; }

    /// <summary>
    /// Only the model's position is tested against the screen, so the reach has to cover its body,
    /// or it would vanish while part of it is still in view. Without clips the reach is 3 units.
    /// </summary>
    public static bool IsSeen(ModelView view, Camera camera, in Eye eye)
        => !view.IsHidden && view.Dissolve < 1f && view.Opacity > 0f && view.Model.Length > 0 && camera.Shows(view.Object)
            && eye.Sees(view.Transform.Position, 2f + (view.Clips?.Height ?? 1f));

    /// <summary>Mirrored shapes show their triangles the wrong way round; unheeded, they turn into black cut-outs.</summary>
    public static bool IsMirrored(Matrix4x4 toScreen) => toScreen.GetDeterminant() > 0f;

    /// <param name="isCutOut">Leaves in alpha where anything was drawn, in place of how much it glows.</param>
    public void Paint(VisibleWorld world, Camera camera, in Eye eye, WorldLight light, LampList lamps, bool isCutOut)
    {
        _solid.Clear();
        _clear.Clear();
        foreach (var view in world.Models)
        {
            if (IsSeen(view, camera, eye))
                (view.Opacity < 1f ? _clear : _solid).Add(view);
        }
        Begin(eye, isCutOut);
        // Alpha carries glow or the cut-out here, not opacity; blending by it would make solid
        // models see-through.
        Rlgl.DisableColorBlend();
        for (var i = 0; i < _solid.Count; i++)
        {
            // In software the work is handed over in portions: with 120 models, before number 0,
            // 50 and 100.
            if (IsSoftware && i % ModelsAtOnce == 0)
                OpenGl.Flush();
            Paint(_solid[i], eye, light, lamps);
        }
        Rlgl.EnableColorBlend();
        End();
        PaintOutlines(_solid, eye);
    }

    /// <summary>
    /// Those that are fading, once all others are inked: the line around them has to fade too, so it is drawn with them.
    /// </summary>
    public void PaintClear(in Eye eye, WorldLight light, LampList lamps, bool isCutOut)
    {
        if (_clear.Count == 0)
            return;
        Begin(eye, isCutOut);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        foreach (var view in _clear)
        {
            // Two passes, so that the far side of a figure doesn't shine through its near side.
            Rlgl.ColorMask(false, false, false, false);
            // This pass leaves only depth behind. The next one draws the same triangles again, and
            // only those nearest to the eye match that depth and get their colour.
            Paint(view, eye, light, lamps);
            Rlgl.ColorMask(true, true, true, true);
            Paint(view, eye, light, lamps);
        }
        End();
        // The ink takes the model's opacity, so a figure at 0.3 has a line at 0.3 too.
        foreach (var view in _clear)
            shapes.PaintLine(view, eye, InkPainter.Tone.WithAlpha(view.Opacity), InkPainter.Width);
        PaintOutlines(_clear, eye);
    }

    public void Dispose()
    {
        _plain.Dispose();
        _lit.Dispose();
        _moody.Dispose();
    }

    private static void End()
    {
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        // Paint may have left the front culled for a mirrored model, which would hide the ordinary
        // shapes drawn after it.
        Rlgl.SetCullFace(Back);
        Rlgl.DisableDepthTest();
    }

    private void Begin(in Eye eye, bool isCutOut)
    {
        Rlgl.DrawRenderBatchActive();
        // Values belong to one shader and don't carry over to the others. Leaving one out would
        // show its models with the view of an earlier frame.
        foreach (var shader in (ReadOnlySpan<Shader>)[_moody, _lit, _plain])
        {
            shader.Use();
            shader.Set("toScreen", eye.ToScreen);
            shader.Set("sunDirection", Light.Sun);
            shader.Set("eyeDirection", -eye.View.Forward);
            shader.Set("isCutOut", isCutOut ? 1f : 0f);
        }
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    private void Paint(ModelView view, in Eye eye, WorldLight light, LampList lamps)
    {
        var isMoody = view.Greyscale > 0f || view.Dissolve > 0f;
        // Called for every model, as it also sets which lamps ShowChosen hands over further down.
        var hasLamps = lamps.Choose(view.Transform.Position, 1f + (view.Clips?.Height ?? 1f));
        // Mood goes before lamps, because that variant can do both: a greyed figure beside a blast
        // is still lit by it.
        var shader = isMoody ? _moody : hasLamps ? _lit : _plain;
        shader.Use();
        if (isMoody)
            shader.Set("mood", new Vector2(view.Greyscale, view.Dissolve));
        // A moody model needs this even when no lamp reaches it: it then gets black ones, instead
        // of those of the moody model before it.
        if (isMoody || hasLamps)
            lamps.ShowChosen(shader);

        var model = library.Get(view.Model);
        var matrix = view.Matrix;
        bones.Set(shader, model, view.Pose);
        shader.Set("toWorld", matrix);
        SetLight(shader, view.Light, light);
        // The tint is squared into light, like the sky and the sun; flash and glowing are handed
        // over as they are.
        shader.Set("tint", new Vector3(view.Tint.R * view.Tint.R, view.Tint.G * view.Tint.G, view.Tint.B * view.Tint.B));
        shader.Set("flash", new Vector3(view.Flash.R, view.Flash.G, view.Flash.B));
        shader.Set("glowing", new Vector4(view.Lamps.R, view.Lamps.G, view.Lamps.B, view.Lamps.A));
        shader.Set("opacity", view.Opacity);
        // Turning one axis around changes the sign of the determinant, turning two cancels out.
        // The whole way to the screen is tested, because the view's own matrix has a sign as well.
        Rlgl.SetCullFace(IsMirrored(matrix * eye.ToScreen) ? Front : Back);
        model.Body.Draw();
    }

    private void PaintOutlines(List<ModelView> views, in Eye eye)
    {
        foreach (var view in views)
        {
            // An outline with no alpha means there is none.
            if (view.Outline.A > 0f)
                shapes.PaintLine(view, eye, view.Outline, view.OutlineWidth);
        }
    }

    private static void SetLight(Shader shader, ModelLight kind, WorldLight light)
    {
        // The sun follows the world for all kinds. Squad and enemies have a fixed sky, ground and
        // rim of their own, so they stand out alike in any world light; the rest take the world's
        // and no rim. The factor comes after squaring: 0x8F gives 0.314, and times 1.2 that is
        // 0.377.
        var sun = Light.Of(light.Sun) * light.SunStrength;
        switch (kind)
        {
            case ModelLight.Squad:
                SetLight(shader, Light.Of(0x8FA9C9) * 1.2f, Light.Of(0x5B4A58) * 1.2f, sun, new Vector4(Light.Of(0xBFE3FF), 0.5f));
                break;
            case ModelLight.Enemy:
                SetLight(shader, Light.Of(0x8C9BD0) * 1.2f, Light.Of(0x5A3A60) * 1.2f, sun, new Vector4(Light.Of(0xD7B8FF), 0.75f));
                break;
            default:
                SetLight(shader, Light.Of(light.Sky), Light.Of(light.Ground), sun, Vector4.Zero);
                break;
        }
    }

    private static void SetLight(Shader shader, Vector3 sky, Vector3 ground, Vector3 sun, Vector4 rim)
    {
        shader.Set("sky", sky);
        shader.Set("ground", ground);
        shader.Set("sun", sun);
        shader.Set("rim", rim);
    }
}
