/*
 * Holds the gains of experience and flares between two states of the books against the one battle
 * booked between them. CheckPay infers that battle from the rise in the regions' clear and fail
 * counts, then compares the gains with that region's reward table. Balance runs it on each change
 * of the books once the ledger has begun.
 */
using UserData;

namespace Quarnel.Playtest;

// The player's experience and the flares follow from the region's table alone: they tell whether a result was booked rightly, and once.
public sealed partial class Ledger
{
    /// <summary>
    /// Adds the MaxExp of the levels counted so far, so that a level-up, which sets Exp back, still
    /// gives a true difference: with 100 for the level added, going from 90 to 20 counts as 30.
    /// </summary>
    private static int CountExperience(ProfileUserData profile) =>
        profile.Exp + Table.LevelUser.Items.Take(profile.Level).Sum(static level => level.MaxExp);

    private void CheckPay(Books before, Dictionary<Table.Items, int> turnover)
    {
        var old = before.Get<DefenseWorldUserData>();
        var results = _books.Get<DefenseWorldUserData>().HotSpotProgressDataList.SelectMany(region =>
        {
            var last = old.GetHotSpotProgressData(region.WorldTableId, region.RegionIndex) ?? new();
            // One entry for each new win or loss; Repeat throws on a negative number, so the
            // counts may only rise.
            return Enumerable.Repeat((Region: region, IsWon: true), region.ClearCount - last.ClearCount)
                .Concat(Enumerable.Repeat((Region: region, IsWon: false), region.FailCount - last.FailCount));
        }).ToList();
        var experience = CountExperience(_books.Get<ProfileUserData>()) - CountExperience(before.Get<ProfileUserData>());
        if (results.Count > 1)
            Complain($"One result counts as {results.Count}");
        if (results.Count == 0 && experience != 0)
            Complain($"{experience} experience without a battle");
        if (results.Count != 1)
            return;

        var (place, isWon) = results[0];
        var pay = Table.DefenseWorlds.ItemMap[place.WorldTableId].InGameInfo[place.RegionIndex].RewardTableData;
        var flares = turnover.GetValueOrDefault(Table.Items.GetItem(Currency.SupplyFlare)!);
        var (fewest, most) = (pay.ClearFlareCount + pay.FlareRangeCount[0], pay.ClearFlareCount + pay.FlareRangeCount[1]);
        // A win must give exactly CostPower, a defeat anything up to it: with 5, a win gives 5 and
        // a defeat 0 to 5.
        if (experience > pay.CostPower || (isWon && experience < pay.CostPower))
            Complain($"{experience} experience for a region that gives {pay.CostPower}");
        if (flares > most || (isWon && flares < fewest))
            Complain($"{flares} flares for a region that gives {fewest} to {most}");
    }
}
