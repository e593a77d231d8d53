/*
 * Paints one model as scenery into whichever framebuffer the caller has begun, lit by the given
 * WorldLight. Paint sets every shader value first, then the drawing state, draws the body and puts
 * blending, culling and depth test back for what follows.
 */
using System.Numerics;
using Quarnel.Engine.World;
using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>Draws the scenery of a place, with alpha 1 where shadows and lights can lie.</summary>
internal sealed class SceneryPainter(ModelLibrary library, BonePen bones) : IDisposable
{
    private readonly Shader _shader = new("model", features: "GROUND");

    public void Paint(string address, in Eye eye, WorldLight light)
    {
        var haze = Engine.Color.FromHex(light.Haze);
        // Sends off what raylib has batched so far, before shader and state change under it.
        Rlgl.DrawRenderBatchActive();
        _shader.Use();
        _shader.Set("toScreen", eye.ToScreen);
        _shader.Set("sunDirection", Light.Sun);
        _shader.Set("eyeDirection", -eye.View.Forward);
        _shader.Set("sky", Light.Of(light.Sky));
        _shader.Set("ground", Light.Of(light.Ground));
        _shader.Set("sun", Light.Of(light.Sun) * light.SunStrength);
        _shader.Set("rim", Vector4.Zero);
        _shader.Set("haze", new Vector4(haze.R, haze.G, haze.B, 0.75f));
        _shader.Set("tint", Vector3.One);
        _shader.Set("flash", Vector3.Zero);
        _shader.Set("opacity", 1f);

        var model = library.Get(address);
        var place = Matrix4x4.CreateScale(1f, 1f, -1f);
        bones.Set(_shader, model, null);
        _shader.Set("toWorld", place);
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        // Alpha has to arrive as the shader writes it, since Scenery passes it on as a mark and
        // not as opacity.
        Rlgl.DisableColorBlend();
        // Mirroring reverses the winding of triangles, and place already flips z. So the side to
        // cull follows from the whole transform, or the model would show its inside.
        Rlgl.SetCullFace(ModelPainter.IsMirrored(place * eye.ToScreen) ? ModelPainter.Front : ModelPainter.Back);
        model.Body.Draw();
        Rlgl.EnableColorBlend();
        Rlgl.SetCullFace(ModelPainter.Back);
        Rlgl.DisableDepthTest();
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
    }

    public void Dispose() => _shader.Dispose();
}
