using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics.X86;

namespace Quarnel.Engine;

/// <summary>For what a hundred actors do in every frame: it is asked a few turns before its own.</summary>
public interface IPrefetches
{
    /// <summary>Names to <see cref="Prefetch"/> what its turn will read, and does nothing else.</summary>
    void PrefetchTurn();
}

/// <summary>
/// Drawing a picture empties the processor's caches, so each frame waits for every object that it looks at, one after the
/// other. What is asked for ahead comes side by side. These are only hints: a wrong or outdated one does no harm.
/// </summary>
public static class Prefetch
{
    private const int LineBytes = 64;

    /// <param name="bytes">about its size</param>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static unsafe void Object(object? wanted, int bytes = 2 * LineBytes)
    {
        if (!Sse.IsSupported || wanted == null)
            return;
        var address = (byte*)Unsafe.As<object, nint>(ref wanted); // not pinned: nothing is read through it
        for (var offset = 0; offset < bytes; offset += LineBytes)
            Sse.Prefetch0(address + offset);
    }
}
