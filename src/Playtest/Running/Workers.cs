using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text.Json;

namespace Quarnel.Playtest;

/// <summary>
/// A process has one engine, so cases are played side by side in copies of this program. Each reads a case's number, answers
/// with a line and goes on living: its code is fast only after the first battles. One that dies or hangs is replaced.
/// </summary>
public static class Workers
{
    public const string Option = "--worker";

    private const int LastWordCount = 14;

    private static readonly TimeSpan LongestCase = TimeSpan.FromMinutes(30); // real ones, which a busy machine must not reach

    /// <summary>In the order in which they end.</summary>
    public static IEnumerable<(int Number, Verdict Verdict)> Play(string[] arguments, int count, int jobs)
    {
        var open = new ConcurrentQueue<int>(Enumerable.Range(0, count));
        using var ended = new BlockingCollection<(int, Verdict)>();
        for (var i = 0; i < Math.Min(jobs, count); i++)
            new Thread(() => Employ(arguments, open, ended)).Start();
        for (var i = 0; i < count; i++)
            yield return ended.Take();
    }

    /// <summary>The worker's side, until nobody asks any more.</summary>
    public static void Serve(Func<int, Verdict> play)
    {
        var answers = Console.Out;
        Console.SetOut(Console.Error); // nothing else may get among the answers
        while (Console.ReadLine() is { } number)
            answers.WriteLine(JsonSerializer.Serialize(play(int.Parse(number))));
    }

    private static void Employ(string[] arguments, ConcurrentQueue<int> open, BlockingCollection<(int, Verdict)> ended)
    {
        while (!open.IsEmpty)
        {
            var start = new ProcessStartInfo(Environment.ProcessPath!, [.. arguments, Option])
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
                RedirectStandardError = !Session.ShowsLog,
            };
            using var worker = Process.Start(start)!;
            var lastWords = Session.ShowsLog ? null : worker.StandardError.ReadToEndAsync();
            while (!worker.HasExited && open.TryDequeue(out var number))
                ended.Add((number, Ask(worker, number) ?? Bury(worker, lastWords)));
            worker.StandardInput.BaseStream.Dispose();
            worker.WaitForExit();
        }
    }

    private static Verdict? Ask(Process worker, int number)
    {
        try
        {
            worker.StandardInput.WriteLine(number);
            var answer = worker.StandardOutput.ReadLineAsync();
            return answer.Wait(LongestCase) && answer.Result is { } line ? JsonSerializer.Deserialize<Verdict>(line) : null;
        }
        catch (IOException)
        {
            return null;
        }
    }

    private static Verdict Bury(Process worker, Task<string>? lastWords)
    {
        var hasDied = worker.WaitForExit(TimeSpan.FromSeconds(1));
        worker.Kill(entireProcessTree: true);
        worker.WaitForExit();
        var said = string.Join('\n', (lastWords?.Result ?? "").Split('\n').Take(LastWordCount));
        return new Verdict("broken off", "broken off", [hasDied ? $"The process died:\n{said}" : "The process hangs"]);
    }
}
