namespace Quarnel;

public static partial class ActorHelper
{
    public static class Action
    {
        /// <summary>Turns to the left or to the right; straight up or down changes nothing.</summary>
        public static void LookDirection(IActionActor actor, Vector3 direction)
        {
            if (direction.X == 0f)
                return;
            var scale = actor.Transform.LocalScale;
            actor.Transform.LocalScale = scale with { X = MathF.CopySign(scale.X, direction.X) };
        }

        public static void LookTarget(IActionActor actor) => LookPosition(actor, actor.Target.Position);

        public static void LookPosition(IActionActor actor, Vector3 position) => LookDirection(actor, position - actor.Position);

        /// <summary>Stops whom a tree has only set going, as after somebody who has died since.</summary>
        public static void EndWalk(IActionActor actor)
        {
            if (actor is not Unit { State.CurrentState: ActorStateType.Move } unit)
                return;
            unit.ActorSystems.PhysicsSystem.Stop();
            unit.State.SetState(ActorStateType.Idle, isCommand: false);
        }

        /// <summary>Sets a skill's tree going, from its beginning.</summary>
        public static void RunSkill(ISkillStatus skillStatus, UserSkillCommandData? userSkillCommandData = null)
        {
            skillStatus.RunCount++;
            var tree = skillStatus.BehaviorTree;
            if (tree == null)
                return;
            tree.Enabled = true;
            tree.Restart();
            tree.Variables.CurrentSkillId.Value = tree.TreeName;
            tree.Variables.TakeNumbers(skillStatus);
            if (userSkillCommandData is { } commandData)
                tree.Variables.Order.Value = commandData;
        }
    }
}
