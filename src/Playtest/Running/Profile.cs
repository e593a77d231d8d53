namespace Quarnel.Playtest;

/// <summary>A new player's folder, which goes when it is no longer needed. It outlasts the sessions that play on it.</summary>
public sealed class Profile : IDisposable
{
    public string Folder { get; } = Directory.CreateTempSubdirectory("quarnel").FullName;

    public void Dispose() => Directory.Delete(Folder, recursive: true);
}
