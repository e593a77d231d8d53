namespace Quarnel;

public static partial class ActorHelper
{
    public static partial class SkillTargetSearch
    {
        private const string BoundBuffId = "bound";

        /// <summary>When a skill may look for a target at all, by the name in its row.</summary>
        public static IReadOnlyDictionary<string, SearchConditionMethod> SearchConditionMethodMap { get; } =
            new Dictionary<string, SearchConditionMethod>
            {
                ["DrugDustingKit"] = static (_, actor, _) => !IsRift || HasEnemy(actor),
                ["ShieldDog"] = static (_, actor, _) => !IsRift || Dogs(actor).Any(static dog => !dog.IsInvincible),
                ["DogTurret"] = static (_, actor, _) =>
                    !(IsRift && !HasEnemy(actor)) && !Dogs(actor).Any(static dog => dog.DogStormController.IsRunning),
                ["IsInFightArea"] = static (_, actor, _) => IsInFightArea(actor.Position, actor.SizeRadius),
                ["IsThreatened"] = static (skill, actor, _) => AssaultJumper.FindThreat(skill, actor) != null,
                ["CanUseOnce"] = static (skill, _, _) => skill.SkillUseCount == 0,
                ["CanMove"] = static (_, actor, _) => actor is Unit { ActorSystems.PhysicsSystem.CanMove: true },
                ["HasNoStopBuff"] = static (_, actor, _) => actor is Unit unit && !unit.ActorSystems.BuffSystem.HasBuff(BoundBuffId),
                ["IsGround"] = static (_, actor, _) => actor.Info.Layer.HasFlag(Layer.Ground),
                ["IsAir"] = static (_, actor, _) => actor.Info.Layer.HasFlag(Layer.Air),
                ["WhenExistNotUsingSkillChildren"] = static (_, actor, _) => actor is Unit && !Children(actor).Any(IsUsingSkill),
                ["WhenNoExistChildren"] = static (_, actor, _) => actor is Unit && Children(actor).Count == 0,
                [nameof(Reaper.ReaperJudgement)] = Reaper.ReaperJudgement,
                [nameof(Reaper.HasAvoidChance)] = static (_, actor, _) => actor is Reaper { HasAvoidChance: true },
            };

        private static bool IsRift => GameSystem.InGameModeBase!.ModeType == ModeType.Rift;

        private static bool HasEnemy(IActionActor actor) => ActionActorContainer.HasEnemy(actor.Info.Team);

        private static List<IActionActor> Children(IActionActor actor) => actor.ActorSystems.FamilySystem.GetChildren();

        private static IEnumerable<DogUnit> Dogs(IActionActor actor) => Children(actor).OfType<DogUnit>();

        private static bool IsUsingSkill(IActionActor actor) =>
            actor.ActorSystems.SkillSystem.GetSkillStatusList().Any(static skill => skill.SkillState is SkillState.Start or SkillState.Run);
    }
}
