using System.Numerics;
using System.Runtime.InteropServices;
using Quarnel.Engine;

namespace Quarnel.Desktop.Interface;

/// <summary>A corner of a quad as the graphics card gets it. Positions are pixels from the picture's lower left corner.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct Vertex
{
    public const int Size = 40;

    public Vector2 Position;
    public Vector2 TexturePoint;
    public Color32 Color;
    public byte IsGrey;
    public byte Fade;
    public ushort Unused;
    public Vector4 Clip;
}
