using System.Reflection;
using UserData;

namespace Quarnel.Playtest;

/// <summary>
/// Each frame's end may be the last thing that the disk hears of, so the books must balance at each: a price stands beside its
/// goods, goods beside the mark that they were taken, and nothing of either is only in memory. What doesn't is a logged error.
/// </summary>
public sealed partial class Ledger
{
    /// <summary>Among the player's data, so that it lasts as long as they do. A download wipes it with the rest.</summary>
    private const string OpenKey = "Ledger";

    /// <summary>They begin each day anew when they are asked, and needn't save that.</summary>
    private static readonly Type[] DailyCounts = [typeof(RaidUserData), typeof(AdsLimitUserData), typeof(ReadyEnterInGameData)];

    private Books _books = new();
    private Dictionary<Type, string> _memory = [];
    private bool _hasBegun;

    /// <summary>For as long as the frame loop lasts. Made before anything is saved, it sees each frame before the disk does.</summary>
    public Ledger() => FrameLoop.Current.AfterFrame.Subscribe(CloseFrame);

    /// <summary>The books have changed.</summary>
    public event Action<Books>? Closed;

    public event Action<Moment>? Happened;

    public Books Books => _books;

    private static GameSystem Game => GameSystem.Instance;

    /// <summary>What refills by the clock may have done so meanwhile: of that only too much can be told.</summary>
    public static bool IsRightPrice(Currency currency, int paid, int price) =>
        Table.CurrencyAutoCharge.ItemMap.ContainsKey(currency) ? paid <= price : paid == price;

    private static string Describe(Dictionary<Table.Items, int> turnover) =>
        string.Join(", ", turnover.Select(static it => $"{it.Value:+0;-0} {it.Key.Key}"));

    private static void Complain(string what) => Log.Error($"{what}\non {Whereabouts.Screen}");

    private static Dictionary<Type, string> ReadMemory() => Game.UserData.AllControllers.Where(static it => it.UseLocal)
        .Select(static it => it.GetType().GetField("_data", BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(it)!)
        .Where(static record => !DailyCounts.Contains(record.GetType()))
        .ToDictionary(static record => record.GetType(), SerializeHelper.ToJson);

    private static string Contrast(string found, string expected)
    {
        const int Around = 50;
        var from = Math.Max(found.AsSpan().CommonPrefixLength(expected) - Around, 0);
        return $"{Excerpt(found)} in place of {Excerpt(expected)}";

        string Excerpt(string text) => $"'{text[from..Math.Min(from + (2 * Around), text.Length)]}'";
    }

    private void CloseFrame()
    {
        var hasChanged = !_books.IsCurrent;
        if (hasChanged)
        {
            var before = _books;
            _books = new Books(before);
            Closed?.Invoke(_books);
            if (_hasBegun && PlayerServices.Preferences.Has(OpenKey))
                Balance(before);
        }
        if (!GameSystem.IsCreated || !Game.IsInitialized)
            return;
        if (!_hasBegun || (hasChanged && Battle is not { IsPlay: true })) // a fight saves with each hit
            _memory = ReadMemory();
        if (Battle is { Rule: not null } battle && battle != _lastBattle)
            CheckBeginning(_lastBattle = battle);
        _hasBegun = true; // only now: a new player is given his first things for nothing
        PlayerServices.Preferences.SetBool(OpenKey, true);
    }

    private void Balance(Books before)
    {
        var (turnover, progress) = (_books.GetTurnoverSince(before), _books.GetProgressSince(before));
        var hasPaid = turnover.Values.Any(static count => count < 0);
        var hasGot = turnover.Values.Any(static count => count > 0) || _books.HasRaisedItemSince(before);

        // What refills comes by the clock, and a room can't be opened twice.
        var hasWon = turnover.Any(
            static it => it.Value > 0 && it.Key.Type != ItemType.Unlock && !it.Key.ContainsTag(ItemTag.PowerAutoCharge));

        if (hasPaid && !hasGot && progress.Count == 0)
            Complain($"Paid and not delivered: {Describe(turnover)}");
        if (hasWon && !hasPaid && progress.Count == 0)
            Complain($"Can be won twice, for nothing says that it was: {Describe(turnover)}");
        if (hasPaid || hasWon)
            CheckAllIsSaved(turnover);
        CheckPay(before, turnover);
        var isMerged = progress.Exists(static record => record.IsSubclassOf(typeof(InventoryUserData))); // by the clock, in battles too
        if (!BalanceBattles(before, turnover, hasWon, isMerged) && (hasPaid || hasWon))
            Happened?.Invoke(hasPaid ? Moment.Purchase : Moment.Collecting);
    }

    /// <summary>Only what has changed since the last save: some things are worked out anew at each start.</summary>
    private void CheckAllIsSaved(Dictionary<Table.Items, int> turnover)
    {
        foreach (var (record, text) in ReadMemory())
        {
            var (live, saved) = (Books.GetSubstance(text), Books.GetSubstance(Books.TextOf(record)));
            if (live != saved && live != Books.GetSubstance(_memory.GetValueOrDefault(record, text)))
                Complain($"Not saved with {Describe(turnover)}: {record.Name}, {Contrast(live, saved)}");
        }
    }
}
