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

    /// <summary>Any change to the game's draws gives all five other luck: the tight limits hold for the one in the middle.</summary>
    [Fact]
    public void AMonthHasNoWallAndNoFlood()
    {
        var months = Enumerable.Range(1, 5).Select(seed => Live(seed, isImpatient: seed > 3)).ToList();

        Expect(month => month.SecondWorldDay, typical: (4, 7), anybody: (3, 9));
        Expect(month => month.ThirdWorldDay, typical: (10, 15), anybody: (8, 17));
        Expect(month => month.LastStrongholdDay, typical: (16, 23), anybody: (14, 26));
        Expect(month => month.MostDaysWithoutNews, typical: (0, 3), anybody: (0, 5));
        Expect(month => month.DaysOfDefeat, typical: (0, 4), anybody: (0, 7));
        Expect(month => month.DaysOfMetalHoarded, typical: (0, 1), anybody: (0, 3));
        Expect(month => month.DaysOfIncomeHoarded, typical: (0, 12), anybody: (0, 20));

        void Expect(Func<Month, int> figure, (int Low, int High) typical, (int Low, int High) anybody)
        {
            var figures = months.Select(figure).Order().ToList();
            Assert.InRange(figures[figures.Count / 2], typical.Low, typical.High);
            Assert.All(figures, each => Assert.InRange(each, anybody.Low, anybody.High));
        }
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
