/*
 * Compiles a shader program that draws quads positioned in pixels, each with its own texture slot,
 * tint and clipping window. The constructor ties the slots to texture units once; Begin then
 * enables the program and sets the picture's size. Binding textures, blending and drawing are left
 * to the caller.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quarnel.Desktop.Interface;

/// <summary>Draws quads from several textures in one call, cut off at a rectangle each.</summary>
internal sealed unsafe class QuadShader : IDisposable
{
    /// <summary>Textures that one draw call can take from.</summary>
    public const int Slots = 8;

    private const int Int = 4; // rlgl's number for an int uniform
    /// <summary>
    /// This hides the type of the same name, so Begin spells that out in full.
    /// </summary>
    private const int Vector2 = 1;

    /// <summary>
    /// Pixels become clip space from -1 to 1: with a picture 800 wide, x = 200 gives -0.5. The tint
    /// is multiplied by its alpha here, so blending must expect premultiplied colours.
    /// </summary>
    private const string VertexCode = """
        #version 330
        layout(location = 0) in vec2 position;
        layout(location = 1) in vec2 texturePoint;
        layout(location = 2) in vec4 color;
        layout(location = 3) in vec4 options;
        layout(location = 4) in vec4 clip;
        uniform vec2 picture;
        out vec2 at;
        out vec2 point;
        out vec4 tint;
        flat out vec4 how;
        flat out vec4 window;
        void main()
        {
            at = position;
            point = texturePoint;
            tint = vec4(color.rgb * color.a, color.a);
            how = options;
            window = clip;
            gl_Position = vec4(position / picture * 2.0 - 1.0, 0.0, 1.0);
        }
        """;

    /// <summary>
    /// GLSL 3.30 indexes sampler arrays only by constants, hence the chain of tests; its length and
    /// the array's must match Slots. Grey leaves alpha alone. The fade scales all four channels, as
    /// premultiplied colour needs: 5 pixels below the window's top with a fade of 20 leaves a
    /// quarter.
    /// </summary>
    private const string PixelCode = """
        #version 330
        uniform sampler2D pages[8];
        in vec2 at;
        in vec2 point;
        in vec4 tint;
        flat in vec4 how;
        flat in vec4 window;
        out vec4 result;
        vec4 look()
        {
            int slot = int(how.x + 0.5);
            if (slot == 0) return texture(pages[0], point);
            if (slot == 1) return texture(pages[1], point);
            if (slot == 2) return texture(pages[2], point);
            if (slot == 3) return texture(pages[3], point);
            if (slot == 4) return texture(pages[4], point);
            if (slot == 5) return texture(pages[5], point);
            if (slot == 6) return texture(pages[6], point);
            return texture(pages[7], point);
        }
        void main()
        {
            if (at.x < window.x || at.y < window.y || at.x > window.z || at.y > window.w)
                discard;
            vec4 color = look() * tint;
            if (how.y > 0.5)
                color.rgb = vec3(dot(color.rgb, vec3(0.3, 0.59, 0.11)));
            if (how.z > 0.5)
                color *= clamp(min(at.y - window.y, window.w - at.y) / how.z, 0.0, 1.0);
            result = color;
        }
        """;

    private readonly uint _program;
    private readonly int _picture;

    public QuadShader()
    {
        // OpenGL wants zero-terminated bytes that the garbage collector won't move. They can be
        // freed once the program is built.
        var vertexCode = Marshal.StringToHGlobalAnsi(VertexCode);
        var pixelCode = Marshal.StringToHGlobalAnsi(PixelCode);
        _program = Rlgl.LoadShaderCode((sbyte*)vertexCode, (sbyte*)pixelCode);
        Marshal.FreeHGlobal(vertexCode);
        Marshal.FreeHGlobal(pixelCode);
        _picture = Locate("picture");
        // Uniforms go to the program in use, so it must be enabled first. The program remembers
        // its slots, so Begin needn't set them again.
        Rlgl.EnableShader(_program);
        for (var slot = 0; slot < Slots; slot++)
            Rlgl.SetUniform(Locate($"pages[{slot}]"), &slot, Int, 1);
        Rlgl.DisableShader();
    }

    /// <summary>
    /// Leaves the program enabled for the draw calls that follow.
    /// </summary>
    public void Begin(System.Numerics.Vector2 picture)
    {
        Rlgl.EnableShader(_program);
        Rlgl.SetUniform(_picture, &picture, Vector2, 1);
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(_program);

    /// <summary>
    /// Needs _program to be set already. OpenGL answers -1 for a name that isn't an active uniform.
    /// </summary>
    private int Locate(string name)
    {
        var text = Marshal.StringToHGlobalAnsi(name);
        var location = Rlgl.GetLocationUniform(_program, (sbyte*)text);
        Marshal.FreeHGlobal(text);
        return location;
    }
}
