/*
 * Turns a list of played battles into a text report, which ToString writes from top to bottom:
 * regions, then the troops of each world, then modules. Share and Rate give the bare share of
 * wins. Surprise and Worth instead measure a battle against the usual share of its region, which
 * is reckoned once, when the sheet is made, so the scores must be complete by then.
 */
using System.Text;

namespace Quarnel.Playtest;

/// <summary>Scores summed up by region, by troop in each world, by the module that was picked and by the one that was given.</summary>
public sealed class ScoreSheet(List<Score> scores)
{
    /// <summary>Of fewer battles a module's worth says nothing.</summary>
    private const int LeastPicks = 30;

    private readonly Dictionary<string, double> _usual = scores.GroupBy(static it => it.Region).ToDictionary(static it => it.Key, Share);

    public override string ToString()
    {
        var sheet = new StringBuilder();
        // Only the sorting sees the changed key: "w/main" sorts as "w/z" and so comes after "w/1".
        foreach (var region in scores.GroupBy(static it => it.Region).OrderBy(static it => it.Key.Replace("main", "z")))
        {
            sheet.AppendLine($"{region.Key,-16} {Rate(region)}, to stage {region.Average(static it => it.Stage):0.0} "
                + $"in {region.Average(static it => it.Seconds) / 60:0.0} minutes; "
                + $"{region.Count(static it => it is { IsWon: false, Survivors: > 0 })} lost with troops standing; "
                + $"a choice in {region.Sum(static it => it.FightSeconds) / region.Sum(static it => it.Choices.Count):0} s of fighting; {TellPay(region)}");
        }
        foreach (var world in scores.GroupBy(static it => it.Region.Split('/')[0]).OrderBy(static it => it.Key))
        {
            foreach (var troop in world.SelectMany(static it => it.Squad.Keys).Distinct().Order())
            {
                var battles = world.ToLookup(it => it.Squad.ContainsKey(troop));
                sheet.AppendLine($"{world.Key} with {troop,-14} {Rate(battles[true])}, "
                    + $"deals {battles[true].Average(it => it.Squad[troop]):0 %}{Worth(battles)}");
            }
        }
        ListModules("picked", LeastPicks, static it => it.Picks);
        ListModules("given", 1, static it => it.Gifts);
        return sheet.ToString();

        void ListModules(string how, int least, Func<Score, List<string>> held)
        {
            var modules = scores.SelectMany(held).Distinct()
                .Select(module => (Name: module, Battles: scores.ToLookup(it => held(it).Contains(module))))
                .Where(it => it.Battles[true].Count() >= least);
            // The weakest come first, by the battles with the module alone, so the printed worths
            // need not rise steadily. One that was held in all battles averages about 0 and lands
            // in the middle.
            foreach (var (name, battles) in modules.OrderBy(it => it.Battles[true].Average(Surprise)))
                sheet.AppendLine($"{how} {name,-28} {Rate(battles[true])}{Worth(battles)}");
        }
    }

    private static string TellPay(IEnumerable<Score> some)
    {
        var paid = some.Where(static it => it.Pay.Count > 0).ToList();
        // The time of all paid battles divides each sum, even if only some paid that name: 200 and
        // 400 in battles of 120 and 180 s make 600 / 300 * 60 = 120.
        var pay = paid.SelectMany(static it => it.Pay).GroupBy(static it => it.Key, static it => it.Value)
            .Select(it => (Name: it.Key, Rate: it.Sum() / paid.Sum(static score => score.Seconds) * 60)).Where(static it => it.Rate >= 1);
        return $"a minute pays {string.Join(", ", pay.OrderByDescending(static it => it.Rate).Select(static it => $"{it.Rate:0} {it.Name}"))}";
    }

    private static double Share(IEnumerable<Score> some) => some.Average(static it => it.IsWon ? 1 : 0);

    private static string Rate(IEnumerable<Score> some) => $"won {Share(some),5:0 %} of {some.Count()}";

    /// <summary>Against the region's own share, or whoever is met in easy regions would look strong.</summary>
    private double Surprise(Score score) => (score.IsWon ? 1 : 0) - _usual[score.Region];

    /// <summary>The points that are won more with something than without, and their standard error.</summary>
    private string Worth(ILookup<bool, Score> battles)
    {
        var (with, without) = (battles[true].Select(Surprise).ToList(), battles[false].Select(Surprise).ToList());
        if (without.Count == 0)
            return "";
        // Squares are taken from 0, the mean of all surprises. If 30 of 50 are won with and 20 of
        // 50 without, in a region usually won by half, each square is 0.25, the error √(0.25 *
        // 0.04) = 0.1, and the text says +20 ± 10.
        var error = Math.Sqrt(with.Concat(without).Average(static it => it * it) * ((1d / with.Count) + (1d / without.Count)));
        return $", worth {100 * (with.Average() - without.Average()):+0;-0;0} ± {100 * error:0}";
    }
}
