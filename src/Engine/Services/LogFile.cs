using System.Text.RegularExpressions;

namespace Quarnel.Engine;

/// <summary>Takes the log of one run: every line goes into a file, and to the console only what went wrong.</summary>
public sealed partial class LogFile : IDisposable
{
    private const int RunsKept = 5;
    private const string TimeFormat = "HH:mm:ss.fff";

    private static readonly string[] Levels = [.. Enum.GetNames<LogLevel>().Select(static name => $" {name,-7} ")];

    private readonly StreamWriter? _file;
    private readonly bool _isVerbose;

    /// <param name="isVerbose">the console shows every line too</param>
    public LogFile(string folder, bool isVerbose)
    {
        _isVerbose = isVerbose;
        Log.Sink = Write;
        AppDomain.CurrentDomain.UnhandledException += NoteCrash;
        try
        {
            Directory.CreateDirectory(folder);
            var own = Path.Combine(folder, $"{DateTime.Now:yyyy-MM-dd_HH-mm-ss}_{Environment.ProcessId}.log");
            _file = new StreamWriter(own);
            // Logs from the future, left by a clock that was wrong, count as the oldest.
            var newestFirst = Directory.GetFiles(folder, "*.log")
                .OrderBy(it => string.CompareOrdinal(it, own) > 0)
                .ThenByDescending(static it => it, StringComparer.Ordinal);
            foreach (var old in newestFirst.Skip(RunsKept))
                File.Delete(old);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The log can't be kept in {folder}: {failure.Message}");
        }
    }

    public void Dispose()
    {
        Log.Sink = null;
        AppDomain.CurrentDomain.UnhandledException -= NoteCrash;
        try
        {
            _file?.Dispose();
        }
        catch (IOException)
        {
            // as in writing
        }
    }

    /// <summary>On Windows the game has no console that would tell of it.</summary>
    private static void NoteCrash(object sender, UnhandledExceptionEventArgs crash) => Log.Error($"{crash.ExceptionObject}");

    private void Write(LogLevel level, string message)
    {
        var text = ColorTag().Replace(message, "");
        if (level != LogLevel.Info || _isVerbose)
            Log.WriteToConsole(level, text);

        Span<char> time = stackalloc char[TimeFormat.Length];
        DateTime.Now.TryFormat(time, out _, TimeFormat);
        lock (this) // loading threads log too
        {
            try
            {
                _file?.Write(time);
                _file?.Write(Levels[(int)level]);
                _file?.WriteLine(text);
                _file?.Flush(); // the last lines before a crash matter most
            }
            catch (IOException)
            {
                // A full disk costs the log, not the game.
            }
        }
    }

    [GeneratedRegex("</?color(=[^>]*)?>")]
    private static partial Regex ColorTag();
}
