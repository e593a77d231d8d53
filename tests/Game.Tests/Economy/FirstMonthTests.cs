using Xunit.Abstractions;

namespace Quarnel.Game.Tests;

/// <summary>
/// Five players live through their first month, each with other luck. The table of the first one stands in
/// assets/DataTable/Economy.md: the test prints it.
/// </summary>
public class FirstMonthTests(ITestOutputHelper output)
{
    private const int Days = 30;

    /// <summary>What everything is paid with. Shards and samples pile up by nature: they are of the wrong kind.</summary>
    private static readonly Currency[] Purses =
        [Currency.Metal, Currency.Material, Currency.Essence, Currency.SupplyFlare,
            Currency.SkillChip, Currency.VoidFactor, Currency.Crystal, Currency.TechPlan];

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, false)]
    [InlineData(3, false)]
    [InlineData(4, true)]
    [InlineData(5, true)]
    public void AMonthHasNoWallAndNoFlood(int seed, bool isImpatient)
    {
        using var player = new Newcomer(seed, isImpatient);
        var worldOpened = new Dictionary<int, int>();
        var (daysWithoutNews, mostDaysWithoutNews, daysOfDefeat) = (0, 0, 0);
        output.WriteLine("| day | world | regions won | battles won | next one asks for | squad | troopers | metal in, left | new |");
        output.WriteLine("|---|---|---|---|---|---|---|---|---|");
        for (var day = 1; day <= Days; day++)
        {
            player.LiveADay();
            worldOpened.TryAdd(player.World, day);
            daysOfDefeat += player.Victories * 2 < player.Battles ? 1 : 0;
            daysWithoutNews = player.News.Count > 0 || player.HasWonAll ? 0 : daysWithoutNews + 1;
            mostDaysWithoutNews = Math.Max(mostDaysWithoutNews, daysWithoutNews);
            output.WriteLine(Describe(player));
        }

        output.WriteLine(
            $"Worlds opened on days {string.Join(", ", worldOpened.Values)}. Learned: {player.Learned}. At target {player.Goal}");

        Assert.InRange(worldOpened[2], 3, 12);
        Assert.InRange(worldOpened[3], 8, 23);
        Assert.InRange(mostDaysWithoutNews, 0, 3);
        Assert.InRange(daysOfDefeat, 0, 4);
        Assert.InRange(player.WonRegions.Count(), 22, 27);
        foreach (var purse in Purses)
            Assert.True(player.Count(purse) < 15 * Math.Max(player.Income.GetValueOrDefault(Newcomer.Id(purse)), 10),
                $"{player.Count(purse)} {purse} are of no use");
    }

    /// <summary>Each squad finds its limit, and a stronger one gets further.</summary>
    [Fact]
    public void TheRiftHasNoEndAndNoBottom()
    {
        TestTables.Load();
        float[] stages =
            [.. new[] { 1e3f, 1e4f, 1e5f, 1e6f }.Select(strength => Battlefield.HoldOut("rift1", new Squad(strength, strength)).Done)];

        Assert.Equal(stages.Order(), stages);
        Assert.Equal(4, stages.Distinct().Count());
        Assert.InRange(stages[^1], 10, 100);
    }

    private static string Describe(Newcomer player)
    {
        var squad = player.MakeSquad(3);
        var levels = player.Records.Troops.TroopDataList.Select(troop => troop.Level + 1);
        return $"| {player.Day} | {player.World} | {player.WonRegions.Count()} | {player.Victories}/{player.Battles} | {player.NextStrain:0 %} "
            + $"| {Math.Sqrt(squad.Damage * squad.Toughness):0} | {string.Join(' ', levels)} "
            + $"| {player.Income[Newcomer.Id(Currency.Metal)]}, {player.Count(Currency.Metal)} | {string.Join(", ", player.News)} |";
    }
}
