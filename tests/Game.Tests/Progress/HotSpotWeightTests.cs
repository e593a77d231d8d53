using UserData;

namespace Quarnel.Game.Tests;

public class HotSpotWeightTests
{
    [Theory]
    [InlineData("10 18 5 5", 1, "6 20 7 5")] // what doesn't fit goes further
    [InlineData("10 20 20 19", 1, "9 20 20 20")] // and comes back at the end
    [InlineData("9 2 5 5", 2, "9 2 5 5")] // an early region with nothing to give
    [InlineData("9 1 5 5", 2, "9 2 5 5")]
    [InlineData("9 9 2 5", 3, "5 9 2 9")] // a later one borrows
    [InlineData("3 9 2 5", 3, "2 6 2 8")] // only the last giver's share is passed on
    [InlineData("3 4 2 2", 3, "2 2 2 5")] // all that there is, when nobody can give the rest
    [InlineData("2 2 2 2", 3, "2 2 2 2")] // nobody has anything
    [InlineData("4 9 9 15", 4, "2 7 9 19")]
    [InlineData("9 9 9 19", 4, "6 9 9 20")]
    [InlineData("9 9 9 20", 4, null)] // the last region keeps its slot
    public void AClearMovesWeightForward(string before, int cleared, string? after)
    {
        HotSpotInfo[] regions = [.. $"0 {before}".Split(' ').Select(weight => new HotSpotInfo { Ratio = int.Parse(weight) })];

        Assert.Equal(after != null, new HotSpotWeights(Step: 4, Min: 2, Max: 20).Shift(regions, cleared));
        Assert.Equal($"0 {after ?? before}", string.Join(' ', regions.Select(region => region.Ratio)));
    }
}
