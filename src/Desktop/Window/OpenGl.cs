using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quarnel.Desktop;

/// <summary>The few calls into the system's OpenGL that raylib doesn't offer. Only with an open window.</summary>
internal static unsafe class OpenGl
{
    /// <summary>Raylib's own test: what is nearer, or as near, is drawn.</summary>
    public const uint LessOrEqual = 0x0203;
    public const uint Greater = 0x0204;

    private const uint RendererName = 0x1F01;
    private const uint FlatTexture = 0x0DE1;
    private const uint Depth = 0x1902;
    private const uint Depth16 = 0x81A5;
    private const uint UnsignedShort = 0x1403;

    private static readonly string[] SoftwareRenderers = ["llvmpipe", "softpipe", "SwiftShader", "Software", "Basic Render"];
    private static readonly delegate* unmanaged<void> FlushCall = (delegate* unmanaged<void>)Find("glFlush");
    private static readonly delegate* unmanaged<void> FinishCall = (delegate* unmanaged<void>)Find("glFinish");

    private static readonly delegate* unmanaged<uint, void> DepthTestCall = (delegate* unmanaged<uint, void>)Find("glDepthFunc");

    /// <summary>Whether the processor draws in place of a graphics card.</summary>
    public static bool IsSoftware { get; } = IsNamedLikeSoftware();

    /// <summary>In software it lets the other cores begin with what was ordered so far, while this one goes on ordering.</summary>
    public static void Flush()
    {
        DrawingOrders.Close();
        if (FlushCall != null)
            FlushCall();
    }

    /// <summary>Waits until all that was ordered is drawn.</summary>
    public static void Finish()
    {
        DrawingOrders.Close();
        if (FinishCall != null)
            FinishCall();
    }

    /// <summary>Which points are drawn, by their depth beside that of what is there.</summary>
    public static void SetDepthTest(uint test)
    {
        if (DepthTestCall != null)
            DepthTestCall(test);
    }

    /// <summary>A depth texture of 16 bits, where raylib's has 32.</summary>
    public static uint LoadCoarseDepth(int width, int height)
    {
        var fill = (delegate* unmanaged<uint, int, uint, int, int, int, uint, uint, void*, void>)Find("glTexImage2D");
        if (fill == null)
            return Rlgl.LoadTextureDepth(width, height, false);
        var texture = Rlgl.LoadTextureDepth(1, 1, false);
        Rlgl.EnableTexture(texture);
        fill(FlatTexture, 0, Depth16, width, height, 0, Depth, UnsignedShort, null);
        Rlgl.DisableTexture();
        return texture;
    }

    private static bool IsNamedLikeSoftware()
    {
        var getString = (delegate* unmanaged<uint, nint>)Find("glGetString");
        var name = getString == null ? null : Marshal.PtrToStringUTF8(getString(RendererName));
        return name != null && SoftwareRenderers.Any(it => name.Contains(it, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>0 when it is missing.</summary>
    public static nint Find(string call)
    {
        var file = OperatingSystem.IsWindows() ? "opengl32.dll"
            : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
            : "libGL.so.1";
        return NativeLibrary.TryLoad(file, out var library) && NativeLibrary.TryGetExport(library, call, out var address) ? address : 0;
    }
}
