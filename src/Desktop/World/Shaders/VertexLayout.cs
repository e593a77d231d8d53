using Raylib_cs;

namespace Quarnel.Desktop.World;

internal enum VertexValue
{
    Float,

    /// <summary>A whole number from 0 to 255.</summary>
    Byte,

    /// <summary>A byte that the shader gets as 0 to 1.</summary>
    Share,

    /// <summary>A signed byte that the shader gets as -1 to 1.</summary>
    SignedShare,
}

/// <summary>Tells the graphics card what the vertices are made of that were handed to it last.</summary>
internal static class VertexLayout
{
    /// <param name="parts">In the order of the shader's places; together they are one vertex, without gaps.</param>
    public static void Set(params ReadOnlySpan<(int Count, VertexValue Kind)> parts)
    {
        var size = 0;
        foreach (var (count, kind) in parts)
            size += count * SizeOf(kind);
        var offset = 0;
        for (var place = 0; place < parts.Length; place++)
        {
            var (count, kind) = parts[place];
            Rlgl.SetVertexAttribute((uint)place, count, TypeOf(kind), kind is VertexValue.Share or VertexValue.SignedShare, size, offset);
            Rlgl.EnableVertexAttribute((uint)place);
            offset += count * SizeOf(kind);
        }
    }

    private static int SizeOf(VertexValue kind) => kind == VertexValue.Float ? sizeof(float) : sizeof(byte);

    /// <summary>OpenGL's number for it.</summary>
    private static int TypeOf(VertexValue kind) => kind switch
    {
        VertexValue.Float => 0x1406,
        VertexValue.SignedShare => 0x1400,
        _ => 0x1401,
    };
}
