namespace Quarnel;

/// <summary>Every tutorial has rows, and each row names a text and things that exist.</summary>
public static class TutorialRules
{
    private static readonly string[] PathColumns = ["FontUIName", "TouchTargetName", "DragTargetName", "PointViewName", "CircleName"];

    /// <summary>The battle's script acts at their rows by number.</summary>
    private static readonly Dictionary<TutorialType, int> ScriptedRowCounts = new()
    {
        [TutorialType.InGameStartBattle] = 3,
        [TutorialType.InGameCover] = 2,
        [TutorialType.InGameMartyr] = 5,
        [TutorialType.InGameHeavyShielder] = 7,
    };

    public static List<Finding> Check(IReadOnlyDictionary<string, TableFile> files)
    {
        using var loop = new FrameLoop();
        var file = files[nameof(Table.Tutorial)];
        return [.. CountRows(file), .. file.Rows.SelectMany(CheckRow)];
    }

    private static IEnumerable<Finding> CountRows(TableFile file)
    {
        foreach (var type in Enum.GetValues<TutorialType>().Where(static type => int.IsPow2((int)type)))
        {
            var count = Table.Tutorial.Items.Count(row => row.Type == type);
            if (count == 0)
                yield return new Finding(file.Path, 0, "Type", $"{type} has no rows");
            else if (ScriptedRowCounts.GetValueOrDefault(type, count) is var wanted && wanted != count)
                yield return new Finding(file.Path, 0, "Type", $"the battle's script counts on {wanted} rows of {type}, not {count}");
        }
    }

    private static IEnumerable<Finding> CheckRow(TableFileRow row)
    {
        var step = (Table.Tutorial)row.Loaded;
        if (step.PosType != Table.TutorialDialogPosType.None
            && NameKind.Text.Find(row, "DialogStringKey", step.DialogStringKey) is { } text)
            yield return text;
        foreach (var column in PathColumns)
        {
            if (FindFault(row.List(column)) is { } fault)
                yield return row.Fault(column, fault);
        }
    }

    /// <summary>A path begins with a template. What is spawned into it later is a template too, and the path goes on in that.</summary>
    private static string? FindFault(string[] path)
    {
        if (path is [var only] && int.TryParse(only, out var id))
            return Table.Tutorial.ItemMap.ContainsKey(id) ? null : $"there is no row {id}";
        GameObject? at = null;
        foreach (var name in path)
        {
            if (at?.Find(name) is { } below)
                at = below;
            else if (Templates.Exists(name))
                at = TryBuild(name);
            else
                return $"there is no element '{name}'";
        }
        return null;
    }

    /// <summary>Why a layout can't be built is told by <see cref="LayoutRules"/>.</summary>
    private static GameObject? TryBuild(string template)
    {
        try
        {
            return Templates.IsElement(template) ? Templates.MakePart(template) : null;
        }
        catch (Exception)
        {
            return null;
        }
    }
}
