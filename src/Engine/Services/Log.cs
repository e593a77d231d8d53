namespace Quarnel.Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

/// <summary>The engine's log. Lines go to the console unless somebody takes them.</summary>
public static class Log
{
    private static readonly HashSet<string> Told = [];

    /// <summary>Takes each line in place of the console.</summary>
    public static Action<LogLevel, string>? Sink { get; set; }

    /// <summary>Errors since the start; a run that is to count as clean has none.</summary>
    public static int ErrorCount { get; private set; }

    public static void Info(string message) => Write(LogLevel.Info, message);

    public static void Warning(string message) => Write(LogLevel.Warning, message);

    public static void Error(string message) => Write(LogLevel.Error, message);

    public static void Error(Exception failure) => Write(LogLevel.Error, failure.ToString());

    /// <summary>For a missing name, which would otherwise be told with every use.</summary>
    public static void ErrorOnce(string message)
    {
        if (Told.Add(message))
            Error(message);
    }

    internal static void Reset() => Told.Clear();

    internal static void WriteToConsole(LogLevel level, string message)
    {
        try
        {
            if (level == LogLevel.Info)
                Console.WriteLine(message);
            else
                Console.Error.WriteLine($"{level}: {message}");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // The terminal is closed, or what it says goes to a file on a full disk: no reason to end the game.
        }
    }

    private static void Write(LogLevel level, string message)
    {
        if (level == LogLevel.Error)
            ErrorCount++;
        if (Sink is { } sink)
            sink(level, message);
        else
            WriteToConsole(level, message);
    }
}
