/*
 * Checks what a run in a region pays, by how far it got and whether it was the first clear. The
 * constructor loads the real tables, puts small tables of its own over two of them and merges
 * again. The order matters: a later full load would overwrite the test's rows.
 */
namespace Quarnel.Game.Tests;

public class RegionRewardTests
{
    private const int Metal = 1, Flares = 4, Crystals = 9;
    private const int MatBox = 598, ChipBox = 599, Mat = 3001, OtherMat = 3002;

    public RegionRewardTests()
    {
        TestTables.Load();
        Table.ItemBox.Load($"""
            -,-,-,-,-,-,-,-
            Id,Key,ItemBoxType,Icon,InfoIcon,RewardGainCounts,RewardIdAndRatios,RewardCounts
            -,-,-,-,-,-,-,-
            {MatBox},a,RegionMatBox,,,1,{Mat},1
            {ChipBox},b,RegionChipBox,,,1,{OtherMat},1
            """);
        // Ranges with equal ends (50|50, 4|4) and boxes with a single reward take chance out of
        // the result, so exact amounts can be expected.
        Table.DefenseWorldsReward.Load($"""
            -,-,-,-,-,-,-,-,-,-,-,-,-
            Id,Exp,FirstClearReward,CostPower,VoidFactorCount,ClearMetalCount,MetalRangeCount,ClearFlareCount,FlareRangeCount,MatBoxItemId,MatCount,ChipBoxItemId,ChipCountRate
            -,-,-,-,-,-,-,-,-,-,-,-,-
            region,0,{Crystals}(20),5,1|1,5,50|50,1,4|4,{MatBox},3,{ChipBox},0|100
            """);
        TableMerge.StartMerge();
    }

    /// <summary>A lost run pays less the earlier it ends, and from 30 percent on also the first of each box.</summary>
    [Theory]
    [InlineData(100, true, 60, 5, 3, 2, 20)]
    [InlineData(99.5, true, 60, 5, 3, 2, 20)]
    [InlineData(99.4, true, 55, 4, 1, 1, 0)]
    [InlineData(100, false, 60, 5, 3, 2, 0)]
    [InlineData(50, false, 55, 4, 1, 1, 0)]
    [InlineData(30, false, 39, 3, 1, 1, 0)]
    [InlineData(29.9, false, 38, 3, 0, 0, 0)]
    [InlineData(0, false, 16, 2, 0, 0, 0)]
    public void ARunPaysForWhatWasDone(float percent, bool isFirst, int metal, int flares, int mats, int otherMats, int crystals)
    {
        // 50 metal and 10 percent make 55, which a run of 50 percent already gets in full. From
        // 99.5 percent on a run counts as cleared: flares rise from 4 to 4 + 1, and only then does
        // a first clear pay its 20 crystals.
        var rewards = Table.DefenseWorldsReward.ItemMap["region"].GetRandomRewardItem(percent, addMetalPercent: 10, isFirst);

        int Count(int id) => rewards.Where(reward => reward.Id == id).Sum(reward => reward.Count);
        Assert.Equal((metal, flares, mats, otherMats, crystals),
            (Count(Metal), Count(Flares), Count(Mat), Count(OtherMat), Count(Crystals)));
    }
}
