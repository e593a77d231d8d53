/*
 * Checks the rolled values of upgrade chips and what cyberware adds to a troop. A chip stores
 * indexes into its pool of values, not the values themselves, so stored indexes must be checked
 * against the pool. The real tables are loaded anew for each test, and the log's sink is cleared
 * after it.
 */
using UserData;

namespace Quarnel.Game.Tests;

public sealed class ChipTests : IDisposable
{
    public ChipTests() => TestTables.Load();

    public void Dispose() => Log.Sink = null;

    /// <summary>
    /// The pool has the indexes 0 to 2. Anything missing or out of range becomes 2, and of [0, 4]
    /// only the first counts, since this chip rolls one value.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1 }, 1)]
    [InlineData(new[] { 9 }, 2)] // the pool has shrunk
    [InlineData(new[] { -1 }, 2)]
    [InlineData(new int[0], 2)]
    [InlineData(null, 2)]
    [InlineData(new[] { 0, 4 }, 0)]
    public void StoredRollsFitTodaysPools(int[]? stored, int expected)
    {
        Log.Sink = (_, _) => { };
        Assert.Equal([expected], Table.UpgradeChips.GetSafeGachaIndexes(UpgradeChip.ATKEnhancerChipCommonBody, stored));
    }

    [Fact]
    public void EveryValueOfAPoolIsRolledAlike()
    {
        const int Rolls = 9000;
        // A fixed seed makes the counts the same in each run, so the tolerance can't fail by
        // chance.
        Dice.Seed(3);
        var counts = Enumerable.Range(0, Rolls)
            .Select(_ => Table.UpgradeChips.PickUpGachaValueIndexes(UpgradeChip.ATKEnhancerChipCommonBody).Single())
            .CountBy(index => index).ToDictionary();

        Assert.Equal([0, 1, 2], counts.Keys.Order());
        Assert.All(counts.Values, count => Assert.Equal(1f / 3f, (float)count / Rolls, 0.02f));
    }

    [Fact]
    public void CyberwareAndItsChipsAddUp()
    {
        CyberWareInfo[] cyberWares =
        [
            new(CyberWareType.Body, 2, [new(UpgradeChip.ATKEnhancerChipCommonBody, [2]), new(UpgradeChip.OverheatRunnerSuperiorBody, [0])]),
            new(CyberWareType.Neuro, 0, [new(UpgradeChip.ATKEnhancerChipSemiSuperiorNeuro, [0])]),
        ];

        // The percentages are summed before they are applied: 2 + 2 × 1.3 + 6 + 12 = 22.6 on the
        // 50 damage that TestTables gives troop 4001.
        var stats = ActorHelper.ViewStatCalculator.CalcActorStatContainer(new TroopData(4001), cyberWares);

        // The body adds 2 and 1.3 for each level, the chips 6 and 12; the runner works in battle only.
        Assert.Equal(50f * 1.226f, stats.GetValue(InGame.Actor.ActorStatType.ATKDamage), 3);
    }
}
