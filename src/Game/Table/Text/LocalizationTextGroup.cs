/*
 * Gathers the texts of the listed tables into a full list and a map by key. The first use of Items
 * or ItemMap starts Bootstrap.Table.LoadAllCsv if no map exists yet, and Initialize fills both
 * from TableList. Later reads return what is stored.
 */
namespace Quarnel.Generated;

/// <summary>All texts of the game, gathered from the text tables.</summary>
public static class LocalizationTextGroup
{
    /// <summary>The text tables. The first text of a key wins, so their order counts.</summary>
    private static readonly string[] Sources =
    [
        "String",
        "StringDialog",
        "StringName",
        "StringAbility",
        "StringSquadModule",
        "StringSkillTip",
        "StringUpgradeChip",
        "StringStat",
        "StringWeapon",
        "StringRcrWeapon",
        "StringMutation",
        "StringMutationSub",
        "StringTutorial",
        "StringExpansions",
    ];

    /// <summary>
    /// Null until Initialize has run, which sets this and the map together.
    /// </summary>
    private static IReadOnlyList<LocalizationText>? _items;
    private static IReadOnlyDictionary<string, LocalizationText>? _itemMap;
    private static bool _isLoading;

    /// <summary>Every text, also those whose key was taken.</summary>
    public static IReadOnlyList<LocalizationText> Items
    {
        get
        {
            LoadIfAbsent();
            return _items!;
        }
    }

    public static IReadOnlyDictionary<string, LocalizationText> ItemMap
    {
        get
        {
            LoadIfAbsent();
            return _itemMap!;
        }
    }

    [TableInitializer]
    private static TableLog Initialize()
    {
        var items = new List<LocalizationText>();
        foreach (var source in Sources)
        {
            // A name without a table adds no texts and raises no error. Rows that are found must
            // implement ITextRow, or the cast throws.
            var table = TableList.All.FirstOrDefault(table => table.Name == source);
            foreach (var row in table?.Rows() ?? [])
                items.AddRange(((ITextRow)row).Texts);
        }

        var map = new Dictionary<string, LocalizationText>(items.Count);
        foreach (var item in items)
        {
            // If "String" and "StringDialog" share a key, the map keeps the one from "String",
            // while the other stays only in Items.
            if (!map.TryAdd(item.ID, item))
                Log.Error($"LocalizationGroup: {item.ID} is duplicated");
        }
        _items = items;
        // Set last, because LoadIfAbsent takes a map that isn't null as the sign that loading is
        // done.
        _itemMap = map;
        return new TableLog();
    }

    private static void LoadIfAbsent()
    {
        if (_itemMap != null)
            return;

        // Without this test the loading would start itself over and over.
        if (_isLoading)
            throw new InvalidOperationException("A text was asked for while the texts are still being loaded");

        _isLoading = true;
        try
        {
            // The getters count on Initialize having run by the time this returns.
            Bootstrap.Table.LoadAllCsv();
        }
        finally
        {
            // Also reset when loading throws, so that a later request can try again.
            _isLoading = false;
        }
    }
}
