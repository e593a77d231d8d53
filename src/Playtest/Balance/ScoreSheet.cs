using System.Text;

namespace Quarnel.Playtest;

/// <summary>Scores summed up by region, by troop in each world, and by the module that was given.</summary>
public sealed class ScoreSheet(List<Score> scores)
{
    public override string ToString()
    {
        var sheet = new StringBuilder();
        foreach (var region in scores.GroupBy(static it => it.Region).OrderBy(static it => it.Key.Replace("main", "z")))
        {
            sheet.AppendLine($"{region.Key,-16} {Rate(region)}, to stage {region.Average(static it => it.Stage):0.0} "
                + $"in {region.Average(static it => it.Seconds) / 60:0.0} minutes");
        }
        foreach (var world in scores.GroupBy(static it => it.Region.Split('/')[0]).OrderBy(static it => it.Key))
        {
            foreach (var troop in world.SelectMany(static it => it.Squad.Keys).Distinct().Order())
            {
                var with = world.Where(it => it.Squad.ContainsKey(troop)).ToList();
                sheet.AppendLine($"{world.Key} with {troop,-14} {Rate(with)}, deals {with.Average(it => it.Squad[troop]):0 %}");
            }
        }
        foreach (var module in scores.Where(static it => it.Module != null).GroupBy(static it => it.Module)
            .OrderBy(static it => it.Average(static score => score.IsWon ? 1 : 0)))
            sheet.AppendLine($"{module.Key,-28} {Rate(module)}");
        return sheet.ToString();
    }

    private static string Rate(IEnumerable<Score> some) => $"won {some.Average(static it => it.IsWon ? 1 : 0),5:0 %} of {some.Count()}";
}
