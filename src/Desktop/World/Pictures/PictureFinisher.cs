using System.Numerics;
using Quarnel.Engine;
using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>Brings the painted world onto the screen: smooths its edges and lets what glows shine over its surroundings.</summary>
internal sealed class PictureFinisher : IDisposable
{
    // The shine is soft: a quarter of the sharpness is plenty.
    private const int GlowShare = 4;

    private static readonly Vector4 Whole = new(0.5f, 0.5f, 0.5f, 0.5f);

    private readonly Shader _gather = new("screen", "glow");
    private readonly Shader _finish = new("screen", "finish");
    private readonly Shader _smooth = new("screen", "finish", "EDGES");
    private readonly ScreenQuad _quad = new();

    private RenderTexture2D _glow;
    private RenderTexture2D _blurred;

    /// <summary>Beside the screen: what shines, and how far. The answer is the last texture drawn.</summary>
    public Texture2D Prepare(WorldPicture picture, int height)
    {
        var width = height * picture.Width / picture.Height;
        Fit(ref _glow, width / GlowShare, height / GlowShare);
        Fit(ref _blurred, width / GlowShare, height / GlowShare);
        var pixel = Vector2.One / new Vector2(_glow.Texture.Width, _glow.Texture.Height);
        Pass(picture.Color.Id, _glow, pixel / 4f, gathers: true);
        for (var reach = 1f; reach <= 2f; reach++)
        {
            Pass(_glow.Texture.Id, _blurred, pixel * new Vector2(reach, 0f), gathers: false);
            Pass(_blurred.Texture.Id, _glow, pixel * new Vector2(0f, reach), gathers: false);
        }
        return _glow.Texture;
    }

    /// <summary>On the screen, over the whole viewport.</summary>
    public void Paint(WorldPicture picture)
    {
        Rlgl.DrawRenderBatchActive();
        Paint(_finish, picture);
        // With several points for each pixel the edges are smooth already.
        if (picture.Height < ScreenSpace.Height * ScreenSpace.Scale * 1.5f)
            Paint(_smooth, picture);
    }

    public void Dispose()
    {
        Unload(ref _glow);
        Unload(ref _blurred);
        _quad.Dispose();
        _gather.Dispose();
        _finish.Dispose();
        _smooth.Dispose();
    }

    private static void Fit(ref RenderTexture2D picture, int width, int height)
    {
        (width, height) = (Math.Max(1, width), Math.Max(1, height));
        if (picture.Texture.Width == width && picture.Texture.Height == height)
            return;
        Unload(ref picture);
        picture = Raylib.LoadRenderTexture(width, height);
        Raylib.SetTextureFilter(picture.Texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(picture.Texture, TextureWrap.Clamp);
    }

    private static void Unload(ref RenderTexture2D picture)
    {
        if (picture.Id != 0)
            Raylib.UnloadRenderTexture(picture);
        picture = default;
    }

    private void Paint(Shader shader, WorldPicture picture)
    {
        shader.Use();
        shader.Set("part", Whole);
        shader.Set("size", new Vector2(picture.Width, picture.Height));
        shader.SetTexture("picture", picture.Color.Id, 1);
        shader.SetTexture("glow", _glow.Texture.Id, 2);
        Draw();
    }

    private void Pass(uint from, RenderTexture2D to, Vector2 pace, bool gathers)
    {
        Raylib.BeginTextureMode(to);
        _gather.Use();
        _gather.Set("part", Whole);
        _gather.Set("pace", pace);
        _gather.Set("gathers", gathers ? 1f : 0f);
        _gather.SetTexture("picture", from, 1);
        Draw();
        Raylib.EndTextureMode();
    }

    private void Draw()
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        _quad.Draw();
        Rlgl.EnableColorBlend();
        Rlgl.DisableShader();
    }
}
