/*
 * Collects quads in memory, copies them to vertex buffers and draws them in the order they were
 * added. Add and CutTo keep two lists in step: the corners, four to a quad, and the runs that
 * share a texture. Upload must follow changes before Draw, which takes corners from the buffers
 * but runs from the list. No run crosses from one buffer into the next.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Quarnel.Desktop.World;
using Raylib_cs;
using Shader = Quarnel.Desktop.World.Shader;

namespace Quarnel.Desktop.Interface;

/// <summary>
/// All quads of the interface in their order. They stay on the graphics card until something changes, and are drawn in one
/// call for each run on the same texture: a shader that chose among several would be compiled anew for each mixture of them.
/// </summary>
internal sealed unsafe class QuadMesh : IDisposable
{
    // Sixteen bits count the corners.
    private const int QuadsPerBuffer = 16_000;

    /// <summary>
    /// Quad n has its corners at 4n to 4n + 3.
    /// </summary>
    private readonly List<Vertex> _vertices = [];
    private readonly List<Call> _calls = [];
    private readonly List<Buffer> _buffers = [];
    private readonly Shader _shader = new("quad");

    private readonly record struct Buffer(uint Array, uint Vertices);

    private record struct Call(uint Texture, int FirstQuad, int Quads);

    public int Count => _vertices.Count / 4;

    public void Clear()
    {
        _vertices.Clear();
        _calls.Clear();
    }

    /// <summary>Adds four corners, going round. Returns them, so that they can be filled in place.</summary>
    public Span<Vertex> Add(uint texture)
    {
        var quad = _vertices.Count / 4;
        // Quad 0 begins a run by the first test, so the last run is never looked up in an empty
        // list. The same test begins one at quad 16,000, where the next buffer starts.
        if (quad % QuadsPerBuffer == 0 || _calls[^1].Texture != texture)
            _calls.Add(new Call(texture, quad, 0));
        // Through the span the count changes in place; the list's indexer would return a copy.
        CollectionsMarshal.AsSpan(_calls)[^1].Quads++;
        CollectionsMarshal.SetCount(_vertices, _vertices.Count + 4);
        var corners = CollectionsMarshal.AsSpan(_vertices)[^4..];
        // SetCount may expose what was there before. The returned span holds only until the next
        // Add, which may move the list to new memory.
        corners.Clear();
        return corners;
    }

    /// <summary>Leaves only the first quads, so many.</summary>
    public void CutTo(int count)
    {
        // The count must not exceed Count, or the list would grow. With runs of 10 and 5 quads,
        // cutting to 12 leaves 10 and 2; cutting to 10 removes the second run.
        CollectionsMarshal.SetCount(_vertices, count * 4);
        while (_calls.Count > 0 && _calls[^1].FirstQuad >= count)
            _calls.RemoveAt(_calls.Count - 1);
        if (_calls.Count > 0)
            _calls[^1] = _calls[^1] with { Quads = count - _calls[^1].FirstQuad };
    }

    /// <summary>Hands everything to the graphics card.</summary>
    public void Upload()
    {
        var all = CollectionsMarshal.AsSpan(_vertices);
        for (var i = 0; i * QuadsPerBuffer * 4 < all.Length; i++)
        {
            // Buffers are made when first needed and kept for later uploads, even after Clear.
            if (i == _buffers.Count)
                _buffers.Add(MakeBuffer());
            var part = all[(i * QuadsPerBuffer * 4)..Math.Min(all.Length, (i + 1) * QuadsPerBuffer * 4)];
            fixed (Vertex* data = part)
                Rlgl.UpdateVertexBuffer(_buffers[i].Vertices, data, part.Length * Vertex.Size, 0);
        }
    }

    public void Draw(Vector2 picture)
    {
        if (_calls.Count == 0)
            return;
        // What raylib has batched so far must be drawn first, or it would land on top of the
        // quads.
        Rlgl.DrawRenderBatchActive();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        _shader.Use();
        _shader.Set("picture", picture);
        foreach (var call in _calls)
        {
            _shader.SetTexture("page", call.Texture, 0);
            // Quad 16,010 lies in buffer 1 as its quad 10, so its indices begin at 60.
            Rlgl.EnableVertexArray(_buffers[call.FirstQuad / QuadsPerBuffer].Array);
            Rlgl.DrawVertexArrayElements(call.FirstQuad % QuadsPerBuffer * 6, call.Quads * 6, null);
        }
        Rlgl.DisableVertexArray();
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    public void Dispose()
    {
        foreach (var buffer in _buffers)
        {
            Rlgl.UnloadVertexBuffer(buffer.Vertices);
            Rlgl.UnloadVertexArray(buffer.Array);
        }
        _shader.Dispose();
    }

    private static Buffer MakeBuffer()
    {
        var array = Rlgl.LoadVertexArray();
        // The vertex array records the layout and the index buffer set while it is bound, so Draw
        // need only enable it.
        Rlgl.EnableVertexArray(array);
        var vertices = Rlgl.LoadVertexBuffer(null, QuadsPerBuffer * 4 * Vertex.Size, true);
        VertexLayout.Set((2, VertexValue.Float), (2, VertexValue.Float), (4, VertexValue.Share),
            (4, VertexValue.Byte), (4, VertexValue.Float));
        // The indices never change: quad 1 gets 4, 5, 6 and 4, 6, 7, two triangles along one
        // diagonal. The highest is 63,999, within a ushort.
        var indices = new ushort[QuadsPerBuffer * 6];
        for (var quad = 0; quad < QuadsPerBuffer; quad++)
        {
            ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
            for (var i = 0; i < 6; i++)
                indices[(quad * 6) + i] = (ushort)((quad * 4) + corners[i]);
        }
        fixed (ushort* data = indices)
            Rlgl.LoadVertexBufferElement(data, indices.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
        return new Buffer(array, vertices);
    }
}
