using System.Diagnostics.CodeAnalysis;

namespace Quarnel.Engine;

/// <summary>Something that can be destroyed while others still hold a reference to it.</summary>
public interface ILife
{
    bool IsDestroyed { get; }
}

public static class Life
{
    /// <summary>False for null and for everything destroyed: the one test to ask before touching another object.</summary>
    public static bool IsAlive([NotNullWhen(true)] this object? thing)
        => thing is ILife life ? !life.IsDestroyed : thing != null;

    // The same for those who are asked thousands of times in a frame: no search for the interface.
    public static bool IsAlive([NotNullWhen(true)] this Component? thing) => thing is { IsDestroyed: false };

    public static bool IsAlive([NotNullWhen(true)] this GameObject? thing) => thing is { IsDestroyed: false };
}
