/*
 * Turns a troop and a list of stat types into rows that set the present value beside the one after
 * a level or grade step. OnBeforeShow hands its argument to Compare, which computes the stats
 * before and after for each type and returns finished texts, and the rows are then filled in the
 * same order. Compare and GetNextStatContainer are static and use only their arguments, so they
 * work without a view.
 */
using UserData;
using static Quarnel.ActorHelper;

namespace View.Lobby;

public enum NextStatType { LevelUp, GradeUp }

/// <summary>Some stats of a troop, and what its next level or grade makes of them.</summary>
[Template]
public class TroopStatsView : View<TroopStatsView.Argument>
{
    /// <summary>
    /// Grows to the longest list shown so far and isn't trimmed; rows that a shorter list doesn't
    /// need are hidden and used again later.
    /// </summary>
    private readonly List<CommonStatView> _rows = [];

    /// <param name="PromotionStatIndex">The row of the stat that comes with the next grade.</param>
    public readonly record struct Argument(
        TroopData TroopData,
        IReadOnlyList<CyberWareInfo>? CyberWareInfos,
        IReadOnlyList<ActorStatType> StatTypeList,
        NextStatType? NextStatType = null,
        int? PromotionStatIndex = null)
    {
        /// <summary>What the next grade brings, without cyberware and chips: it changes neither.</summary>
        public static Argument OfPromotion(TroopData troop)
        {
            var gradeStat = Table.Actors.GetActor(troop.TroopId).GetNextGradeStatType(troop.Grade);
            ActorStatType[] stats = [ActorStatType.MaxLevel, ActorStatType.MaxHp, ActorStatType.ATKDamage, gradeStat];
            // The grade's own stat stands last, so its index is 3 here. Compare needs that index
            // to tell the None that may stand for a pet's stat from any other None, which it
            // drops.
            return new Argument(troop, CyberWareInfos: null, stats, Lobby.NextStatType.GradeUp, stats.Length - 1);
        }
    }

    public static StatContainer<ActorStatType> GetNextStatContainer(
        TroopData troop, IReadOnlyList<CyberWareInfo>? cyberWares, NextStatType? step)
    {
        // The step is applied to a copy, so the caller's troop keeps its level and grade. Without
        // a step both sides come out equal, and ToRow then writes a single value without an arrow.
        var next = step switch
        {
            NextStatType.LevelUp => troop with { Level = troop.Level + 1 },
            NextStatType.GradeUp => troop with { Grade = troop.Grade + 1 },
            _ => troop,
        };
        return ViewStatCalculator.CalcActorStatContainer(next, cyberWares);
    }

    /// <summary>A grade that gives the troop no stat gives one to its pet; without one the row is left out.</summary>
    public static List<StatChange> Compare(Argument arg)
    {
        var changes = new List<StatChange>();
        foreach (var (index, stat) in arg.StatTypeList.Index())
        {
            if (stat != ActorStatType.None)
            {
                changes.Add(Of(arg.TroopData, stat));
            }
            else if (index == arg.PromotionStatIndex && CellBarrackTroop.GetSubTroop(arg.TroopData.TroopId) is { } pet
                && pet.GetNextGradeStatType(arg.TroopData.Grade) is not ActorStatType.None and var petStat)
            {
                // The pet is reckoned as its owner's data under the pet's id, so it has the
                // owner's level and grade and goes through the same step.
                var change = Of(arg.TroopData with { TroopId = pet.Id }, petStat);
                changes.Add(change with { Name = $"{pet.Name} {change.Name}" });
            }
        }
        return changes;

        StatChange Of(TroopData troop, ActorStatType stat) => StatTexts.Compare(
            stat,
            ViewStatCalculator.CalcActorStatContainer(troop, arg.CyberWareInfos),
            GetNextStatContainer(troop, arg.CyberWareInfos, arg.NextStatType));
    }

    protected override void Build() => Object.Add(new VerticalGroup { Spacing = 10f });

    protected override async Task OnBeforeShow(Argument arg)
    {
        await base.OnBeforeShow(arg);
        var changes = Compare(arg);
        while (_rows.Count < changes.Count)
            _rows.Add(CommonStatView.MakeLarge().AddTo(Object).Object.Get<CommonStatView>()!);
        // Runs over all rows, not just the changes, to hide what a longer list has left. With 4
        // rows and 3 changes, row 2 is shown without its line, being the last, and row 3 is
        // hidden.
        for (var i = 0; i < _rows.Count; i++)
            await (i < changes.Count ? _rows[i].Show(changes[i].ToRow(hideLine: i == changes.Count - 1)) : _rows[i].Hide());
    }
}
