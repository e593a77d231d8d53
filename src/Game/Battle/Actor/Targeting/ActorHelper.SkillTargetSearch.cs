/*
 * Runs the search that a skill's row describes and returns one actor or null. SearchTarget first
 * asks the conditions, then lets the search method collect candidates, then applies the filters in
 * the order of the row and takes whoever is first. The most common row goes to FindNearestEnemy
 * instead, which needs no list. A name that no map knows throws.
 */
using TableHelper;

namespace Quarnel;

public static partial class ActorHelper
{
    /// <summary>
    /// Finds whom a skill is for. Its table row names the conditions, where to look, and the filters that leave the best
    /// one first.
    /// </summary>
    public static partial class SkillTargetSearch
    {
        /// <summary>
        /// The list that it returns belongs to the caller, who disposes it.
        /// </summary>
        public delegate Candidates SearchMethod(ISkillStatus skillStatus, IActionActor actionActor,
            Vector3 basePosition, float searchRange);

        /// <summary>Drops or reorders, in the list that it got.</summary>
        public delegate Candidates SearchFilter(
            Candidates tobjs,
            ISkillStatus skillStatus,
            IActionActor actionActor,
            Vector3 basePosition,
            float searchRange,
            List<TableMethodParam>? sheetParams);

        public delegate bool SearchConditionMethod(ISkillStatus skillStatus, IActionActor actionActor, Vector3 basePosition);

        private static GameSystem GameSystem => GameSystem.Instance;

        private static ActionActorContainer ActionActorContainer => GameSystem.ActionActorContainer;

        /// <returns>null when there is nobody, or a condition doesn't hold</returns>
        public static IActionActor? SearchTarget(ISkillStatus skillStatus, float searchRange,
            IActionActor actionActor, Vector3 basePosition)
        {
            var data = skillStatus.Data;
            for (var i = 0; i < data.SearchConditionMethodNames.Count; i++)
            {
                var name = data.SearchConditionMethodNames[i];
                if (!SearchConditionMethodMap.TryGetValue(name, out var holds))
                    throw new InvalidOperationException("not found search condition method : " + name);
                if (!holds(skillStatus, actionActor, basePosition))
                    return null;
            }

            // The row must name exactly these filters in this order. A negative range stays out
            // because it means no limit, while FindNearestEnemy would find nobody within it.
            if (searchRange >= 0f
                && data.SearchMethodName == nameof(GetEnemies)
                && data.SearchFilterMethodNames is ["Allive", "InSearchRange", "OrderByDistance"])
                return FindNearestEnemy(skillStatus, actionActor, basePosition, searchRange);

            using var candidates = SearchMethodMap[data.SearchMethodName](skillStatus, actionActor, basePosition, searchRange);
            for (var i = 0; i < data.SearchFilterMethodNames.Count; i++)
            {
                var name = data.SearchFilterMethodNames[i];
                if (!SearchFilterMap.TryGetValue(name, out var filter))
                    throw new InvalidOperationException("not found search filter method : " + name);
                // Only the last filter may stop at the best one. If an earlier sort did so and a
                // later filter dropped that actor, the next in the list needn't be the second
                // best.
                candidates.IsOnlyFirstWanted = i == data.SearchFilterMethodNames.Count - 1;
                filter(candidates, skillStatus, actionActor, basePosition, searchRange, data.SearchFilterParams[name]);
            }
            // The actor is read before the list is emptied and goes back to the spare ones.
            return candidates.Count > 0 ? candidates[0] : null;
        }

        /// <summary>The usual search in one pass: whoever has no target runs it in every frame.</summary>
        private static IActionActor? FindNearestEnemy(ISkillStatus skill, IActionActor searcher, Vector3 from, float range)
        {
            var (ownTeam, layers, area) = (searcher.Info.Team, skill.Data.TargetLayers, FightArea.OfBattle());
            var (nearest, shortest) = (default(IActionActor), float.PositiveInfinity);
            foreach (var (team, members) in ActionActorContainer.ByTeam)
            {
                // Alliance is a matter of teams, so a whole team is skipped with one question.
                if (GameSystem.Alliance.IsAlliance(ownTeam, team))
                    continue;
                foreach (var actor in members.Values)
                {
                    var edge = EdgeDistance(actor, from);
                    // The edge is never farther than the ranking distance, so whoever fails the
                    // first test can't win, and the dearer tests are spared. An Rcr is in range by
                    // its edge but ranked by its centre: with the shortest at 5, one with its
                    // centre at 7 and radius 3 passes with edge 4, then loses with 7. On a tie the
                    // first one found stays.
                    if (edge < shortest && edge <= range && actor != searcher && CanReach(actor, layers, area)
                        && OrderDistance(actor, from) is var distance && distance < shortest)
                        (nearest, shortest) = (actor, distance);
                }
            }
            return nearest;
        }
    }
}
