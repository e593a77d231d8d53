/*
 * Runs the built game as a process of its own on the invisible screen and judges it from outside:
 * by exit status, printed text, log lines and saved pictures. Run waits for the end of a game that
 * leaves by itself, while Start returns the living process for tests that read its log or kill it.
 * Each test has its own temporary folder as profile, deleted afterwards, so no progress passes
 * from one test to the next. One test needs no process and reads start options directly.
 */
using System.Diagnostics;
using Quarnel.Engine;
using Quarnel.Playtest;
using Quarnel.Start;
using SkiaSharp;

namespace Quarnel.Desktop.Tests;

/// <summary>Starts the built program as a player does, in a window.</summary>
public sealed class ProgramTests(InvisibleScreen screen) : IClassFixture<InvisibleScreen>, IDisposable
{
    private const int LongestSeconds = InvisibleScreen.LongestSeconds;

    /// <summary>
    /// xunit makes a new instance of the class for each test case, so each gets a fresh folder.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("quarnel").FullName;

    [Theory]
    [InlineData("")]
    [InlineData("--scene Defense --squad RifleMan")]
    [InlineData("--scene ShellTrial --key P@0.2 --key O@0.3 --key N@0.5 --key P@0.8")]
    public void ItStartsShowsSomethingAndLeaves(string options)
    {
        var picture = Path.Combine(_folder, "seen.png");
        var (status, said) = Run($"{options} --profile {_folder} --seconds 1.5 --picture {picture}");

        Assert.True(status == 0, said);
        // A blank picture has a share of 1. Up to 97% may be one colour, so a sparse scene on a
        // plain ground still passes.
        Assert.InRange(ShareOfCommonestColor(picture), 0f, 0.97f);
    }

    [Fact]
    [Trait("Length", "Long")]
    public async Task ANewPlayerIsLedIntoHisFirstBattle()
    {
        using var game = Start($"--profile {_folder} --size 640x360 --speed 4 --verbose");
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(LongestSeconds));
        // When patience runs out the game is killed, which closes its output. ReadLineAsync then
        // gives null, the loop ends, and the names still in the queue show how far the player
        // came.
        using var stopping = patience.Token.Register(game.Kill);
        // Read from the start and alongside the log: a full error pipe that nobody empties would
        // bring the game to a halt.
        var complaints = game.StandardError.ReadToEndAsync();

        // By its log, not by the clock: a slow machine takes longer.
        var ahead = new Queue<string>(["intro_finish", "lobby_enter", "tutorial_play_InGameStartBattle", "start_game_1_1"]);
        // Only the head of the queue is compared, so the four events must come in this order. A
        // line removes one name at most, and other lines are passed over.
        while (ahead.Count > 0 && await game.StandardOutput.ReadLineAsync() is { } line)
        {
            if (line.Contains(ahead.Peek()))
                ahead.Dequeue();
        }
        // The error stream ends only with the game, so the await below would hang if it were left
        // running.
        game.Kill();

        Assert.DoesNotContain("Error: ", await complaints);
        Assert.Empty(ahead);
    }

    [Fact]
    public void ItComesBackOverTheWholeScreenWhenItWasLeftSo()
    {
        // Disposed before the game starts, so that the setting is written and the file is free for
        // the other process.
        using (var preferences = new Preferences(Path.Combine(_folder, "player.db")))
            preferences.SetBool("IsFullScreen", true);
        var picture = Path.Combine(_folder, "seen.png");
        var (status, said) = Run($"--scene Test --profile {_folder} --size 640x360 --seconds 1 --picture {picture}");

        Assert.True(status == 0, said);
        using var seen = SKBitmap.Decode(picture);
        // The window was asked for with a width of 640, so a wider picture shows that the stored
        // setting won over --size.
        Assert.True(seen.Width > 640, $"{seen.Width} x {seen.Height}");
    }

    [Fact]
    public void ItSaysWhatItCannotUnderstand()
    {
        var (status, said) = Run("--sene Gallery");
        Assert.Equal((2, "There is no option --sene; try --help"), (status, said.Trim()));
    }

    [Fact]
    public void EachSeriesOfPicturesHasItsOwnName()
    {
        // The number counts within one --picture and starts anew at the next. The first file keeps
        // its plain name, so b.png with three times gives b.png, b-2.png and b-3.png.
        var options = StartOptions.Read("--picture a.png --at 1 --at 2 --picture b.png --at 3 --at 4 --at 5".Split(' '));

        Assert.Equal(["a.png", "a-2.png", "b.png", "b-2.png", "b-3.png"], options.Pictures.Select(static picture => picture.File));
    }

    [Fact]
    public void ItSaysSoWhereNothingCanDrawForIt()
    {
        using var bare = InvisibleScreen.WithoutOpenGl();
        // Without a name there is no bare screen to test on, and the test passes without checking
        // anything.
        if (bare.Name == null)
            return; // the real screen can draw

        var (status, said) = bare.Run("Quarnel", $"--profile {_folder} --seconds 0.5");

        Assert.Equal(1, status);
        Assert.Contains("needs a screen and OpenGL 3.3", said);
    }

    [Fact]
    public void ASecondGameLeavesTheProgressOfTheFirstAlone()
    {
        var options = $"--profile {_folder} --seconds";
        using var first = Start($"{options} {LongestSeconds}");
        // The second game may start only once the first has claimed the profile, which the file
        // "running" shows. Without the wait either of them could come first.
        Assert.True(SpinWait.SpinUntil(() => File.Exists(Path.Combine(_folder, "running")), TimeSpan.FromSeconds(LongestSeconds)));
        var (status, said) = Run($"{options} 0.5");
        Assert.Equal(1, status);
        Assert.Contains("already running", said);

        // A killed process can't tidy up after itself, so the last run proves that what it leaves
        // in the folder doesn't lock the player out.
        first.Kill(); // as a crash would
        first.WaitForExit();
        Assert.Equal(0, Run($"{options} 0.5").Status);
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    private Process Start(string options) => screen.Start("Quarnel", options);

    private (int Status, string Said) Run(string options) => screen.Run("Quarnel", options);

    /// <summary>Near 1 on a blank screen.</summary>
    private static float ShareOfCommonestColor(string picture)
    {
        using var seen = SKBitmap.Decode(picture);
        // Pixels are grouped by their packed colour value, and the largest group is divided by
        // their number: 90 equal pixels of 100 give 0.9. The cast to float keeps the division from
        // being cut to 0.
        return seen.Pixels.GroupBy(static color => (uint)color).Max(static group => group.Count()) / (float)seen.Pixels.Length;
    }
}
