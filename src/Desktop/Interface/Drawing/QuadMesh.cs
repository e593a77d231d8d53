using System.Numerics;
using System.Runtime.InteropServices;
using Quarnel.Desktop.World;
using Raylib_cs;
using Shader = Quarnel.Desktop.World.Shader;

namespace Quarnel.Desktop.Interface;

/// <summary>
/// All quads of the interface in their order. They stay on the graphics card until something changes, and are drawn in as
/// few calls as their textures allow.
/// </summary>
internal sealed unsafe class QuadMesh : IDisposable
{
    // Sixteen bits count the corners.
    private const int QuadsPerBuffer = 16_000;

    // The textures that one draw call can take from, as quad.frag names them.
    private static readonly string[] Slots = [.. Enumerable.Range(0, 8).Select(static slot => $"pages[{slot}]")];

    private readonly List<Vertex> _vertices = [];
    private readonly List<Call> _calls = []; // also those of fuller pictures, to be used again
    private readonly List<Buffer> _buffers = [];

    // By how many pages they can take from: 1, 2, 4 and 8.
    private readonly Shader[] _shaders =
        [.. Enumerable.Range(0, 4).Select(static power => new Shader("quad", features: $"PAGES {1 << power}"))];

    private readonly record struct Buffer(uint Array, uint Vertices);

    private sealed class Call
    {
        public readonly uint[] Textures = new uint[Slots.Length];
        public int TextureCount;
        public int FirstQuad;
        public int Quads;
    }

    public int QuadCount => _vertices.Count / 4;

    public int CallCount { get; private set; }

    public void Clear()
    {
        _vertices.Clear();
        CallCount = 0;
    }

    /// <summary>Adds four corners, going round. Returns them, so that they can be filled in place.</summary>
    public Span<Vertex> Add(uint texture)
    {
        var quad = QuadCount;
        var call = CallCount > 0 ? _calls[CallCount - 1] : null;
        var slot = call == null ? -1 : FindSlot(call, texture);
        if (slot < 0 || quad % QuadsPerBuffer == 0)
        {
            call = BeginCall(quad);
            slot = FindSlot(call, texture);
        }
        call!.Quads++;
        CollectionsMarshal.SetCount(_vertices, _vertices.Count + 4);
        var corners = CollectionsMarshal.AsSpan(_vertices)[^4..];
        foreach (ref var corner in corners)
            corner = new Vertex { Slot = (byte)slot };
        return corners;
    }

    /// <summary>Hands everything to the graphics card.</summary>
    public void Upload()
    {
        var all = CollectionsMarshal.AsSpan(_vertices);
        for (var i = 0; i * QuadsPerBuffer * 4 < all.Length; i++)
        {
            if (i == _buffers.Count)
                _buffers.Add(MakeBuffer());
            var part = all[(i * QuadsPerBuffer * 4)..Math.Min(all.Length, (i + 1) * QuadsPerBuffer * 4)];
            fixed (Vertex* data = part)
                Rlgl.UpdateVertexBuffer(_buffers[i].Vertices, data, part.Length * Vertex.Size, 0);
        }
    }

    public void Draw(Vector2 picture)
    {
        if (CallCount == 0)
            return;
        Rlgl.DrawRenderBatchActive();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        foreach (var call in CollectionsMarshal.AsSpan(_calls)[..CallCount])
        {
            var shader = _shaders[BitOperations.Log2(BitOperations.RoundUpToPowerOf2((uint)call.TextureCount))];
            shader.Use();
            shader.Set("picture", picture);
            for (var slot = 0; slot < call.TextureCount; slot++)
                shader.SetTexture(Slots[slot], call.Textures[slot], slot);
            Rlgl.EnableVertexArray(_buffers[call.FirstQuad / QuadsPerBuffer].Array);
            Rlgl.DrawVertexArrayElements(call.FirstQuad % QuadsPerBuffer * 6, call.Quads * 6, null);
        }
        Rlgl.DisableVertexArray();
        for (var slot = Slots.Length - 1; slot >= 0; slot--)
        {
            Rlgl.ActiveTextureSlot(slot);
            Rlgl.DisableTexture();
        }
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
        foreach (var shader in _shaders)
            shader.Dispose();
    }

    private Call BeginCall(int firstQuad)
    {
        if (CallCount == _calls.Count)
            _calls.Add(new Call());
        var call = _calls[CallCount++];
        (call.FirstQuad, call.Quads, call.TextureCount) = (firstQuad, 0, 0);
        return call;
    }

    private static int FindSlot(Call call, uint texture)
    {
        for (var i = 0; i < call.TextureCount; i++)
        {
            if (call.Textures[i] == texture)
                return i;
        }
        if (call.TextureCount == Slots.Length)
            return -1;
        call.Textures[call.TextureCount] = texture;
        return call.TextureCount++;
    }

    private static Buffer MakeBuffer()
    {
        var array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        var vertices = Rlgl.LoadVertexBuffer(null, QuadsPerBuffer * 4 * Vertex.Size, true);
        VertexLayout.Set((2, VertexValue.Float), (2, VertexValue.Float), (4, VertexValue.Share),
            (4, VertexValue.Byte), (4, VertexValue.Float));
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
