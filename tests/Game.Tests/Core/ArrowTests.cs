namespace Quarnel.Game.Tests;

/// <summary>Holds the code to the order that DEVELOPERS.md gives its areas.</summary>
public sealed class ArrowTests
{
    /// <summary>Each knows those above it. The longest name that fits a file is its area.</summary>
    private static readonly string[][] Order =
    [
        ["Core"], ["Table"], ["UI/Framework", "UI/Popup", "UI/Services"], ["PlayerData"], ["Battle"], ["UI"], ["Gallery"],
    ];

    /// <summary>They join the others together or look at everything, and so know all of them.</summary>
    private static readonly string[] Joints = ["Core/Start/", "Core/GameSystem.cs", "Core/Events/EventSystem.cs", "Table/Check/"];

    /// <summary>What many units share.</summary>
    private static readonly string[] SharedByUnits = ["Abilities", "AutoPlay"];

    [Fact]
    public void EachAreaKnowsOnlyThoseAboveIt()
    {
        var found = CodeArrows.ReadFrom(typeof(GameSystem).Assembly.Location)
            .Select(static arrow => (From: Shorten(arrow.From), To: Shorten(arrow.To)))
            .Where(static arrow => arrow is { From: not null, To: not null } && !Joints.Any(arrow.From.StartsWith))
            .Select(static arrow => (arrow.From, To: FindFault(arrow.From!, arrow.To!)))
            .Where(static arrow => arrow.To != null)
            .Select(static arrow => $"{arrow.From} -> {arrow.To}")
            .ToHashSet();

        NameList.AssertSame("wrong-arrows.txt", found,
            gone: "Mended: take them off wrong-arrows.txt",
            added: "These know an area that should not concern them (DEVELOPERS.md, The game's areas)");
    }

    /// <summary>null for what the compiler has written.</summary>
    private static string? Shorten(string file)
    {
        const string Root = "/src/Game/";
        file = file.Replace('\\', '/');
        var start = file.LastIndexOf(Root, StringComparison.Ordinal);
        return start < 0 || file.Contains("/obj/") ? null : file[(start + Root.Length)..];
    }

    /// <returns>the area that the first file should not know, null when all is well</returns>
    private static string? FindFault(string from, string to)
    {
        var folders = to.Split('/');
        if (folders is ["Battle", "Unit", var unit, _, ..] && !SharedByUnits.Contains(unit) && from.StartsWith("Battle/"))
            return from.StartsWith($"Battle/Unit/{unit}/") ? null : $"Battle/Unit/{unit}";

        var isOpened = folders[^1].StartsWith("Popup"); // whoever needs an answer may ask for it
        return GetRank(to) > GetRank(from) && !isOpened ? Order[GetRank(to)][0] : null;
    }

    private static int GetRank(string file)
    {
        var area = Order.SelectMany(static areas => areas).Where(area => file.StartsWith($"{area}/")).MaxBy(static area => area.Length);
        return Array.FindIndex(Order, areas => areas.Contains(area));
    }
}
