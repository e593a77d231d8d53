using System.Numerics;
using Quarnel.Engine.World;
using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>
/// Keeps the scenery as a picture of twice the screen's sharpness, somewhat larger than what the camera sees, and shows
/// the right part of it with the shadows and lights of this frame.
/// </summary>
internal sealed class GroundPainter(SceneryPainter scenery) : IDisposable
{
    private const float Sharpness = 2f;
    private const float Reserve = 1.12f;

    private readonly Shader _shader = new("ground");
    private readonly ScreenQuad _quad = new();
    private readonly CloudPicture _clouds = new();

    private RenderTexture2D _picture;
    private GroundView? _ground;
    private CameraView _stored;
    private int _storedHeight;

    /// <summary>Draws the picture anew when ground, window or camera have left it. Off the screen.</summary>
    public void Prepare(GroundView ground, in Eye eye, int screenHeight)
    {
        var view = eye.View;
        if (ground == _ground && screenHeight == _storedHeight && Holds(view))
            return;
        (_ground, _storedHeight) = (ground, screenHeight);
        _stored = view with { HalfHeight = view.HalfHeight * Reserve };

        var height = (int)(screenHeight * Sharpness * Reserve);
        var width = (int)(height * view.Aspect);
        if (_picture.Texture.Width != width || _picture.Texture.Height != height)
        {
            Unload();
            _picture = Raylib.LoadRenderTexture(width, height);
            Raylib.SetTextureFilter(_picture.Texture, TextureFilter.Bilinear);
        }
        Raylib.BeginTextureMode(_picture);
        var depth = Engine.Color.FromHex(ground.Light.Depth).ToBytes();
        Raylib.ClearBackground(new Raylib_cs.Color(depth.R, depth.G, depth.B, (byte)0));
        scenery.Paint(ground.Model, new Eye(_stored, 200f), ground.Light);
        Raylib.EndTextureMode();
    }

    public void Paint(GroundView ground, in Eye eye, Texture2D shadows, LampList lamps, bool isCutOut)
    {
        var view = eye.View;
        var shift = _stored.Project(view.Position);
        var scale = view.HalfHeight / _stored.HalfHeight;
        var middle = view.ToRay(Vector2.Zero).OnGround();

        Rlgl.DrawRenderBatchActive();
        _shader.Use();
        _shader.Set("toPicture", new Vector4(scale / 2f, scale / 2f, (shift.X + 1f) / 2f, (shift.Y + 1f) / 2f));
        _shader.Set("toGround", new Vector4(view.HalfHeight * view.Aspect, view.HalfHeight / Vector3.Dot(view.Up, Vector3.UnitZ), middle.X, middle.Z));
        _shader.Set("shade", Light.Shade(ground.Light));
        _shader.SetTexture("picture", _picture.Texture.Id, 1);
        _shader.SetTexture("shadows", shadows.Id, 2);
        _shader.SetTexture("clouds", _clouds.Texture.Id, 3);
        _shader.Set("wind", new Vector2(0.011f, -0.004f) * (float)(Engine.Time.Now % 10_000));
        _shader.Set("isCutOut", isCutOut ? 1f : 0f);
        lamps.Show(_shader);
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        _quad.Draw();
        Rlgl.EnableColorBlend();
        Rlgl.DisableShader();
    }

    public void Dispose()
    {
        Unload();
        _clouds.Dispose();
        _quad.Dispose();
        _shader.Dispose();
    }

    private bool Holds(CameraView view)
    {
        if (view.Rotation != _stored.Rotation || view.Aspect != _stored.Aspect)
            return false;
        var shift = _stored.Project(view.Position);
        var room = 1f - (view.HalfHeight / _stored.HalfHeight);
        // Far closer than stored it would look soft.
        return MathF.Abs(shift.X) <= room && MathF.Abs(shift.Y) <= room && room < 0.5f;
    }

    private void Unload()
    {
        if (_picture.Id != 0)
            Raylib.UnloadRenderTexture(_picture);
        _picture = default;
    }
}
