using System.Diagnostics;

namespace Quarnel.Playtest;

/// <summary>Where there can be one (on Linux), a screen that nobody sees. Elsewhere windows open on the real one.</summary>
public sealed class InvisibleScreen : IDisposable
{
    /// <summary>Only there to end what hangs: a busy machine must not reach it.</summary>
    public const int LongestSeconds = 180;

    private const string Server = "/usr/bin/Xvfb";

    private readonly Process? _server;

    public InvisibleScreen()
        : this("")
    {
    }

    private InvisibleScreen(string options)
    {
        if (!File.Exists(Server))
            return;
        // It picks a free number itself: several test runs at once must not meet on one screen. The shell ends it when its own
        // input does: also when this program is killed.
        var start = new ProcessStartInfo("/bin/sh")
        {
            ArgumentList = { "-c", $"{Server} -displayfd 1 -noreset -screen 0 1280x720x24 -nolisten tcp {options} & read end; kill $!" },
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true, // it complains about keyboards
        };
        _server = Process.Start(start)!;
        _server.BeginErrorReadLine();
        Name = $":{_server.StandardOutput.ReadLine()}";
    }

    /// <summary>What DISPLAY has to say; null for the real screen.</summary>
    public string? Name { get; }

    /// <summary>As on a machine that lacks its driver.</summary>
    public static InvisibleScreen WithoutOpenGl() => new("-extension GLX");

    /// <param name="program">one of ours, by its project's name</param>
    public Process Start(string program, string options, params (string Name, string Value)[] variables)
    {
        var file = Path.Combine(AppContext.BaseDirectory, OperatingSystem.IsWindows() ? program + ".exe" : program);
        var start = new ProcessStartInfo(file, options)
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        if (Name != null)
            start.Environment["DISPLAY"] = Name;
        foreach (var (name, value) in variables)
            start.Environment[name] = value;
        return Process.Start(start)!;
    }

    /// <inheritdoc cref="Start"/>
    public (int Status, string Said) Run(string program, string options)
    {
        using var run = Start(program, options);
        var said = Task.WhenAll(run.StandardOutput.ReadToEndAsync(), run.StandardError.ReadToEndAsync());
        if (!run.WaitForExit(TimeSpan.FromSeconds(LongestSeconds)))
            run.Kill(entireProcessTree: true);
        run.WaitForExit();
        return (run.ExitCode, string.Concat(said.GetAwaiter().GetResult()));
    }

    public void Dispose()
    {
        _server?.StandardInput.Close();
        _server?.Dispose();
    }
}
