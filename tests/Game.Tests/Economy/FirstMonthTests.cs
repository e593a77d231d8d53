using System.Runtime.CompilerServices;
using Xunit.Abstractions;

namespace Quarnel.Game.Tests;

/// <summary>
/// Five players live through their first month, each with other luck: in seconds, where a campaign takes minutes.
/// </summary>
public class FirstMonthTests(ITestOutputHelper output)
{
    /// <summary>He buys no packs and is never revived, so he ends some days behind the player of a campaign.</summary>
    private const int Days = 30;

    /// <summary>What everything is paid with. Shards and samples pile up by nature: they are of the wrong kind.</summary>
    private static readonly Currency[] Purses =
        [Currency.Metal, Currency.Material, Currency.Essence, Currency.SupplyFlare,
            Currency.SkillChip, Currency.VoidFactor, Currency.Crystal, Currency.TechPlan];

    /// <summary>
    /// Any change to the game's draws gives all five other luck. So the limits were set by eighty players: luck alone hardly ever
    /// breaks one.
    /// </summary>
    [Fact]
    public void AMonthHasNoWallAndNoFlood()
    {
        var months = Enumerable.Range(1, 5).Select(seed => Live(seed, isImpatient: seed > 3)).ToList();

        Expect(month => month.SecondWorldDay, typical: (4, 7), anybody: (3, 9));
        Expect(month => month.ThirdWorldDay, typical: (9, 14), anybody: (8, 17));
        Expect(month => month.LastStrongholdDay, typical: (15, 21), anybody: (14, 26));
        Expect(month => month.MostDaysWithoutNews, typical: (0, 3), anybody: (0, 5));
        Expect(month => month.DaysOfDefeat, typical: (0, 3), anybody: (0, 7));
        Expect(month => month.DaysOfMetalHoarded, typical: (0, 2), anybody: (0, 6));
        Expect(month => month.DaysOfIncomeHoarded, typical: (0, 12), anybody: (0, 30));

        void Expect(
            Func<Month, int> figure, (int Low, int High) typical, (int Low, int High) anybody,
            [CallerArgumentExpression(nameof(figure))] string name = "")
        {
            var figures = months.Select(figure).Order().ToList();
            var isWithin = IsWithin(figures[figures.Count / 2], typical) && figures.TrueForAll(each => IsWithin(each, anybody));
            Assert.True(isWithin, $"{name}: {string.Join(", ", figures)}. The middle one belongs into {typical}, all into {anybody}");
        }

        static bool IsWithin(int figure, (int Low, int High) limits) => figure >= limits.Low && figure <= limits.High;
    }

    private Month Live(int seed, bool isImpatient)
    {
        using var player = new Newcomer(seed, isImpatient);
        var worldOpened = new Dictionary<int, int>();
        var (daysWithoutNews, mostDaysWithoutNews, daysOfDefeat, lastStrongholdDay, metalHoard) = (0, 0, 0, 0, 0);
        output.WriteLine("| day | world | regions won | battles won | troopers | metal in, left | new |");
        output.WriteLine("|---|---|---|---|---|---|---|");
        for (var day = 1; day <= Days; day++)
        {
            player.LiveADay();
            worldOpened.TryAdd(player.World, day);
            daysOfDefeat += player.Victories * 2 < player.Battles ? 1 : 0;
            daysWithoutNews = player.News.Count > 0 || player.HasWonAll ? 0 : daysWithoutNews + 1;
            mostDaysWithoutNews = Math.Max(mostDaysWithoutNews, daysWithoutNews);
            if (player.HasWonAll && lastStrongholdDay == 0)
                lastStrongholdDay = day;
            metalHoard = Math.Max(metalHoard, CountDaysHeld(player, Currency.Metal));
            output.WriteLine(Describe(player));
        }

        var (hoard, purse) = Purses.Max(purse => (CountDaysHeld(player, purse), purse));
        var month = new Month(
            worldOpened.GetValueOrDefault(2), worldOpened.GetValueOrDefault(3), lastStrongholdDay, mostDaysWithoutNews, daysOfDefeat,
            metalHoard, hoard);
        output.WriteLine($"{month} ({purse})\nLearned: {player.Learned}. At target {player.Goal}");
        return month;
    }

    private static int CountDaysHeld(Newcomer player, Currency purse) =>
        player.Count(purse) / Math.Max(player.Income.GetValueOrDefault(Newcomer.Id(purse)), 10);

    private static string Describe(Newcomer player)
    {
        var levels = player.Records.Troops.TroopDataList.Select(troop => troop.Level + 1);
        return $"| {player.Day} | {player.World} | {player.WonRegions.Count()} | {player.Victories}/{player.Battles} "
            + $"| {string.Join(' ', levels)} "
            + $"| {player.Income[Newcomer.Id(Currency.Metal)]}, {player.Count(Currency.Metal)} | {string.Join(", ", player.News)} |";
    }

    /// <param name="DaysOfMetalHoarded">On any evening.</param>
    /// <param name="DaysOfIncomeHoarded">In the end, of the currency that is of the least use.</param>
    private sealed record Month(
        int SecondWorldDay, int ThirdWorldDay, int LastStrongholdDay, int MostDaysWithoutNews, int DaysOfDefeat,
        int DaysOfMetalHoarded, int DaysOfIncomeHoarded);
}
