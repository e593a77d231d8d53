/*
 * Decides whether a skill may search at all, before any candidate is collected. SearchTarget looks
 * up each condition of the row in this map and gives up at the first that is false, so the later
 * ones aren't even asked. WithThoseOfUnits puts in the marked static methods of units with Add, so
 * a name that is already taken throws while the map is built.
 */
namespace Quarnel;

public static partial class ActorHelper
{
    public static partial class SkillTargetSearch
    {
        /// <summary>
        /// HasNoStopBuff fails while a unit has the buff of this id, and also for an actor that
        /// isn't a unit.
        /// </summary>
        private const string BoundBuffId = "bound";

        /// <summary>When a skill may look for a target at all, by the name in its row.</summary>
        public static IReadOnlyDictionary<string, SearchConditionMethod> SearchConditionMethodMap { get; } =
            WithThoseOfUnits(new Dictionary<string, SearchConditionMethod>
            {
                ["DrugDustingKit"] = static (_, actor, _) => !IsRift || HasEnemy(actor),
                ["IsInFightArea"] = static (_, actor, _) => IsInFightArea(actor.Position, actor.SizeRadius),
                ["CanUseOnce"] = static (skill, _, _) => skill.SkillUseCount == 0,
                ["CanMove"] = static (_, actor, _) => actor is Unit { ActorSystems.PhysicsSystem.CanMove: true },
                ["HasNoStopBuff"] = static (_, actor, _) => actor is Unit unit && !unit.ActorSystems.BuffSystem.HasBuff(BoundBuffId),
                ["IsGround"] = static (_, actor, _) => actor.Info.Layer.HasFlag(Layer.Ground),
                ["IsAir"] = static (_, actor, _) => actor.Info.Layer.HasFlag(Layer.Air),
                ["WhenExistNotUsingSkillChildren"] = static (_, actor, _) => actor is Unit && !Children(actor).Any(IsUsingSkill),
                ["WhenNoExistChildren"] = static (_, actor, _) => actor is Unit && Children(actor).Count == 0,
            });

        public static bool IsRift => GameSystem.InGameModeBase!.ModeType == ModeType.Rift;

        public static bool HasEnemy(IActionActor actor) => ActionActorContainer.HasEnemy(actor.Info.Team);

        private static List<IActionActor> Children(IActionActor actor) => actor.ActorSystems.FamilySystem.GetChildren();

        /// <summary>
        /// One skill in Start or Run is enough, whatever the others do.
        /// </summary>
        private static bool IsUsingSkill(IActionActor actor) =>
            actor.ActorSystems.SkillSystem.GetSkillStatusList().Any(static skill => skill.SkillState is SkillState.Start or SkillState.Run);
    }
}
