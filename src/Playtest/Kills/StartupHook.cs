using System.Text.Json;
using Quarnel.Playtest;
using Quarnel.Start;

/// <summary>The runtime calls it by this name, before the game's own first line, when DOTNET_STARTUP_HOOKS names this assembly.</summary>
internal static class StartupHook
{
    public static void Initialize()
    {
        var itinerary = JsonSerializer.Deserialize<Itinerary>(System.Environment.GetEnvironmentVariable(Itinerary.Variable)!)!;
        GameRun.Starting += window => new Passenger(itinerary, window).Board();
    }
}
