/*
 * Tests the game's random draws: reward boxes, the daily shop, the rift's reels and the offers in
 * battle. The constructor loads the tables and seeds the dice, then each test draws many times or
 * goes through a table's groups. Where shares matter, AssertShares or a direct comparison holds
 * the counts against the weights, within a tolerance.
 */
namespace Quarnel.Game.Tests;

public class DrawTests
{
    private const int Draws = 20000;

    /// <summary>
    /// xUnit makes a new instance for each test case, so the draws don't depend on the order of the
    /// tests, and rows that one test has replaced are loaded again for the next.
    /// </summary>
    public DrawTests()
    {
        TestTables.Load();
        Dice.Seed(11);
    }

    [Fact]
    public void RewardsComeAsOftenAsTheirWeights()
    {
        // The two lists belong together by place: "1(60)" comes with "5", "2(30)" with "1-3". Its
        // 30 is split evenly between counts 1 and 2, which gives 15 each below. The jackpot 2 is a
        // place counted from 0, so it marks the 50 of item 1.
        var (rewards, counts) = RewardDraw.Parse("test", ["1(60)", "2(30)", "1(10)", "9(0)", "10"], ["5", "1-3", "50", "1", "0"]);
        var drawn = RewardDraw.Draw(rewards, counts, Draws, jackpots: [2]).ToList();

        // "10" weighs 100 and gives nothing; "1-3" never gives 3.
        AssertShares(drawn, new()
        {
            [new ItemData(1, 5)] = 60,
            [new ItemData(2, 1)] = 15,
            [new ItemData(2, 2)] = 15,
            [new ItemData(1, 50, isJackpot: true)] = 10,
        });
        // The weights add up to 60 + 30 + 10 + 0 + 100 = 200, and the last 100 yield no item, so
        // half of the draws do.
        Assert.Equal(0.5f, (float)drawn.Count / Draws, 0.015f);
    }

    [Theory]
    [InlineData("1(60)|2(x)", "1|1")] // left out, it would move the counts of all others
    [InlineData("1|2)3(", "1|1")]
    [InlineData("1|2", "1")]
    public void RewardsWithoutTheirCountsStopTheStart(string rewards, string counts)
    {
        // The sink is static, so it is set back to null even when an assertion fails.
        Log.Sink = (_, _) => { };
        try
        {
            var fault = Assert.Throws<InvalidDataException>(() => RewardDraw.Parse("ItemBox 501", rewards.Split('|'), counts.Split('|')));
            Assert.StartsWith("ItemBox 501", fault.Message);
        }
        finally
        {
            Log.Sink = null;
        }
    }

    /// <summary>Goods that give the same share one chance, however many they are.</summary>
    [Fact]
    public void TheShopDrawsAKindThenAGood()
    {
        Table.ItemShop.Load("""
            -,-,-,-,-,-,-,-,-,-,-,-
            Id,NameKey,ShopType,Icon,Grade,BuyItemId,BuyItemCount,CostType,CostCount,CategoryRatio,Ratio,Tag
            -,-,-,-,-,-,-,-,-,-,-,-
            6901,a,Daily,,0,1,10,Crystal,1,75,90,
            6902,b,Daily,,0,1,99,Crystal,1,75,10,
            6903,c,Daily,,0,2,10,Crystal,1,25,1,
            6904,d,Daily,,0,2,10,Crystal,1,25,1,None
            """);
        // A bar parts the worlds: place 0 sells 6904, place 1 draws among the other three.
        Table.ShopInfo.Load(
            "-,-,-,-,-\nId,GroupType,ShopTableIds,LimitType,LimitCount\n-,-,-,-,-\n1,Daily,\"6904|6901,6902,6903\",Day,1\n");
        TableMerge.StartMerge();
        var slot = Table.ShopInfo.ItemMap[1];

        // The two goods that give item 1 share 75 of 100 and split it 90 to 10, which makes 67.5
        // and 7.5. In this world 6903 is alone in giving item 2 and keeps all 25.
        AssertShares(Enumerable.Range(0, Draws).Select(_ => slot.GetItemShop(1).Id), new() { [6901] = 67.5f, [6902] = 7.5f, [6903] = 25 });
        Assert.Equal(6904, slot.GetItemShop(0).Id);
        Assert.NotEqual(6904, slot.GetItemShop(7).Id); // a world of which the slot knows nothing sells as the last one does
    }

    [Fact]
    public void TheRiftsReelsPayForPairsAndTriples()
    {
        var rift = Table.RiftInfiltration.ItemMap[1];
        var squadModule = Table.Items.GetItem(InGameItem.SquadMod)!.Id;
        var (wins, jackpots) = (0, 0);
        for (var i = 0; i < Draws; i++)
        {
            var prize = rift.GetRouletteItemAndResultItem(290, out var reels);
            var same = reels.GroupBy(id => id).MaxBy(group => group.Count())!;
            var pair = rift.RewardItemList.First(item => item.Id == same.Key);
            wins += prize == null ? 0 : 1;
            jackpots += prize?.IsJackpot == true ? 1 : 0;
            // The 290 passed above is a percentage: a triple pays 2.9 times the pair's count, so
            // 10 become 29. Three modules pay 3 whatever the pair's count is.
            Assert.Equal(same.Count() switch
            {
                1 => null,
                2 => pair,
                _ => new ItemData(same.Key, same.Key == squadModule ? 3 : pair.Count * 29 / 10, isJackpot: true),
            }, prize);

            // The one that is promised never falls on the modules, which only count inside the run.
            Assert.NotEqual(squadModule, rift.GetRouletteJackpotItemAndResultItem(290, out _).Id);
        }
        // These are the odds of three reels with nine equally likely things: a triple comes 1 time
        // in 81 and a pair 24 times, so 25 of 81 win.
        Assert.Equal(25f / 81, (float)wins / Draws, 0.01f);
        Assert.Equal(1f / 81, (float)jackpots / Draws, 0.003f);
    }

    [Fact]
    public void OffersInBattleFitTheSquad()
    {
        const int WithUpgrades = 3;
        var rewards = Enumerable.Range(0, 200)
            .SelectMany(_ => Table.StageEventInfo.GetBySupplyRewards(WithUpgrades, noDeadUnits: true, [],
                static reward => reward.RewardType != EventRewardType.AddPet))
            .Select(reward => reward.RewardType).ToHashSet();

        Assert.DoesNotContain(EventRewardType.SquadmoduleUpgrade, rewards); // there is no module to improve
        Assert.DoesNotContain(EventRewardType.AddPet, rewards); // the battle has said no
        Assert.Contains(EventRewardType.Mutation_Choice, rewards);
    }

    /// <summary>Whoever is met names them all in one sentence.</summary>
    [Fact]
    public void AnOfferIsWholeEvenWhenOnlyBoostsHelp()
    {
        // Each group must still give one reward per distinct SelectType when the filter lets only
        // boosts, pets and random rewards through. Three rows with two types between them, for
        // example, must give two.
        Assert.All(Table.StageEventInfo.Items.GroupBy(static offer => offer.GroupId), static group => Assert.Equal(
            group.DistinctBy(static offer => offer.SelectType).Count(),
            Table.StageEventInfo.GetBySupplyRewards(group.Key, noDeadUnits: false, [], HelpsAlways).Count));

        static bool HelpsAlways(Table.SupplyRewards reward) => StageRewardComponent.IsBoost(reward.RewardType)
            || reward.RewardType is EventRewardType.AddPet or EventRewardType.RandomReward;
    }

    private static void AssertShares<T>(IEnumerable<T> drawn, Dictionary<T, float> weights) where T : notnull
    {
        var counts = drawn.CountBy(thing => thing).ToDictionary();
        // Comparing the keys first makes anything drawn without a weight fail, and anything with a
        // weight that was never drawn, so the lookup below finds each key. T needs equality by
        // value for this.
        Assert.Equal(weights.Keys.ToHashSet(), [.. counts.Keys]);
        foreach (var (thing, weight) in weights)
            Assert.Equal(weight / weights.Values.Sum(), (float)counts[thing] / counts.Values.Sum(), 0.015f);
    }
}
