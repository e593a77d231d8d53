using System.Runtime.InteropServices;

namespace Quarnel.Desktop;

/// <summary>The two calls into the system's OpenGL that raylib doesn't offer. Only with an open window.</summary>
internal static unsafe class OpenGl
{
    private const uint RendererName = 0x1F01;

    private static readonly string[] SoftwareRenderers = ["llvmpipe", "softpipe", "SwiftShader", "Software", "Basic Render"];
    private static readonly delegate* unmanaged<void> FlushCall = (delegate* unmanaged<void>)Find("glFlush");

    /// <summary>Whether the processor draws in place of a graphics card.</summary>
    public static bool IsSoftware { get; } = IsNamedLikeSoftware();

    /// <summary>In software it lets the other cores begin with what was ordered so far, while this one goes on ordering.</summary>
    public static void Flush()
    {
        if (FlushCall != null)
            FlushCall();
    }

    private static bool IsNamedLikeSoftware()
    {
        var getString = (delegate* unmanaged<uint, nint>)Find("glGetString");
        var name = getString == null ? null : Marshal.PtrToStringUTF8(getString(RendererName));
        return name != null && SoftwareRenderers.Any(it => name.Contains(it, StringComparison.OrdinalIgnoreCase));
    }

    private static nint Find(string call)
    {
        var file = OperatingSystem.IsWindows() ? "opengl32.dll"
            : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
            : "libGL.so.1";
        return NativeLibrary.TryLoad(file, out var library) && NativeLibrary.TryGetExport(library, call, out var address) ? address : 0;
    }
}
