using System.Diagnostics;

using Brindlewick;

using Config;

namespace Quarnel;

/// <summary>
/// Reads all tables as the game does, then looks for what the game would only notice in play: names that nothing has,
/// texts that lack a language, values that break a rule in silence.
/// </summary>
public static class ContentCheck
{
    private const int FirstRecordLine = 4;

    private static readonly string[] MayBeEmpty = ["Actors", "Players", "ItemCoupon"];

    /// <summary>Writes what was found.</summary>
    /// <returns>0 when nothing is wrong</returns>
    public static int Run(TextWriter output, IEnumerable<string> assetFaults)
    {
        var watch = Stopwatch.StartNew();
        var findings = FindAll();
        findings.AddRange(assetFaults.Select(static fault => new Finding("", 0, "", fault)));

        findings.ForEach(output.WriteLine);
        output.WriteLine($"{findings.Count} faults ({watch.ElapsedMilliseconds} ms)");
        return findings.Count == 0 ? 0 : 1;
    }

    public static List<Finding> FindAll() => Find().ConvertAll(EnglishFaults.Translate);

    private static List<Finding> Find()
    {
        Templates.AddFrom(typeof(ContentCheck).Assembly);
        TreeDefinition.AddFrom(typeof(ContentCheck).Assembly);

        List<Finding> findings = [.. TextAssets.FindForeign().Select(static file => new Finding(file, 0, "", "isn't saved as UTF-8"))];
        if (findings.Count > 0)
            return findings; // whatever else is wrong may follow from it

        Read(findings, "Config/Config.json", static () => ConfigAsset.Load());
        Read(findings, "Config/LocalConfig.json", static () => LocalConfigAsset.Load());
        Listen(findings, () => Load(findings));
        Listen(findings, static () => _ = (SpriteNames.Table, SpriteNames.GlyphLines())); // or each use of a sprite would be a fault
        if (findings.Count > 0)
            return findings;

        // A wrong name upsets the merge too, but only its cell can tell where it stands.
        var files = TableList.All.ToDictionary(table => table.Name, TableFile.Read);
        var isMerged = false;
        Listen(findings, () => isMerged = TryMerge(findings, files));
        var isSound = findings.Count == 0;
        findings.AddRange(NumberRules.Check(files));
        Apply(findings, () => NameRules.Check(files, isMerged));
        if (!isSound)
            return findings; // the rules below trust in what was merged

        Apply(findings, () => TextRules.Check(files));
        Apply(findings, CoverageRules.Check);
        Apply(findings, DescriptionRules.Check);
        Apply(findings, () => ConfigRules.Check(files));
        Apply(findings, () => TrapRules.Check(files));
        Apply(findings, BattleRules.Check);
        Apply(findings, LayoutRules.Check);
        Apply(findings, () => BodyRules.Check(files));
        Apply(findings, () => TutorialRules.Check(files));
        return findings;
    }

    private static void Read(List<Finding> findings, string file, Action read)
    {
        try
        {
            read();
        }
        catch (Exception exception)
        {
            findings.Add(new Finding(file, 0, "", exception.Message));
        }
    }

    /// <summary>Rules that stumble over a wrong name must not take along the finding that tells where it stands.</summary>
    private static void Apply(List<Finding> findings, Func<IEnumerable<Finding>> rules)
    {
        try
        {
            findings.AddRange(rules());
        }
        catch (Exception exception)
        {
            findings.Add(new Finding("DataTable", 0, "", $"Some rules can't be checked: {exception.Message}"));
        }
    }

    private static void Load(List<Finding> findings)
    {
        TableConfig.Initialize();
        foreach (var table in TableList.All)
        {
            if (TryLoad(table) is { } fault)
                findings.Add(fault);
        }
    }

    private static bool TryMerge(List<Finding> findings, Dictionary<string, TableFile> files)
    {
        try
        {
            TableMerge.StartMerge();
            return true;
        }
        catch (Exception exception)
        {
            var row = files.Values.SelectMany(static file => file.Rows).FirstOrDefault(row => row.Loaded == exception.Data[TableMerge.FailedRow]);
            findings.Add(row?.Fault("", $"doesn't fit: {exception.Message}") ?? new Finding("DataTable", 0, "", $"The tables don't fit together: {exception}"));
            return false;
        }
    }

    private static Finding? TryLoad(TableEntry table)
    {
        var path = TableFile.PathOf(table.Name);
        try
        {
            table.Load(Bootstrap.Table.GetCsv(table.Type));
            return table.Rows().Count > 0 || MayBeEmpty.Contains(table.Name) ? null : new Finding(path, FirstRecordLine, "", "has no rows");
        }
        catch (TableException exception)
        {
            return new Finding(path, TableFile.LineOf(table, exception.Line - FirstRecordLine), "", exception.InnerException?.Message ?? exception.Message);
        }
        catch (CsvException exception)
        {
            // The reader quotes the whole text after its message.
            return new Finding(path, exception.Line, "", exception.Message.Split('\n')[0]);
        }
        catch (Exception exception)
        {
            return new Finding(path, 0, "", exception.Message);
        }
    }

    /// <summary>What the merge only warns of is a fault here.</summary>
    private static void Listen(List<Finding> findings, Action act)
    {
        var sink = Log.Sink;
        Log.Sink = (level, message) =>
        {
            if (level != LogLevel.Info)
                findings.Add(new Finding("DataTable", 0, "", message));
        };
        try
        {
            act();
        }
        finally
        {
            Log.Sink = sink;
        }
    }
}
