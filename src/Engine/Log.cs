namespace Quarnel.Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>The engine's log. Lines go to the console until a host listens.</summary>
public static class Log
{
    /// <summary>Takes each line in place of the console.</summary>
    public static Action<LogLevel, string>? Sink { get; set; }

    public static void Info(string message) => Write(LogLevel.Info, message);

    public static void Warning(string message) => Write(LogLevel.Warning, message);

    public static void Error(string message) => Write(LogLevel.Error, message);

    private static void Write(LogLevel level, string message)
    {
        if (Sink is { } sink)
            sink(level, message);
        else if (level == LogLevel.Info)
            Console.WriteLine(message);
        else
            Console.Error.WriteLine($"{level}: {message}");
    }
}
