using UserData;
using View.Lobby;

namespace Quarnel.Playtest;

/// <summary>Something that he would like to have or do, and the clicks that get it from wherever he is in the lobby.</summary>
/// <param name="What">Reads otherwise once it is done: "raise X from level 3".</param>
public sealed record Wish(string What, Func<Task> Fulfil, params (Currency Currency, int Count)[] Cost)
{
    /// <summary>It needn't change anything.</summary>
    public bool IsOnceAVisit { get; init; }

    /// <summary>The card that he presses says what he gets, and he must get no less.</summary>
    public bool IsGift { get; init; }

    /// <summary>The screen that it is made for; he wants it only until he has seen that.</summary>
    public Type? Sight { get; init; }

    /// <summary>What he wants to have left afterwards.</summary>
    public (Currency Currency, int Count)[] Reserve { get; init; } = [];

    public int Metal => Cost.Where(static part => part.Currency == Currency.Metal).Sum(static part => part.Count);

    public bool IsAffordable => Total([.. Cost, .. Reserve]).All(static it => Standing.Count(it.Key) >= it.Value);

    /// <summary>Fulfils it and counts his change: it costs what the tables say, or nothing if nothing came of it.</summary>
    public async Task Obtain()
    {
        var prices = Total(Cost).Where(static it => it.Value > 0)
            .Select(static it => (Currency: it.Key, Price: it.Value, Owned: Standing.Count(it.Key))).ToList();
        await Fulfil();
        var bill = prices.ConvertAll(static it => (it.Currency, it.Price, Paid: it.Owned - Standing.Count(it.Currency)));
        if (bill.TrueForAll(static it => it.Paid <= 0))
            return;
        foreach (var (currency, price, paid) in bill.Where(static it => !Ledger.IsRightPrice(it.Currency, it.Paid, it.Price)))
            Log.Error($"Paid {paid} {currency} in place of {price} to {What}");
    }

    private static IEnumerable<KeyValuePair<Currency, int>> Total((Currency Currency, int Count)[] parts) =>
        parts.AggregateBy(static part => part.Currency, 0, static (sum, part) => sum + part.Count);
}

/// <summary>What there is to do in one room. It reads the records to decide, and changes them by clicks alone.</summary>
public abstract class Errand : Visitor
{
    /// <summary>Crystals that he doesn't spend on goods.</summary>
    protected static readonly (Currency, int) Savings = (Currency.Crystal, 60);

    public virtual bool IsOpen => true;

    /// <summary>It waits until the battles of a visit are over.</summary>
    public virtual bool IsForLeaving => false;

    /// <summary>Also those that he can't afford.</summary>
    public abstract IEnumerable<Wish> ListWishes();

    protected static Wish Glance<TScreen>(Func<Task> open) => new($"look at {typeof(TScreen).Name}", open) { Sight = typeof(TScreen) };

    /// <summary>In the screen's grid of what he owns.</summary>
    protected static async Task PressItem<TScreen>(Predicate<InventoryItem> isWanted) where TScreen : Component
    {
        await ReadNews();
        var items = Game.Popup.Get<TScreen>()?.Object.GetInChildren<LobbyItemInventoryView>()?.Items ?? [];
        await PressEntry<TScreen>(items.ToList().FindIndex(isWanted));
    }
}
