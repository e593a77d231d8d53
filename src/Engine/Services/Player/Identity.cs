using System.Text.Json;

namespace Quarnel.Engine;

/// <summary>
/// Who this machine and its player are. Drawn once and kept beside the preferences, not in them: a profile that meets
/// another id than its own counts as somebody else's.
/// </summary>
public sealed record Identity(string DeviceId, string DeviceName, string AccountId, string PlayerName)
{
    /// <summary>Reads the file or its copy. Without either a new machine joins this account, if there is one.</summary>
    public static Identity Load(string path, string? knownAccount)
    {
        var copy = path + ".backup";
        var identity = TryRead(path) ?? TryRead(copy)
            ?? new Identity(NewId(), NameOr(Environment.MachineName, "PC"), knownAccount ?? NewId(),
                NameOr(Environment.UserName, "Player"));
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);

            // Only what is missing: the one whole file must not be half written when the game dies.
            foreach (var file in new[] { copy, path }.Where(file => TryRead(file) != identity))
                File.WriteAllText(file, JsonSerializer.Serialize(identity));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The player's id can't be kept: {failure.Message}");
        }
        return identity;
    }

    public static string NewId() => Guid.NewGuid().ToString("N");

    private static string NameOr(string name, string fallback) => string.IsNullOrWhiteSpace(name) ? fallback : name;

    private static Identity? TryRead(string path)
    {
        try
        {
            var found = File.Exists(path) ? JsonSerializer.Deserialize<Identity>(File.ReadAllText(path)) : null;
            return found is { DeviceId.Length: > 0, DeviceName.Length: > 0, AccountId.Length: > 0, PlayerName.Length: > 0 } ? found : null;
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} is damaged: {failure.Message}");
            return null;
        }
    }
}
