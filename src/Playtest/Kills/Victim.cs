using System.Collections.Concurrent;
using System.ComponentModel;
using System.Diagnostics;
using System.Text.Json;

namespace Quarnel.Playtest;

/// <summary>The real program on one profile, started and killed again and again.</summary>
public sealed class Victim(Profile profile, InvisibleScreen screen, List<string> faults)
{
    /// <summary>Of the passenger, about two to each second of the game. Without its goal by then it is killed wherever it is.</summary>
    private const int MostReports = 1200;

    private const int LastLogLines = 30;

    private static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(InvisibleScreen.LongestSeconds);

    private static readonly TimeSpan LongestFrame = TimeSpan.FromSeconds(10);

    /// <summary>What the next start may find: the last frame that is known to be written, and those begun since.</summary>
    private readonly List<string> _mayFind = [];

    private string _lastSeen = "";

    /// <summary>How often each <see cref="Moment"/> has come, in all lives.</summary>
    public Dictionary<string, int> Seen { get; } = [];

    /// <summary>Kills it some time after the itinerary's goal has come for the so manieth time.</summary>
    /// <returns>what it was doing then; none when it was quit before that</returns>
    public string? Live(Itinerary itinerary, int times, TimeSpan delay)
    {
        using var game = screen.Start(
            "Quarnel", $"--profile \"{profile.Folder}\" --size 640x360 --seed {itinerary.Seed}",
            ("DOTNET_STARTUP_HOOKS", typeof(Victim).Assembly.Location), ("LP_NUM_THREADS", "1"), ("QUARNEL_CLOUD", ""),
            (Itinerary.Variable, JsonSerializer.Serialize(itinerary)));
        var lastWords = game.StandardError.ReadToEndAsync();
        var messages = new BlockingCollection<Message>(); // the listener's to the end: nobody disposes of it
        new Thread(() => Listen(game, messages)).Start();

        _lastSeen = nameof(Moment.Start);
        var isSilent = false;
        for (var reports = 0; times > 0 && reports < MostReports && !isSilent;)
        {
            isSilent = !messages.TryTake(out var message, LongestSilence);
            if (message == null || !Hear(message))
                continue;
            reports++;
            if (message.Text.StartsWith($"{itinerary.Goal}", StringComparison.Ordinal))
                times--;
        }
        var excuse = isSilent && !messages.IsCompleted ? Question(game, messages) : "";
        var hasEnded = game.WaitForExit(messages.IsCompleted ? LongestSilence : delay);
        game.Kill();
        game.WaitForExit();
        var aimedAt = _lastSeen;
        foreach (var message in messages.GetConsumingEnumerable())
            Hear(message);

        // Status 1 is for logged errors: unless they came before the passenger, they have been heard.
        if (hasEnded && game.ExitCode != 0 && (game.ExitCode != 1 || faults.Count == 0))
            faults.Add($"The program died with status {game.ExitCode}:\n{lastWords.GetAwaiter().GetResult()}");
        else if (isSilent && (!hasEnded || _lastSeen == nameof(Moment.Start)))
            faults.Add($"The program doesn't get on after {_lastSeen}: {excuse}\n{lastWords.GetAwaiter().GetResult()}{ReadLog()}");
        return hasEnded ? null : aimedAt;
    }

    private static void Listen(Process game, BlockingCollection<Message> messages)
    {
        while (game.StandardOutput.ReadLine() is { } line)
        {
            if (Session.ShowsLog)
                Console.WriteLine(line);
            if (line is ['{', .., '}']) // the last may be cut off
                messages.Add(JsonSerializer.Deserialize<Message>(line)!);
        }
        messages.CompleteAdding();
    }

    /// <summary>What it is doing by its own account; where no frame comes any more, by the stacks of its threads.</summary>
    private string Question(Process game, BlockingCollection<Message> messages)
    {
        try
        {
            game.StandardInput.WriteLine();
            while (messages.TryTake(out var message, LongestFrame))
            {
                if (message.Kind == MessageKind.Stuck)
                    return message.Text;
                Hear(message);
            }
            using var stacks = Process.Start(new ProcessStartInfo("dotnet-stack", $"report -p {game.Id}") { RedirectStandardOutput = true })!;
            return stacks.StandardOutput.ReadToEnd();
        }
        catch (Exception failure) when (failure is IOException or Win32Exception)
        {
            return $"no frame comes any more ({failure.Message})";
        }
    }

    private string ReadLog() => string.Join('\n', Directory.GetFiles(Path.Combine(profile.Folder, "Logs"), "*.log")
        .OrderDescending(StringComparer.Ordinal).Take(1).SelectMany(File.ReadLines).TakeLast(LastLogLines));

    /// <returns>whether something has happened in the game</returns>
    private bool Hear(Message message)
    {
        switch (message.Kind)
        {
            case MessageKind.Found:
                if (_mayFind.Count > 0 && !_mayFind.Contains(message.Text))
                    faults.Add("The program finds other records than those of its last whole frame");
                _mayFind.Clear();
                _mayFind.Add(message.Text);
                break;
            case MessageKind.Closed:
                _mayFind.Add(message.Text);
                break;
            case MessageKind.Written:
                _mayFind.RemoveRange(0, _mayFind.Count - 1);
                break;
            case MessageKind.Happened:
                Seen[_lastSeen = message.Text] = Seen.GetValueOrDefault(message.Text) + 1;
                return true;
            case MessageKind.Fault:
                faults.AddError(message.Text);
                break;
        }
        return false;
    }
}
