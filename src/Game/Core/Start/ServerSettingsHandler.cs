using UserData;

namespace Bootstrap;

/// <summary>Reads what the operators say about versions, and what it means for this one.</summary>
public static class ServerSettingsHandler
{
    public static async Task<(bool IsLoaded, Settings? Settings)> LoadSettings(Environment? serverType = null)
    {
        if (!ServerConfig.IsConnectNetwork)
            return (false, null);
        var json = await ServerConfig.GetSettingsDB(serverType).Read();
        Log.Info($"Settings: {json}");
        return string.IsNullOrEmpty(json) ? (false, null) : (true, SerializeHelper.FromJson<Settings>(json));
    }

    public static Task SaveSettings(Settings settings, Environment? serverType = null)
        => ServerConfig.GetSettingsDB(serverType).Write(SerializeHelper.ToJson(settings));

    /// <summary>Only a version that is listed so: nobody keeps a list for the desktop, and a missing entry must lock nobody out.</summary>
    public static bool IsForceUpdate(Settings settings)
        => GetManagedVersions(settings)
            .Find(static entry => entry.Version == Application.Version) is { StateType: VersionStateType.ForceUpdate };

    /// <summary>Whether a newer version is offered. The newest is picked as text: 1.9.0 lies above 1.10.0.</summary>
    public static bool IsSoftUpdate(Settings settings)
    {
        var newest = GetManagedVersions(settings)
            .Where(static entry => entry.StateType == VersionStateType.SoftUpdate)
            .Select(static entry => entry.Version)
            .Max(StringComparer.Ordinal);
        return newest != null && Utility.GetVersionInt(Application.Version) < Utility.GetVersionInt(newest);
    }

    private static List<VersionState> GetManagedVersions(Settings settings)
        => Utility.IsIos() ? settings.IOSManagedVersions : settings.AOSManagedVersions;
}
