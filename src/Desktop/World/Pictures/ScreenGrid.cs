/*
 * Builds a fixed grid of triangles in clip space once and keeps it on the graphics card, so that
 * Draw only binds and draws it. The caller enables the shader and sets its values before.
 */
using System.Numerics;
using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>Covers the whole viewport with small squares, for shaders that work at their corners.</summary>
internal sealed unsafe class ScreenGrid : IDisposable
{
    private const int Columns = 64;
    /// <summary>
    /// 65 by 37 corners make 2405, which a ushort index can hold; a much finer grid would overflow
    /// it.
    /// </summary>
    private const int Rows = 36;

    private readonly uint _layout;
    private readonly uint _corners;
    private readonly uint _indices;
    private readonly int _count;

    public ScreenGrid()
    {
        var corners = new List<Vector2>();
        var indices = new List<ushort>();
        for (var row = 0; row <= Rows; row++)
        {
            for (var column = 0; column <= Columns; column++)
            {
                var here = corners.Count;
                corners.Add(new Vector2((2f * column / Columns) - 1f, (2f * row / Rows) - 1f));
                if (row == 0 || column == 0)
                    continue;
                // The corner one row lower, as a row has Columns + 1 corners. For the first square
                // here is 66 and below is 1, which gives the triangles 0, 1, 66 and 0, 66, 65.
                var below = here - Columns - 1;
                foreach (var corner in (ReadOnlySpan<int>)[below - 1, below, here, below - 1, here, here - 1])
                    indices.Add((ushort)corner);
            }
        }
        _count = indices.Count;

        _layout = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_layout);
        fixed (Vector2* first = corners.ToArray())
            _corners = Rlgl.LoadVertexBuffer(first, corners.Count * sizeof(Vector2), false);
        VertexLayout.Set((2, VertexValue.Float));
        // The vertex array remembers this index buffer, so it is loaded while the array is still
        // enabled.
        fixed (ushort* first = indices.ToArray())
            _indices = Rlgl.LoadVertexBufferElement(first, _count * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    public void Draw()
    {
        Rlgl.EnableVertexArray(_layout);
        Rlgl.DrawVertexArrayElements(0, _count, null);
        Rlgl.DisableVertexArray();
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(_layout);
        Rlgl.UnloadVertexBuffer(_corners);
        Rlgl.UnloadVertexBuffer(_indices);
    }
}
