/*
 * Draws the ground in one pass over the screen, out of pictures made beforehand. Prepare brings
 * the scenery up to date and paints the shadows into a picture of their own; Paint then binds both
 * as textures and lets the shader join them with the light, the wind and the lamps. So Prepare has
 * to come before Paint, with the same view, or shadows and scenery lie beside the ground they
 * belong to.
 */
using System.Numerics;
using Quarnel.Engine;
using Quarnel.Engine.World;
using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>Shows the ground in the light of this frame: with shadows, clouds and the lights of shots.</summary>
internal sealed class GroundPainter(SceneryPainter scenery, ShapePainter shapes) : IDisposable
{
    private static readonly Vector2 Wind = new(0.07f, -0.025f);

    private readonly Shader _shader = new("ground");
    private readonly ScreenGrid _grid = new();
    private readonly Scenery _scenery = new(scenery);
    private readonly PlainPicture _shadows = new();

    /// <summary>Off the screen.</summary>
    /// <param name="height">of the world's picture</param>
    public void Prepare(VisibleWorld world, Camera camera, GroundView ground, int height, int screenHeight)
    {
        var eye = new Eye(camera.View, camera.FarClip);
        _scenery.Prepare(ground, eye.View, height, Math.Max(height, screenHeight));
        // Half as sharp: shadows are soft.
        _shadows.Fit((int)(height * eye.View.Aspect / 2f), height / 2);
        _shadows.Begin(Raylib_cs.Color.Black);
        shapes.PaintShadows(world, camera, eye);
        _shadows.End();
    }

    public void Paint(in Eye eye, WorldLight light, LampList lamps, bool isCutOut)
    {
        var view = eye.View;
        var middle = view.ToRay(Vector2.Zero).OnGround();
        // Raylib's waiting batch goes out first, or it would be drawn later, over the ground and
        // in another state.
        Rlgl.DrawRenderBatchActive();
        _shader.Use();
        // Half the width and height of the ground in view, then its middle. The ground lies aslant
        // to the eye, so the height is stretched: a half height of 5 with 0.5 as the Z of up
        // covers 10 units each way.
        _shader.Set("toGround",
            new Vector4(view.HalfHeight * view.Aspect, view.HalfHeight / Vector3.Dot(view.Up, Vector3.UnitZ), middle.X, middle.Z));
        _shader.Set("shade", Light.Shade(light));
        _shader.Set("leftTint", Light.Tint(light.LeftTint));
        _shader.Set("rightTint", Light.Tint(light.RightTint));
        // The time starts over at 10,000 seconds, so that a float still has fine steps for it; the
        // shift stays within 700 and 250 units.
        _shader.Set("wind", Wind * (float)(Time.Now % 10_000));
        _shader.Set("isCutOut", isCutOut ? 1f : 0f);
        _shader.SetTexture("picture", _scenery.Texture.Id, 1);
        _shader.SetTexture("shadows", _shadows.Texture.Id, 2);
        lamps.Show(_shader);
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        _grid.Draw();
        Rlgl.EnableColorBlend();
        Rlgl.DisableShader();
    }

    public void Dispose()
    {
        _scenery.Dispose();
        _shadows.Dispose();
        _grid.Dispose();
        _shader.Dispose();
    }
}
