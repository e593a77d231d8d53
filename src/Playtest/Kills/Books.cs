using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;
using UserData;

namespace Quarnel.Playtest;

/// <summary>All records as they are saved at the end of one frame: what a game that is killed then finds at its next start.</summary>
public sealed partial class Books
{
    private static readonly Type[] Records =
    [
        .. typeof(BaseUserData).Assembly.GetTypes()
            .Where(static it => it.IsSubclassOf(typeof(BaseUserData)) && !it.IsAbstract).OrderBy(static it => it.Name),
    ];

    private readonly Dictionary<Type, Page> _pages;

    /// <param name="last">spares reading what is as it was</param>
    public Books(Books? last = null) => _pages = Records.ToDictionary(
        static type => type, type => last?._pages[type] is { } page && page.IsCurrent ? page : new Page(type, TextOf(type)));

    public bool IsCurrent => _pages.Values.All(static page => page.IsCurrent);

    public string Fingerprint =>
        Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(string.Concat(_pages.Values.Select(static page => page.Text)))), 0, 8);

    /// <summary>What only counts within a battle is left out.</summary>
    private IEnumerable<InventoryItem> Owned => _pages.Values.Where(static page => page.Type.IsSubclassOf(typeof(InventoryUserData)))
        .SelectMany(static page => ((InventoryUserData)page.Record).Items).Where(static item => item.ItemTable.Type != ItemType.InGameItem);

    /// <summary>A record's text without what is neither price nor goods: times of saving, counts of missions, passing marks.</summary>
    public static string GetSubstance(string text) => Bookkeeping().Replace(text, "");

    public static string TextOf(Type record) => PlayerServices.Preferences.GetString(record.Name);

    public T Get<T>() where T : BaseUserData => (T)_pages[typeof(T)].Record;

    /// <summary>By how much each count has changed, if at all.</summary>
    public Dictionary<Table.Items, int> GetTurnoverSince(Books before) =>
        Owned.Select(static item => (item.ItemTable, item.Count))
            .Concat(before.Owned.Select(static item => (item.ItemTable, Count: -item.Count)))
            .GroupBy(static it => it.ItemTable, static it => it.Count).Where(static it => it.Sum() != 0)
            .ToDictionary(static it => it.Key, static it => it.Sum());

    public bool HasRaisedItemSince(Books before) =>
        Owned.Any(item => before.Owned.Any(old => old.UId == item.UId && old.Level < item.Level));

    /// <summary>The records in which more has changed than what is owned, and what points to it.</summary>
    public List<Type> GetProgressSince(Books before) =>
        [.. Records.Where(type => type != typeof(RedDotUserData) && _pages[type].Progress != before._pages[type].Progress)];

    [GeneratedRegex("\"(Version|LastUpdateTime|LastNetSaveTime|CurrentCount|CheckRedDot)\":[^,}]*,?")]
    private static partial Regex Bookkeeping();

    private sealed class Page(Type type, string text)
    {
        public Type Type => type;

        public string Text => text;

        public bool IsCurrent => text == TextOf(type);

        public BaseUserData Record => field ??= Read();

        public string Progress => field ??= GetProgress();

        private BaseUserData Read() =>
            (BaseUserData)JsonSerializer.Deserialize(text.Length > 0 ? text : "{}", type, SerializeHelper.SerializerSettings)!;

        private string GetProgress()
        {
            var record = Read();
            (record as InventoryUserData)?.Items.Clear();
            return GetSubstance(SerializeHelper.ToJson<object>(record));
        }
    }
}
