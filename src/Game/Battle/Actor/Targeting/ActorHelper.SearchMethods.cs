using TableHelper;

namespace Quarnel;

public static partial class ActorHelper
{
    public static partial class SkillTargetSearch
    {
        private const float RiftMargin = 4f;

        /// <summary>Where a skill may look, by the name in its row.</summary>
        public static IReadOnlyDictionary<string, SearchMethod> SearchMethodMap { get; } = new Dictionary<string, SearchMethod>
        {
            [nameof(GetEnemies)] = GetEnemies,
            [nameof(GetAllies)] = GetAllies,
            [nameof(GetAll)] = GetAll,
            [nameof(GetSelf)] = GetSelf,
            [nameof(GetEnemiesInAttackRange)] = GetEnemiesInAttackRange,
            [nameof(DogUnit.AttackDogGetEnemies)] = DogUnit.AttackDogGetEnemies,
            [nameof(DronePilot.DroneGetEnemies)] = DronePilot.DroneGetEnemies,
        };

        public static Candidates GetEnemies(ISkillStatus skillStatus, IActionActor actionActor, Vector3 basePosition, float searchRange)
        {
            var found = Candidates.Rent();
            ActionActorContainer.Collect(actionActor.Info.Team, isAlly: false, found);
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

        public static Candidates GetSelf(ISkillStatus skillStatus, IActionActor actionActor, Vector3 basePosition, float searchRange)
        {
            var found = Candidates.Rent();
            found.Add(actionActor);
            return found;
        }

        /// <summary>The skill's own range counts, not that of the search.</summary>
        public static Candidates GetEnemiesInAttackRange(ISkillStatus skillStatus, IActionActor actionActor, Vector3 basePosition, float searchRange) =>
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
            return tobjs.Keep(skillStatus.Data.TargetLayers, static (actor, layers) =>
                actor.CanBeTarget
                && actor.Info.Team != InGameModeBase.NeutralityTeam
                && (actor.Info.Layer & ~layers) == 0
                && IsInFightArea(actor.Position, actor.SizeRadius));
        }

        /// <summary>Whether one can be fought there: not before it has entered the field.</summary>
        public static bool IsInFightArea(Vector3 targetPos, float targetRadius)
        {
            var mode = GameSystem.InGameModeBase!;
            if (mode.ModeType == ModeType.Defense)
                return targetPos.X - targetRadius < mode.Map!.FightAreaRight;
            if (mode is not InGameModeRiftInfiltration { LimitMove.CanMove: false })
                return true;
            var ring = mode.Map!.RiftSpawnMonsterRange!;
            var distance = Vector2.Distance(targetPos.XZO(), ring.WorldCenter.XZO());
            return distance < (ring.Radius * ring.Transform.LocalScale.X) - targetRadius - RiftMargin;
        }
    }
}
