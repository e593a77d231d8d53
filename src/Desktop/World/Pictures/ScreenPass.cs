using System.Numerics;
using Quarnel.Engine.World;
using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>Works out every point of a picture by one shader.</summary>
internal sealed class ScreenPass(string fragment, params string[] features) : IDisposable
{
    private readonly Shader _shader = new("screen", fragment, features);
    private readonly ScreenQuad _quad = new();

    /// <summary>Its settings can be made until it is drawn.</summary>
    public Shader Begin() => Begin(ViewBox.Whole);

    /// <param name="part">Of the pictures that it takes from.</param>
    public Shader Begin(ViewBox part)
    {
        Rlgl.DrawRenderBatchActive();
        _shader.Use();
        _shader.Set("part", new Vector4(part.X + (part.Width / 2f), part.Y + (part.Height / 2f), part.Width / 2f, part.Height / 2f));
        return _shader;
    }

    /// <summary>Over the whole viewport.</summary>
    public void Draw(bool isBlended = false)
    {
        Rlgl.DisableDepthTest();
        if (!isBlended)
            Rlgl.DisableColorBlend();
        _quad.Draw();
        Rlgl.EnableColorBlend();
        Rlgl.DisableShader();
    }

    /// <summary>Only where something stands in front: all other points cost nothing.</summary>
    public void DrawBehind()
    {
        Rlgl.EnableDepthTest();
        Rlgl.DisableDepthMask();
        Rlgl.DisableColorBlend();
        OpenGl.SetDepthTest(OpenGl.Greater);
        _quad.Draw();
        OpenGl.SetDepthTest(OpenGl.LessOrEqual);
        Rlgl.EnableColorBlend();
        Rlgl.EnableDepthMask();
        Rlgl.DisableDepthTest();
        Rlgl.DisableShader();
    }

    public void Dispose()
    {
        _quad.Dispose();
        _shader.Dispose();
    }
}
