namespace Quarnel.Playtest;

/// <summary>A player's folder. It outlasts the sessions that play on it.</summary>
/// <param name="kept">Without it a new player's, which goes when it is no longer needed.</param>
public sealed class Profile(string? kept = null) : IDisposable
{
    public string Folder { get; } = (kept == null ? Directory.CreateTempSubdirectory("quarnel") : Directory.CreateDirectory(kept)).FullName;

    public void CopyTo(string copy)
    {
        foreach (var file in Directory.EnumerateFiles(Folder, "*", SearchOption.AllDirectories))
        {
            var target = new FileInfo(Path.Combine(copy, Path.GetRelativePath(Folder, file)));
            target.Directory!.Create();
            File.Copy(file, target.FullName, overwrite: true);
        }
    }

    public void Dispose()
    {
        if (kept == null)
            Directory.Delete(Folder, recursive: true);
    }
}
