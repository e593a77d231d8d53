namespace Quarnel.Engine;

/// <summary>The calendar's clock. Tests set it; the game never asks the machine itself.</summary>
public static class Clock
{
    private static Func<DateTime> _utcNow = static () => DateTime.UtcNow;

    public static DateTime UtcNow => _utcNow();

    /// <summary>Seconds since 1970 in UTC, as all stored times are.</summary>
    public static double UtcSeconds => (UtcNow - DateTime.UnixEpoch).TotalSeconds;

    public static void Use(Func<DateTime> utcNow) => _utcNow = utcNow;

    public static void UseMachineTime() => _utcNow = static () => DateTime.UtcNow;
}
