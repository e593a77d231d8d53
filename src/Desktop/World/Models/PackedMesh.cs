/*
 * Shrinks mesh data to vertices of 24 bytes and indices of 16 bits, which GpuMesh copies to the
 * card as they lie in memory.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Quarnel.Desktop.World;

/// <summary>Triangles in the layout that <c>model.vert</c> reads.</summary>
internal sealed class PackedMesh
{
    public PackedMesh(MeshData data)
    {
        // Checked before the casts below, which would wrap silently: index 65,536 would become 0.
        if (data.Vertices.Count > ushort.MaxValue)
            throw new InvalidDataException($"{data.Vertices.Count} vertices are more than one mesh can hold");
        Vertices = [.. data.Vertices.Select(static vertex => new Vertex(vertex))];
        Indices = [.. data.Indices.Select(static index => (ushort)index)];
    }

    public Vertex[] Vertices { get; }

    public ushort[] Indices { get; }

    [StructLayout(LayoutKind.Sequential)]
    public readonly struct Vertex(ModelVertex from)
    {
        private readonly Vector3 _point = from.Point;
        /// <summary>
        /// From -1..1 to -127..127, cut towards zero: -0.5 gives -63.
        /// </summary>
        private readonly sbyte _normalX = (sbyte)(from.Normal.X * 127f);
        private readonly sbyte _normalY = (sbyte)(from.Normal.Y * 127f);
        private readonly sbyte _normalZ = (sbyte)(from.Normal.Z * 127f);
        /// <summary>
        /// Fills the normal up to four bytes, so that the colour starts at byte 16.
        /// </summary>
        private readonly sbyte _unused;
        private readonly byte _red = Share(from.Paint.X);
        private readonly byte _green = Share(from.Paint.Y);
        private readonly byte _blue = Share(from.Paint.Z);
        private readonly byte _lit = Share(from.Paint.W);
        private readonly int _bone = from.Bone;

        /// <summary>
        /// Clamped first, as a value above 1 wouldn't fit a byte; 0.53 gives 135.
        /// </summary>
        private static byte Share(float value) => (byte)MathF.Round(Math.Clamp(value, 0f, 1f) * 255f);
    }
}
