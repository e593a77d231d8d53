using System.Numerics;
using Quarnel.Engine.World;
using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>Draws models: lit bodies, their outlines, and their flattened shapes for the shadows.</summary>
internal sealed class ModelPainter : IDisposable
{
    private const int Front = 0;
    private const int Back = 1;

    private static readonly Vector4 White = Vector4.One;

    private readonly Shader _shader = new("model");
    private readonly ModelLibrary _library;
    private readonly Vector4[] _bones = new Vector4[Skeleton.MostBones * 3];
    private readonly List<ModelView> _seen = [];
    private readonly List<ModelView> _clear = [];

    public ModelPainter(ModelLibrary library) => _library = library;

    /// <summary>Draws all shadows of what the camera shows, white on black.</summary>
    public void PaintShadows(VisibleWorld world, Camera camera, in Eye eye)
    {
        Begin(eye);
        _shader.Set("flat_color", White);
        _shader.Set("mood", Vector2.Zero);
        _shader.Set("swell", 0f);
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthTest();
        foreach (var view in world.Models)
        {
            if (!view.HasShadow || view.Opacity < 0.5f || view.Dissolve > 0.5f || !IsSeen(view, camera, eye))
                continue;
            var model = _library.Get(view.Model);
            Place(model, view, view.Matrix * Light.Flatten);
            model.Shell.Draw();
        }
        Rlgl.EnableBackfaceCulling();
        End();
    }

    public void Paint(VisibleWorld world, Camera camera, in Eye eye, WorldLight light, LampList lamps)
    {
        _seen.Clear();
        _clear.Clear();
        foreach (var view in world.Models)
        {
            if (IsSeen(view, camera, eye))
                (view.Opacity < 1f ? _clear : _seen).Add(view);
        }
        Begin(eye);
        lamps.Show(_shader);
        _shader.Set("haze", Vector4.Zero);
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();

        Rlgl.DisableColorBlend();
        foreach (var view in _seen)
            PaintOne(view, eye, light);
        Rlgl.EnableColorBlend();
        foreach (var view in _clear)
            PaintClear(view, eye, light);
        End();
    }

    /// <summary>Draws the scenery of a place, with alpha 1 where the ground is level.</summary>
    public void PaintGround(string address, in Eye eye, WorldLight light)
    {
        Begin(eye);
        SetLight(Light.Of(light.Sky), Light.Of(light.Ground), Light.Of(light.Sun) * light.SunStrength, Vector4.Zero);
        _shader.Set("lampCount", 0f);
        _shader.Set("haze", new Vector4(Light.Of(light.Haze), 0.75f));
        _shader.Set("tint", White);
        _shader.Set("flash", Vector3.Zero);
        _shader.Set("mood", Vector2.Zero);
        _shader.Set("flat_color", Vector4.Zero);
        _shader.Set("swell", 0f);
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        var model = _library.Get(address);
        Pose(model, null);
        var place = Matrix4x4.CreateScale(1f, 1f, -1f);
        _shader.Set("toWorld", place);
        SetFacing(place * eye.ToScreen);
        model.Body.Draw();
        Rlgl.EnableColorBlend();
        End();
    }

    public void Dispose() => _shader.Dispose();

    private static bool IsSeen(ModelView view, Camera camera, in Eye eye)
        => !view.IsHidden && view.Dissolve < 1f && view.Opacity > 0f && view.Model.Length > 0 && camera.Shows(view.Object)
            && eye.Sees(view.Transform.Position, 2f + (view.Clips?.Height ?? 1f));

    private void Begin(in Eye eye)
    {
        Rlgl.DrawRenderBatchActive();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        _shader.Use();
        _shader.Set("toScreen", eye.ToScreen);
        _shader.Set("sunDirection", Light.Sun);
        _shader.Set("eyeDirection", -eye.View.Forward);
    }

    private static void End()
    {
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.SetCullFace(Back);
        Rlgl.DisableDepthTest();
    }

    /// <summary>Two passes, so that the far side of a figure doesn't shine through its near side.</summary>
    private void PaintClear(ModelView view, in Eye eye, WorldLight light)
    {
        Rlgl.ColorMask(false, false, false, false);
        PaintOne(view, eye, light);
        Rlgl.ColorMask(true, true, true, true);
        PaintOne(view, eye, light);
    }

    private void PaintOne(ModelView view, in Eye eye, WorldLight light)
    {
        var model = _library.Get(view.Model);
        var matrix = view.Matrix;
        Place(model, view, matrix);
        var isMirrored = SetFacing(matrix * eye.ToScreen);
        SetLight(view.Light, light);
        _shader.Set("tint", new Vector4(MathF.Pow(view.Tint.R, 2.2f), MathF.Pow(view.Tint.G, 2.2f), MathF.Pow(view.Tint.B, 2.2f), view.Opacity));
        _shader.Set("flash", new Vector3(view.Flash.R, view.Flash.G, view.Flash.B));
        _shader.Set("mood", new Vector2(view.Greyscale, view.Dissolve));
        _shader.Set("flat_color", Vector4.Zero);
        _shader.Set("swell", 0f);
        model.Body.Draw();

        if (view.OutlineWidth <= 0f)
            return;
        var scale = MathF.Max(0.01f, MathF.Abs(view.Transform.WorldScale.Y));
        _shader.Set("swell", view.OutlineWidth / scale);
        _shader.Set("flat_color", new Vector4(view.Outline.R, view.Outline.G, view.Outline.B, MathF.Max(0.01f, view.Opacity)));
        Rlgl.SetCullFace(isMirrored ? Back : Front);
        model.Shell.Draw();
    }

    private void Place(Model model, ModelView view, Matrix4x4 matrix)
    {
        Pose(model, view.Pose);
        _shader.Set("toWorld", matrix);
    }

    private void Pose(Model model, IPose? pose)
    {
        if (model.Skeleton is { } skeleton)
        {
            skeleton.Pose(pose, _bones);
            _shader.Set("bones", _bones.AsSpan(0, skeleton.Count * 3));
        }
        else
        {
            _shader.Set("bones", [Vector4.UnitX, Vector4.UnitY, Vector4.UnitZ]);
        }
    }

    /// <summary>Mirrored shapes show their triangles the wrong way round; without this they turn into black cut-outs.</summary>
    private static bool SetFacing(Matrix4x4 toScreen)
    {
        var isMirrored = toScreen.GetDeterminant() > 0f;
        Rlgl.SetCullFace(isMirrored ? Front : Back);
        return isMirrored;
    }

    private void SetLight(ModelLight kind, WorldLight light)
    {
        var sun = Light.Of(light.Sun) * light.SunStrength;
        switch (kind)
        {
            case ModelLight.Squad:
                SetLight(Light.Of(0x8FA9C9) * 1.2f, Light.Of(0x5B4A58) * 1.2f, sun, new Vector4(Light.Of(0xBFE3FF), 0.5f));
                break;
            case ModelLight.Enemy:
                SetLight(Light.Of(0x8C9BD0) * 1.2f, Light.Of(0x5A3A60) * 1.2f, sun, new Vector4(Light.Of(0xD7B8FF), 0.75f));
                break;
            default:
                SetLight(Light.Of(light.Sky), Light.Of(light.Ground), sun, Vector4.Zero);
                break;
        }
    }

    private void SetLight(Vector3 sky, Vector3 ground, Vector3 sun, Vector4 rim)
    {
        _shader.Set("sky", sky);
        _shader.Set("ground", ground);
        _shader.Set("sun", sun);
        _shader.Set("rim", rim);
    }
}
