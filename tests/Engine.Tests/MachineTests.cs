/*
 * Checks how the language is read from environment variables, how a log folder is thinned out, and
 * that a warning is logged even when the console fails. Each log test works in a temporary folder
 * of its own, which a finally block removes even if an assert throws.
 */
namespace Quarnel.Engine.Tests;

/// <summary>What the player's system tells the program, and what it leaves there.</summary>
public sealed class MachineTests
{
    [Theory]
    [InlineData("ko", "LANG=ko_KR.UTF-8")]
    [InlineData("kok", "LANG=kok_IN")] // not Korean
    [InlineData("es", "LC_ALL=", "LANG=es_ES@euro")]
    [InlineData("th", "LC_MESSAGES=th_TH", "LANG=ja_JP")]
    [InlineData("ja", "LC_ALL=ja", "LC_MESSAGES=th_TH", "LANG=ko_KR")]
    [InlineData("en", "LC_ALL=C.UTF-8", "LANG=ko_KR")]
    [InlineData("en")]
    public void ThePlayersLanguageIsReadFromItsVariables(string language, params string[] variables)
    {
        // "LC_ALL=" splits into the name and an empty value, which is passed over so that LANG
        // decides. Otherwise LC_ALL goes before LC_MESSAGES, and that before LANG.
        var values = variables.Select(static it => it.Split('=')).ToDictionary(static it => it[0], static it => it[1]);

        Assert.Equal(language, Application.ReadLanguage(values.GetValueOrDefault));
    }

    [Fact]
    public void ARunKeepsItsOwnLogAndTheLastOnesBeforeIt()
    {
        var folder = Directory.CreateTempSubdirectory("quarnel").FullName;
        try
        {
            string[] old = ["2020-01-01", "2020-01-02", "2020-01-03", "2020-01-04", "2020-01-05"];
            string[] future = ["9000-01-01", "9000-01-02", "9000-01-03", "9000-01-04", "9000-01-05"];
            foreach (var day in old.Concat(future))
                File.WriteAllText(Path.Combine(folder, $"{day}_00-00-00_1.log"), "");

            new LogFile(folder, isVerbose: false).Dispose();

            var left = Directory.GetFiles(folder).Select(static it => Path.GetFileName(it)[..10]).Order().ToArray();
            // Five files stay: four old ones and the run's own. Names dated after the run sort
            // last, so one of them left over would turn up at left[^1].
            Assert.Equal(old[1..], left[..^1]);
            Assert.DoesNotContain(left[^1], future);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    [Fact]
    public void AWarningThatTheConsoleCantTakeStillReachesTheLog()
    {
        var (folder, console) = (Directory.CreateTempSubdirectory("quarnel").FullName, Console.Error);
        try
        {
            // Console.Error belongs to the whole process, so the old writer is kept above and put
            // back in the finally block.
            Console.SetError(new ClosedTerminal());
            using (new LogFile(folder, isVerbose: false))
                Log.Warning("Progress can't be read");

            Assert.Contains("Progress can't be read", File.ReadAllText(Directory.GetFiles(folder).Single()), StringComparison.Ordinal);
        }
        finally
        {
            Console.SetError(console);
            Directory.Delete(folder, recursive: true);
        }
    }

    private sealed class ClosedTerminal : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException("Input/output error");
    }
}
