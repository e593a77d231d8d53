/*
 * Picks one wish at a time from all errands, carries it out and checks that it had an effect. The
 * list is made anew for each call, because every purchase changes what is affordable. Wishes that
 * fail, or that count once a visit, go into the settled set, which keeps the caller's loop from
 * choosing them for ever.
 */
namespace Quarnel.Playtest;

/// <summary>Does what all errands offer, the cheapest in metal first. What he can pay for, the game must give him.</summary>
public sealed class Wishes(SeenScreens screens) : Visitor
{
    /// <summary>
    /// The property builds new errands at each read, so one set is held here for the whole visit.
    /// </summary>
    private readonly Errand[] _errands = Errands;

    /// <summary>What he doesn't try again during this visit.</summary>
    private readonly HashSet<string> _settled = [];

    public static Errand[] Errands =>
    [
        new TargetsErrand(), new GiftsErrand(), new SupplyErrand(), new ColonyErrand(), new ArchiveErrand(), new ForgeErrand(),
        new ShopErrand(), new BarracksErrand(), new ChipsErrand(), new WorkshopErrand(), new DepotErrand(), new LabErrand(),
        new RaidErrand(), new SettingsErrand(),
    ];

    /// <returns>false when there is none left that he can afford</returns>
    public async Task<bool> FulfilOne(bool isLeaving)
    {
        // At equal prices the errand that stands first in the array wins.
        if (List(isLeaving).MinBy(static it => it.Metal) is not { } wish)
            return false;
        Log.Info($"He wants to {wish.What}");
        try
        {
            await wish.Obtain();
            // If a tutorial cuts in, this throws a Distraction, which isn't caught here: the wish
            // stays unsettled and can be chosen again.
            await ReadNews();
            if (wish.IsGift)
                CheckGift(wish);
            // Any other wish must have left the list by now, or have changed its text; the same
            // text again means that nothing was achieved.
            if (wish.IsOnceAVisit)
                _settled.Add(wish.What);
            else if (List(isLeaving).Any(it => it.What == wish.What))
                throw new Standstill("It comes to nothing");
        }
        catch (Standstill standstill)
        {
            Log.Error($"He can't {wish.What}. {standstill.Message}");
            _settled.Add(wish.What);
        }
        // True after a failure too, so that the caller comes back for the next wish.
        return true;
    }

    private static void CheckGift(Wish wish)
    {
        // Only Press sets LastOffer, so closing the news in between hasn't replaced it.
        foreach (var lie in LastOffer?.ListLies() ?? ["something that no card names"])
            Log.Error($"To {wish.What} gives {lie}");
    }

    private IEnumerable<Wish> List(bool isLeaving) => _errands
        .Where(errand => errand.IsOpen && (isLeaving || !errand.IsForLeaving))
        .SelectMany(static errand => errand.ListWishes())
        .Where(wish => wish.IsAffordable && !_settled.Contains(wish.What) && (wish.Sight == null || !screens.Contains(wish.Sight)));
}
