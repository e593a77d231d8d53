namespace Quarnel;

/// <summary>
/// What skills' trees are written with. Most are one call of <c>Attack</c> or <c>Ordered</c>; one that is paced otherwise
/// puts the same steps in its own order.
/// </summary>
public static class SkillSteps
{
    /// <summary>The mark of a clip at which the blow lands or the shot leaves.</summary>
    public const string AttackKey = "Attack";

    extension(TreeVariables skill)
    {
        /// <summary>Turns to the target, plays the clip, acts at its mark "Attack" and waits out the action.</summary>
        public Node Attack(AnimationState clip, params Node[] acts) => new Sequence(skill.FaceTarget(), skill.Perform(clip, acts));

        /// <summary>The same for a skill that the player aims: it turns as he wants, and the acts know where he aimed.</summary>
        public Node Ordered(AnimationState clip, params Node[] acts) =>
            new Sequence(skill.ReadOrder(), skill.FaceAsOrdered(), skill.Perform(clip, acts));

        /// <summary>The same without turning. An act that fails skips the acts behind it, but not the rest of the clip.</summary>
        public Node Perform(AnimationState clip, params Node[] acts) => new Sequence(
            skill.Animate(clip),
            skill.WaitFor(clip, AttackKey),
            new UnitNode_SetRunSkillState(),
            new Always(NodeStatus.Success, new Sequence(acts)),
            skill.WaitOut());

        /// <summary>A heavy blow of an enemy: winds up while its area is shown, acts at the mark and waits out the action.</summary>
        public Node Announced(UnitNode_WindUp windUp, params Node[] acts) => new Sequence(
            windUp,
            new UnitNode_SetRunSkillState(),
            new Always(NodeStatus.Success, new Sequence(acts)),
            windUp.EndDanger(),
            skill.WaitOut());

        /// <summary>Fills <c>TouchPosition</c>, <c>Destination</c> and <c>LookDirection</c>.</summary>
        public Node ReadOrder() => new Node_SetSharedSplitUserSkillCommandData
        {
            UserSkillCommandData = skill.Order,
            TouchPosition = skill.TouchPosition,
            Destination = skill.Destination,
            LookDirection = skill.LookDirection,
        };

        /// <summary>
        /// Moves <c>TouchPosition</c> as far as the actor has come since it was aimed. For an area that stays with the actor
        /// it lies only a hair ahead: one more step or a shove, and it would point backwards.
        /// </summary>
        public Node CarryAimAlong() => new UnitNode_Do<IActionActor>(actor =>
        {
            if (skill.Order.Value is { TouchPosition: { } aim, AimedFrom: { } from })
                skill.TouchPosition.Value = actor.Position + (aim - from);
        });

        /// <summary>Fills <c>SecondsLeft</c>, for an act that goes on as long as the clip does.</summary>
        public Node ReadSecondsLeft() => new UnitNode_Do<IActionActor>(actor => skill.SecondsLeft.Value =
            (skill.ActionLength.Value / skill.SpeedBuff.Value) - actor.TimeStamp.GetSecondsSince(skill.CurrentSkillId.Value!));

        public Node FaceTarget() => new UnitNode_Look { TargetType = ActorHelper.TargetType.Target };

        /// <summary>An order without an aim names no side: then it turns to whom it is meant for, if to anybody.</summary>
        public Node FaceAsOrdered() => new Selector(
            new When(
                new UnitNode_Is<IActionActor>(_ => skill.Order.Value.TouchPosition != null),
                new UnitNode_Look { UseDirection = true, Direction = skill.LookDirection }),
            skill.FaceTarget());

        /// <summary>Plays the clip so that it fills the action, faster with the actor's attack speed.</summary>
        public Node Animate(AnimationState clip) => new UnitNode_Animation
        {
            AnimationState = clip,
            ActionLength = skill.ActionLength,
            IsApplySpeedBuffValue = true,
            AppliedAnimationSpeed = skill.AnimationSpeed,
            AppliedSpeedBuff = skill.SpeedBuff,
        };

        /// <param name="index">which of the clip's marks with that key</param>
        public Node WaitFor(AnimationState clip, string key, int index = 0) => new UnitNode_WaitTiming
        {
            AnimationState = clip,
            TimingKey = key,
            TimingIndex = index,
            AppliedAnimationSpeed = skill.AnimationSpeed,
        };

        /// <summary>Until the action is over.</summary>
        public Node WaitOut() => new UnitNode_WaitActionLength { ActionLength = skill.ActionLength, AppliedSpeedBuff = skill.SpeedBuff };
    }
}
