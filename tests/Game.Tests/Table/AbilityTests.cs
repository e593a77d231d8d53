/*
 * Draws 20000 rift offers with a fixed seed, sorts them by how many stats they raise and lower,
 * and compares the share of each kind with its weight in Config.
 */
namespace Quarnel.Game.Tests;

public class AbilityTests
{
    /// <summary>The shares are those of the weights in Config; an offer never has one stat twice.</summary>
    [Fact]
    public void OffersComeAsOftenAsTheirWeights()
    {
        const int Draws = 20000;
        TestTables.Load();
        Dice.Seed(7);

        var counts = new Dictionary<(int Good, int Bad), int>();
        for (var i = 0; i < Draws; i++)
        {
            var offer = Table.Ability.GetPickUp(ModeType.Rift);
            // A value of 0 counts as good, and an empty offer becomes (0, 0), which has a weight
            // of its own.
            var kind = (offer.Count(row => row.StatValue >= 0f), offer.Count(row => row.StatValue < 0f));
            counts[kind] = counts.GetValueOrDefault(kind) + 1;
            Assert.Equal(offer.Count, offer.DistinctBy(row => row.ExternalStatType).Count());
            Assert.DoesNotContain(offer, row => row.ExternalStatType == ExternalStatType.PerMaxStamina); // nobody walks there
        }

        var weights = new Dictionary<(int Good, int Bad), string>
        {
            [(2, 0)] = "AbilityDoubleGood",
            [(1, 0)] = "AbilityGood",
            [(1, 1)] = "AbilityGoodAndBad",
            [(0, 0)] = "AbilityNothing",
            [(0, 1)] = "AbilityBad",
            [(0, 2)] = "AbilityDoubleBad",
        };
        // Weights count only against their sum. A kind never drawn is taken as 0, and the
        // tolerance of 0.015 is absolute: 300 of 20000 draws.
        var sum = weights.Values.Sum(Table.Config.GetFloatData);
        foreach (var (kind, weight) in weights)
            Assert.Equal(Table.Config.GetFloatData(weight) / sum, (float)counts.GetValueOrDefault(kind) / Draws, 0.015f);
    }
}
