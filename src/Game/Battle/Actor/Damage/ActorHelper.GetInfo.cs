namespace Quarnel;

public static partial class ActorHelper
{
    /// <summary>Whom a skill or a task means, seen from its actor.</summary>
    public enum TargetType { Self, Target, Parent }

    public static class GetInfo
    {
        private const float ShortestReach = 0.1f;

        public static IActionActor? GetTarget(IActionActor actor, TargetType targetType) => targetType switch
        {
            TargetType.Self => actor,
            TargetType.Target => actor.Target.GetActor(),
            TargetType.Parent => actor.ActorSystems.FamilySystem.GetParent(),
            _ => throw new NotSupportedException("GetTarget"),
        };

        /// <summary>From its middle to the near edge of whom it strikes. Its own body never keeps it away.</summary>
        public static float GetReach(IActionActor actor, ISkillStatus skill) =>
            skill.ATKRange < actor.SizeRadius ? actor.SizeRadius + ShortestReach : skill.ATKRange;

        /// <summary>Along the ground; zero for the centre.</summary>
        public static Vector3 GetActorDirection(IActionActor actor, ActorDirection direction)
        {
            var front = actor.Transform.LocalScale.X > 0f ? Vector3.UnitX : -Vector3.UnitX;
            return direction switch
            {
                ActorDirection.Front => front,
                ActorDirection.Back => -front,
                _ => Vector3.Zero,
            };
        }
    }
}
