/*
 * Narrows and sorts the candidates of a search. SearchTarget calls the filters in the order of the
 * row and ignores what they return, so a filter has to change the very list that it gets.
 * Distances are measured along the ground, and to the edge of the body except where an Rcr is
 * ranked. The sorting ones give each actor a key, smallest first, and float.MaxValue sends an
 * actor to the end. OutRange and HasBuffInfo rely on the values that the row gives them.
 */
using TableHelper;

namespace Quarnel;

public static partial class ActorHelper
{
    public static partial class SkillTargetSearch
    {
        /// <summary>What a skill can ask of its target, by the name in its row.</summary>
        public static IReadOnlyDictionary<string, SearchFilter> SearchFilterMap { get; } = new Dictionary<string, SearchFilter>
        {
            ["Playable"] = static (tobjs, _, _, _, _, _) => tobjs.Keep(0, static (actor, _) => actor.Info.IsPlayable),
            ["InSearchRange"] = static (tobjs, _, _, from, range, _) => InSearchRange(tobjs, from, range),
            ["OutRange"] = static (tobjs, _, _, from, _, values) =>
                tobjs.Keep((from, values![0].FloatValue), static (actor, it) => EdgeDistance(actor, it.from) > it.FloatValue),
            ["ExceptRCR"] = static (tobjs, _, _, _, _, _) => tobjs.Keep(0, static (actor, _) => actor is not Rcr),
            ["Unit"] = static (tobjs, _, _, _, _, _) => tobjs.Keep(0, static (actor, _) => actor is Unit),
            ["InSearchRangeAndPassed"] = InSearchRangeAndPassed,
            ["ExceptSelf"] = static (tobjs, _, self, _, _, _) => tobjs.Keep(self, static (actor, self) => actor != self),
            ["Die"] = static (tobjs, _, _, _, _, _) => tobjs.Keep(0, static (actor, _) => actor.IsDie),
            ["Allive"] = static (tobjs, _, _, _, _, _) => Allive(tobjs),
            ["Ally"] = static (tobjs, _, self, _, _, _) => tobjs.Keep(self.Info.Team, static (actor, team) => IsAlly(team, actor)),
            ["Enemy"] = static (tobjs, _, self, _, _, _) => tobjs.Keep(self.Info.Team, static (actor, team) => !IsAlly(team, actor)),
            ["OrderByDistance"] = static (tobjs, _, _, from, _, _) => OrderByDistance(tobjs, from),
            ["OrderByDistanceSelfLast"] = static (tobjs, _, self, from, _, _) =>
                tobjs.OrderBy((self, from), static (actor, it) => actor == it.self ? float.MaxValue : OrderDistance(actor, it.from)),
            ["OrderByDistanceRoverLast"] = static (tobjs, _, _, from, _, _) =>
                tobjs.OrderBy(from, static (actor, from) => actor is Rcr ? float.MaxValue : EdgeDistance(actor, from)),
            ["OrderByDescendingGrade"] = static (tobjs, _, _, _, _, _) =>
                tobjs.OrderBy(0, static (actor, _) => -(float)(actor.Info.DangerLevel ?? DangerLevel.Normal)),
            ["OrderByDescendingDistance"] = static (tobjs, _, _, from, _, _) => OrderByDescendingDistance(tobjs, from),
            ["Random"] = static (tobjs, _, _, _, _, _) => (Candidates)tobjs.Mix(),
            ["HasBuffInfo"] = static (tobjs, _, _, _, _, values) => tobjs.Keep(values, static (actor, values) => HasBuffs(actor, values!)),
        };

        /// <summary>A negative range reaches everywhere.</summary>
        public static Candidates InSearchRange(Candidates tobjs, Vector3 basePosition, float searchRange) => searchRange < 0f
            ? tobjs
            : tobjs.Keep((basePosition, searchRange), static (actor, it) => EdgeDistance(actor, it.basePosition) <= it.searchRange);

        public static Candidates Allive(Candidates tobjs) => tobjs.Keep(0, static (actor, _) => !actor.IsDie);

        /// <summary>
        /// An Rcr is ranked by its centre here, although InSearchRange measures it to its edge.
        /// </summary>
        public static Candidates OrderByDistance(Candidates tobjs, Vector3 basePosition) =>
            tobjs.OrderBy(basePosition, static (actor, from) => OrderDistance(actor, from));

        /// <summary>
        /// The sign turns the order around: distances 3 and 8 become -3 and -8, and the smaller
        /// key, -8, comes first.
        /// </summary>
        public static Candidates OrderByDescendingDistance(Candidates tobjs, Vector3 basePosition) =>
            tobjs.OrderBy(basePosition, static (actor, from) => -OrderDistance(actor, from));

        /// <summary>Whoever has come past the searcher's range is fair game, however far to the side.</summary>
        private static Candidates InSearchRangeAndPassed(
            Candidates tobjs,
            ISkillStatus skillStatus,
            IActionActor actionActor,
            Vector3 basePosition,
            float searchRange,
            List<TableMethodParam>? sheetParams)
        {
            // Has to come before the subtraction: a range of -1 would put the line ahead of the
            // searcher instead of lifting the limit.
            if (searchRange < 0f)
                return tobjs;
            // The line is drawn from the searcher's own position, while the distance below is
            // taken from basePosition; the two can differ.
            var passed = actionActor.Position.X - searchRange;
            // With the searcher at X 10 and a range of 4 the line is at 6. An actor at X 8 with
            // radius 1 has its near edge at 7 and stays, whatever its Z. One at X 6.5 has its edge
            // at 5.5 and stays only if it is within range.
            return tobjs.Keep((passed, basePosition, searchRange), static (actor, it) =>
                actor.Position.X - actor.SizeRadius > it.passed || EdgeDistance(actor, it.basePosition) <= it.searchRange);
        }

        /// <summary>
        /// Negative when the point lies inside the body: 0.5 from the centre of an actor with
        /// radius 1 gives -0.5. So even a range of 0 takes in whoever covers the point.
        /// </summary>
        private static float EdgeDistance(IActionActor actor, Vector3 from) => CenterDistance(actor, from) - actor.SizeRadius;

        /// <summary>The vehicle is so large that its edge would always be nearest.</summary>
        private static float OrderDistance(IActionActor actor, Vector3 from) =>
            actor is Rcr ? CenterDistance(actor, from) : EdgeDistance(actor, from);

        /// <summary>
        /// Height is left out, so an actor high above the point is as near as one standing below
        /// it.
        /// </summary>
        private static float CenterDistance(IActionActor actor, Vector3 from)
        {
            // In plain numbers: repacking them into flat vectors costs more than the root.
            var position = actor.Position;
            var (x, z) = (position.X - from.X, position.Z - from.Z);
            return MathF.Sqrt((x * x) + (z * z));
        }

        /// <summary>
        /// Ally and Enemy both ask this, one of them negated, so an actor passes exactly one of the
        /// two.
        /// </summary>
        private static bool IsAlly(int team, IActionActor actor) => GameSystem.Alliance.IsAlliance(team, actor.Info.Team);

        /// <summary>
        /// The actor must have all the buffs, not just one of them. With an empty list of ids each
        /// unit passes.
        /// </summary>
        private static bool HasBuffs(IActionActor actor, List<TableMethodParam> ids)
        {
            if (actor is not Unit)
                return false;
            foreach (var id in ids)
            {
                if (!actor.ActorSystems.BuffSystem.HasBuff(id.StringValue!))
                    return false;
            }
            return true;
        }
    }
}
