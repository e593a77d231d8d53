using System.Numerics;
using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>A program of the graphics card and its settings by name.</summary>
internal sealed unsafe class Shader : IDisposable
{
    private readonly uint _id;
    private readonly Dictionary<string, int> _places = [];

    /// <param name="name">Of the files <c>name.vert</c> and <c>name.frag</c>, in whichever folder they lie.</param>
    /// <param name="features">Switch on what the code has under <c>#ifdef</c>.</param>
    public Shader(string name, string? fragment = null, params string[] features)
    {
        using var vertexCode = ReadCode(name + ".vert", features).ToUtf8Buffer();
        using var fragmentCode = ReadCode((fragment ?? name) + ".frag", features).ToUtf8Buffer();
        _id = Rlgl.LoadShaderCode(vertexCode.AsPointer(), fragmentCode.AsPointer());
        if (_id == 0 || _id == Rlgl.GetShaderIdDefault())
            throw new InvalidOperationException($"The graphics card refuses the shader '{name}'");
    }

    public void Use() => Rlgl.EnableShader(_id);

    public void Set(string name, float value) => Rlgl.SetUniform(Place(name), &value, (int)ShaderUniformDataType.Float, 1);

    public void Set(string name, Vector2 value) => Rlgl.SetUniform(Place(name), &value, (int)ShaderUniformDataType.Vec2, 1);

    public void Set(string name, Vector3 value) => Rlgl.SetUniform(Place(name), &value, (int)ShaderUniformDataType.Vec3, 1);

    public void Set(string name, Vector4 value) => Rlgl.SetUniform(Place(name), &value, (int)ShaderUniformDataType.Vec4, 1);

    public void Set(string name, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values)
            Rlgl.SetUniform(Place(name), first, (int)ShaderUniformDataType.Vec4, values.Length);
    }

    /// <summary>The shader multiplies points from the left, as the engine does: <c>point * matrix</c>.</summary>
    public void Set(string name, Matrix4x4 value) => Rlgl.SetUniformMatrix(Place(name), value);

    /// <summary>A texture under a slot that nobody else uses meanwhile.</summary>
    public void SetTexture(string name, uint texture, int slot)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
        Rlgl.SetUniform(Place(name), &slot, (int)ShaderUniformDataType.Int, 1);
        Rlgl.ActiveTextureSlot(0);
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(_id);

    private static string ReadCode(string file, string[] features)
    {
        using var stream = typeof(Shader).Assembly.GetManifestResourceStream(file)
            ?? throw new InvalidOperationException($"There is no shader '{file}'");
        using var reader = new StreamReader(stream);
        var code = reader.ReadToEnd();
        var firstLine = code.IndexOf('\n') + 1; // the version has to come first
        return code.Insert(firstLine, string.Concat(features.Select(static feature => $"#define {feature}\n")));
    }

    private int Place(string name)
    {
        if (_places.TryGetValue(name, out var place))
            return place;
        using var text = name.ToUtf8Buffer();
        return _places[name] = Rlgl.GetLocationUniform(_id, text.AsPointer());
    }
}
