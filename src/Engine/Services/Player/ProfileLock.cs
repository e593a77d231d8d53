namespace Quarnel.Engine;

/// <summary>Keeps a second game from the data of a running one: they would overwrite each other's progress.</summary>
public static class ProfileLock
{
    /// <summary>Whoever only reads the file soon lets go of it; a game doesn't.</summary>
    private const int PatienceMilliseconds = 1000;

    // Held to the very end, when the last data is written. The system lets go of it, after a crash too; the file stays.
    private static FileStream? _held;

    /// <summary>False when another running game has taken this folder.</summary>
    public static bool TryTake(string folder) => SpinWait.SpinUntil(() => TryOnce(folder), PatienceMilliseconds);

    private static bool TryOnce(string folder)
    {
        var path = Path.Combine(folder, "running");
        try
        {
            Directory.CreateDirectory(folder);
            // Who only reads can hold it too, on a disk that lets nobody write.
            _held = new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Where the file can't even be made nobody holds it, and nothing is saved that could be overwritten.
            return failure is not IOException || !File.Exists(path);
        }
    }
}
