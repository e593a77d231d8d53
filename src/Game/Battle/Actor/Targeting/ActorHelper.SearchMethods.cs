/*
 * Collects the actors that a skill may choose from. Each search method rents a list, fills it and
 * hands it on, and the caller has to dispose it. DefaultFilter then drops whoever can't be a
 * target, is neutral, is on a layer that the skill doesn't hit, or stands outside the fight area.
 * Apart from GetEnemiesInAttackRange no method here applies a range: that is left to the filters
 * of the row.
 */
using TableHelper;

namespace Quarnel;

public static partial class ActorHelper
{
    public static partial class SkillTargetSearch
    {
        /// <summary>
        /// World units taken off the radius of the ring, so that the area ends short of it.
        /// </summary>
        private const float RiftMargin = 4f;

        /// <summary>Where a skill may look, by the name in its row.</summary>
        public static IReadOnlyDictionary<string, SearchMethod> SearchMethodMap { get; } = WithThoseOfUnits(new Dictionary<string, SearchMethod>
        {
            [nameof(GetEnemies)] = GetEnemies,
            [nameof(GetAllies)] = GetAllies,
            [nameof(GetAll)] = GetAll,
            [nameof(GetSelf)] = GetSelf,
            [nameof(GetEnemiesInAttackRange)] = GetEnemiesInAttackRange,
        });

        public static Candidates GetEnemies(ISkillStatus skillStatus, IActionActor actionActor, Vector3 basePosition, float searchRange)
        {
            var found = Candidates.Rent();
            ActionActorContainer.Collect(actionActor.Info.Team, isAlly: false, found);
            // The searcher must never be its own enemy; FindNearestEnemy leaves it out too.
            found.Remove(actionActor);
            return DefaultFilter(found, skillStatus, actionActor, basePosition, searchRange, null);
        }

        /// <summary>The searcher included.</summary>
        public static Candidates GetAllies(ISkillStatus skillStatus, IActionActor actionActor, Vector3 basePosition, float searchRange)
        {
            var found = Candidates.Rent();
            ActionActorContainer.Collect(actionActor.Info.Team, isAlly: true, found);
            return DefaultFilter(found, skillStatus, actionActor, basePosition, searchRange, null);
        }

        public static Candidates GetAll(ISkillStatus skillStatus, IActionActor actionActor, Vector3 basePosition, float searchRange)
        {
            var found = Candidates.Rent();
            ActionActorContainer.Collect(found);
            return DefaultFilter(found, skillStatus, actionActor, basePosition, searchRange, null);
        }

        /// <summary>
        /// Skips DefaultFilter, so an actor finds itself even while it can't be a target or is
        /// outside the fight area.
        /// </summary>
        public static Candidates GetSelf(ISkillStatus skillStatus, IActionActor actionActor, Vector3 basePosition, float searchRange)
        {
            var found = Candidates.Rent();
            found.Add(actionActor);
            return found;
        }

        /// <summary>The skill's own range counts, not that of the search.</summary>
        public static Candidates GetEnemiesInAttackRange(
            ISkillStatus skillStatus, IActionActor actionActor, Vector3 basePosition, float searchRange) =>
            InSearchRange(GetEnemies(skillStatus, actionActor, basePosition, searchRange), basePosition, skillStatus.ATKRange);

        /// <summary>Leaves those whom the skill can reach at all.</summary>
        public static Candidates DefaultFilter(
            Candidates tobjs,
            ISkillStatus skillStatus,
            IActionActor actionActor,
            Vector3 basePosition,
            float searchRange,
            List<TableMethodParam>? sheetParams)
        {
            // Layers and area are the same for the whole search, so they are read once and passed
            // along, which lets the test stay static.
            var reach = (Layers: skillStatus.Data.TargetLayers, Area: FightArea.OfBattle());
            return tobjs.Keep(reach, static (actor, it) => CanReach(actor, it.Layers, it.Area));
        }

        /// <summary>
        /// Each layer of the actor must be among those of the skill: one that is on both Ground and
        /// Air is out of reach for a skill that hits only Ground.
        /// </summary>
        private static bool CanReach(IActionActor actor, Layer layers, FightArea area) =>
            actor.CanBeTarget
            && actor.Info.Team != InGameModeBase.NeutralityTeam
            && (actor.Info.Layer & ~layers) == 0
            && area.Holds(actor.Position, actor.SizeRadius);

        /// <summary>Whether one can be fought there: not before it has entered the field.</summary>
        public static bool IsInFightArea(Vector3 targetPos, float targetRadius) => FightArea.OfBattle().Holds(targetPos, targetRadius);

        /// <summary>Left of an edge, or in the rift within a ring. Looked up once for a whole search.</summary>
        private readonly record struct FightArea(float Right, Vector2 Center = default, float? Radius = null)
        {
            public static FightArea OfBattle()
            {
                var mode = GameSystem.InGameModeBase!;
                // Here only the right edge counts; without a radius Holds takes its second branch.
                if (mode.ModeType == ModeType.Defense)
                    return new FightArea(mode.Map!.FightAreaRight);
                // An endless right edge lets everybody through. The ring counts only in a rift
                // infiltration while its LimitMove.CanMove is false.
                if (mode is not InGameModeRiftInfiltration { LimitMove.CanMove: false })
                    return new FightArea(float.PositiveInfinity);
                var ring = mode.Map!.RiftSpawnMonsterRange!;
                // The radius is in the ring's own scale: 10 at a scale of 2 makes 20, less the
                // margin 16.
                var radius = (ring.Radius * ring.Transform.LocalScale.X) - RiftMargin;
                return new FightArea(float.PositiveInfinity, ring.WorldCenter.XZO(), radius);
            }

            /// <summary>
            /// In the ring the whole body must be inside: with radius 16 and size 1 the centre must
            /// be less than 15 away. At the edge a part is enough: with Right at 10, an actor at X
            /// 10.5 with size 1 already counts, since its left side is at 9.5.
            /// </summary>
            public bool Holds(Vector3 position, float size) =>
                Radius is { } radius ? Vector2.Distance(position.XZO(), Center) < radius - size : position.X - size < Right;
        }
    }
}
