using Config;

namespace Bootstrap;

/// <summary>Starts the game: what every scene that can be the first one awaits before anything else.</summary>
public static class Bootstrapper
{
    public static Login Login { get; } = new();

    public static Table Table { get; } = new();

    /// <summary>
    /// A player who can't be signed in plays offline. A table that can't be read, or a system that can't be started, ends
    /// the start.
    /// </summary>
    public static async Task Initialize()
    {
        Mark("bootstrapper_1");
        if (!PlayerServices.Cloud.IsReachable)
        {
            Log.Error($"The cloud doesn't answer: {ServerConfig.DatabaseKey}");
            EventLog.SendEvent("folder_dependency_error");
        }

        Mark("bootstrapper_2");
        await Login.StartLogin();

        Mark("bootstrapper_3");
        await Table.Initialize();
        _ = ConfigAsset.Instance; // reading it takes longer than a frame: not in the middle of a battle

        Mark("bootstrapper_4");
        await GameSystem.Instance.Initialize();
        Mark("bootstrapper_5");
    }

    public static void TestLog(string text) => Log.Info(text);

    private static void Mark(string step)
    {
        EventLog.SendEvent(step);
        TestLog(step);
    }
}
