using System.Runtime.InteropServices;

namespace Quarnel.Engine.Tests;

/// <summary>
/// Lets SQLite's files in a folder grow only so far together, as on a full disk, by standing in for the call that writes them. That
/// call is Linux's: elsewhere nothing is limited.
/// </summary>
internal sealed class SmallDisk : IDisposable
{
    private const int SetSystemCallAt = 144; // in SQLite's description of the system

    private readonly DirectoryInfo _folder;
    private readonly long _room;
    private readonly WriteCall _write;

    public SmallDisk(string folder, long room)
    {
        (_folder, _room, _write) = (new DirectoryInfo(folder), room, Write);
        Use(Marshal.GetFunctionPointerForDelegate(_write));
    }

    private delegate nint WriteCall(int file, nint bytes, nint count, long at);

    private delegate int SetSystemCall(nint system, string name, nint call);

    public void Dispose()
    {
        Use(0);
        GC.KeepAlive(_write); // SQLite called it until now
    }

    private static void Use(nint call)
    {
        if (!OperatingSystem.IsLinux())
            return;
        var system = FindSystem("unix");
        var set = Marshal.GetDelegateForFunctionPointer<SetSystemCall>(Marshal.ReadIntPtr(system, SetSystemCallAt));
        Assert.Equal(0, set(system, "pwrite", call));
    }

    private nint Write(int file, nint bytes, nint count, long at)
    {
        var written = new FileInfo(File.ResolveLinkTarget($"/proc/self/fd/{file}", returnFinalTarget: false)!.FullName);
        return written.DirectoryName == _folder.FullName && !HasRoom(at + count - written.Length) ? 0 : WriteAt(file, bytes, count, at);
    }

    private bool HasRoom(long growth) => growth <= 0 || _folder.GetFiles().Sum(static it => it.Length) + growth <= _room;

    [DllImport("e_sqlite3", EntryPoint = "sqlite3_vfs_find")]
    private static extern nint FindSystem(string name);

    [DllImport("libc", EntryPoint = "pwrite64")]
    private static extern nint WriteAt(int file, nint bytes, nint count, long at);
}
